/*
 * Turns a frequent client into a car payee by translating his codes for kind and photo type and
 * arranging his photos in the groups the form expects.
 */
import type { qryFrqtCust } from '@/api/frequentCustomer'
import type { CarPayee } from '@/api/payee'
import { fileTypes } from '@/dict/fileTypes'
import type { Codes } from '@/dict/types'
import { groupsFor } from '@/utils/files/fileGroups'
import { photoTypes } from './payeeRows'

type Client = NonNullable<Awaited<ReturnType<typeof qryFrqtCust>>['payee']>

/**
 * Codes not listed pass through unchanged: P becomes 02, while a kind that is already 02 stays 02.
 */
const kinds: Codes = { P: '02', C: '05' }
const places: Codes = { idCardPos: fileTypes.payeeIdFront, idCardOpp: fileTypes.payeeIdBack }

/** A frequent client as a payee, with his photos. Whose payee is entered stays the same. */
export function payeeOfClient({ kvrsFileDtoList, ...client }: Client, { id, orderNo }: CarPayee): CarPayee {
  const files = (kvrsFileDtoList ?? []).map((group) => ({
    ...group,
    fileType: places[group.fileType] ?? group.fileType,
  }))
  // The fields after the spread must stay there, since they overwrite the client's own id, order
  // number and kind.
  return {
    ...client,
    id,
    orderNo,
    kind: kinds[client.kind] ?? client.kind,
    kvrsFileDtoList: groupsFor(photoTypes, files),
  }
}

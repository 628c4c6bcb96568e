import type { qryFrqtCust } from '@/api/frequentCustomer'
import type { StandardPayee } from '@/api/standardPayee'
import { fileTypes } from '@/dict/fileTypes'
import type { Codes } from '@/dict/types'
import { groupsFor } from '@/utils/files/fileGroups'
import { photoTypes } from './payeeRows'

type Client = NonNullable<Awaited<ReturnType<typeof qryFrqtCust>>['ordRecipientInfoRspVo']>

const kinds: Codes = { P: '02', C: '05' }
const places: Codes = { idCardPos: fileTypes.payeeIdFront, idCardOpp: fileTypes.payeeIdBack }

/** A frequent client as a payee, with his photos. Whose payee is entered stays the same. */
export function payeeOfClient({ kvrsFileDtoList, ...client }: Client, { id, orderNo }: StandardPayee): StandardPayee {
  const sellerRecAcctType = kinds[client.sellerRecAcctType] ?? client.sellerRecAcctType
  const files = (kvrsFileDtoList ?? []).map((group) => ({
    ...group,
    fileType: places[group.fileType] ?? group.fileType,
  }))
  return { ...client, id, orderNo, sellerRecAcctType, kvrsFileDtoList: groupsFor(photoTypes, files) }
}

import type { qryFrqtCust } from '@/api/frequentCustomer'
import type { StandardPayee } from '@/api/standardPayee'
import type { Codes } from '@/dict/types'
import type { FileRecord } from '@/api/files'

type Client = NonNullable<Awaited<ReturnType<typeof qryFrqtCust>>['ordRecipientInfoRspVo']>

const kinds: Codes = { P: '02', C: '05' }
const places: Codes = { idCardPos: 'pos', idCardOpp: 'opp' }

/** A frequent client as a payee, with his photos. Whose payee is entered stays the same. */
export function payeeOfClient({ kvrsFileDtoList, ...client }: Client, { id, orderNo }: StandardPayee) {
  const sellerRecAcctType = kinds[client.sellerRecAcctType] ?? client.sellerRecAcctType
  const files = (kvrsFileDtoList ?? []).map((group): FileRecord => ({
    ...group,
    fileType: places[group.fileType] ?? group.fileType,
  }))
  return { payee: { ...client, id, orderNo, sellerRecAcctType }, files }
}

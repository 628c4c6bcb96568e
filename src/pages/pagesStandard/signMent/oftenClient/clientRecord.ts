import type { FrequentCustomer, qryFrqtCust } from '@/api/frequentCustomer'
import type { FileRecord } from '@/api/files'
import { ownAccount } from '@/api/payee'
import { fileTypes } from '@/dict/fileTypes'
import { emptyTexts } from '@/utils/emptyTexts'

const noBranch = () => ownAccount({ branch: '', branchNo: '' })

export const newClient = (): FrequentCustomer => ({
  compTyp: 'P',
  ...emptyTexts(['name', 'idCard', 'phone', 'idCardStDate', 'idCardEdDate', 'acctNo', 'acctBnk']),
  ...emptyTexts(['compCode', 'legalNm', 'legalIdCard', 'legalPhone']),
  ...noBranch(),
})

export const isCompany = ({ compTyp }: Pick<FrequentCustomer, 'compTyp'>) => compTyp === 'C'

/** Places of the form for the papers that the back end names so: those of a person and those of a company. */
const places: Record<string, [string, string]> = {
  businessLicense: [fileTypes.clientBusinessLicence, fileTypes.clientBusinessLicence],
  idCardPos: [fileTypes.clientIdFront, fileTypes.dealerIdFront],
  idCardOpp: [fileTypes.clientIdBack, fileTypes.dealerIdBack],
}

export const paperTypes = [
  fileTypes.clientBusinessLicence,
  fileTypes.clientIdFront,
  fileTypes.clientIdBack,
  fileTypes.dealerIdFront,
  fileTypes.dealerIdBack,
]

type StoredClient = NonNullable<Awaited<ReturnType<typeof qryFrqtCust>>['pubFrqtCustRspVo']>

/** A client as he is read: his record, and his papers in their places. */
export function storedClient({ kvrsFileRespVos, ...client }: StoredClient) {
  const files = (kvrsFileRespVos ?? []).map((group): FileRecord => ({
    ...group,
    fileType: places[group.fileType]?.[isCompany(client) ? 1 : 0] ?? group.fileType,
  }))
  return { client, files }
}

/** A branch that is stored belongs to the bank with which it came. */
export const sentClient = (client: FrequentCustomer, before: FrequentCustomer): FrequentCustomer =>
  client.acctBnk === before.acctBnk ? client : { ...client, ...noBranch() }

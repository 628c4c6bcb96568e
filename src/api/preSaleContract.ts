import type { Amount } from './amount'
import type { FileRecord } from './files'
import type { SignMethod } from './agreement'
import type { BizContract, BizContractRow, ContractKey } from './bizContract'
import { endpoint, listEndpoint } from './endpoint'
import type { RemarkValues } from './order'
import type { PreSaleKey, PreSaleOrder } from './preSale'

type OfPreSale =
  | 'vinNo'
  | 'carBrandModel'
  | 'carEstSellAmt'
  | 'remark'
  | 'phone'
  | 'perCerType'
  | 'idCardNo'
  | 'cusSource'
  | 'ownerAccProperty'
  | 'traderName'

/** The pre-sale as the contract names it, with the way it is signed. */
export interface PreSaleContractForm extends PreSaleKey, Partial<Pick<PreSaleOrder, OfPreSale>> {
  contractBusiType: '34'
  /** the buyer, who signs it */
  name: string
  /** price of a sale that there is already */
  sellAmt?: Amount
  signMethod: SignMethod
  traderId: string
  templateCode?: string
  /** the template's further fields, as their form gave them */
  contractFormParms?: RemarkValues | ''
  /** the contract signed on paper, of file type "420" */
  bookSignFileDtoList?: FileRecord[]
}

export const replContractQryList = listEndpoint<
  PreSaleKey & { pageNum: number; pageSize: number; searchValue: string },
  BizContractRow & PreSaleKey
>('GET /mercApp/carBook/qryCarBookContract/list')
export const replContractView = endpoint<PreSaleContractForm, { ossFilePath: string }>(
  'POST /mercApp/carBook/replContract/view',
)
export const replContractApply = endpoint<PreSaleContractForm>('POST /mercApp/carBook/replContract/apply')
export const replContractQryDetail = endpoint<ContractKey, BizContract>('POST /mercApp/carBook/replContract/qryDetail')
export const replContractCancelSign = endpoint<ContractKey>('POST /mercApp/carBook/replContract/cancelSign')
export const replContractFielUpload = endpoint<ContractKey & PreSaleKey & { kvrsFileDtoList: FileRecord[] }>(
  'POST /mercApp/carBook/replContract/fielUpload',
)

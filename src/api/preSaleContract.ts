import type { FileRecord, SentFileRecord } from '@/utils/files/fileGroups'
import type { SignMethod } from './agreement'
import { endpoint } from './endpoint'
import type { RemarkValues } from './order'
import type { SignerLink } from './orderRecord'
import type { PreSaleKey } from './preSale'

interface ContractKey {
  ordTaskId: string
}

/** One contract with the buyer of a pre-sale, as their list shows it. */
export interface PreSaleContractRow extends ContractKey, PreSaleKey {
  signMethod: SignMethod
  contractTitle?: string
  /** "SIGN_TO_AUDIT", "SIGNING", "SIGN_FIN", "SIGN_AUDIT_REFUSE" or "SIGN_CANCEL" */
  carBookContSignStatus: string
}

/** The pre-sale as the contract names it, with the way it is signed. */
export interface PreSaleContractForm extends PreSaleKey {
  contractBusiType: '34'
  /** the buyer, who signs it */
  name: string
  signMethod: SignMethod
  traderId: string
  templateCode?: string
  /** the template's further fields, as their form gave them */
  contractFormParms?: RemarkValues | ''
  /** the contract signed on paper, of file type "420" */
  bookSignFileDtoList?: SentFileRecord[]
}

export interface PreSaleContract extends ContractKey {
  /** the state of its row, by another name */
  carBookOrdContSignStatus: string
  signMethod: SignMethod
  contractName?: string
  contractPath?: string
  templateCode?: string
  contractFormParms?: RemarkValues | ''
  /** the paper, of file type "420" */
  kvrsFileRespVos?: FileRecord[]
  /** "BUYER_SIGN" is the buyer */
  signerUrlList?: SignerLink[]
  procInsId?: string
}

export const replContractQryList = endpoint<
  PreSaleKey & { pageNum: number; pageSize: number; searchValue: string },
  PreSaleContractRow[]
>('GET /mercApp/carBook/qryCarBookContract/list')
export const replContractView = endpoint<PreSaleContractForm, { ossFilePath: string }>(
  'POST /mercApp/carBook/replContract/view',
)
export const replContractApply = endpoint<PreSaleContractForm>('POST /mercApp/carBook/replContract/apply')
export const replContractQryDetail = endpoint<ContractKey, PreSaleContract>(
  'POST /mercApp/carBook/replContract/qryDetail',
)
export const replContractCancelSign = endpoint<ContractKey>('POST /mercApp/carBook/replContract/cancelSign')
export const replContractFielUpload = endpoint<ContractKey & PreSaleKey & { kvrsFileDtoList: SentFileRecord[] }>(
  'POST /mercApp/carBook/replContract/fielUpload',
)

import type { FileRecord, SentFileRecord } from '@/utils/files/fileGroups'
import type { ContractSigner, SignMethod } from './agreement'
import { endpoint } from './endpoint'
import type { OrderKey, RemarkValues } from './order'
import type { ContractPreview } from './orderForm'
import type { SignerLink } from './orderRecord'

interface ContractKey {
  ordTaskId: string
}

/** One contract between the partners of a car, as their list shows it. */
export interface PartnerContractRow extends ContractKey {
  signMethod: SignMethod
  contractTitle: string
  /** "SIGN_TO_AUDIT", "SIGNING", "SIGN_FIN", "SIGN_AUDIT_REFUSE" or "SIGN_CANCEL" */
  carBookContSignStatus: string
  signerNameList?: string[]
}

export interface PartnerContractForm extends OrderKey {
  contractBusiType: '35'
  signMethod: SignMethod
  templateCode?: string
  /** the template's further fields, as their form gave them */
  contractFormParms?: RemarkValues | ''
  /** the template's further signers; none on paper */
  signerList: ContractSigner[] | null
  /** the contract signed on paper, of file type "174" */
  contractSignFileDtoList?: SentFileRecord[]
}

export interface PartnerContract extends ContractKey {
  /** the state of its row, by another name */
  carBookOrdContSignStatus: string
  signMethod: SignMethod
  contractName?: string
  contractPath?: string
  templateCode?: string
  contractFormParms?: RemarkValues | ''
  /** the paper, of file type "174" */
  kvrsFileRespVos?: FileRecord[]
  signerUrlList?: SignerLink[]
  procInsId?: string
}

export const qryBizContractList = endpoint<OrderKey & { contractBusiType: '35' }, PartnerContractRow[]>(
  'POST /kvrs/bizContract/qryBizContract/list',
)
export const replContractView = endpoint<PartnerContractForm, ContractPreview>(
  'POST /ord/copartner/copartnerContract/view',
)
export const bizContractApply = endpoint<PartnerContractForm>('POST /ord/copartner/copartnerContract/apply')
export const replContractQryDetail = endpoint<ContractKey, PartnerContract>(
  'POST /ord/copartner/copartnerContract/qryDetail',
)
export const replContractCancelSign = endpoint<ContractKey>('POST /kvrs/bizContract/bizCont/cancelSign')
/** Takes the signed paper of a partner contract or a supplementary agreement. */
export const replContractFielUpload = endpoint<ContractKey & { kvrsFileDtoList: SentFileRecord[] }>(
  'POST /kvrs/bizContract/bizCont/fielUpload',
)

import type { FileRecord } from './files'
import type { SignMethod } from './agreement'
import type { RemarkValues } from './order'
import type { SignerLink } from './orderRecord'

export interface ContractKey {
  ordTaskId: string
}

/** A contract that is approved and signed by itself, as lists show it. */
export interface BizContractRow extends ContractKey {
  signMethod: SignMethod
  contractTitle?: string
  /** "SIGN_TO_AUDIT", "SIGNING", "SIGN_FIN", "SIGN_AUDIT_REFUSE" or "SIGN_CANCEL" */
  carBookContSignStatus: string
  signerNameList?: string[]
}

export interface BizContract extends ContractKey {
  /** the state of its row, by another name */
  carBookOrdContSignStatus: string
  signMethod: SignMethod
  contractName?: string
  contractPath?: string
  templateCode?: string
  /** the template's further fields, as their form gave them */
  contractFormParms?: RemarkValues | ''
  /** the contract on paper */
  kvrsFileRespVos?: FileRecord[]
  signerUrlList?: SignerLink[]
  procInsId?: string
}

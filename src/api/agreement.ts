import type { ContractType } from '@/dict/contractTypes'
import type { Amount } from './amount'
import type { FileRecord } from './files'
import { endpoint, listEndpoint, optionalEndpoint } from './endpoint'
import type { OrderKey, PurchaseInfo, RemarkValues } from './order'
import type { ContractPreview } from './orderForm'
import type { SignerLink } from './orderRecord'

/** Signed by link, or on paper. */
export type SignMethod = 'ONLINE' | 'OFFLINE'

/** One signer of a contract template. What else is known of a chosen party travels along. */
export interface ContractSigner {
  signKey: string
  /** role of the signer in the contract */
  signName: string
  /** "P" a person, "C" a company */
  signatoryType: 'P' | 'C'
  cerType?: string
  name: string
  idCard: string
  phone?: string
  /** legal representative of a company */
  legalName?: string
  legalIdCard?: string
  legalPhone?: string
  /** "Y" one of our own trading parties, "N" a frequent signer */
  traderFlg?: 'Y' | 'N'
}

interface Template {
  templateCode: string
}

/** What is agreed by the types that say more than their template: "14" ends a contract, "31" changes the price. */
interface AgreedTerms {
  toTerminateContractId?: string
  terminateReason?: string
  uptPurcPrice?: Amount
  /** "Y": what the seller is paid changes with the price */
  uptPurcPayPriceFlg?: 'Y' | 'N'
  uptPurcPriceReason?: string
}

/** The form of a supplementary contract. What was entered under another type or method is sent too. */
export interface AgreementForm extends OrderKey, Partial<Template>, AgreedTerms {
  contractBusiType: ContractType
  /** none for the deposit of a pre-purchase */
  signMethod?: SignMethod
  /** the template's further fields, as their form gave them */
  contractFormParms?: RemarkValues | ''
  /** name of the contract to end */
  contractName?: string
  signerList: ContractSigner[]
  /** signers already recorded for the template */
  replSignerList: ContractSigner[]
  /** the contract signed on paper, of file type "421" */
  contractSignFileDtoList?: FileRecord[]
}

interface AgreementKey {
  ordTaskId: string
  /** there once it has been approved */
  contractId?: string
}

/** One supplementary contract, as the list of an order shows it. */
export interface AgreementRow extends AgreementKey {
  contractTitle: string
  startUserName?: string
  createTime?: string
  /** "TO_AUDIT", "S", "F", "BACK" or "CANCEL" */
  carAssessResult: string
  /** "P" being signed, "S" signed, "CANCEL" cancelled; none before it is approved */
  contractStatus?: string
  /** "0" once it isn't valid any more */
  contractValidFlg?: string
}

interface ContractDocument {
  contractName: string
  contractPath?: string
}

export interface SupplementaryContract
  extends AgreementRow, Omit<AgreementForm, 'contractSignFileDtoList'>, Partial<PurchaseInfo> {
  /** name of the contract itself */
  contractName?: string
  contractBusiTypeName: string
  procInsId?: string
  carPic?: string
  contractPath?: string
  auditContractVoList?: ContractDocument[]
  terminateContractRspVo?: ContractDocument & { terminateReason?: string }
  signerUrlList?: SignerLink[]
  /** the contract signed on paper, of file type "421" */
  kvrsFileRespVos?: FileRecord[]
  /** the application for its fees: "P" under approval, "TO_PAY", "S" paid or "REFUSE" */
  feeTaskId?: string
  feeProcInsId?: string
  feeStatus?: string
}

/** A contract that an agreement may end. */
export interface TerminableContract {
  contractId: string
  contractName: string
  /** names of its signers */
  signerList: string[]
  signSuccTime?: string
  /** "1" valid, "0" not any more */
  validFlg: string
}

/** `ordTaskType`: "510" for the contracts of a pre-purchase order */
export const queryReplContracrtRecords = optionalEndpoint<
  OrderKey & { ordTaskType?: '510' },
  { contractInfoList?: AgreementRow[] }
>('POST /kvrs/repl/queryReplContracrtRecords')
export const queryReplContractDetail = endpoint<AgreementKey, SupplementaryContract>(
  'POST /kvrs/repl/queryReplContractDetail',
)
/** Lists the kinds of contract that the company offers for an order. */
export const qryCompReplContract = listEndpoint<
  OrderKey,
  { contractBusiType: ContractType; contractBusiTypeName: string }
>('POST /kvrs/repl/qryCompReplContract')
export const queryCustomSign = listEndpoint<Template, ContractSigner>('POST /kvrs/repl/queryCustomSign')
/** Reads the signers recorded for a template on an order. */
export const inspectContractSignInfo = endpoint<Template & OrderKey, { signList?: ContractSigner[] }>(
  'POST /kvrs/repl/inspectContractSignInfo',
)
export const queryCanTerminateContracrtList = listEndpoint<OrderKey, TerminableContract>(
  'POST /kvrs/terminate/queryCanTerminateContracrtList',
)
export const advPriviewReplContract = endpoint<AgreementForm, ContractPreview>('POST /kvrs/repl/advPriviewReplContract')
export const applyReplContract = endpoint<AgreementForm>('POST /kvrs/repl/applyReplContract')
/** Cancels the signing of a supplementary contract or of a purchase contract that is signed again. */
export const cancelSign = endpoint<{ contractId: string }>('POST /kvrs/repl/cancelSign')

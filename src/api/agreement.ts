import type { Amount } from '@/utils/format'
import type { FileRecord, SentFileRecord } from '@/utils/files/fileGroups'
import { endpoint } from './endpoint'
import type { OrderKey, RemarkValues } from './order'
import type { ContractPreview } from './orderForm'

/** One signer of a contract template. */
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

/** The form of a supplementary contract. */
export interface AgreementForm extends OrderKey {
  contractBusiType: string
  signMethod: 'ONLINE' | 'OFFLINE'
  templateCode?: string
  contractFormParms?: RemarkValues | ''
  signerList: ContractSigner[]
  /** signers already recorded for the template */
  replSignerList: ContractSigner[]
  toTerminateContractId?: string
  terminateReason?: string
  uptPurcPrice?: Amount
  uptPurcPayPriceFlg?: 'Y' | 'N'
  uptPurcPriceReason?: string
  /** the contract signed on paper, of file type "421" */
  contractSignFileDtoList?: SentFileRecord[]
}

export interface SupplementaryContract extends AgreementForm {
  contractId?: string
  ordTaskId: string
  contractTitle: string
  /** "TO_AUDIT", "S", "F", "BACK", "C" or "CANCEL" */
  carAssessResult: string
  /** "P" being signed, "S" signed */
  contractStatus: string
  /** "0" once the signing has been cancelled */
  contractValidFlg?: string
  contractPath?: string
  /** `signStatus`: "S" signed */
  signerUrlList?: { signerTypeName: string; signSealUrl: string; signStatus: string; smsFlag?: string }[]
  kvrsFileRespVos?: FileRecord[]
}

interface Template {
  templateCode: string
}

/** `ordTaskType`: "510" for the contracts of a pre-purchase order */
export const queryReplContracrtRecords = endpoint<
  OrderKey & { ordTaskType?: '510' },
  { contractInfoList: SupplementaryContract[] }
>('POST /kvrs/repl/queryReplContracrtRecords')
export const queryReplContractDetail = endpoint<{ ordTaskId: string; contractId?: string }, SupplementaryContract>(
  'POST /kvrs/repl/queryReplContractDetail',
)
/** Lists the kinds of contract that the company offers for an order. */
export const qryCompReplContract = endpoint<OrderKey, { contractBusiType: string; contractBusiTypeName: string }[]>(
  'POST /kvrs/repl/qryCompReplContract',
)
export const queryCustomSign = endpoint<Template, ContractSigner[]>('POST /kvrs/repl/queryCustomSign')
/** Reads the signers recorded for a template on an order or a group purchase. */
export const inspectContractSignInfo = endpoint<
  Template & (OrderKey | { carCtrlOrdNo: string }),
  { signList: ContractSigner[] }
>('POST /kvrs/repl/inspectContractSignInfo')
/** Lists the contracts that an agreement may end. */
export const queryCanTerminateContracrtList = endpoint<OrderKey, { contractId: string; contractName: string }[]>(
  'POST /kvrs/terminate/queryCanTerminateContracrtList',
)
export const advPriviewReplContract = endpoint<AgreementForm, ContractPreview>('POST /kvrs/repl/advPriviewReplContract')
export const applyReplContract = endpoint<AgreementForm>('POST /kvrs/repl/applyReplContract')
export const cancelSign = endpoint<{ contractId: string }>('POST /kvrs/repl/cancelSign')

import type { Amount } from './amount'
import type { DesignedForm } from './appForm'
import type { FileRecord } from './files'
import { endpoint, listEndpoint, pageEndpoint } from './endpoint'
import type { OrderKey, RemarkValues } from './order'
import type { ContractPreview } from './orderForm'
import type { SignerLink } from './orderRecord'
import type { PageRequest } from './paging'

/** "C01-1" electronic with few data, "C01" electronic with all, "C02" photos of the signed paper */
export type SigningMethod = 'C01-1' | 'C01' | 'C02'

interface SigningKey {
  id: string
}

/** Whom a car order is traded by. */
export interface OrderTradeMode {
  ownerAccProperty: string
  traderId: string
  traderName: string
  brokerId: string
  traderTyp: string
}

/** What is entered of a signing. One that is signed again comes with all that it had, and is sent back so. */
export interface SigningForm extends OrderKey, OrderTradeMode {
  id?: string
  modTyp: SigningMethod | ''
  /** "03" purchase, "04" sale; a stored one may be "06", an electronic purchase of a broker */
  typ: string
  signInitiatorId: string
  carBrand: string
  tradeBodyId: string
  /** seller or buyer of the order; none while nobody is entered */
  traderPersonId: string
  templateCode: string
  /** values of the template's standard fields and of its own form; an empty text or null until they are confirmed */
  conStdFormParams: RemarkValues | ''
  contractFormParms: RemarkValues | '' | null
  remarkFormParms: RemarkValues
  contractAmt: Amount
  remarks: string
  /** payees of a purchase */
  recipientIds?: string[]
  /** photo of the paper: type "113" of a purchase, "115" of a sale */
  kvrsFileDtoList?: FileRecord[]
}

/** One contract between the company and the other party of a car order. */
export interface SigningRecord extends SigningForm {
  id: string
  bizNo: string
  /** "P" being signed, "S" signed, "C" cancelled */
  sts: string
  signInitiatorName: string
  /** of the seller or buyer */
  name?: string
  contractName?: string
  /** address of the document */
  contractPath?: string
  /** `smsSignUrl`: there when signers get a link */
  contractInfo?: { contractName: string; smsSignUrl?: string; signerUrlList?: SignerLink[] }[]
  kvrsFileRespVos?: FileRecord[]
  createTime: string
  /** when it was signed or cancelled */
  finTime?: string
  /** "N": no money moved through an electronic account on the strength of it; else `payFlag` "PAY" tells a payment */
  coFlg?: string
  payFlag?: string
}

export interface SigningRow {
  id: string
  bizNo: string
  sts: string
  modTyp: string
  typ: string
  contractAmt?: Amount
  supplyStatus: string
  carBrand: string
  carBrandModel: string
  vinNo?: string
  carLeftFrontView?: string
}

/** An empty text or list sets no condition. */
export interface SigningFilter {
  modTypList: string[]
  stsList: string[]
  supplyStatusList: string[]
  carBrand: string
  /** end of the VIN */
  vinNo: string
  conAmtBegin: string
  conAmtEnd: string
  createDtBegin: string
  createDtEnd: string
  finDtBegin: string
  finDtEnd: string
}

/** A car order that a signing can be linked with. */
export interface SigningCar extends OrderKey {
  carBrand: string
  carSerial: string
  vinNo?: string
  leftFrontPic?: string
  /** state of its last signing, "U" without any */
  sts: string
}

/** What cars are wanted for: `contractTyp` of a contract, `typ` of a collection, `jrnType` of a payment. */
export interface CarOrderQuery {
  contractTyp?: string
  typ?: string
  jrnType?: string
}

export interface StandardField {
  name: string
  key: string
  /** what it starts with */
  value: string
}

export const queryContractManageList = pageEndpoint<PageRequest & SigningFilter & { carInfo: string }, SigningRow>(
  'POST /standard/StandardOrder/queryContractManageList',
)
export const querySigningDetails = endpoint<SigningKey, SigningRecord>(
  'POST /standard/StandardOrder/querySigningDetails',
)
export const qryRecCarListInfo = pageEndpoint<PageRequest & CarOrderQuery & { carInfo: string }, SigningCar>(
  'POST /standard/StandardOrder/qryRecCarListInfo',
)
export const verifyTranSacModModify = endpoint<OrderKey, OrderTradeMode>(
  'POST /standard/StandardOrder/verifyOwnerAccPropertyModifyQur',
)
export const queryContractTemplateList = listEndpoint<
  OrderKey & { typ: string; signMode: string },
  { templateCode: string; templatename: string }
>('POST /standard/StandardOrder/queryAppContractTemplateList')
/** What a contract template asks for; one may ask for nothing. */
export interface TemplateFields {
  conStdFormParams?: StandardField[]
  sysForm?: DesignedForm
}

export const qurTmplFields = endpoint<OrderKey & { templateCode: string }, TemplateFields | undefined>(
  'POST /standard/StandardOrder/qurTmplFields',
)

export const advanceContractPreview = endpoint<SigningForm, Partial<ContractPreview>>(
  'POST /standard/StandardOrder/advanceContractPreview',
)
export const submitFastOnLineSigning = endpoint<SigningForm>('POST /standard/StandardOrder/submitFastOnLineSigning')
export const submitOnLineSigning = endpoint<SigningForm>('POST /standard/StandardOrder/submitOnLineSigning')
export const submitOfflineSigning = endpoint<SigningForm>('POST /standard/StandardOrder/submitOfflineSigning')

type EndOfSigning = SigningKey & OrderKey & { typ: string }

/** Ends one that waits for signatures. */
export const cancelSigning = endpoint<EndOfSigning>('POST /standard/StandardOrder/cancelSigning')
/** Makes one void that has been signed. */
export const giveUpSigning = endpoint<EndOfSigning>('POST /standard/StandardOrder/giveUpSigning')

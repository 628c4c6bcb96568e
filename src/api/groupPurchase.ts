import type { Amount } from './amount'
import type { FileRecord } from './files'
import type { ContractSigner, SignMethod } from './agreement'
import type { BizContract } from './bizContract'
import type { CarDescription } from './carInfo'
import type { CarOrderFilter, CarOrderRow } from './carOrder'
import { endpoint, listEndpoint, pageEndpoint } from './endpoint'
import { type FeePayeeRecord, readFeePayee } from './feePayee'
import type { OrderKey, RemarkValues } from './order'
import type { ContractPreview } from './orderForm'
import type { SignerLink } from './orderRecord'
import type { PageRequest } from './paging'
import type { Payee } from './payee'
import { type OfCar, ofCar } from './payeeNames'
import type { Seller } from './purchase'

/** The number of a group purchase, in which "JC" stands. */
export interface GroupPurchaseKey {
  carCtrlOrdNo: string
}

/** Files of a record, as they are sent and as they are read. */
interface WithFiles {
  kvrsFileDtoList?: FileRecord[]
  kvrsFileRespVos?: FileRecord[]
}

/** A remark that the company has designed, with its files. */
type Remark = RemarkValues & { formFileDtoList?: FileRecord[]; formFileRespVoList?: FileRecord[] }

/** One entry of the cars. What isn't named here travels along unchanged. */
export interface GroupPurchaseCar extends WithFiles, CarDescription {
  /** "SG" one car, "BT" as many of one model as `carNum` tells */
  carInputMethod: 'SG' | 'BT'
  /** given by the app */
  uuid?: string
  carNum?: string
  /** of each car */
  purcPrice: Amount
  purcServicePrice?: Amount
  saleInvoicePrice?: Amount
  /** "NEW_CAR" or "SECOND_HAND_CAR" */
  carCatetory?: string
  vinNo?: string
  carNo?: string
  carBrand?: string
  carModelId?: string
  mileage?: string
  firstLicDt?: string
  carBodyType?: string
  /** of who holds the driving licence */
  sellerAddress?: string
  purcRemarkFormParms?: Remark
  carOrderNo?: string
  carPic?: string
}

export interface GroupPurchaseSeller extends Partial<Seller>, WithFiles {
  /** as that of the purchase */
  signMod?: string
}

/** A payee as older purchases hold him beside the list of payees. */
export interface GroupPurchasePayee extends Payee {
  /** "01" the seller, "02" somebody in his place, "04" paid by hand, "05" a company */
  kind?: string
  uuid?: string
}

/** Several cars that are bought from one seller under one contract, as the form fills and sends them. */
export interface GroupPurchaseForm extends WithFiles {
  carCtrlOrdNo?: string
  /** key of the payees: its own until the purchase has a number, which takes its place */
  bizNo: string
  purchaser: string
  purcPerson: string
  /** trade mode */
  ownerAccProperty?: string
  traderId?: string
  traderName?: string
  traderTyp?: string
  serviceTraderId?: string
  serviceTraderName?: string
  serviceTraderTyp?: string
  brokerId?: string
  /** "02" signed by link, "01" on paper */
  signMod?: '02' | '01'
  templateCode?: string
  contractFormParms?: RemarkValues | ''
  /** of a change: "N" leaves the signed contract in force */
  reSignContractFlg?: 'Y' | 'N'
  carCtrlPurcRemarkFormParms?: Remark
  purcCarSourceId?: string
  purcCarSourceRemark?: string
  sellerInfo?: GroupPurchaseSeller
  recInfoIdList?: string[]
  recInfoList?: Partial<OfCar<GroupPurchasePayee>>[] | null
  /** the payee who was chosen last */
  recId?: string
  receNm?: string
  carInfoList?: GroupPurchaseCar[] | null
  sumPurcPrice?: Amount | null
  batchPurcServicePrice?: Amount | null
  /** "purcEdit" while a purchase changes that is being signed */
  pageType?: string
  /** "Y" once it has been signed by link */
  ctrlPurcContractSuccSignFlg?: string
  draftId?: string
}

export const payeesBeside = ({ recInfoList }: Partial<GroupPurchaseForm>): GroupPurchasePayee[] | undefined =>
  recInfoList?.map((record) => ofCar.read(record) as GroupPurchasePayee)

/** All codes stand in `dict/groupPurchase`. */
export interface GroupPurchaseOrder extends GroupPurchaseForm {
  carCtrlOrdNo: string
  carCtrlSts: string
  contractInfo?: { signerUrlList: SignerLink[] }[]
  /** contracts to read before they are signed, by their type; "19" is that of the purchase */
  previewContractOssUrlMap?: Record<string, string>
  /** the signed contract */
  contractPath?: string
  /** approval of the purchase */
  ctrlPurcProcessInsId?: string
  /** the purchase has been approved */
  taskDoneFlag?: boolean
  /** each car has its order */
  ctrlCarInputFlg?: boolean
  carCtrlPurcCancelVo?: { processInsId?: string; ordTaskId: string; cancelFileRespVoList?: FileRecord[] }
  carCtrlPurcReplContractFlg?: string
}

/** What narrows the list. An empty value sets no condition. */
export interface GroupPurchaseFilter {
  ownerAccPropertyList: string[]
  carCtrlStsList: string[]
  sumPurcCarBegin: string
  sumPurcCarEnd: string
  sumPurcPriceBegin: string
  sumPurcPriceEnd: string
  /** words of a model, and part of a VIN, among its cars */
  carBrandStr: string
  vinNoStr: string
  createTimeBegin: string
  createTimeEnd: string
  finTimeBegin: string
  finTimeEnd: string
  /** what only the opener of the list may ask for */
  modTypList?: string[]
  supplyStatusList?: string[]
  relatedContractFlgList?: string[]
  vinNo?: string
}

export interface GroupPurchaseRow extends GroupPurchaseKey {
  carCtrlOrdSts: string
  carCtrlCarNum: number
  carCtrlCarPrice: Amount
  carStatus?: string
  ownerAccProperty?: string
  carPageVos: { carBrandName: string; carTotalNum: number }[]
  /** "N" until each car has its order */
  inputCarFlg?: string
  carCtrlPurcUsrName?: string
  carCtrlCreateTime: string
}

export const carCtrlPurcList = pageEndpoint<PageRequest & GroupPurchaseFilter & { carInfo: string }, GroupPurchaseRow>(
  'POST /app/carCtrlPurc/pageList',
)
export const carCtrlPurcDetail = endpoint<string, GroupPurchaseOrder>('GET /app/carCtrlPurc/detail/')
/** Submits a new purchase, or a cancelled one once more. */
export const carCtrlPurc = endpoint<GroupPurchaseForm>('POST /app/carCtrlPurc/initFlow')
/** Sends a returned purchase once more. */
export const carCtrlPurcEdit = endpoint<GroupPurchaseForm>('POST /app/carCtrlPurc/editSubmit')
/** Changes a purchase that is being signed; the change is approved first. */
export const editCarCtrl = endpoint<GroupPurchaseForm>('POST /app/carCtrlPurc/editCarCtrl')
export const carCtrlPurcAdvPreview = endpoint<GroupPurchaseForm, ContractPreview>('POST /app/carCtrlPurc/advPreview')
/** `cancelFileList`: of file type "441" */
export const carCtrlPurcCancel = endpoint<GroupPurchaseKey & { cancelReason: string; cancelFileList?: FileRecord[] }>(
  'POST /app/carCtrlPurc/cancel/carCtrlPurcCancel',
)
/** Takes photos of the signed paper, of file type "400". `carOrderNo` is the number of the purchase. */
export const carCtrlPurcSign = endpoint<OrderKey & { kvrsFileDtoList: FileRecord[]; contractTyp: '19' }>(
  'POST /app/carCtrlPurc/sign',
)
/** Gives each car its order, where that is still missing. */
export const carInfoHandle = endpoint<GroupPurchaseKey>('POST /mercApp/ctrlPurc/carInfo/handle')

export const selectOwnerAccPropertyList = listEndpoint<void, { code: string; desc: string }>(
  'GET /app/carCtrlPurc/selectOwnerAccPropertyList',
)

/** Refuse what can't be part of a purchase. */
export const checkCarInfo = endpoint<GroupPurchaseCar>('POST /app/carCtrlPurc/checkCarInfo')
export const checkSellerInfo = endpoint<GroupPurchaseSeller>('POST /app/carCtrlPurc/checkSellerInfo')
export const checkRecipientInfo = endpoint<OfCar<GroupPurchasePayee>>('POST /app/carCtrlPurc/checkRecipientInfo').sends(
  ofCar.sent<GroupPurchasePayee>,
)

/** A VIN for a new car that has none yet. */
export const generateVin = endpoint<void, string>('GET /app/carCtrlPurc/generateVin')

/** A car of a purchase, with its new VIN if it gets one. */
export interface RenumberedCar extends CarOrderRow {
  appeColor?: string
  purcPrice?: Amount
  carCatetory?: string
  newVinNo?: string
}

export const editVin = endpoint<GroupPurchaseKey & { carInfoList: RenumberedCar[] }>('POST /app/carCtrlPurc/editVin')

/** The payees of a purchase. An answer without a list tells nothing new. */
export const recList = endpoint<{ bizNo: string; type: 'CTRL_PURC' }, FeePayeeRecord[]>(
  'POST /mercApp/ctrlPurcPay/recList',
).reads((payees) => payees.map(readFeePayee))

/** "02" the price of the cars, "BPSP" the service fee */
export type PayScene = '02' | 'BPSP'

/** How much of a payment order is owed, and where that money stands. */
export interface GroupPurchasePaySummary {
  ordNo: string
  payAmount?: Amount
  /** waits for approval, is paid, being paid, refused */
  applyAmt?: Amount
  receivedAmt?: Amount
  amtInPayment?: Amount
  refuseAmt?: Amount
  ordSts?: string
  /** "Y": a new payment may be applied for */
  payFlg?: string
}

/** Answers without a number where nothing is to be paid. */
export const otherDetails = endpoint<{ orderNo: string; bizScene: PayScene }, Partial<GroupPurchasePaySummary>>(
  'POST /kvrs/purchase/otherDetails',
)

/** The order of one car, with what is paid for it. */
export interface GroupPurchasePayCar extends CarOrderRow {
  purcPrice?: Amount
  payedPrice?: Amount
  payingPrice?: Amount
  toPayPrice?: Amount
  /** the same of the service fee */
  otherPurcFee?: Amount
  servicePayedPrice?: Amount
  servicePayingPrice?: Amount
  serviceToPayPrice?: Amount
}

export interface PayCarQuery extends PageRequest, CarOrderFilter {
  carCtrlOrdNo: string
  /** words of model, VIN, person or number */
  carBrandVinNo: string
  bizScene?: PayScene
  /** "Y" leaves out what is paid */
  filterCompleteFlag: 'Y' | 'N'
}

export const payCarList = pageEndpoint<PayCarQuery, GroupPurchasePayCar>('POST /mercApp/ctrlPurc/payCarList')
export const payCarListSummary = endpoint<
  GroupPurchaseKey & { bizScene: PayScene },
  { carNum: number; toPaySumPrice: Amount; toPayServiceSumPrice: Amount }
>('POST /mercApp/ctrlPurc/payCarList/summary')
export const carCtrlCarList = listEndpoint<GroupPurchaseKey & { searchValue: string }, CarOrderRow>(
  'POST /app/carCtrlPurc/carCtrlCarList',
)

/** What is asked to be paid for all cars of a purchase, or for some of them. */
export interface GroupPurchasePayApplication extends GroupPurchaseKey {
  /** its payment order */
  payMainOrdNo: string
  carPayMode: 'ALL_CAR' | 'PART_CAR'
  /** orders of the chosen cars */
  payOrdList?: string[]
  /** how many cars there are, as the form tells it, and what is still to be paid for them */
  payCarNum?: string
  toPaySumPrice?: Amount
  /** the payee */
  recId: string
  receNm: string
  payAmt: Amount
  paymentType: string
  payApplyRemarks?: string
  /** proofs, of file type "0101" */
  kvrsFileDtoList?: FileRecord[]
  /** of a refused application that is sent again */
  ordTaskId?: string
}

export const payApplyFlow = endpoint<GroupPurchasePayApplication>('POST /mercApp/ctrlPurc/payApplyFlow')

/** A supplementary agreement as the list shows it. */
export interface GroupPurchaseAgreementRow {
  ordTaskId: string
  contractId: string
  signMethod: SignMethod
  contractTitle?: string
  /** of a contract on paper */
  contractFileName?: string
  /** "SIGN_TO_AUDIT", "SIGNING", "SIGN_FIN", "SIGN_AUDIT_REFUSE" or "SIGN_CANCEL" */
  replContSignStatus: string
  /** "CANCEL": it can't be opened any more */
  carAssessResult: string
}

/** The contract on paper is of file type "410". */
export interface GroupPurchaseAgreement
  extends GroupPurchaseAgreementRow, GroupPurchaseKey, Omit<BizContract, 'carBookOrdContSignStatus' | 'contractName'> {}

export interface GroupPurchaseAgreementForm extends GroupPurchaseKey {
  contractBusiType: '191'
  signMethod: SignMethod
  templateCode: string
  contractFormParms: RemarkValues | ''
  signerList: ContractSigner[]
  /** signers already recorded for the template */
  replSignerList: ContractSigner[]
  kvrsFileDtoList?: FileRecord[]
}

export const replContractList = listEndpoint<GroupPurchaseKey, GroupPurchaseAgreementRow>(
  'GET /mercApp/ctrlPurc/qryReplContract/list',
)
export const replContractDetail = endpoint<{ ordTaskId: string; contractId: string }, GroupPurchaseAgreement>(
  'POST /mercApp/ctrlPurc/replContract/qryDetail',
)
export const replContractApply = endpoint<GroupPurchaseAgreementForm>('POST /mercApp/ctrlPurc/replContract/apply')
export const replContractView = endpoint<GroupPurchaseAgreementForm, { ossFilePath: string }>(
  'POST /mercApp/ctrlPurc/replContract/view',
)
/** `replOrderNo` is the number of the purchase. */
export const replContractUpload = endpoint<{
  replOrderNo: string
  ordTaskId: string
  kvrsFileDtoList: FileRecord[]
}>('POST /mercApp/ctrlPurc/replContract/fielUpload')
export const replContractCancel = endpoint<{ ordTaskId: string }>('POST /mercApp/ctrlPurc/replContract/cancelSign')
/** Reads the signers recorded for a template on the purchase. */
export const inspectContractSignInfo = endpoint<
  GroupPurchaseKey & { templateCode: string },
  { signList?: ContractSigner[] }
>('POST /mercApp/ctrlPurc/inspectContractSignInfo')

export const auditPreview = endpoint<string>('GET /mng/carCtrlPurc/auditPreview/')
export const carCtrlPurcCarList = endpoint<object>('POST /app/carCtrlPurc/carList')
export const carCtrlPurcOrdList = endpoint<object>('POST /app/carCtrlPurc/carCtrlPurcOrdList')

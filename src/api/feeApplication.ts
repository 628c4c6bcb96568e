import type { FeeScene } from '@/dict/feeKinds'
import type { Amount } from './amount'
import type { FileRecord } from './files'
import type { CarOrderRow } from './carOrder'
import { endpoint, optionalEndpoint, pageEndpoint } from './endpoint'
import { type FeePayee, type FeePayeeRecord, recordedPayee } from './feePayee'
import type { OrderKey } from './order'
import type { PageRequest } from './paging'
import { type OfFees, ofFees } from './payeeNames'
import type { FeeInvoice } from './recognition'
import { asRead } from './asRead'

/** Whom a car is traded by, and who can bear its fees. "P" a person, "C" a company */
interface Trader {
  traderName?: string
  traderTyp?: string
}

/** The kind of fee and the group that it belongs to. */
interface FeeGrouping {
  catalogTyp?: string
  feeTyp?: FeeType
  expenseGroup?: string
  expenseGroupId?: string
  expenseGroupName?: string
  /** company that reconditions the car */
  mtCompNm?: string | null
}

export type FeeType = 'CAR_EXPENSES' | 'DAILY_EXPENSES'

/** One fee. What isn't named here travels along unchanged. */
export interface FeeItem extends FeeGrouping, Trader, Partial<OrderKey> {
  /** the company's fee item */
  feeItem?: string
  feeName: string
  feeCode?: string
  feeAmount: Amount
  carBrand?: string
  vinNo?: string
  /** number of the car's trader */
  payeeId?: string
  groupSubType?: string | null
  payApplyBeginTime?: string
  payApplyEndTime?: string
  costGenerationTime?: string
  payApplyRemarks?: string
  /** a remark that no payee sees */
  internalRemark?: string
  /** proofs of file type "1041": as they are read, as they are sent, and as the approval reads them */
  kvrsFileRespVos?: FileRecord[]
  kvrsFileDtoList?: FileRecord[]
  kvrsFileRespVo?: FileRecord[]
  feeApplyInvoiceInfoVoList?: FeeInvoice[]
  /** set for a group purchase */
  sceneTyp?: FeeScene
  /** where it stands in its application while it is edited */
  carIndex?: number
  feeIndex?: number
  /** the group that a stored item had, and who has done the work */
  showExpenseGroupId?: string
  showExpenseGroupName?: string
  showMtCompNm?: string
}

/** The fees of one car; those of daily expenses stand in one entry without a car. */
export interface FeeEntry extends FeeGrouping, Trader, Partial<OrderKey> {
  carBrand?: string
  vinNo?: string
  carPic?: string
  carPicUrl?: string
  carId?: string
  /** number of the car's trader, as one car or as several were chosen */
  payeeId?: string
  traderId?: string
  /** set by the occasion: the entry then has this one fee only, of this amount if there is one */
  feeCode?: string
  feeAmount?: Amount
  /** payee of the fees of one reconditioning company, and the payment to him */
  recInfoId?: string
  payee?: Partial<FeePayee>
  /** the same as the back end has him */
  collInfo?: Partial<FeePayeeRecord>
  paySubOrdNo?: string
  expFeeItemVos: FeeItem[]
}

/** An application for the payment of other fees, of one or more cars or of none. */
export interface FeeApplication extends Trader {
  taskBatchNo?: string
  feeTyp?: FeeType
  settleType?: 'CASH_SETTLE' | 'MONTH_SETTLE'
  /** who bears the fees, and in which department */
  traderId?: string
  deptId?: string
  sceneTyp?: FeeScene
  /** number of that purchase, partner or settlement */
  bizNo?: string
  /** set for the deposit of a pre-purchase, which is about one car and no other */
  bizType?: 'PREPURC_DEPOSIT'
  /** the fees, car by car */
  feeApplyInfoList: FeeEntry[]
  /** fees and cars of a group purchase */
  feeItemGroupFeeReqVoList?: FeeItem[]
  feeItemGroupCarReqVoList?: OrderKey[]
  /** invoices that belong to no fee alone */
  feeInvoiceInfoVos?: FeeInvoice[]
  /** the payee, whom a draft keeps as a whole */
  recInfoId?: string | null
  payee?: Partial<FeePayee>
  /** the same as the back end has him */
  collInfo?: Partial<FeePayeeRecord>
  /** proofs of file type "1041" */
  applyFileRespVos?: FileRecord[]
  applyFileDtoList?: FileRecord[]
  applyRemarks?: string
  /** the supplementary agreement that it is made for */
  replContractId?: string
  replContractName?: string
  replContractPath?: string
  replContractTaskId?: string
  /** the application whose place it takes */
  lastBatchNo?: string
  draftId?: string
  auditOpinion?: string
  kvrsFileRespVos?: FileRecord[]
}

/** An application as it is entered. It names the car that it was opened for until it may be about others too. */
export interface EnteredFees
  extends
    FeeApplication,
    Pick<
      FeeEntry,
      'carOrderNo' | 'carBrand' | 'feeAmount' | 'mtCompNm' | 'expenseGroup' | 'expenseGroupId' | 'expenseGroupName'
    > {}

/** What is settled about a fee before it is entered. */
export interface OpenedFee {
  /** the fee, or what is known of a new one */
  data: Partial<FeeItem>
  /** order numbers of the cars that the application has */
  selectedCarList?: string[]
  /** numbers of the invoices that are attached elsewhere in the application */
  invoices?: string[]
}

/** A fee for one car or none, or the same fee for each of several cars. */
export interface EnteredFee {
  fee: FeeItem
  cars?: FeeCar[]
}

/** The deposit of a pre-purchase, whose one fee also stands beside the list of entries. */
export interface DepositApplication extends FeeApplication {
  bizType: 'PREPURC_DEPOSIT'
  carOrderNo: string
}

/** The claim for what a work order has cost. It brings the whole work order along, with the photos of its car. */
export interface WorkClaim extends FeeApplication {
  mtNo: string
  kvrsFileDtoList: FileRecord[]
}

/** What is told of a payee beside his fees. */
export type KnownPayee = Partial<OfFees<Pick<FeePayee, 'level' | 'name' | 'accountNo' | 'bank' | 'phone'>>>

/** An application as it is stored, with its payee and its states. */
export interface StoredFeeApplication extends FeeApplication, KnownPayee {
  taskBatchNo: string
  ordTaskId: string
  flowInstanceId: string
  defaultFlg?: FeePayee['defaultFlg']
  expectedPayMode?: string
  /** "TO_AUDIT", "S", "F" or "C" */
  carAssessResult: string
  /** "TO_PAY", "PAYING", "PAY_SUCC", "PAY_REFUSE" or "PAY_FAIL" */
  payStatus?: string
  feeAmount?: Amount
  /** "0" once another one has taken its place */
  validFlg?: string
  applyName?: string
  deptName?: string
  createTime?: string
  procInsId?: string
  /** why it was refused, and the one before it */
  refuseReason?: string
  lastRefuseReason?: string
  /** its payment */
  paySubOrdNo?: string
  /** the work order whose costs it claims */
  mtNo?: string
}

/** One fee of an application as it is applied for once more. */
export interface FeeUnderApproval extends OrderKey, Pick<FeeItem, 'feeAmount' | 'payApplyRemarks'> {
  carBrand: string
  feeTyp: FeeType
  mtCompNm?: string
  groupSubType?: string
  expenseGroup?: string
  kvrsFileRespVos?: FileRecord[]
}

/** A car that fees can be applied for, with its trader. */
export interface FeeCar extends CarOrderRow, Trader {
  traderId?: string
}

/** Cars that were chosen for a fee; several come with the fee that was entered for them. */
export interface ChosenCars {
  cars: [FeeCar, ...FeeCar[]]
  fee?: FeeItem
}

/** An empty text or list sets no condition. */
export interface FeeCarFilter {
  purcCompleteBeginTime?: string
  purcCompleteEndTime?: string
  sellCompleteBeginTime?: string
  sellCompleteEndTime?: string
  purcerNickNm?: string
  sellerNickNm?: string
  carStatus?: string
  ordStsList?: string[]
}

/** An application as its list shows it. */
export interface FeeApplicationRow extends Pick<FeeApplication, 'feeTyp'> {
  taskBatchNo: string
  taskBatchAmt?: Amount
  ordTaskId: string
  procInsId?: string
  /** names of its fees */
  feeNmStr: string
  feeItemNum?: number
  /** its cars: how many they are, the brand of the first, and all VINs with commas */
  carNum?: number
  carBrand?: string
  vinNoStr?: string
  carPicUrlList?: string[]
  /** who decides next */
  currNodeAuditUsers?: string
  createTime: string
  /** how far its approval has come, and then its payment; the back end spells the codes so */
  feeStatus: string
}

/** An empty text sets no condition. */
export interface FeeApplicationFilter {
  feeTyp?: string
  settleType?: string
  applyUserNm?: string
  applyStartTime?: string
  applyEndTime?: string
  auditStartTime?: string
  auditEndTime?: string
  auditStatus?: string
  payStatus?: string
}

export interface FeeApplicationQuery extends FeeApplicationFilter {
  ordTaskType: '90'
  /** tab of the list */
  category?: string
  vinNoOrdNoOrCarBrand?: string
  /** one application alone */
  taskBatchNo?: string
}

/** The payee of fees as the back end and drafts hold him. One that came so goes back as he is. */
const withRecord = <F extends Pick<FeeEntry, 'payee'>>({ payee, ...fees }: F) => ({
  ...fees,
  ...(payee && { collInfo: ofFees.sent(payee) }),
})
export const sentFees = <F extends FeeApplication>(application: F) => ({
  ...withRecord(application),
  feeApplyInfoList: application.feeApplyInfoList.map(withRecord),
})

/** The fees that a draft holds. It may be an answer of the back end as it came, with null for what is empty. */
export function draftedFees(stored: EnteredFees): EnteredFees {
  const { collInfo, feeApplyInfoList: entries = [], ...draft } = asRead(stored)
  return {
    ...draft,
    payee: collInfo && recordedPayee(collInfo),
    feeApplyInfoList: entries.map((entry) => ({ ...entry, expFeeItemVos: entry.expFeeItemVos ?? [] })),
  }
}

/** Who is paid the fees of a stored application. */
export function payeeOfFees({ recInfoId, defaultFlg, expectedPayMode, ...stored }: StoredFeeApplication) {
  const { level, name, accountNo, bank, phone } = ofFees.read(stored)
  return recInfoId ? { id: recInfoId, defaultFlg, expectedPayMode, level, name, accountNo, bank, phone } : undefined
}

/** Lists the cars that an application, or the fees of the batch sale `carBatchSellNo`, may cover. */
export const feeApplyOrdList = pageEndpoint<
  PageRequest & FeeCarFilter & { carBrand: string; carBatchSellNo?: string },
  FeeCar
>('POST /kvrs/pur/feeApply/ordList')
/** Warns of fees that look like duplicates. */
export const feeItemApplyWarn = optionalEndpoint<
  Pick<FeeApplication, 'feeApplyInfoList'>,
  { warnFlag: boolean; warnMsgList: string[] }
>('POST /kvrs/purchase/feeItemApplyWarn')
export const expenseItemsPay = endpoint<FeeApplication>('POST /kvrs/purchase/feeItemPayNew')
export const feeApproveDetail = endpoint<{ ordTaskId: string; flowInstanceId: string }, FeeUnderApproval>(
  'POST /kvrs/ordFee/feeApprove/detailNew',
)

export const ordFeeApplyPageList = pageEndpoint<
  PageRequest & FeeApplicationQuery & { sortBy?: string; sortOrder?: string },
  FeeApplicationRow
>('GET /mercApp/ordFeeApply/pageList')
/** Answers the sum in yuan and in ten thousand yuan, or none where there is no application. */
export const qryFeeApplySumInfo = optionalEndpoint<
  PageRequest & FeeApplicationQuery,
  { feeApplySumAmt: Amount; feeApplySumAmtWan: Amount }
>('POST /mercApp/ordFeeApply/qryFeeApplySumInfo')
export const ordFeeApplyDetail = endpoint<
  { ordTaskId?: string; flowInstanceId?: string; feeBatchNo?: string },
  StoredFeeApplication
>('POST /mercApp/ordFeeApply/qryFeeDetail')
export const ordFeeApplyDelete = endpoint<{ taskBatchNo: string }>('POST /mercApp/ordFeeApply/delete')
export const detailByBatchNo = endpoint<{ feeBatchNo: string }, StoredFeeApplication>(
  'POST /pc/ordFeeApply/detail/byBatchNo',
  { isPC: true },
)

import type { CollectionState } from '@/dict/collection'
import type { PaymentState, PayMode, PayOrderState } from '@/dict/payment'
import type { PurchaseType } from '@/dict/purchaseType'
import type { Amount } from './amount'
import type { FileRecord } from './files'
import type { ReceivingBody } from './collection'
import { endpoint, listEndpoint, pageEndpoint } from './endpoint'
import type { OrderKey } from './order'
import type { PageRequest } from './paging'
import type { Payee } from './payee'
import { type OfPayment, ofPayment } from './payeeNames'

/** The finance department's endpoints are answered by the management back end. */
export const office = { isPC: true }

export interface PaymentKey {
  /** number of a payment order, of one of its payments, or of a batch of them */
  ordNo: string
}

/** How a payment is made. What isn't named here travels along unchanged. */
export interface PaymentHandling {
  /** "05" by hand, "06" from an electronic account, "07" through the bank */
  payMode?: PayMode | ''
  handleRemark?: string
  /** kind of a payment by hand */
  offlinePayforType?: string
  paymentType?: string
  /** account that it is paid from, and who pays from an electronic one */
  accId?: string
  payId?: string
  /** bank and account of a payment through the bank, with what is on it */
  bankDeposit?: string
  htbPayId?: string
  accAvailBal?: Amount
  paymentTime?: string
  /** stored paths of the proofs, with commas */
  proof?: string
  /** bank of the payee */
  receBankAcctNm?: string
  selectBankProCity?: string
  accountProvince?: string
  accountCity?: string
  receBankBranchNm?: string
  receBankBranchCode?: string
  /** of one who is paid online: "00" a company's account, "01" a person's; and his phone */
  receBankAcctType?: string
  tel?: string
}

/** A payment order, or one of its payments: both are one record. */
export interface PaymentOrder extends PaymentKey, PaymentHandling {
  carOrderNo?: string
  /** "01" of a car or an application, "02" of a group purchase */
  bizScene: string
  /** "00" a car, "01" a commission, "04" fees, "05" reconditioning; "06" a batch */
  jrnType: string
  /** "CAR_EXPENSES" or "DAILY_EXPENSES", of fees */
  feeType?: string
  feeItemTyp?: string
  feeCode?: string
  paySts: PaymentState | PayOrderState
  /** "011", "012" and "02" come from an application for fees */
  payChannelSource?: string
  payChannelNo?: string
  feeAttribute?: string
  feeAttributeName?: string
  ownerAccProperty?: string
  traderId?: string
  traderName?: string
  brokerName?: string
  vinNo?: string
  carBrand?: string
  leftFrontPic?: string
  purcTyp?: PurchaseType
  settleType?: string
  replContractId?: string
  replContractName?: string
  replContractPath?: string

  totalPayAmount?: Amount
  paidAmount?: Amount
  unpaidAmount?: Amount
  payRefundAmt?: Amount
  /** "01" none, "02" under way, "03" a part, "04" all has come back */
  payRefundSts?: string
  purcCarReplaceFlg?: string
  purcPrice?: Amount
  purcReplaceCarVinNo?: string
  replaceCarPurcDdtAmt?: Amount
  children?: PaymentOrder[]

  payAmount?: Amount
  createBy?: string
  createDate?: string
  payApplyRemarks?: string
  payApplyKvrsFileDtoList?: FileRecord[]
  handlerNm?: string
  handleDate?: string
  updateDate?: string
  /** why it was sent back */
  remarks?: string
  htbBankCode?: string
  payNm?: string
  payBankAcctNo?: string
  payBankName?: string
  payNo?: string
  outTradeNo?: string
  /** name of the kind of a payment by hand */
  dictLabel?: string
  recId?: string
  receNm?: string
  receBankAcctNo?: string
  /** how much is known of the payee, and what he is */
  payeeLevel?: Payee['level']
  payeeKind?: string
  payOpenElecFlag?: string
  /** "Y" while a batch holds it */
  batchPayFlg?: string
  batchPayNo?: string
  /** collection codes "173" and proofs "1003"; of a batch "batchPay" */
  kvrsFileDtoList?: FileRecord[]
}

/** The same as the back end has it. */
export type PaymentRecord = OfPayment<PaymentOrder>
const readPayment = (payment: PaymentRecord): PaymentOrder => ofPayment.read(payment)

export interface PaymentRow
  extends
    PaymentKey,
    Pick<
      PaymentOrder,
      | 'carOrderNo'
      | 'vinNo'
      | 'payChannelNo'
      | 'feeType'
      | 'jrnType'
      | 'settleType'
      | 'leftFrontPic'
      | 'payChannelSource'
      | 'carBrand'
      | 'paidAmount'
      | 'totalPayAmount'
      | 'batchPayNo'
      | 'traderName'
    > {
  paySts: PayOrderState
  /** what the fees are, and who gets them */
  feeCollectStr?: string
  recInfo?: string
  batPayFlag?: string
  orderTime?: string
  paymentTime?: string
}

/** An empty text or list sets no condition. */
export interface PaymentFilter {
  jrnType: string
  batchPay: string
  settleType: string
  createBy: string
  payRefundStsList: string[]
  feeType: string
  receNm: string
  latestUpdateDateStart: string
  latestUpdateDateEnd: string
  traderId: string
  startPaymentTime: string
  endPaymentTime: string
  feeNm?: string
  feeId?: string
  refundFeeName?: string
  refundFeeId?: string
  feeAttribute?: string
  /** "Y": paid in a batch; could be paid in one */
  batPayFlag?: string
  batFlag?: string
  batchPayNo?: string
}

/** `jrnBigType`: "01" cars, "02" fees */
interface PaymentQuery extends PaymentFilter {
  carInfo: string
  jrnBigType: string
}

/** Sums in yuan and in ten thousand yuan. */
export interface PaymentSums {
  shouldPayAmt: Amount
  alreadyPayAmt: Amount
  notReceivedAmt: Amount
  shouldTenThousandAmt: Amount
  alreadyTenThousandAmt: Amount
  notReceivedThousandAmt: Amount
}

export const mobilePayInfo = pageEndpoint<PageRequest & PaymentQuery & { paySts: PayOrderState }, PaymentRow>(
  'GET /manage/lass/purchase/mobilePayInfo',
  office,
)
export const payAmountSummary = endpoint<PaymentQuery & { type: 'PAY'; status: PayOrderState }, PaymentSums>(
  'POST /manage/lass/payOptimize/payAmountSummary',
  office,
)
/** An order with its payments, or one payment. */
export const purchaseInfo = endpoint<string, PaymentRecord>('GET /manage/lass/purchase/', office).reads(readPayment)
/** What an application for fees has led to. */
export const purchaseNewFeeApply = endpoint<string, PaymentRecord & { feeBatchNo: string }>(
  'GET /manage/lass/purchase/newFeeApply/',
  office,
)

/** Money that is asked back, which is collected. */
export interface PayBack {
  outTradeNo: string
  sts: CollectionState
  totalAmount: Amount
  feeName?: string
  /** the collection */
  pidOrdId: string
  bizNo: string
}

export const payRefundList = pageEndpoint<PageRequest & { jrnNo: string }, PayBack>(
  'POST /manage/lass/standard/payRefundList',
  office,
)
export const createPayRefundOrd = endpoint<
  PaymentKey &
    Partial<OrderKey> & {
      payAmount: Amount
      payeeId: string
      feeNm: string
      feeId: string
      payRemarks?: string
      feeCode?: string
      feeTyp: 'CAR_FEE'
      payMode: '07'
    },
  { id: string; prBizNo: string }
>('POST /manage/lass/standard/createPayRefundOrd', office)
/** Bodies of the company that money can come back to. */
export const qryReceList = listEndpoint<void, ReceivingBody>('GET /manage/lass/standard/qryReceList', office)

export interface AuditedOrder extends OrderKey {
  carPic?: string
  carPicUrl?: string
  carBrand: string
  vinNo: string
  carId: string
  compName: string
  /** approval of the purchase */
  purcProcInsId?: string
}

export const qryAuditInfo = endpoint<OrderKey, AuditedOrder>('POST /order/mngApp/ord/qryAuditInfo', office)

/** A fee that has been approved, as whoever pays it reads it. */
export interface PaidFee {
  vinNo?: string
  feeName?: string
  feeNickName: string
  feeAmount?: Amount
  payApplyRemarks?: string
  /** proofs of file type "1041" */
  kvrsFileRespVos?: FileRecord[]
}

/** The fees that a payment, or all payments of an order, are for. */
export const feeItemListQuery = listEndpoint<{ subOrdNo: string }, PaidFee>(
  'POST /order/mngApp/feeItem/listQuery',
  office,
)

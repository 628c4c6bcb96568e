import type { ListedState, PaymentState, PayMode, PayOrderState } from '@/dict/payment'
import type { Amount } from './amount'
import type { FileRecord } from './files'
import { endpoint, listEndpoint, pageEndpoint } from './endpoint'
import type { GroupPurchasePayApplication } from './groupPurchase'
import type { OrderKey } from './order'
import type { PageRequest } from './paging'
import type { ListedPayee } from './payee'
import { type Listed, listed, type OfPayment, ofPayment } from './payeeNames'
import type { PaymentOrder } from './paymentManagement'

export interface Voucher {
  filePath: string
  /** one or more addresses, separated by commas */
  fileUrl: string
}

/** What a bank writes about money that has moved: always a document. */
export type Receipt = Partial<Pick<Voucher, 'fileUrl'>>

/** What is asked to be paid to the seller of a car. */
export interface PaymentApplication {
  /** the payee */
  recId: string
  payeeName: string
  /** payment order of the purchase */
  ordNo: string
  payAmt: Amount
  paymentType: string
  payApplyRemarks: string
  /** proofs, of file type "mercApply" */
  kvrsFileDtoList?: FileRecord[]
  /** of a refused application that is sent again */
  ordTaskId?: string
}

/** An application that was refused, as it is sent again. */
export interface RefusedApplication extends Omit<PaymentApplication, 'payeeName' | 'kvrsFileDtoList'>, OrderKey {
  carId: string
  /** seller type */
  compTyp: string
  /** payee */
  receNm: string
  payApplyKvrsFileDtoList?: FileRecord[]
}

/** What is told besides of one for a group purchase. */
type ForSeveralCars = Partial<
  Pick<
    GroupPurchasePayApplication,
    'carCtrlOrdNo' | 'payMainOrdNo' | 'carPayMode' | 'payOrdList' | 'payCarNum' | 'toPaySumPrice'
  >
>

/** A payment in the state in which it is listed: applied for, to be paid, paid or refused. */
export interface AppliedPayment extends OrderKey {
  ordNo: string
  ordTaskId?: string
  /** its approval */
  procInsId?: string
  payAmount: Amount
  receNm: string
  paymentType?: string
  payApplyRemarks?: string
  /** proofs of the application, of file type "0101", and of the payment, of "1003" */
  payApplyKvrsFileDtoList?: FileRecord[]
  kvrsFileDtoList?: FileRecord[]
  auditSts?: string
  paySts?: PaymentState
  payMode?: PayMode | ''
  accName?: string
  updateDate?: string
  refuseTime?: string
  refuseReason?: string
}

/** A payment that was made or sent back. */
export interface PlatformPayment extends Pick<
  AppliedPayment,
  'ordNo' | 'payAmount' | 'payMode' | 'accName' | 'payApplyKvrsFileDtoList' | 'paySts' | 'updateDate'
> {
  /** "Y": there is a proof of it */
  isProof?: string
  /** when and why it was sent back */
  handleDate?: string
  remarks?: string
}

/** A payment as its voucher shows it. */
export interface PaymentVoucher {
  payNm?: string
  payBankAcctNo?: string
  payMode?: PayMode | ''
  payBankName?: string
  htbBankCode?: string
  receNm?: string
  receBankAcctNo?: string
  receBankAcctNm?: string
  payAmount?: Amount
  paymentTime?: string
  updateDate?: string
  /** numbers of a payment by hand and of one through a channel */
  payNo?: string
  outTradeNo?: string
  jrnType?: string
  paySts?: PaymentState | PayOrderState
  remarks?: string
  /** kind of a payment by hand, with its name */
  offlinePayforType?: string | number
  dictLabel?: string
  paymentType?: string
  handleRemark?: string
  carBrand?: string
  vinNo?: string
}

/** One payment, as whoever has applied for it reads it. */
export interface PaymentProgress extends Pick<
  PaymentOrder,
  | 'ordNo'
  | 'payMode'
  | 'jrnType'
  | 'feeAttributeName'
  | 'vinNo'
  | 'payAmount'
  | 'createBy'
  | 'payApplyRemarks'
  | 'receNm'
  | 'receBankAcctNo'
  | 'receBankAcctNm'
  | 'receBankBranchNm'
  | 'createDate'
  | 'remarks'
  | 'handleRemark'
  | 'paymentTime'
  | 'kvrsFileDtoList'
> {
  paySts: PaymentState
  /** who trades the car, and for whom */
  tradeBodyName?: string
  tradePersonName?: string
  /** names of the fees that it is for */
  dictLabel?: string
}

/** How much of the purchase price is owed to the seller, and where that money stands. */
export interface PurchasePayDetail {
  /** payment order of the purchase */
  ordNo: string
  /** for a consigned car the amount settled with its owner */
  payAmount?: Amount
  /** waits for approval, is paid, reclaimed, being paid, refused */
  applyAmt?: Amount
  receivedAmt?: Amount
  payRefundAmt?: Amount
  amtInPayment?: Amount
  refuseAmt?: Amount
  /** deducted for a car taken in exchange */
  replaceCarPurcDdtAmt?: Amount
  /** "AUDIT_P" under approval, "P" with the finance department */
  ordSts?: string
  /** "Y": a new payment may be applied for */
  payFlg?: string
}

/** Whom a car may be paid to. */
export interface OfferedPayee extends ListedPayee {
  /** his account, in words */
  bankInfo: string
}

export const payDetails = endpoint<OrderKey, PurchasePayDetail>('POST /kvrs/purchase/payDetails')
/** Lists who may be paid for a car. An answer without a list tells nothing new. */
export const payeeDropList = endpoint<OrderKey & { jrnType: '00' }, Listed<OfferedPayee>[]>(
  'POST /kvrs/recipient/payeeDropList',
).reads((payees): OfferedPayee[] => payees.map(listed.read))
export const payApplyFlow = endpoint<OfPayment<PaymentApplication>>('POST /kvrs/purchase/payApplyFlow').sends(
  ofPayment.sent<PaymentApplication>,
)
export const payApplyDetail = endpoint<{ ordTaskId: string }, RefusedApplication & ForSeveralCars>(
  'POST /kvrs/purchase/payApplyDetail',
)
/** Without a state it gives them all. */
export const payInfoList = listEndpoint<{ ordNo: string; searchSts: ListedState | '' }, AppliedPayment>(
  'POST /kvrs/purchase/payInfoList',
)
/** `payType`: "07" for a payment of mode "07", else "03" */
export const payProof = endpoint<{ ordNo: string; payType: '03' | '07' }, Voucher>('POST /kvrs/ordProof/payProof')
export const platPayList = pageEndpoint<OrderKey & PageRequest, PlatformPayment>('GET /kvrs/ordProof/platPayList')
export const platPayDetail = endpoint<string, PaymentVoucher>('GET /kvrs/ordProof/platPayDetail/')
export const otherPayList = endpoint<object>('GET /kvrs/purchase/platPayList')
export const getSubPurchaseDetail = endpoint<string, PaymentProgress>('GET /kvrs/purchase/')

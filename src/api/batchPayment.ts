import type { Amount } from './amount'
import { endpoint } from './endpoint'
import type { OrderKey } from './order'
import type { PageOf, PageRequest } from './paging'
import { office, type PaymentKey, type PaymentOrder } from './paymentManagement'

/** Fee payments that are paid together, with the fields of a payment. */
export interface BatchPayment extends PaymentOrder {
  recName?: string
  /** its number at the bank */
  finCoreBizNo?: string
}

export interface BatchEntry extends PaymentKey {
  /** its payment */
  payOrdNo: string
  carOrderNo?: string
  vinNo?: string
  traderName?: string
  brokerName?: string
  payChannelNo?: string
  feeType?: string
  payAmount: Amount
  createBy?: string
  payApplyRemarks?: string
  recName?: string
  recAcctInfoType?: string
  recBankNo?: string
  recBankName?: string
  createTime?: string
  subStatus: string
  payMode?: string
}

export interface BatchFilter {
  /** payee */
  searchInfo: string
  payNm: string
  ordNo: string
  startHandlerTime: string
  endHandlerTime: string
  settleType: string
}

export const initBatchPay = endpoint<{ ordList: string[] }, PaymentKey & Partial<OrderKey>>(
  'POST /manage/lass/batchPay/initBatchPay',
  office,
)
/** `paySts`: "U" under way, "S" paid or cancelled */
export const batchPayList = endpoint<PageRequest & BatchFilter & { paySts: string }, PageOf<BatchPayment>>(
  'GET /manage/lass/batchPay/batchPayList',
  office,
)
export const batchPayDetails = endpoint<PaymentKey, BatchPayment>(
  'POST /manage/lass/batchPay/batchPayNewDetails',
  office,
)
export const batchDetailList = endpoint<PageRequest & PaymentKey, PageOf<BatchEntry>>(
  'GET /manage/lass/batchPay/batchDetailList',
  office,
)
export const cancelBatchPay = endpoint<PaymentKey>('POST /manage/lass/batchPay/cancelBatchPay', office)
export const refuseBatchPay = endpoint<PaymentKey>('POST /manage/lass/batchPay/refuseBatchPay', office)
export const reUploadOfflineProof = endpoint<PaymentKey & { proof: string }>(
  'POST /manage/lass/batchPay/reUploadOfflineProof',
  office,
)

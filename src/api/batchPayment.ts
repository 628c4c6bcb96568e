/*
 * Holds the types and calls for fee payments that are settled together as one batch.
 * `initBatchPay` turns a list of orders into a payment key, which the calls for details, entries,
 * cancelling, refusing and a new proof take. Replies that carry batches or entries pass through
 * `ofPayment.read`, so callers get the app's types and not the raw records. Every call shares the
 * options in `office`.
 */
import type { PaymentState, PayMode, PayOrderState } from '@/dict/payment'
import type { Amount } from './amount'
import { endpoint, pageEndpoint } from './endpoint'
import type { OrderKey } from './order'
import { type PageRequest, pageWith } from './paging'
import type { Payee } from './payee'
import { type OfPayment, ofPayment } from './payeeNames'
import { office, type PaymentKey, type PaymentOrder } from './paymentManagement'

/** Fee payments that are paid together, with the fields of a payment. */
export interface BatchPayment extends PaymentOrder {
  payeeName?: string
  /** its number at the bank */
  finCoreBizNo?: string
}

/** The same as the back end has them. */
export type BatchRecord = OfPayment<BatchPayment>
/**
 * Shared by the list and the details, so that a batch has the same form in both.
 */
const readBatch = (batch: BatchRecord): BatchPayment => ofPayment.read(batch)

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
  payeeName?: string
  payeeLevel?: Payee['level']
  payeeAccountNo?: string
  payeeBank?: string
  createTime?: string
  /**
   * Either set of states can occur, so code that maps it to a label has to cover both.
   */
  subStatus: PaymentState | PayOrderState
  /**
   * May be an empty text as well as absent; a check for undefined alone misses the former.
   */
  payMode?: PayMode | ''
}

/**
 * Every field is required, so a condition that isn't set still has to be given as a text.
 */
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
/** "U" those under way, "S" those that are paid or cancelled */
export type BatchList = 'U' | 'S'
export const batchPayList = pageEndpoint<PageRequest & BatchFilter & { paySts: BatchList }, BatchRecord>(
  'GET /manage/lass/batchPay/batchPayList',
  office,
).reads((page) => pageWith(page, readBatch))
export const batchPayDetails = endpoint<PaymentKey, BatchRecord>(
  'POST /manage/lass/batchPay/batchPayNewDetails',
  office,
).reads(readBatch)
/**
 * Entries come page by page, apart from the batch itself. The declared result type lets the
 * compiler catch here, and not at a caller, when what is read no longer fits `BatchEntry`.
 */
export const batchDetailList = pageEndpoint<PageRequest & PaymentKey, OfPayment<BatchEntry>>(
  'GET /manage/lass/batchPay/batchDetailList',
  office,
).reads((page) => pageWith(page, (entry): BatchEntry => ofPayment.read(entry)))
export const cancelBatchPay = endpoint<PaymentKey>('POST /manage/lass/batchPay/cancelBatchPay', office)
export const refuseBatchPay = endpoint<PaymentKey>('POST /manage/lass/batchPay/refuseBatchPay', office)
export const reUploadOfflineProof = endpoint<PaymentKey & { proof: string }>(
  'POST /manage/lass/batchPay/reUploadOfflineProof',
  office,
)

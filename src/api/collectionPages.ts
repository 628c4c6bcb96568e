import type { CollectionState, ReceiptState } from '@/dict/collection'
import type { PayOrderState } from '@/dict/payment'
import type { Amount } from './amount'
import type { CollectedCar, CollectionKey, CollectionOrder } from './collection'
import { endpoint, pageEndpoint } from './endpoint'
import type { OrderCollection } from './orderCollection'
import type { PageRequest } from './paging'
import { office } from './paymentManagement'

// The addresses in this file are ours: nobody has told where the back ends keep these.

/** Money of a collection. */
export interface CollectionReceipt extends Omit<OrderCollection, 'paySts'> {
  sts: ReceiptState
}

/** Money that is asked for without an order. */
export interface QuickCollection {
  /** "CAR_FEE", "MULTI_CAR_FEE" or "DAILY_FEE" */
  feeTyp: string
  feeId: string
  feeNm: string
  payAmount: Amount
  payeeId: string
  payRemarks?: string
  carOrderNo?: string
  /** several cars; what they cost adds up to the amount */
  batchSellCarVoList?: Pick<CollectedCar, 'carOrderNo' | 'singleReceiveAmt'>[]
  /** the batch sale that it belongs to */
  carBatchSellNo?: string
}

/** An empty status lists all. */
export const quickReceList = pageEndpoint<
  PageRequest & { searchValue: string; sts: CollectionState | '' },
  CollectionOrder
>('POST /kvrs/standard/qkReceList')
export const quickReceSubList = pageEndpoint<
  PageRequest & CollectionKey & { sts?: ReceiptState | '' },
  CollectionReceipt
>('POST /kvrs/standard/qkReceSubList')
export const quickReceApply = endpoint<QuickCollection, CollectionKey>('POST /kvrs/standard/qkReceApply')

/** A collection as the back office sees it; `payUrl` is where it can be paid. */
export const officeReceDetails = endpoint<
  { id: string },
  CollectionOrder & { payUrl?: string; receipts: CollectionReceipt[] }
>('POST /manage/lass/standard/receDetails', office)

/** Money that goes back to a buyer. */
export interface Refund {
  ordNo: string
  paySts: PayOrderState
  payAmount: Amount
  /** who pays, and who gets it */
  traderId: string
  receNm: string
  createBy?: string
  createDate?: string
  payApplyRemarks?: string
}

export const officeRefundDetails = endpoint<{ ordNo: string }, Refund>(
  'POST /manage/lass/standard/refundDetails',
  office,
)

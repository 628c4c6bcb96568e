import type { CollectionState } from '@/dict/collection'
import type { Amount } from './amount'
import { endpoint, listEndpoint } from './endpoint'
import type { OrderKey } from './order'
import { office } from './paymentManagement'

/** What is to come in for one thing, with what has come in of it. */
export interface CollectionOrder {
  /** its number, and its key in the back office */
  bizNo: string
  id: string
  /** "SELL_003" of a pre-sale, "SELL_007" of a batch, and others */
  category: string
  categoryName?: string
  /** the order, the pre-sale or the batch that it is for */
  carOrderNo?: string
  carBrand?: string
  vinNo?: string
  leftFrontPic?: string
  /** the cars for which money is collected together, each with what it costs */
  batchSellCarVoList?: CollectedCar[]
  feeName?: string
  payRemarks?: string
  sts: CollectionState
  totalAmount: Amount
  /** what has come in, waits for confirmation, and may still be asked for */
  recvDoneAmt: Amount
  offLineToReceAmt: Amount
  incomeAmt: Amount
  payeeId?: string
  payeeName?: string
  createBy?: string
  createTime?: string
}

export interface CollectedCar extends OrderKey {
  carBrand: string
  vinNo: string
  singleReceiveAmt: Amount
}

export interface CollectionKey {
  bizNo: string
}

/** A body of the company that can receive money. */
export interface ReceivingBody {
  bodyId: string
  bodyName: string
}

export const quickReceDetails = endpoint<CollectionKey, CollectionOrder>('POST /kvrs/standard/qkReceDetails')
/** `incomeSuccFlag`: "Y" for those alone whose account is open */
export const qryReceList = listEndpoint<{ incomeSuccFlag?: 'Y' } | void, ReceivingBody>(
  'GET /kvrs/standard/qryReceList',
)
/** Gives up money that was asked back. */
export const payRefundCancel = endpoint<CollectionKey>('POST /manage/lass/standard/payRefundCancel', office)

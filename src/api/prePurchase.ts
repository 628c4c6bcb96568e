/*
 * Typed requests for the pre-purchase order of a car: searching, reading, creating and cancelling
 * it, and looking up its deposits. The order itself is addressed by `prePurcNo`, but its deposits
 * are listed by `OrderKey`. Each listed deposit carries the `feeBatchNo` with which its detail is
 * then read.
 */
import type { Amount } from './amount'
import type { FileRecord } from './files'
import { endpoint, listEndpoint, pageEndpoint } from './endpoint'
import type { FeePayeeRecord } from './feePayee'
import type { OrderKey } from './order'
import type { PageRequest } from './paging'
import type { Seller } from './purchase'

/**
 * Every order extends this key, so a row of the page already holds what the detail and cancel
 * requests need.
 */
interface PrePurchaseKey {
  prePurcNo: string
}

export interface PrePurchaseFilter {
  qryStr?: string
  status?: string
  carBrand?: string
  prePurcTimeStart?: string
  prePurcTimeEnd?: string
  prePurcUsrName?: string
  cancelCarShow?: string
}

/** The company means to buy this car, which is entered already. */
export interface PrePurchaseOrder extends PrePurchaseKey {
  /**
   * May be missing, unlike `carId` and `vinNo`, so check it before building on it.
   */
  carOrderNo?: string
  carId: string
  vinNo: string
  carBrand?: string
  sellerPhone?: string
  /** trade mode */
  ownerAccProperty?: string
  traderName?: string
  /** estimated */
  purcPrice?: Amount
  prePurcTime: string
  /** who has made it, and who will buy */
  prePurcUsrName: string
  purcUsrName?: string
  status: string
  /**
   * Any field of the seller may be absent here, even those that `Seller` itself requires.
   */
  signSaleVo?: Partial<Seller>
  saleFileRespVoList?: FileRecord[]
}

export interface Deposit {
  feeBatchNo: string
  feeNm: string
  payAmount: Amount
  feeStatus: string
}

export interface DepositDetail {
  feeStatus: string
  procInsId?: string
  expFeeItemVo: { feeAmount: Amount; payApplyRemarks?: string; kvrsFileRespVos?: FileRecord[] }
  /**
   * Can be left out or null; test for both before reading the payee.
   */
  recInfoRspVo?: FeePayeeRecord | null
}

export const queryForPage = pageEndpoint<PageRequest & PrePurchaseFilter, PrePurchaseOrder>(
  'POST /order/merc/carPrePurcOrder/queryForPage',
)
export const carPrePurcOrderDetail = endpoint<PrePurchaseKey, PrePurchaseOrder>(
  'POST /order/merc/carPrePurcOrder/detailQuery',
)
/** Makes an entered car the car of a new pre-purchase order. */
export const addEnteredCar = endpoint<Partial<OrderKey>>('POST /order/merc/carPrePurcOrder/addEnteredCar')
/**
 * Typed as a bare `object`, so the compiler accepts a misspelt or missing field without complaint.
 */
export const addCarPrePurcOrder = endpoint<object>('POST /order/merc/carPrePurcOrder/add')
export const carPrePurcOrdeCancelr = endpoint<PrePurchaseKey>('POST /order/merc/carPrePurcOrder/cancel')
export const qryCarPrePurcDepositList = listEndpoint<OrderKey, Deposit>(
  'POST /order/merc/carPrePurcOrder/qryCarPrePurcDepositList',
)
export const qryCarPrePurcDepositDetail = endpoint<{ feeBatchNo: string }, DepositDetail>(
  'POST /order/merc/carPrePurcOrder/qryCarPrePurcDepositDetail',
)

import type { Amount } from './amount'
import { endpoint, listEndpoint, pageEndpoint } from './endpoint'
import type { StockCar } from './inventory'
import type { OrderKey } from './order'
import type { PageRequest } from './paging'
import type { BankAnswer } from './payee'
import { type Listed, listed } from './payeeNames'
import type { StoredPurchase } from './purchase'

/** Address of a contract drawn up for reading. */
export interface ContractPreview {
  eqbFileDownloadUrl: string
}

export interface ReplacementCar {
  /** "Y" when the car of this order was bought in place of money for another one */
  carPurcReplaceFlg?: string
  purcReplaceVinNo?: string
  purcReplaceCarNo?: string
  purcReplaceCarBrand?: string
  purcReplaceCarOrderNo?: string
  replaceCarPurcDdtAmt?: Amount
  replaceCarSellAmt?: Amount
  /** "N" locks the fields of the replaced car in the purchase form */
  purcReplaceAllowUptFlg?: string
  /** the same for the car that was taken in part payment when this one was sold */
  carSellReplaceFlg?: string
  sellReplaceVinNo?: string
  sellReplaceCarBrand?: string
  sellReplaceCarOrderNo?: string
  sellReplacePurcPrice?: Amount
  replaceCarSellDdtAmt?: Amount
  sellReplaceAllowUptFlg?: string
}

/** A car that can be linked with another one, and what it was sold or bought for. */
export interface ReplaceableCar extends StockCar {
  sellAmt?: Amount
}

export interface ReplacementQuery extends PageRequest {
  /** model or end of the VIN */
  carBrand: string
  carOrderNo: string
  replaceCarListCategory: 'SELL_REPLACE' | 'PURC_REPLACR'
}

/** Changes a purchase that has been submitted; the change is approved first. */
export const applyUpdate = endpoint<StoredPurchase & OrderKey & { carId: string }>(
  'POST /kvrs/resubmit/purchase/applyUpdate',
)
export const AdvPreviewPurch = endpoint<StoredPurchase, ContractPreview>('POST /kvrs/pur/purchase/AdvPreviewPurch')

/** `buyBackCarFlg`: "Y" when the company has owned the car before */
export const qryRepurchaseCar = endpoint<{ vinNo: string }, { buyBackCarFlg?: string }>(
  'POST /mercApp/ord/pur/qryRepurchaseCar',
)
/** Asks the bank about the payees of an order, or of a purchase that has no order yet. */
export const isBlackAccQur = endpoint<{ scene: '01'; recInfo: string[] }, Listed<BankAnswer>>(
  'POST /kvrs/recipient/isBlackAccQur',
).reads((answer): BankAnswer => listed.read(answer))
/** Nothing where no car has been given in exchange. */
export const qryReplaceCarInfo = endpoint<OrderKey, ReplacementCar | undefined>('POST /kvrs/mercApp/qryReplaceCarInfo')
export const carReplaceList = pageEndpoint<ReplacementQuery, ReplaceableCar>('POST /kvrs/pur/carReplace/list')
/** A deposit that was paid for a car before its purchase. */
export interface PaidDeposit {
  ordNo: string
  feeNm: string
  payAmount: Amount
  /** deducted from the price */
  checked?: boolean
}

export const qryPrePurcList = listEndpoint<{ vinNo: string }, PaidDeposit>('POST /kvrs/purchase/qryPrePurcDepositList')

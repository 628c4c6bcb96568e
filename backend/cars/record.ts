import type { RemarkValues } from '@/api/order'
import type { OrderContract } from '@/api/orderRecord'
import type { SaleTransfer } from '@/api/titleTransfer'
import type { FileRecord } from '@/api/files'
import type { OrderStatus } from '@/dict/orderStatus'
import type { PurchaseType } from '@/dict/purchaseType'
import type { Partnership } from './partnership'
import type { WorkOrder } from './workOrders'

export interface Car {
  carId: string
  vinNo: string
  carBrand: string
  carModelId: string
  carBodyType: string
  carColor: string
  carNo?: string
  carPic?: string
  firstLicDt?: string
  /** ten thousand kilometres */
  mileage?: string
  /** in ten thousand yuan */
  networkPrice?: string
  carCustomCode?: string
  tagIdList?: string[]
  /** photos and papers of the car */
  ordCarFiles: FileRecord[]
  /** where the car stands; what the company hasn't said itself follows from the status */
  inventorySts?: string
  inventoryLocation?: string
  /** "N" for a car that was only entered, also once it is given up */
  hasOrdFlag?: 'N'
  /** the store that sells it */
  sellBelongDeptId?: string
  /** how far its reconditioning has come, where no work order tells */
  maintainSts?: string
  workOrders?: WorkOrder[]
  recheckSts?: string
  recheckPersonId?: string
  recheckPersonNm?: string
  /** "Y" once its hand-over has been signed for */
  carHandoverFlg?: string
}

export interface Purchase {
  /** trade mode */
  ownerAccProperty: string
  /** "01" financed by a loan, "03" the company's own money */
  purcTyp: PurchaseType
  purcPrice: number
  /** what its seller gets, where that isn't the price */
  purcPayPrice?: number
  /** what the seller has been paid */
  paidAmt: number
  purcPersonId: string
  purcerNickNm: string
  purcOperator?: string
  /** since when the car is in stock */
  purcCompleteTime?: string
  /** since when it counts as in stock; the company may set it */
  enterTime?: string
  carSellerName?: string
  traderId?: string
  traderName?: string
  purcCarSourceId?: string
  /** buy-in transfer, once something has been handed in */
  carEndorseSts?: TransferStatus
  partnership?: Partnership
  exchange?: Exchange
  purcSignMethod?: 'ONLINE' | 'OFFLINE'
  /** false while a consigned car's purchase has still to be entered */
  ordPurcInfoFlg?: boolean
  /** of a loan: what the dealer pays himself, and what has come in of it */
  selfPayAmt?: number
  totalSelfAmt?: number
}

/** A car whose seller buys another one from the company. The same sum goes off both prices. */
export interface Exchange {
  /** the car that he buys */
  soldOrderNo: string
  /** what was agreed, and what of that goes off: no more than was still to be paid for either car */
  agreed: number
  deduction: number
  /** which side has named the other */
  namedBy: 'purchase' | 'sale'
}

/** It goes as a whole when the sale is cancelled. */
export interface Sale {
  /** the collection of its money */
  ordCnlMainNo: string
  buyerPrice: number
  /** what the buyer owes in all, and what has come in of it */
  sellRecTotalAmt: number
  totalCarAmt: number
  /** collections of the pre-sale that it deducts, and what they add to what has come in */
  toDeductRecOrdList?: string[]
  deductionAmt?: number
  /** what a car that the buyer gives in exchange takes off */
  replaceCarSellDdtAmt?: number
  /** when it was applied for */
  appliedAt: string
  sellPersonId: string
  sellerNickNm: string
  sellOperator?: string
  sellCompleteTime?: string
  /** the same to the second */
  completedAt?: string
  carBuyerName?: string
  sellCustomerSourceId?: string
  sellTyp?: 'SINGLE' | 'BATCH'
  /** the sale of several cars that this one belongs to */
  carBatchSellNo?: string
  sellSignMethod?: 'ONLINE' | 'OFFLINE'
  /** its deposit has a contract of its own */
  sellDepositContractFlg?: boolean
  /** a quick sale names no buyer and brings its signed paper along */
  fastSellFlag?: boolean
  /** sale-side transfer, once something has been handed in */
  carTransSts?: TransferStatus
  transfer?: SaleTransfer & { kvrsFileDtoList: FileRecord[] }
  /** whom the title of a quickly sold car went to, once that is recorded */
  transferee?: { ownerNm: string; ownerIdCard: string }
  checkoutStatus?: string
  /** the consignor has signed the settlement */
  delegateSigned?: boolean
}

type TransferStatus = 'TO_AUDIT' | 'F' | 'BACK' | 'PASS'

/** A contract of an order. Once it is signed it has a number. */
export interface Contract extends OrderContract {
  contractId?: string
  signSuccTime?: string
}

/** A car that is bought and sold. Its fields have the names under which the app reads them. */
export interface Order extends Car, Purchase {
  carOrderNo: string
  compId: string
  ordSts: OrderStatus
  /** the purchase of several cars that this one belongs to, and which of them it is */
  carCtrlOrdNo?: string
  carCtrlEntry?: string
  /** it is still signed and paid for together with the others */
  isInPurchase?: boolean
  /** when the order was made, as digits */
  ordCrtTm: string
  /** the pre-sale for which the car is kept */
  carBookOrdNo?: string
  bookSellerUserId?: string
  bookSellerNm?: string
  contractInfoList: Contract[]
  /** contracts on paper, by file type */
  contractOfflineFiles?: FileRecord[]
  /** "P" while a cancellation waits for its approval */
  purcCancelStatus?: 'P'
  sellCancelStatus?: 'P'
  cancelReason?: string
  cancelOperatorName?: string
  purcRemarkFormParms?: RemarkValues
  sellRemarkFormParms?: RemarkValues
  sale?: Sale
  /** what was cancelled after money had come in */
  cancelledSales?: Sale[]
}

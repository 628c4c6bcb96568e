import type { OrderStatus } from '@/dict/orderStatus'
import type { Amount } from './amount'
import { endpoint, pageEndpoint } from './endpoint'
import type { OrderKey } from './order'
import type { PageRequest } from './paging'

/** A car order as lists carry it. */
export interface CarOrderRow extends OrderKey {
  carId: string
  vinNo: string
  carBrand: string
  ordSts: OrderStatus
  carNo?: string
  carPic?: string
  inventorySts?: string
  inventoryLocation?: string
  /** list price in ten thousand yuan */
  networkPrice?: Amount
  carStatus?: string
  ownerAccProperty?: string
  /** pre-sale and reconditioning */
  carBookSts?: string
  maintainSts?: string
  /** "P" while a cancellation waits for approval */
  purcCancelStatus?: string
  sellCancelStatus?: string
  /** amounts still to pay and to collect, and whether the user sees them without a permission */
  notPayAmount?: Amount
  selfFlag?: boolean
  collectedAmt?: Amount
  sellPersonFlg?: boolean
  firstLicDt?: string
  /** ten thousand kilometres */
  mileage?: number | string
  carColor?: string
  inventoryDays?: number
  /** "Y": there is a maintenance history, a claim history, an inspection report */
  mntFlg?: string
  insFlg?: string
  detectionFlg?: string
  purcerNickNm?: string
  purcCompleteTime?: string
  sellerNickNm?: string
  sellCompleteTime?: string
  traderName?: string
  brokerName?: string
  carCustomCode?: string
  /** "N": the car has no order yet */
  hasOrdFlag?: string
}

/** What the filter page narrows a list of orders by. An empty value sets no condition. */
export interface OrderFilter {
  /** "Y": the user's own orders only */
  ownSts: string
  /** trade modes */
  ownerAccPropertyList: string[]
  ordStsList: string[]
  inventoryStsList: string[]
  purcPayStsList: string[]
  /** title transfer of the purchase and of the sale */
  carEndorseStsList: string[]
  carTransStsList: string[]
  carHandoverFlgList: string[]
  /** "N" leaves discarded cars out */
  abandonCarIsExistedFlg: string
  carBookSts: string
  checkoutStatus: string
  copartnerStsList: string[]
  /** one car or a batch */
  sellTyp: string
  carBuyerName: string
  carSellerName: string
  purcCarSourceId: string
  sellCustomerSourceId: string
  tagIdList: string[]
  recheckStsList: string[]
  maintainStsList: string[]
  maintainPersonId: string
  recheckPersonId: string
  isRecheckerAssigned: string
  sellCompleteBeginTime?: string
  sellCompleteEndTime?: string
}

export interface CarOrderFilter extends Partial<OrderFilter> {
  /** "10" purchase, "20" sale, "30" history */
  ordStage?: string
  ordSts?: OrderStatus | ''
  /** "Y": orders that are still under way */
  notFinishOrdFlag?: string
  /** brand, model or end of the VIN */
  carBrand?: string
  sortBy?: string
  sortOrder?: string
  /** orders of one group purchase */
  carCtrlOrdNo?: string
  /** moments between which the car was sold */
  sellCompleteBeginDateTime?: string
  sellCompleteEndDateTime?: string
  /** the intention that one of the cars is to close; it narrows nothing */
  intenNo?: string
  status?: '01'
}

/** A group of filter values; `qryTyp.key` names what they filter. */
export interface FilterGroup {
  qryTyp: { key: string }
  caseVos: { key: string }[]
}

export const loanApplyList = pageEndpoint<PageRequest & CarOrderFilter, CarOrderRow>(
  'POST /kvrs/pur/purchase/loanApplyListNew',
)
/** Finds the orders of these cars; without a VIN none. */
export const batchQueryCarInfo = pageEndpoint<PageRequest & { vinNoList: string[] }, CarOrderRow>(
  'POST /mercApp/ord/batchQueryCarInfo',
)
export const caseQuery = endpoint<void, { ordListCaseQryVos: FilterGroup[] }>('POST /kvrs/pur/ord/caseQuery')
export const queryOrdContract = endpoint<object>('POST /kvrs/car/sign/queryOrdContract')
export const queryInvoiceFlag = endpoint<object>('POST /kvrs/car/queryInvoiceFlag')

import type { Amount } from './amount'
import { endpoint, listEndpoint } from './endpoint'
import type { PageOf, PageRequest } from './paging'

export interface OrderKey {
  carOrderNo: string
}

/** Values of a company's own remark form, by field. */
export type RemarkValues = Record<string, unknown>

export interface MoneyLine {
  /** entry of the books */
  id: string
  feeNm: string
  feeAmt: Amount
  remarks?: string
  /** "Y": not counted in the car's profit */
  notInProfit?: string
}

/** What was spent on a car, what it brought in, and what is still unpaid. */
export interface IncomeAndExpense {
  expendAmt?: Amount
  incomeAmt?: Amount
  unpaidAmt?: Amount
  payCarDetail?: MoneyLine[]
  incomeCarDetail?: MoneyLine[]
  unpaidFeeDetail?: MoneyLine[]
}

/** The car of an order in short. */
export interface SimpleCar extends OrderKey {
  carId: string
  compName: string
  vinNo: string
  carBrand: string
  carPic?: string
  carPicUrl?: string
}

export interface OrderFees {
  incomeFeeAmt: Amount
  payFeeAmt: Amount
  incomeFeeListRspVoPage?: PageOf<MoneyLine>
  payFeeListRspVoPage?: PageOf<MoneyLine>
}

export interface RecheckEntry {
  ordTaskId: string
  recheckAuditSts: string
  recheckCompleteTime?: string
}

/** A purchase as an agreement on its price shows it. */
export interface PurchaseInfo {
  vinNo: string
  carBrand: string
  purcPrice: Amount
  carSellerName: string
  carSellerPhone: string
  carSellerIdCardNo: string
  carSellerAddress: string
}

/** Reads the sale side. */
export const sellOrdDetailQuery = endpoint<OrderKey, { fastSellFlag?: boolean }>(
  'POST /kvrs/pur/ord/sellOrdDetailQuery',
)
export const qryOrdPurcInfo = endpoint<OrderKey, PurchaseInfo>('POST /kvrs/pur/ord/qryOrdPurcInfo')
export const querySimpleCarInfo = endpoint<OrderKey, SimpleCar>('POST /kvrs/pur/ord/querySimpleCarInfo')
/** Everything of an order by name, for forms that the company has designed. */
export const orderDetailInfo = endpoint<string, Record<string, unknown>>('GET /kvrs/dws/order/')
export const qurIncExpDetails = endpoint<OrderKey, IncomeAndExpense>('GET /kvrs/pur/ord/qurIncExpDetails')
/** Lists the rechecks of the car. */
export const qurIncExpDetailsListQry = listEndpoint<OrderKey, RecheckEntry>('POST /mercApp/ord/recheckRecord/listQry')
export const ordFeeList = endpoint<OrderKey & PageRequest, OrderFees>('GET /app/ordFee/list')
export const maintainList = endpoint<object>('POST /kvrs/ord/maintain/list')
export const queryOrderTaskId = endpoint<object>('POST /order/mercApp/queryLastTask')

/** A change of an order's remark: its values before and after. */
export interface RemarkChange {
  oldOrdRemarkFormParms?: RemarkValues
  ordRemarkFormParms: RemarkValues
}

/** Reads a change of the remarks that waits for approval. */
export const ordRemarkParamUpdDetail = endpoint<{ instanceId: string; ordTaskId: string }, RemarkChange>(
  'POST /kvrs/mercApp/ordRemarkParamUpd/detailQuery',
)

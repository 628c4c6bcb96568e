import type { ValuedCar } from '@/api/aiValuation'
import type { CarQueryOrder } from '@/api/queryOrder'
import type { ConditionValuation, RejectedPhoto, ValuationInfo } from '@/api/valuation'
import { queryAt, type QueryStatus } from '@/dict/queryOrder'
import { refuse } from '../core/answer'
import { wholeLink } from '../core/links'
import { allOwn, type Owned, Records } from '../core/records'
import type { Caller } from '../core/sessions'
import { now } from '../core/time'
import { sampleQueries } from '../sample/queryOrders'

/** Something that a company pays to learn about a car. */
export interface QueryOrder extends Owned, Omit<CarQueryOrder, 'reportOssUrl'> {
  /** one more number, by which it is paid */
  outTradeNo: string
  startUserName: string
  /** since when there is a report */
  reportSuccTime?: string
  /** the states before it, one for each time that it is read */
  coming?: QueryStatus[]
  /** the car of an AI valuation that answers a range of prices */
  valuedCar?: ValuedCar
  /** what any other valuation was told */
  told?: ValuationInfo & Partial<Pick<ConditionValuation, 'cityNm' | 'mileage' | 'firstLicDt' | 'carProp'>>
  /** why the appraiser sent it back */
  regRspVos?: RejectedPhoto[]
}

/** The product whose orders are kept apart in lists. */
export const priceRange = '08'

/** For this VIN no channel finds anything. */
const unknownVin = 'LNONE000000000000'

export const queries = new Records<QueryOrder>('carQryOrdNo', sampleQueries)

/** An order of the caller's company by its number, or by that of its payment. */
export const queryOf = (number: string, caller: Caller) =>
  allOwn(queries, caller).find(({ carQryOrdNo, outTradeNo }) => [carQryOrdNo, outTradeNo].includes(number)) ??
  refuse('查询订单不存在')

/** Where a report is read, by the number of its order or record. */
export const reportAddress = (number: string, type: 'pdf' | 'html' = 'pdf') =>
  wholeLink(`/documents/reports/${number}.${type}`)

/** Sets the query off, which takes until somebody has looked for it twice. */
export function begin(query: QueryOrder) {
  query.ordSts = queryAt.querying
  query.coming =
    query.vinNo === unknownVin
      ? [queryAt.querying, queryAt.failed, queryAt.toRefund, queryAt.refunding, queryAt.refunded]
      : [queryAt.querying, queryAt.succeeded]
}

export function pay(query: QueryOrder) {
  if (query.ordSts !== queryAt.paying) refuse('该订单无需支付')
  begin(query)
}

/** An order as it is now. */
export function read(query: QueryOrder) {
  const next = query.coming?.shift()
  if (next) query.ordSts = next
  if (next === queryAt.succeeded) query.reportSuccTime = now()
  return query
}

import { type CodeOf, codesOf, type Statuses, statusesOf } from './statuses'
import type { Codes } from './types'

/** What a company can pay to learn about a car (`qryTyp`). */
export const queryProducts: Codes = {
  '01': '基础估值',
  '02': 'AI估值',
  '03': '维保查询',
  '04': '出险查询',
  '05': '人工估值(精简版)',
  '06': '人工估值(完整版)',
  '07': '线下检测',
}

const named = {
  started: ['00', '订单初始化'],
  toPay: ['01', '待支付', 'primary'],
  paying: ['02', '支付处理中', 'primary'],
  paymentFailed: ['03', '支付失败', 'error'],
  querying: ['04', '查询中', 'warning'],
  failed: ['05', '查询失败', 'primary'],
  succeeded: ['06', '查询成功', 'success'],
  cancelled: ['07', '订单取消', 'primary'],
  refunding: ['08', '退款处理中', 'error'],
  returned: ['09', '驳回', 'primary'],
  refunded: ['10', '退款成功', 'canceled'],
  refundFailed: ['11', '退款失败', 'primary'],
  toRefund: ['12', '待退款', 'warning'],
  inApproval: ['13', '审核中', 'warning'],
} as const

/** How far such an order has come (`ordSts`). */
export const queryAt = codesOf(named)
export type QueryStatus = CodeOf<typeof queryAt>
export const queryStates = statusesOf(named)

/** As the valuations with a range of prices name them. */
export const valuationStates: Statuses = { ...queryStates, [queryAt.failed]: ['估值失败', 'primary'] }

/** Codes of states with their labels, for a choice of them. */
export const statesNamed = (codes: string[], states: Statuses) => new Map(codes.map((code) => [code, states[code]![0]]))

/** How a query was paid, where it cost something. */
export const queryPayments: Codes = { wxpay: '微信支付' }

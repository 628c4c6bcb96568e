import { type CodeOf, codesOf, statusesOf } from './statuses'
import type { Codes } from './types'

/** How money was collected (`receMode`), as it is entered and confirmed. */
export const collModeClass: Codes = {
  '01': '人工收款',
  '02': 'POS刷卡',
  '03': '现金支付',
  '06': '电子账户支付',
  '07': '扫码支付',
  '10': '银企直联收款',
  '11': '银企直联人工绑定收款',
}

/** The same among all collections of a sale. */
export const payMethods: Codes = {
  '01': '人工收款',
  '02': 'pos支付',
  '06': '电子账户付款',
  '07': '扫码支付',
  '10': '银企直联收款',
  '11': '银企直联人工绑定收款',
}

const named = {
  toConfirm: ['W', '待确认', 'warning-border'],
  received: ['S', '收款成功', 'success-border'],
  refused: ['RE', '收款拒绝', 'error-border'],
} as const

/** What has become of money that came in, or is said to have, where an order lists it (`paySts`). */
export const incomeAt = codesOf(named)
export type IncomeState = CodeOf<typeof incomeAt>
export const payStsCalss = statusesOf(named)

/** What money from a buyer is for (`payType`), in the order in which it is offered. */
export const payTypeClass = new Map([
  ['01', '定金'],
  ['02', '按揭放款'],
  ['03', '其他'],
  ['04', '全款（车款）'],
  ['05', '首付款'],
  ['06', '置换车抵车款'],
  ['07', '尾款'],
  ['08', '绿本款'],
  ['09', '进度款'],
  ['10', '金融放款'],
  ['11', '银行手续费'],
  ['12', '支付手续费'],
])

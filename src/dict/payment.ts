import type { Amount } from '@/api/amount'
import { amountOf } from '@/utils/format'
import { codeEntry } from '@/utils/options'
import { codesOf, labelsOf, type Statuses, statusesOf } from './statuses'
import type { Codes } from './types'

const named = {
  internetAccount: ['02', '互联网账户付款'],
  hand: ['05', '人工付款'],
  electronicAccount: ['06', '电子账户付款'],
  bank: ['07', '银企直联付款'],
} as const

/** How a payment is made (`payMode`). */
export const paidBy = codesOf(named)
export type PayMode = (typeof paidBy)[keyof typeof paidBy]
export const payMethods = labelsOf(statusesOf(named))

/** What has become of a payment (`paySts`) that was made or sent back. */
export const payStsClass: Codes = { PR: '打款拒绝', R: '复核拒绝', OS: '打款成功' }

/** Whether it was sent back by whoever was to pay, or refused at its check. `remarks` then tell why. */
export const isSentBack = ({ paySts = '' }: { paySts?: string }) => ['PR', 'R'].includes(paySts)

/** How far a payment order, or a batch of them, has come (`paySts`). */
export const payOrderStates: Statuses = {
  U: ['未付款', 'error'],
  P: ['部分付款', 'warning'],
  PU: ['打款中', 'processing'],
  S: ['已付款', 'success'],
  N: ['已取消', 'canceled'],
  OC: ['继续付款', 'warning'],
}

/** The same for one order, none of which is paid in part before any money has gone. */
export const statesOfOrder = ({ paidAmount }: { paidAmount?: Amount }): Statuses =>
  amountOf(paidAmount) ? payOrderStates : { ...payOrderStates, P: ['付款处理中', 'warning'] }

/** How far one of its payments has come (`paySts`). */
export const paymentStates: Codes = {
  OU: '待处理',
  PR: '打款拒绝',
  D: '付款待审核',
  R: '复核拒绝',
  OC: '继续付款',
  OP: '打款中',
  OS: '付款成功',
  F: '付款失败',
  N: '付款取消',
}

/** How much of the paid money has come back (`payRefundSts`). */
export const payBackStates: Codes = {
  '01': '退回未发起',
  '02': '退回处理中',
  '03': '部分退回',
  '04': '全部退回',
}

const purposes = {
  car: ['00', '购车付款'],
  commission: ['01', '分佣付款'],
  fees: ['04', '其他费用付款'],
  reconditioning: ['05', '车辆整备付款'],
} as const

/** What is paid for (`jrnType`). */
export const paysFor = codesOf(purposes)
export const paidFor = labelsOf(statusesOf(purposes))

/** The same where every other payment is a commission. */
export const purposeOf = (jrnType?: string) => codeEntry(paidFor, jrnType) ?? '分佣付款'

/** Whether an order is paid in a batch (`batPayFlag`). */
export const batchFlags: Codes = { N: '单笔付款', Y: '批量付款' }

/** Banks that are linked with the company (`htbBankCode`, `bankDeposit`). */
export const linkedBanks: Codes = { '01': '兴业银行', '02': '交通银行', '03': '招商银行', '04': '渤海银行' }

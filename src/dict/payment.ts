import type { Amount } from '@/api/amount'
import { amountOf } from '@/utils/format'
import { codeEntry } from '@/utils/options'
import type { IncomeState } from './collectionMode'
import { type CodeOf, codesOf, isOneOf, labelsOf, type Statuses, statusesOf } from './statuses'
import type { Codes } from './types'

const modes = {
  internetAccount: ['02', '互联网账户付款'],
  hand: ['05', '人工付款'],
  electronicAccount: ['06', '电子账户付款'],
  bank: ['07', '银企直联付款'],
} as const

/** How a payment is made (`payMode`). */
export const paidBy = codesOf(modes)
export type PayMode = CodeOf<typeof paidBy>
export const payMethods = labelsOf(statusesOf(modes))

const payments = {
  toHandle: ['OU', '待处理'],
  toCheck: ['D', '付款待审核'],
  toFinish: ['OC', '继续付款'],
  onItsWay: ['OP', '打款中'],
  paid: ['OS', '付款成功'],
  sentBack: ['PR', '打款拒绝'],
  refused: ['R', '复核拒绝'],
  failed: ['F', '付款失败'],
  cancelled: ['N', '付款取消'],
} as const

/** How far one payment has come (`paySts`). One that is to be finished waits at its channel. */
export const paymentAt = codesOf(payments)
export type PaymentState = CodeOf<typeof paymentAt>
export const paymentStates = labelsOf(statusesOf(payments))

/** The same of one that was made or sent back. */
export const payStsClass: Codes = { PR: '打款拒绝', R: '复核拒绝', OS: '打款成功' }

const payOrders = {
  unpaid: ['U', '未付款', 'error'],
  begun: ['P', '部分付款', 'warning'],
  onItsWay: ['PU', '打款中', 'processing'],
  paid: ['S', '已付款', 'success'],
  cancelled: ['N', '已取消', 'canceled'],
  toFinish: ['OC', '继续付款', 'warning'],
} as const

/** How far a payment order has come (`paySts`). A batch of payments has these states, or those of one payment. */
export const payOrderAt = codesOf(payOrders)
export type PayOrderState = CodeOf<typeof payOrderAt>
export const payOrderStates = statusesOf(payOrders)

/** The same for one order, none of which is paid in part before any money has gone. */
export const statesOfOrder = ({ paidAmount }: { paidAmount?: Amount }): Statuses =>
  amountOf(paidAmount) ? payOrderStates : { ...payOrderStates, [payOrderAt.begun]: ['付款处理中', 'warning'] }

/** Payments share a record with their orders, and a voucher with collections. These ask about payments alone. */
interface Payment {
  paySts?: PaymentState | PayOrderState | IncomeState
}

export const isUnhandled = ({ paySts }: Payment) => paySts === paymentAt.toHandle
export const isPaid = ({ paySts }: Payment) => paySts === paymentAt.paid

/** Whether somebody still has to do something before the money goes. */
export const isWaiting = ({ paySts }: Payment) =>
  isOneOf(paySts, paymentAt.toHandle, paymentAt.toCheck, paymentAt.toFinish)

/** Whether somebody has begun to pay. */
export const isBeingPaid = ({ paySts }: Payment) =>
  isOneOf(paySts, paymentAt.toCheck, paymentAt.toFinish, paymentAt.onItsWay)

/** Whether its money may still arrive. */
export const isPending = (payment: Payment) => isUnhandled(payment) || isBeingPaid(payment)

/** Whether it was sent back by whoever was to pay, or refused at its check. `remarks` then tell why. */
export const isSentBack = ({ paySts }: Payment) => isOneOf(paySts, paymentAt.sentBack, paymentAt.refused)

/** Whether it has ended without any money. */
export const cameToNothing = (payment: Payment) =>
  isSentBack(payment) || isOneOf(payment.paySts, paymentAt.failed, paymentAt.cancelled)

/** The lists of a seller's payments (`searchSts`): under approval, approved, paid, and refused by anybody. */
export const listedAs = { appliedFor: 'AP', beingPaid: 'P', paid: 'S', refused: 'RF' } as const
export type ListedState = CodeOf<typeof listedAs>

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

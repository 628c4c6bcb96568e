import type { PaymentOrder } from '@/api/paymentManagement'
import { collectionAt } from '@/dict/collection'
import {
  cameToNothing,
  isBeingPaid,
  isPaid,
  isPending,
  listedAs,
  paymentAt,
  type PayOrderState,
  paysFor,
} from '@/dict/payment'
import { isOneOf } from '@/dict/statuses'
import { isDue, leftToPay, owedToSeller, paidToSeller } from '../cars/owed'
import type { Order } from '../cars/record'
import { isConsigned, isOver } from '../cars/status'
import { orders } from '../cars/store'
import { sumOf } from '../core/amounts'
import { refuse } from '../core/answer'
import { newestFirst } from '../core/lists'
import { allOwn } from '../core/records'
import type { Caller } from '../core/sessions'
import { momentOf } from '../core/time'
import { payablesOfPurchases } from '../groupPurchases/payments'
import { payBacks, returnedOf } from './payBacks'
import type { Payment } from './payment'
import { paymentOrders } from './paymentOrders'
import { countPayment, depositsPaid, payableNumberOf, payments, sumOfPayments } from './purchasePayments'

/** What the company pays for one purpose, wherever that is kept: the price of a car, a commission, fees. */
export interface Payable extends Pick<
  PaymentOrder,
  'jrnType' | 'bizScene' | 'payChannelSource' | 'payChannelNo' | 'feeType' | 'carOrderNo' | 'settleType'
> {
  ordNo: string
  compId: string
  feeBatchNo?: string
  feeAttribute?: string
  feeAttributeName?: string
  /** what is paid, where no fees tell it */
  purpose?: string
  orderTime: string
  totalPayAmount: number
  /** but for what has come back and can be paid again */
  paidAmount: number
  unpaidAmount: number
  /** all that was ever paid */
  spentAmount: number
  paySts: PayOrderState
  children: Payment[]
  /** follows when one of its payments has been made */
  done: (payment: Payment) => void
  /** why so much can't be paid now, where something stands in the way */
  closed?: (amount: number) => string | undefined
}

const isOnItsWay = ({ paySts }: Payment) => paySts === paymentAt.onItsWay

/** Fees have no state in which nothing has been done. */
function stateOf(
  { jrnType, totalPayAmount, children }: Pick<Payable, 'jrnType' | 'totalPayAmount' | 'children'>,
  paidAmount: number,
): PayOrderState {
  const isFee = ['04', '05'].includes(jrnType)
  if (paidAmount >= totalPayAmount) return 'S'
  if (children.some(isOnItsWay)) return 'PU'
  if (isFee && children.every(cameToNothing)) return 'N'
  return isFee || paidAmount || children.some(isBeingPaid) ? 'P' : 'U'
}

/** From when on the seller is owed: the last signature, or for a consigned car its sale. */
function dueSince(order: Order) {
  const types = isConsigned(order) ? ['04'] : ['01', '03']
  const signed = order.contractInfoList.findLast(({ contractBusiType: type }) => types.includes(type))?.signSuccTime
  return signed ?? order.sale?.completedAt ?? momentOf(order.ordCrtTm)
}

/** Much may have changed since a payment was approved. */
function whyNot(order: Order, amount: number) {
  if (order.purcCancelStatus) return '订单正在取消审核中'
  if (!isDue(order) && !isOver(order)) return '订单当前状态不支持付款'
  if (amount > leftToPay(order)) return '付款金额超过未付款金额'
}

/** What the seller of each car gets once he is owed it, and what has gone to others already. */
const ofPurchases = (): Payable[] =>
  orders
    .filter(({ carCtrlOrdNo }) => !carCtrlOrdNo)
    .flatMap((order) => {
      const { carOrderNo, compId } = order
      const ordNo = payableNumberOf(order)
      const paidAmount = paidToSeller(order)
      const spentAmount = sumOf([paidAmount, returnedOf(ordNo)])
      const made = payments.filter((one) => one.carOrderNo === carOrderNo && Boolean(one.paySts))
      const isGone = isOver(order) && !spentAmount && !made.some(isOnItsWay)
      if (isGone || !(isDue(order) || isOver(order) || made.length)) return []
      const payable = {
        ordNo,
        compId,
        jrnType: '00',
        bizScene: '01',
        carOrderNo,
        orderTime: dueSince(order),
        totalPayAmount: owedToSeller(order),
        paidAmount,
        unpaidAmount: leftToPay(order),
        spentAmount,
        children: newestFirst([...made, ...depositsPaid(order)], 'createDate'),
      }
      return {
        ...payable,
        paySts: isOver(order) && !paidAmount ? (made.some(isOnItsWay) ? 'PU' : 'N') : stateOf(payable, paidAmount),
        done: (payment) => countPayment({ ...payment, carOrderNo }),
        closed: (amount) => whyNot(order, amount),
      }
    })

const others = (): Payable[] =>
  [...paymentOrders.values()].map(({ isCancelled, ...order }) => {
    const children = newestFirst(order.children, 'createDate')
    const spentAmount = sumOf(children.filter(isPaid).map(({ payAmount }) => payAmount))
    // A fee that came back isn't due again.
    const paidAmount =
      order.jrnType === paysFor.commission ? sumOf([spentAmount, -returnedOf(order.ordNo)]) : spentAmount
    const unpaidAmount = sumOf([order.totalPayAmount, -paidAmount])
    const payable = { ...order, payChannelNo: order.feeBatchNo, children, paidAmount, unpaidAmount, spentAmount }
    return { ...payable, paySts: isCancelled ? 'N' : stateOf(payable, payable.paidAmount), done: () => undefined }
  })

const ofGroupPurchases = (): Payable[] =>
  payablesOfPurchases().map((payable) => {
    const { totalPayAmount, paidAmount } = payable
    const unpaidAmount = Math.max(0, sumOf([totalPayAmount, -paidAmount]))
    return { ...payable, unpaidAmount, spentAmount: paidAmount, paySts: stateOf(payable, paidAmount) }
  })

export const payablesOf = (caller: Caller) => allOwn([...ofPurchases(), ...ofGroupPurchases(), ...others()], caller)

export const payableOf = (ordNo: string, caller: Caller) =>
  payablesOf(caller).find((payable) => payable.ordNo === ordNo) ?? refuse('付款单不存在')

/** One payment with the order that it belongs to. */
export function paymentOf(ordNo: string, caller: Caller) {
  for (const payable of payablesOf(caller)) {
    const payment = payable.children.find((child) => child.ordNo === ordNo)
    if (!payment) continue
    return {
      payable,
      payment,
      done: () => payable.done(payment),
      closed: () => payable.closed?.(payment.payAmount),
    }
  }
}

/** What is neither paid nor on its way, nor applied for. */
export const leftToLaunch = ({ ordNo, unpaidAmount, children }: Payable) =>
  sumOf([
    unpaidAmount,
    -sumOfPayments(ordNo, listedAs.appliedFor),
    ...children.filter(isPending).map(({ payAmount }) => -payAmount),
  ])

/** Money that has been asked back: how much of it has come, and how that stands. */
export function payBackOf({ ordNo, spentAmount }: Payable) {
  const payRefundAmt = returnedOf(ordNo)
  const isOpen = payBacks.find(
    ({ payableNo, sts }) => payableNo === ordNo && !isOneOf(sts, collectionAt.complete, collectionAt.cancelled),
  )
  const payRefundSts = isOpen ? '02' : !payRefundAmt ? '01' : payRefundAmt < spentAmount ? '03' : '04'
  return { payRefundAmt, payRefundSts }
}

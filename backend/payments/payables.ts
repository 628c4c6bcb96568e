import type { PaymentOrder } from '@/api/paymentManagement'
import { owedToSeller } from '../cars/owed'
import { reached } from '../cars/status'
import { orders } from '../cars/store'
import { sumOf } from '../core/amounts'
import { refuse } from '../core/answer'
import { newestFirst } from '../core/lists'
import { allOwn } from '../core/records'
import type { Caller } from '../core/sessions'
import { payablesOfPurchases } from '../groupPurchases/payments'
import { dayOf } from '../core/time'
import { payBacks } from './payBacks'
import type { Payment } from './payment'
import { paymentOrders } from './paymentOrders'
import { countPayment, payableNumberOf, payments, sumOfPayments } from './purchasePayments'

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
  paidAmount: number
  paySts: 'U' | 'P' | 'PU' | 'S' | 'N'
  children: Payment[]
  /** follows when one of its payments has been made */
  done: (payment: Payment) => void
}

const isIn = (states: string[], found: Payment[]) => found.some(({ paySts }) => states.includes(paySts!))

/** Fees have no state in which nothing has been done. */
function stateOf({ jrnType, totalPayAmount, children }: Omit<Payable, 'paySts' | 'done'>, paidAmount: number) {
  const isFee = ['04', '05'].includes(jrnType)
  if (paidAmount >= totalPayAmount) return 'S'
  if (isIn(['OP'], children)) return 'PU'
  if (isFee && children.every(({ paySts }) => ['PR', 'R', 'F', 'N'].includes(paySts!))) return 'N'
  return isFee || paidAmount || isIn(['D', 'OC'], children) ? 'P' : 'U'
}

/** What the seller of each car gets, once its contract is signed. */
const ofPurchases = (): Payable[] =>
  orders
    .filter((order) => reached(order, '07') || order.ordSts === '16')
    .filter(({ ordSts, paidAmt, carCtrlOrdNo }) => !carCtrlOrdNo && (ordSts !== '16' || paidAmt > 0))
    .map((order) => {
      const { carOrderNo, compId, paidAmt: paidAmount } = order
      const children = newestFirst(
        payments.filter((one) => one.carOrderNo === carOrderNo && Boolean(one.paySts)),
        'createDate',
      )
      const payable = {
        ordNo: payableNumberOf(order),
        compId,
        jrnType: '00',
        bizScene: '01',
        feeType: 'CAR_EXPENSES',
        carOrderNo,
        orderTime: `${dayOf(order.ordCrtTm)} 09:30:00`,
        totalPayAmount: owedToSeller(order),
        paidAmount,
        children,
      }
      return {
        ...payable,
        paySts: stateOf(payable, paidAmount),
        done: (payment) => countPayment({ ...payment, carOrderNo }),
      }
    })

const others = (): Payable[] =>
  [...paymentOrders.values()].map(({ isCancelled, ...order }) => {
    const children = newestFirst(order.children, 'createDate')
    const paid = children.filter(({ paySts }) => paySts === 'OS')
    const payChannelNo = order.feeBatchNo
    const payable = { ...order, payChannelNo, children, paidAmount: sumOf(paid.map(({ payAmount }) => payAmount)) }
    return { ...payable, paySts: isCancelled ? 'N' : stateOf(payable, payable.paidAmount), done: () => undefined }
  })

const ofGroupPurchases = (): Payable[] =>
  payablesOfPurchases().map((payable) => ({ ...payable, paySts: stateOf(payable, payable.paidAmount) }))

export const payablesOf = (caller: Caller) => allOwn([...ofPurchases(), ...ofGroupPurchases(), ...others()], caller)

export const payableOf = (ordNo: string, caller: Caller) =>
  payablesOf(caller).find((payable) => payable.ordNo === ordNo) ?? refuse('付款单不存在')

/** One payment with the order that it belongs to. */
export function paymentOf(ordNo: string, caller: Caller) {
  for (const payable of payablesOf(caller)) {
    const payment = payable.children.find((child) => child.ordNo === ordNo)
    if (payment) return { payable, payment, done: () => payable.done(payment) }
  }
}

/** What is neither paid nor on its way, nor applied for. */
export const leftToPay = ({ ordNo, totalPayAmount, paidAmount, children }: Payable) =>
  sumOf([
    totalPayAmount,
    -paidAmount,
    -sumOfPayments(ordNo, 'AP'),
    ...children.filter((child) => isIn(['OU', 'D', 'OC', 'OP'], [child])).map(({ payAmount }) => -payAmount),
  ])

/** Money that has been asked back: how much of it has come, and how that stands. */
export function payBackOf({ ordNo, paidAmount }: Payable) {
  const found = payBacks.filter(({ payableNo, sts }) => payableNo === ordNo && sts !== 'N')
  const payRefundAmt = sumOf(found.map(({ received }) => received))
  const isOpen = found.some(({ sts }) => sts !== 'S')
  const payRefundSts = isOpen ? '02' : !payRefundAmt ? '01' : payRefundAmt < paidAmount ? '03' : '04'
  return { payRefundAmt, payRefundSts }
}

import type { OrderKey } from '@/api/order'
import type { AppliedPayment } from '@/api/orderPayment'
import { sumOf } from '../core/amounts'
import { Records } from '../core/records'
import { flows } from '../core/workflow'
import type { Payment as Handled } from '../payments/payment'
import { samplePayments } from '../sample/payments'
import { goOn } from './moves'
import type { Order } from './record'
import { orders } from './store'

/** A payment to who has sold a car: applied for, approved, then made by the finance department. */
export interface Payment extends Omit<AppliedPayment, keyof Handled>, Handled {}

const samples = () =>
  [...orders.values()]
    .flatMap(samplePayments)
    .map((payment): Payment => ({ ...payment, ordTaskId: `OT${payment.ordNo.slice(2)}` }))

export const payments = new Records<Payment>('ordNo', samples)

export const approvalOf = ({ procInsId = '' }: Payment) => flows.get(procInsId)

/** By the payment's own state, or that of its approval. */
const listedAs: Record<string, string> = {
  TO_AUDIT: 'AP',
  OU: 'P',
  D: 'P',
  OC: 'P',
  OP: 'P',
  OS: 'S',
  PR: 'RF',
  R: 'RF',
  F: 'RF',
  BACK: 'RF',
}

/** How a payment is listed; one whose application was withdrawn isn't. */
export const stateOf = (payment: Payment) => listedAs[payment.paySts ?? approvalOf(payment)?.state ?? '']

export const paymentsOf = ({ carOrderNo }: OrderKey, state?: string) =>
  payments.filter((payment) => payment.carOrderNo === carOrderNo && (!state || stateOf(payment) === state))

export const sumOfPayments = (order: OrderKey, state: string) =>
  sumOf(paymentsOf(order, state).map(({ payAmount }) => payAmount))

/** Payment order of a purchase, under which its payments are made. */
export const mainNumberOf = ({ carOrderNo }: OrderKey) => `FK${carOrderNo.slice(2)}`

/** What has been paid counts for the order. */
export function countPayment({ carOrderNo, payAmount }: Payment) {
  const order = orders.get(carOrderNo)!
  order.paidAmt = sumOf([order.paidAmt, payAmount])
  goOn(order)
}

/** What the seller can still be paid, without what is on its way to him. */
export const leftToPay = (order: Order) =>
  sumOf([order.purcPrice, -order.paidAmt, -sumOfPayments(order, 'AP'), -sumOfPayments(order, 'P')])

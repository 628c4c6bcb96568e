import type { OrderKey } from '@/api/order'
import type { AppliedPayment } from '@/api/orderPayment'
import { goOn } from '../cars/moves'
import { owedToSeller } from '../cars/owed'
import type { Order } from '../cars/record'
import { orders } from '../cars/store'
import { sumOf } from '../core/amounts'
import { Records } from '../core/records'
import { flows } from '../core/workflow'
import { samplePayments } from '../sample/payments'
import type { Payment } from './payment'

/** A payment to who has sold a car: applied for, approved, then made by the finance department. */
export interface PurchasePayment extends Omit<AppliedPayment, keyof Payment>, Payment {}

const samples = () =>
  [...orders.values()]
    .flatMap(samplePayments)
    .map((payment): PurchasePayment => ({ ...payment, ordTaskId: `OT${payment.ordNo.slice(2)}` }))

export const payments = new Records<PurchasePayment>('ordNo', samples)

export const approvalOf = ({ procInsId = '' }: PurchasePayment) => flows.get(procInsId)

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
export const stateOf = (payment: PurchasePayment) => listedAs[payment.paySts ?? approvalOf(payment)?.state ?? '']

export const paymentsOf = ({ carOrderNo }: OrderKey, state?: string) =>
  payments.filter((payment) => payment.carOrderNo === carOrderNo && (!state || stateOf(payment) === state))

export const sumOfPayments = (order: OrderKey, state: string) =>
  sumOf(paymentsOf(order, state).map(({ payAmount }) => payAmount))

/** Payment order of a purchase, under which its payments are made. */
export const payableNumberOf = ({ carOrderNo }: OrderKey) => `FK${carOrderNo.slice(2)}`

/** What has been paid counts for the order. */
export function countPayment({ carOrderNo, payAmount }: PurchasePayment) {
  const order = orders.get(carOrderNo)!
  order.paidAmt = sumOf([order.paidAmt, payAmount])
  goOn(order)
}

/** What the seller can still be paid, without what is on its way to him. */
export const leftForSeller = (order: Order) =>
  sumOf([owedToSeller(order), -order.paidAmt, -sumOfPayments(order, 'AP'), -sumOfPayments(order, 'P')])

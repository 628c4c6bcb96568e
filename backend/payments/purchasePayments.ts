import type { GroupPurchasePayApplication } from '@/api/groupPurchase'
import type { OrderKey } from '@/api/order'
import type { AppliedPayment } from '@/api/orderPayment'
import type { FileRecord } from '@/api/files'
import { approvals } from '@/dict/approval'
import { isWaiting, listedAs, type ListedState, paidBy, type PaymentState } from '@/dict/payment'
import { depositsOf } from '../cars/applications'
import { goOn } from '../cars/moves'
import { leftToPay } from '../cars/owed'
import type { Order } from '../cars/record'
import { orders } from '../cars/store'
import { sumOf } from '../core/amounts'
import { refuse } from '../core/answer'
import { readGroups } from '../core/files'
import { dues } from '../core/paying'
import { newNumber, Records } from '../core/records'
import type { Caller } from '../core/sessions'
import { paying } from '../core/summary'
import { momentOf, now } from '../core/time'
import { type Flow, flows, startFlow, type State } from '../core/workflow'
import { applications, paymentsOf } from '../fees/applications'
import { samplePayments } from '../sample/payments'
import type { Payment } from './payment'

/** A payment to who has sold a car: applied for, approved, then made by the finance department. */
export interface PurchasePayment extends Omit<AppliedPayment, keyof Payment>, Payment, Partial<ForSeveralCars> {}

/** What a payment for the cars of a group purchase keeps, whose number stands in place of an order's. */
interface ForSeveralCars extends Pick<GroupPurchasePayApplication, 'payMainOrdNo' | 'carPayMode' | 'payOrdList'> {
  /** what it pays for each car */
  shares: Record<string, number>
}

const samples = () =>
  [...orders.values()]
    .flatMap(samplePayments)
    .map((payment): PurchasePayment => ({ ...payment, ordTaskId: `OT${payment.ordNo.slice(2)}` }))

export const payments = new Records<PurchasePayment>('ordNo', samples)

export const approvalOf = ({ procInsId = '' }: PurchasePayment) => flows.get(procInsId)

/** By the payment's own state, or that of its approval. "F" is a failed payment, or a refused application. */
const lists: Partial<Record<PaymentState | State, ListedState>> = {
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
export function stateOf(payment: PurchasePayment) {
  const state = payment.paySts ?? approvalOf(payment)?.state
  return state && lists[state]
}

/** Payment order of a purchase, under which its payments are made. */
export const payableNumberOf = ({ carOrderNo }: OrderKey) => `FK${carOrderNo.slice(2)}`

/** The payments of a payment order. */
export const paymentsFor = (ordNo: string, state?: ListedState | '') =>
  payments.filter(
    (payment) => (payment.payMainOrdNo ?? payableNumberOf(payment)) === ordNo && (!state || stateOf(payment) === state),
  )

export const sumOfPayments = (ordNo: string, state: ListedState) =>
  sumOf(paymentsFor(ordNo, state).map(({ payAmount }) => payAmount))

/** An application that was refused or sent back, by its task; if a number is given, only one for that order or purchase. */
export const refusedPayment = (ordTaskId: string, number?: string) =>
  // Another one takes its place as soon as it has been sent again.
  payments.find(
    (payment) =>
      payment.ordTaskId === ordTaskId &&
      stateOf(payment) === listedAs.refused &&
      (!number || payment.carOrderNo === number),
  ) ?? refuse('该申请已重新提交')

type Application = Partial<ForSeveralCars> &
  Pick<PurchasePayment, 'carOrderNo' | 'recId' | 'receNm' | 'payAmount' | 'paymentType' | 'payApplyRemarks'>

/**
 * Has a payment approved, after which the finance department makes it.
 * @param card what its approvers are told of the car, or the cars
 */
export function sendForApproval(
  application: Application,
  proofs: FileRecord[] | undefined,
  card: Flow['record'],
  caller: Caller,
) {
  const { payAmount: payAmt, receNm } = application
  const { procInsId, ordTaskId } = startFlow(approvals.payment, caller, {
    ...card,
    payAmt,
    taskSummarize: paying(receNm, payAmt),
  })
  return payments.add({
    ...application,
    ordNo: newNumber('ZF'),
    procInsId,
    ordTaskId,
    payApplyKvrsFileDtoList: readGroups(proofs, '0101'),
    createBy: caller.user.name,
    createDate: now(),
  })
}

/** What has been paid counts for the order. */
export function countPayment({ carOrderNo, payAmount }: PurchasePayment) {
  const order = orders.get(carOrderNo)!
  order.paidAmt = sumOf([order.paidAmt, payAmount])
  goOn(order)
}

/** What the seller can still be paid, without what is on its way to him. */
export function leftForSeller(order: Order) {
  const ordNo = payableNumberOf(order)
  return sumOf([
    leftToPay(order),
    -sumOfPayments(ordNo, listedAs.appliedFor),
    -sumOfPayments(ordNo, listedAs.beingPaid),
  ])
}

/** The deposits that a purchase deducts, as payments to its seller. They were applied for and paid as fees. */
export const depositsPaid = (order: Order) =>
  depositsOf(order).map(({ feeBatchNo: ordNo, payAmount, payApplyRemarks }): PurchasePayment => {
    const application = applications.get(ordNo)
    const time = (application && paymentsOf(application)[0]?.paymentTime) ?? momentOf(order.ordCrtTm)
    return {
      ordNo,
      carOrderNo: order.carOrderNo,
      recId: application?.recInfoId ?? '',
      receNm: order.carSellerName ?? '',
      payAmount,
      payApplyRemarks,
      paymentType: 'DEPOSIT',
      paySts: 'OS',
      payMode: paidBy.hand,
      createDate: time,
      updateDate: time,
      paymentTime: time,
    }
  })

/** What waits for the finance department ends with its purchase, also where somebody has opened the channel. */
export function dropWaiting(ended: Payment[]) {
  for (const payment of ended)
    // A batch is paid as a whole.
    if (!payment.batchPayNo && isWaiting(payment)) {
      payment.paySts = 'N'
      dues.delete(payment.ordNo)
    }
}

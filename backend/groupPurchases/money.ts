import type { GroupPurchasePaySummary, PayScene } from '@/api/groupPurchase'
import { at } from '@/dict/orderStatus'
import { listedAs, type ListedState } from '@/dict/payment'
import { formOf } from '../cars/applications'
import { costOf } from '../cars/owed'
import type { Order } from '../cars/record'
import { sumOf } from '../core/amounts'
import { dropWaiting, payments, paymentsFor, stateOf, sumOfPayments } from '../payments/purchasePayments'
import { allOrdersOf, type GroupPurchase, ordersOf } from './store'

export const scenes: PayScene[] = ['02', 'BPSP']

/** What is owed for a car: its price, and the service fee. */
const owed: Record<PayScene, (order: Order) => number> = {
  '02': costOf,
  BPSP: (order) => Number(formOf(order).otherPurcFee || 0),
}

export const payableNumber = ({ carCtrlOrdNo }: Pick<GroupPurchase, 'carCtrlOrdNo'>, scene: PayScene) =>
  `${scene === '02' ? 'FK' : 'FW'}${carCtrlOrdNo}`

/** The purchase whose payment order has this number. */
export const purchaseNumber = (ordNo: string) => ordNo.slice(2)

/** Where the money for a car stands. */
export function moneyOfCar(purchase: GroupPurchase, order: Order, scene: PayScene) {
  const shares = (state: ListedState) =>
    paymentsFor(payableNumber(purchase, scene), state).map((payment) => payment.shares?.[order.carOrderNo] ?? 0)
  const price = owed[scene](order)
  const paid = sumOf(shares(listedAs.paid))
  const paying = sumOf([...shares(listedAs.appliedFor), ...shares(listedAs.beingPaid)])
  return { price, paid, paying, left: Math.max(0, sumOf([price, -paid, -paying])) }
}

/** What the seller has got for a car before its purchase was cancelled counts as soon as he sells it after all. */
export function passOnPayments(purchase: GroupPurchase, before: Order, order: Order) {
  for (const payment of scenes.flatMap((scene) => paymentsFor(payableNumber(purchase, scene)))) {
    const { [before.carOrderNo]: share, ...others } = payment.shares ?? {}
    if (share === undefined) continue
    payment.shares = { ...others, [order.carOrderNo]: share }
    payment.payOrdList = payment.payOrdList?.map((one) => (one === before.carOrderNo ? order.carOrderNo : one))
  }
  order.paidAmt = sumOf([order.paidAmt, before.paidAmt])
  before.paidAmt = 0
}

const isPaid = (purchase: GroupPurchase, order: Order, scene: PayScene) => {
  const { price, paid } = moneyOfCar(purchase, order, scene)
  return paid >= price
}

export const unpaidCars = (purchase: GroupPurchase, scene: PayScene) =>
  ordersOf(purchase).filter((order) => !isPaid(purchase, order, scene))

export const isPaidFor = (purchase: GroupPurchase) =>
  ordersOf(purchase).length > 0 && scenes.every((scene) => !unpaidCars(purchase, scene).length)

/** For a car that was given up nothing is owed but what has gone to its seller already, who may have to pay it back. */
export const totalOwed = (purchase: GroupPurchase, scene: PayScene) =>
  sumOf(
    allOrdersOf(purchase).map((order) => {
      const { price, paid } = moneyOfCar(purchase, order, scene)
      return order.ordSts === at.cancelled ? paid : price
    }),
  )

export const leftOf = (purchase: GroupPurchase, cars: Order[], scene: PayScene) =>
  sumOf(cars.map((order) => moneyOfCar(purchase, order, scene).left))

/** Nobody pays any more what still waited for the finance department, or applies again for what was refused. */
export function dropPayments(purchase: GroupPurchase) {
  const all = scenes.flatMap((scene) => paymentsFor(payableNumber(purchase, scene)))
  dropWaiting(all)
  for (const payment of all) if (stateOf(payment) === listedAs.refused) payments.delete(payment.ordNo)
}

/** One of its payment orders; nothing where there is nothing to pay. */
export function summaryOf(purchase: GroupPurchase, scene: PayScene): Partial<GroupPurchasePaySummary> {
  const ordNo = payableNumber(purchase, scene)
  const payAmount = totalOwed(purchase, scene)
  if (!payAmount) return {}
  const applyAmt = sumOfPayments(ordNo, listedAs.appliedFor)
  const receivedAmt = sumOfPayments(ordNo, listedAs.paid)
  const amtInPayment = sumOfPayments(ordNo, listedAs.beingPaid)
  return {
    ordNo,
    payAmount,
    applyAmt,
    receivedAmt,
    amtInPayment,
    refuseAmt: sumOfPayments(ordNo, listedAs.refused),
    ordSts: applyAmt ? 'AUDIT_P' : amtInPayment ? 'P' : receivedAmt >= payAmount ? 'FINISH' : 'A',
    payFlg: leftOf(purchase, ordersOf(purchase), scene) > 0 ? 'Y' : 'N',
  }
}

/** Shares an amount out over what each car still gets, to the cent. */
export function spread(amount: number, lefts: Record<string, number>) {
  const total = sumOf(Object.values(lefts))
  let before = 0
  let shared = 0
  return Object.fromEntries(
    Object.entries(lefts).map(([carOrderNo, left]) => {
      before = sumOf([before, left])
      const until = Math.round((before / total) * amount * 100) / 100
      const share = sumOf([until, -shared])
      shared = until
      return [carOrderNo, share]
    }),
  )
}

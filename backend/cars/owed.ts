import { at } from '@/dict/orderStatus'
import { sumOf } from '../core/amounts'
import { paidByPartners } from './partnership'
import type { Order, Sale } from './record'
import { isConsigned, isOver, reached } from './status'

/** What the car costs. An agreement can change its price and leave the payment as it was. */
export const costOf = ({ purcPrice, purcPayPrice = purcPrice }: Pick<Order, 'purcPrice' | 'purcPayPrice'>) =>
  purcPayPrice

/** What its seller has got and hasn't paid back. */
export const paidToSeller = ({ paidAmt }: Order) => paidAmt

/** What the company pays for it in all. For a purchase that was cancelled that is no more than has gone already. */
export function owedToSeller(order: Order) {
  if (isOver(order)) return paidToSeller(order)
  const { exchange, partnership } = order
  return Math.max(0, sumOf([costOf(order), -(exchange?.deduction ?? 0), -paidByPartners(partnership)]))
}

/** The contract has been signed, or a consigned car sold and what its owner gets entered. */
export const isDue = (order: Order) =>
  isConsigned(order)
    ? reached(order, at.consignmentSettling) && order.ordPurcInfoFlg !== false
    : reached(order, at.paying)

export const leftToPay = (order: Order) =>
  isDue(order) ? Math.max(0, sumOf([owedToSeller(order), -paidToSeller(order)])) : 0
export const isPaid = (order: Order) => isDue(order) && !leftToPay(order)

/** What the seller has got beyond what he is owed, since the price has fallen. */
export const overpaid = (order: Order) =>
  isDue(order) ? Math.max(0, sumOf([paidToSeller(order), -owedToSeller(order)])) : 0

/** What the car brings, before fees. */
export const gainOf = (order: Order, { buyerPrice }: Sale) => sumOf([buyerPrice, -costOf(order)])

/** What the buyer owes beyond the price. */
export const otherIncomeOf = ({ sellRecTotalAmt, replaceCarSellDdtAmt = 0, buyerPrice }: Sale) =>
  sumOf([sellRecTotalAmt, replaceCarSellDdtAmt, -buyerPrice])

/** What the buyer has paid since the sale began. */
export const cashOf = ({ totalCarAmt, deductionAmt = 0 }: Sale) => sumOf([totalCarAmt, -deductionAmt])

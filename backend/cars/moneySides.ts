/*
 * Splits the entries that moneyOf builds for a car into paid, received and unpaid, and sums each
 * side from the same entries that it lists.
 */
import type { IncomeAndExpense } from '@/api/order'
import { sumOf } from '../core/amounts'
import { moneyOf } from './money'
import type { Order } from './record'

type Entry = ReturnType<typeof moneyOf>[number]

export const ofKind = (entries: Entry[], wanted: Entry['kind']) => entries.filter(({ kind }) => kind === wanted)
export const totalOf = (entries: Entry[]) => sumOf(entries.map(({ feeAmt }) => feeAmt))

/** The money of a car by its sides, each with its total. */
export function incomeAndExpenseOf(order: Order): IncomeAndExpense {
  // Built once for all three sides, so that lists and totals can't come from different states of
  // the order.
  const entries = moneyOf(order)
  const payCarDetail = ofKind(entries, 'paid')
  const incomeCarDetail = ofKind(entries, 'received')
  const unpaidFeeDetail = ofKind(entries, 'unpaid')
  return {
    payCarDetail,
    incomeCarDetail,
    unpaidFeeDetail,
    expendAmt: totalOf(payCarDetail),
    incomeAmt: totalOf(incomeCarDetail),
    unpaidAmt: totalOf(unpaidFeeDetail),
  }
}

import type { LedgerSums } from '@/api/bookkeeping'
import type { GrossProfit } from '@/api/inventory'
import type { IncomeAndExpense } from '@/api/order'
import { costOf, otherIncomeOf } from '../cars/owed'
import type { Order } from '../cars/record'
import { shown } from '../cars/shown'
import { isOver } from '../cars/status'
import { sumOf } from '../core/amounts'
import { agreedPriceOf, saleOf } from './cars'
import type { Entry } from './entries'
import { entriesOfCar, expenseIn, incomeIn, sumsOf, totalOf, unpaidFor } from './ledger'

/** The money of a car by its sides, each with its total. */
export function accountOf(order: Order, entries = entriesOfCar(order)) {
  const unpaidFeeDetail = unpaidFor(order)
  return {
    ...sumsOf(entries),
    unpaidAmt: totalOf(unpaidFeeDetail),
    payCarDetail: expenseIn(entries),
    incomeCarDetail: incomeIn(entries),
    unpaidFeeDetail,
  } satisfies IncomeAndExpense & Pick<LedgerSums, 'balAmt'>
}

/** Neither a part of the price, nor a deposit or money of partners. */
export const isFee = ({ isPrice, notInProfit }: Pick<Entry, 'isPrice' | 'notInProfit'>) => !isPrice && !notInProfit

/** Fees that were paid, and below zero what was paid back of them. */
function feesIn(entries: Entry[]) {
  const fees = entries.filter(isFee)
  const returned = incomeIn(fees).filter(({ isBack }) => isBack)
  return [...expenseIn(fees), ...returned.map((entry) => ({ ...entry, feeAmt: -entry.feeAmt }))]
}

/** The fees that a car has cost. */
export const feesPaidFor = (order: Order) => feesIn(entriesOfCar(order))

/** Those that have been approved and are still to be paid. */
export const feesDueFor = (order: Order) => unpaidFor(order).filter(isFee)

/** Nothing is earned with a car whose purchase was given up, or that was discarded. */
const isGone = (order: Order) => isOver(order) || shown(order).inventorySts === 'ABOLISH'

/** What the car brings at its marked price, less what it costs. A sale has its own price and earns fees. */
export function profitOf(order: Order, entries = entriesOfCar(order)): GrossProfit {
  if (isGone(order)) return { estGroProfitTyp: '05' }
  const { networkPrice = 0, sale, carOrderNo } = order
  const sold = saleOf(order)?.price || agreedPriceOf(order) || sale?.buyerPrice
  const price = sold || sumOf([Number(networkPrice) * 10_000])
  const cost = costOf(order)
  if (!price || !cost) return { estGroProfitTyp: '05' }
  const earned = sold ? incomeIn(entries).filter((entry) => isFee(entry) && !entry.isBack) : []
  const other = sold && sale ? otherIncomeOf(sale) : 0
  const spent = [...feesIn(entries), ...feesDueFor(order)]
  const profit = sumOf([price, other, totalOf(earned), -cost, -totalOf(spent)])
  return {
    carOrderNo,
    estGroProfitTyp: sold ? '02' : '01',
    estGroProfitTypName: sold ? '成交价' : '销售标价',
    markPrice: price,
    estGroProfit: profit,
    saleGroProfit: sold && profit,
  }
}

import type { GrossProfit } from '@/api/inventory'
import type { IncomeAndExpense } from '@/api/order'
import { owedToSeller } from '../cars/owed'
import type { Order } from '../cars/record'
import { sumOf } from '../core/amounts'
import { saleOf } from './cars'
import type { Entry } from './entries'
import { entriesOfCar, expenseIn, incomeIn, sumsOf, totalOf, unpaidFor } from './ledger'

/** The money of a car by its sides, each with its total. */
export function accountOf(order: Order, entries = entriesOfCar(order)): Required<IncomeAndExpense> {
  const { incomeAmt, expendAmt } = sumsOf(entries)
  const unpaidFeeDetail = unpaidFor(order)
  return {
    incomeAmt,
    expendAmt,
    unpaidAmt: totalOf(unpaidFeeDetail),
    payCarDetail: expenseIn(entries),
    incomeCarDetail: incomeIn(entries),
    unpaidFeeDetail,
  }
}

const isCost = ({ isPrice, notInProfit }: Pick<Entry, 'isPrice' | 'notInProfit'>) => !isPrice && !notInProfit

/** The fees that a car has cost. */
export const feesPaidFor = (order: Order) => expenseIn(entriesOfCar(order)).filter(isCost)

/** What the car brings at its marked price, and what it has brought once it is sold, less its price and all fees. */
export function profitOf(order: Order, entries = entriesOfCar(order)): GrossProfit {
  const { networkPrice, sale, carOrderNo } = order
  if (!networkPrice) return { estGroProfitTyp: '05' }
  const fees = totalOf([...expenseIn(entries), ...unpaidFor(order)].filter(isCost))
  const spent = sumOf([owedToSeller(order), fees])
  const markPrice = sumOf([Number(networkPrice) * 10_000])
  const sold = saleOf(order)?.price ?? sale?.buyerPrice
  return {
    carOrderNo,
    estGroProfitTyp: '01',
    estGroProfitTypName: '销售标价',
    markPrice,
    estGroProfit: sumOf([markPrice, -spent]),
    saleGroProfit: sold && sumOf([sold, -spent]),
  }
}

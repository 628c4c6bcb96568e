/*
 * Builds the statistics behind each chart of the books. chartOf reads the company's entries once,
 * narrows them by period, catalogue and body, and passes them to one of three builders: shares by
 * name, sales by month, or balances by period. Periods are beginnings of moments, such as
 * '2024-03', so a plain text comparison selects a year, a month or a day.
 */
import type { ChartItem, ChartQuery, ChartStatistics } from '@/api/bookkeeping'
import { orders } from '../cars/store'
import { sumOf } from '../core/amounts'
import { allOwn } from '../core/records'
import type { Caller } from '../core/sessions'
import { now } from '../core/time'
import { profitOf } from './carAccounts'
import { saleOf } from './cars'
import type { Entry } from './entries'
import { itemIdOf } from './feeItems'
import { monthOf } from './journal'
import { entriesOf, entriesOfCar, sumsOf, totalOf } from './ledger'

/** The first and the last moment of a month. */
function daysOf(month: string) {
  const [year, number] = month.split('-').map(Number)
  // Day 0 is the last day of the month before, and Date counts months from zero: for '2024-02'
  // this asks for day 0 of March, which gives 29.
  const last = new Date(year!, number!, 0).getDate()
  return { startDate: `${month}-01 00:00:00`, endDate: `${month}-${last} 23:59:59` }
}

/** What stands for each fee item or way to pay, in percent of all. */
function shares(entries: Entry[], nameOf: (entry: Entry) => string, month: string): ChartStatistics {
  const totalAmt = totalOf(entries)
  const feeList = [...new Set(entries.map(nameOf))].map((feeNm): ChartItem => {
    const group = entries.filter((entry) => nameOf(entry) === feeNm)
    const amount = totalOf(group)
    const { catalogId: cateType } = group[0]!
    // Rounds to two decimals: 1 of 3 gives 3333.33, then 3333, then 33.33. The shares may
    // therefore miss 100 by a little.
    const proportion = Math.round((amount / totalAmt) * 10_000) / 100
    return { feeNm, totalAmt: amount, proportion, custFeeId: itemIdOf(group[0]!), cateType, ...daysOf(month) }
  })
  return { totalAmt, feeList }
}

/** The months of a year, up to the present one. */
const monthsOf = (year: string) =>
  Array.from({ length: 12 }, (_, index) => monthOf(year, index + 1)).filter((month) => month <= now().slice(0, 7))

/** The cars that were sold in each month of a year, with what they have brought. */
function sales(year: string, books: Entry[], caller: Caller): ChartStatistics {
  const sold = allOwn(orders, caller).flatMap((order) => {
    const { time = '' } = saleOf(order) ?? {}
    // An unsold car has an empty time, which begins with no year.
    if (!time.startsWith(year)) return []
    // A sold car whose profit can't be told still counts as a sale, with zero.
    return { time, profit: Number(profitOf(order, entriesOfCar(order, books)).saleGroProfit ?? 0) }
  })
  const feeList = monthsOf(year).map((month) => {
    const cars = sold.filter(({ time }) => time.startsWith(month))
    const balance = sumOf(cars.map(({ profit }) => profit))
    return { month: month.slice(5), salesNum: cars.length, balance, totalAmt: balance, ...daysOf(month) }
  })
  return { saleNum: sold.length, totalAmt: sumOf(sold.map(({ profit }) => profit)), feeList }
}

/** What has come and gone in each of these months or days. */
function balances(entries: Entry[], periods: string[]): ChartStatistics {
  const { incomeAmt: totalIncomeAmt, expendAmt: totalPayAmt, balAmt: totalAmt } = sumsOf(entries)
  const feeList = periods.map((period) => {
    // For a month such as '2024-03' the day stays undefined.
    const [year, month, day] = period.split('-')
    const { incomeAmt, expendAmt, balAmt } = sumsOf(entries.filter(({ dealTime }) => dealTime.startsWith(period)))
    return { year, month, day, totalIncome: incomeAmt, totalPay: expendAmt, totalAmt: balAmt }
  })
  return { totalAmt, totalPayAmt, totalIncomeAmt, feeList }
}

export function chartOf(
  { iconType, year, month, catalogTyp, body = 'ALL' }: ChartQuery,
  caller: Caller,
): ChartStatistics {
  // The chart of balances by month spans the year, so a chosen month is ignored there.
  const period = monthOf(year, iconType === '04' ? '' : month)
  const books = entriesOf(caller)
  const entries = books.filter(
    ({ dealTime, catalogId, feeAttribute }) =>
      dealTime.startsWith(period) &&
      (!catalogTyp || catalogId === catalogTyp) &&
      (body === 'ALL' || feeAttribute === body),
  )
  const ofDirection = (wanted: Entry['feeTyp']) => entries.filter(({ feeTyp }) => feeTyp === wanted)
  // Functions, so that only the chosen chart is worked out. Sales get the unfiltered books,
  // because a car's profit also rests on entries from outside the period.
  const charts: Record<string, () => ChartStatistics> = {
    '01': () => shares(ofDirection('PAY'), ({ feeNm }) => feeNm, period),
    '02': () => shares(ofDirection('INCOME'), ({ feeNm }) => feeNm, period),
    '03': () => sales(String(year), books, caller),
    '04': () => balances(entries, monthsOf(String(year))),
    '05': () => balances(entries, [...new Set(entries.map(({ dealTime }) => dealTime.slice(0, 10)))].toSorted()),
    '06': () => shares(ofDirection('PAY'), ({ payMod = '其他' }) => payMod, period),
    '07': () => shares(ofDirection('INCOME'), ({ payMod = '其他' }) => payMod, period),
  }
  return charts[iconType]!()
}

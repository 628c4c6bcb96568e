import type { LedgerSums } from '@/api/bookkeeping'
import { isPaid, isPending } from '@/dict/payment'
import { leftToPay } from '../cars/owed'
import type { Order } from '../cars/record'
import { amountOfWork, itemsOf, standingWork } from '../cars/workOrders'
import { sumOf } from '../core/amounts'
import { refuse } from '../core/answer'
import { newestFirst } from '../core/lists'
import { allOwn } from '../core/records'
import type { OfCompany } from '../core/sessions'
import { ownerOf } from './cars'
import { type Entry, struck, written } from './entries'
import { approvedFees } from './fees'
import { paidForCars } from './paid'
import { bothSides, partnersPaidBack } from './partners'
import { received } from './received'
import { returned } from './returned'
import { settledSales } from './settled'
import { leftInApp, standardMoney } from './standard'

/** What the work on a car will cost. Once a claim for it is approved, the fees of that tell. */
const workOn = (order: Order, fees: ReturnType<typeof approvedFees>) =>
  standingWork(order)
    .filter(({ mtNo }) => !fees.some(({ application }) => application.mtNo === mtNo))
    .map((work) => ({ id: work.mtNo, feeNm: '车辆整备费', feeAmt: amountOfWork(work), remarks: itemsOf(work) }))

/** All money of the full edition has its own records: collections, payments and fees. */
function fullMoney(company: OfCompany) {
  return [
    ...received(company),
    ...returned(company),
    ...paidForCars(company),
    ...approvedFees(company)
      .filter(isPaid)
      .flatMap(({ entry, application }) => bothSides(entry, application)),
    ...partnersPaidBack(company),
    ...settledSales(company),
  ]
}

/** The books of a company, the newest entry first. */
export function entriesOf(caller: OfCompany) {
  const moved = caller.company.productCode === 'STD' ? standardMoney(caller) : fullMoney(caller)
  return newestFirst([...moved.filter(({ id }) => !struck.has(id)), ...allOwn(written, caller)], 'dealTime')
}

export const entryOf = (id: string, caller: OfCompany) =>
  entriesOf(caller).find((entry) => entry.id === id) ?? refuse('流水不存在')

/** @param books those of the company, where they are at hand */
export const entriesOfCar = (order: Order, books = entriesOf(ownerOf(order))) =>
  books.filter(({ carOrderNo }) => carOrderNo === order.carOrderNo)

/** What is still to be paid for a car: its seller, fees that have been approved, and work. */
export function unpaidFor(
  order: Order,
): Pick<Entry, 'id' | 'feeNm' | 'feeAmt' | 'remarks' | 'notInProfit' | 'isPrice'>[] {
  const owner = ownerOf(order)
  const isStandard = owner.company.productCode === 'STD'
  const feeAmt = isStandard ? leftInApp(order) : leftToPay(order)
  const { carOrderNo, carSellerName: remarks } = order
  const price = { id: `WF${carOrderNo.slice(2)}`, feeNm: '购车付款', feeAmt, remarks, isPrice: true }
  const prices = feeAmt ? [price] : []
  if (isStandard) return prices
  const fees = approvedFees(owner)
  return [
    ...prices,
    ...fees
      .filter(isPending)
      .map(({ entry }) => entry)
      .filter((entry) => entry.carOrderNo === carOrderNo),
    ...workOn(order, fees),
  ]
}

export const totalOf = (entries: Pick<Entry, 'feeAmt'>[]) => sumOf(entries.map(({ feeAmt }) => feeAmt))

export const incomeIn = (entries: Entry[]) => entries.filter(({ feeTyp }) => feeTyp === 'INCOME')
export const expenseIn = (entries: Entry[]) => entries.filter(({ feeTyp }) => feeTyp === 'PAY')

export function sumsOf(entries: Entry[]): { [sum in keyof LedgerSums]: number } {
  const incomeAmt = totalOf(incomeIn(entries))
  const expendAmt = totalOf(expenseIn(entries))
  return { incomeAmt, expendAmt, balAmt: sumOf([incomeAmt, -expendAmt]) }
}

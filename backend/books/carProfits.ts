/*
 * Picks the cars for the list of profits and turns each into a row. An order passes only if it
 * meets every condition of the filter, where dates are compared as text. A row takes its profit
 * and its sums from the same entries, cut out of books that the caller hands in.
 */
import type { CarProfit, CarProfitFilter } from '@/api/bookkeeping'
import { at } from '@/dict/orderStatus'
import { shown } from '../cars/shown'
import type { Order } from '../cars/record'
import { holds, isChosen, isInDays, isInRange } from '../core/lists'
import { inDays, momentOf, now } from '../core/time'
import { profitOf } from './carAccounts'
import { saleOf } from './cars'
import type { Entry } from './entries'
import { entriesOfCar, sumsOf } from './ledger'

/** Where each of the periods begins that can be chosen. */
const beginnings: Record<string, () => string> = {
  // A bare year works as a beginning because a prefix sorts before any longer text: '2024' <=
  // '2024-01-01 00:00:00'.
  YEAR: () => now().slice(0, 4),
  MONTH: () => now().slice(0, 7),
  PAST_YEAR: () => inDays(-365),
  PAST_MONTH: () => inDays(-30),
}
/**
 * A period that isn't listed, such as an empty one, restricts nothing.
 */
const isSince = (moment: string, period: string) => !beginnings[period] || moment >= beginnings[period]()

export function fits(order: Order, { carInfo, ...filter }: CarProfitFilter & { carInfo: string }) {
  const { carBrand, vinNo, ordCrtTm, carColor, ownerAccProperty, mileage, firstLicDt } = order
  const created = momentOf(ordCrtTm)
  // An unsold car gets an empty moment, which sorts before every beginning, so it drops out once a
  // selling period is chosen.
  const { time: sold = '' } = saleOf(order) ?? {}
  return (
    order.ordSts !== at.entered &&
    holds(carInfo, carBrand, vinNo) &&
    holds(filter.carBrand, carBrand) &&
    vinNo.endsWith((filter.vinNo ?? '').toUpperCase()) &&
    isSince(created, filter.createSearch) &&
    isSince(sold, filter.sellSearch) &&
    isInDays(created, filter.beginCreateTime, filter.endCreateTime) &&
    isInDays(sold, filter.beginSellTimeDay, filter.endSellTimeDay) &&
    isChosen(filter.colorList, carColor) &&
    isChosen(filter.ownerAccPropertyList, ownerAccProperty) &&
    isInRange(mileage, filter.mileageBegin, filter.mileageEnd) &&
    isInDays(firstLicDt, filter.firstLicStartDt, filter.firstLicEndDt)
  )
}

/** A car with what the books tell of it. */
export function rowOf(order: Order, books: Entry[]): CarProfit {
  const { carOrderNo, carBrand, vinNo, carPic: leftFrontPic } = shown(order)
  // Handing these on keeps profitOf from reading the company's whole books again for each row.
  const own = entriesOfCar(order, books)
  return { carOrderNo, carBrand, vinNo, leftFrontPic, estGroProfitInfo: profitOf(order, own), ...sumsOf(own) }
}

import { formOf } from '../cars/applications'
import { priceOf } from '../cars/prices'
import type { Order } from '../cars/record'
import { shown } from '../cars/shown'
import { stockOf } from '../cars/stock'
import { allOwn } from '../core/records'
import type { OfCompany } from '../core/sessions'
import { companies } from '../sample/people'
import { isSaleUndone, saleContractsOf } from '../signings/store'
import { tradeParties } from '../tradeParties/store'

/** The company of an order, as the caller of what asks for one. */
export const ownerOf = ({ compId }: Order) => ({ company: companies.get(compId)! })

/** All bodies of a company, also those that can't trade now. A person is none. */
export const ownBodies = (company: OfCompany) =>
  allOwn(tradeParties, company).filter(({ traderTyp }) => traderTyp === 'C')

/** Those that a car is traded by. */
export function bodiesOf(order: Order) {
  const ids = [order.traderId, formOf(order).brokerId]
  return ownBodies(ownerOf(order)).filter(({ id }) => ids.includes(id))
}

/** What a car was sold for, and when; nothing for one that isn't. */
export function saleOf(order: Order) {
  const { sale } = order
  const { sellCompleteTime = sale?.sellCompleteTime } = stockOf(order)
  const { carStatus, inventorySts } = shown(order)
  if (isSaleUndone(order) || (carStatus !== 'SOLD' && !(sellCompleteTime && inventorySts === 'OUTBOUND')))
    return undefined
  const time = sale?.completedAt ?? `${(sellCompleteTime ?? '').slice(0, 10)} 17:40:00`
  return { price: Number(priceOf(order, 'sellPrice') || sale?.buyerPrice || 0), time }
}

/** What a car of the standard edition is sold for, from the last signature on until it leaves. */
export const agreedPriceOf = (order: Order) =>
  saleContractsOf(order).some(({ sts }) => sts === 'S') ? Number(priceOf(order, 'sellPrice')) : undefined

import { formOf } from '../cars/applications'
import { priceOf } from '../cars/prices'
import type { Order } from '../cars/record'
import { shown } from '../cars/shown'
import { stockOf } from '../cars/stock'
import { allOwn } from '../core/records'
import { companies } from '../sample/people'
import { tradeParties } from '../tradeParties/store'

/** The company of an order, as the caller of what asks for one. */
export const ownerOf = ({ compId }: Order) => ({ company: companies.get(compId)! })

/** The bodies that a car is traded by. A person is none. */
export function bodiesOf(order: Order) {
  const ids = [order.traderId, formOf(order).brokerId]
  return allOwn(tradeParties, ownerOf(order)).filter(({ id, traderTyp }) => traderTyp === 'C' && ids.includes(id))
}

/** What a car was sold for, and when; nothing for one that isn't. */
export function saleOf(order: Order) {
  const { sale } = order
  const { sellCompleteTime = sale?.sellCompleteTime } = stockOf(order)
  const { carStatus, inventorySts } = shown(order)
  if (carStatus !== 'SOLD' && !(sellCompleteTime && inventorySts === 'OUTBOUND')) return undefined
  const time = sale?.completedAt ?? `${(sellCompleteTime ?? '').slice(0, 10)} 17:40:00`
  return { price: Number(priceOf(order, 'sellPrice') || sale?.buyerPrice || 0), time }
}

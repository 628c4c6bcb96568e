import type { OrderCollection } from '@/api/orderCollection'
import type { OrderKey } from '@/api/order'
import { sumOf } from '../core/amounts'
import { newNumber, Records } from '../core/records'
import { now } from '../core/time'
import { sampleCollections } from '../sample/collections'
import { goOn } from './moves'
import type { Order } from './record'
import { orders } from './store'

/** Money for a car: what its buyer pays, or the dealer himself before a loan is paid out. */
export interface Collection extends OrderCollection, OrderKey {
  receAmount: number
  /** how often its order has been read since it was entered by hand */
  readings?: number
}

export const collections = new Records<Collection>('ordNo', () => [...orders.values()].flatMap(sampleCollections))

export const collectionsOf = ({ carOrderNo }: Order) =>
  collections.filter((collection) => collection.carOrderNo === carOrderNo)

/** What was entered by hand and nobody has confirmed yet. */
export const unconfirmed = (order: Order) => collectionsOf(order).filter(({ paySts }) => paySts === 'W')

/** Notes money that is on its way, or has come in. */
export function collect(order: Order, collection: Omit<Collection, 'ordNo' | 'carOrderNo' | 'createDate'>) {
  const { carOrderNo } = order
  collections.add({ paymentTime: now(), ...collection, carOrderNo, ordNo: newNumber('SK'), createDate: now() })
  if (collection.paySts === 'S') count(order, collection.receAmount)
}

function count(order: Order, amount: number) {
  if (order.sale) order.sale.totalCarAmt = sumOf([order.sale.totalCarAmt, amount])
  else order.totalSelfAmt = sumOf([order.totalSelfAmt ?? 0, amount])
  goOn(order)
}

/** The finance department needs a while: it has looked at an entry by the second time that the order is read. */
export function confirmCollections(order: Order) {
  for (const collection of unconfirmed(order)) {
    collection.readings = (collection.readings ?? 0) + 1
    if (collection.readings < 2) continue
    collection.paySts = 'S'
    count(order, collection.receAmount)
  }
}

import type { TrackEntry } from '@/api/carInfo'
import type { ShownMemo } from '@/api/carMemo'
import type { StatusChangeRecord } from '@/api/inventory'
import type { StockCheckRecord } from '@/api/inventoryCheck'
import type { CarCosts, PriceMarks } from '@/api/priceMark'
import type { Highlights } from '@/api/share'
import { refuse } from '../core/answer'
import { findOwn, newNumber, Records } from '../core/records'
import type { Caller } from '../core/sessions'
import { now } from '../core/time'
import { positions } from '../sample/positions'
import { properties } from '../sample/properties'
import { highlights, sampleStock } from '../sample/stock'
import type { Order } from './record'
import { orders } from './store'

interface Memo extends Omit<ShownMemo, 'memoName' | 'selfFlag'> {
  propertyId: string
  writtenBy: string
}

interface Change extends TrackEntry {
  /** what was entered with a new stock status */
  status?: StatusChangeRecord
}

/** What the company keeps of a car in stock, beside the order. */
export interface StockRecord extends Highlights {
  carOrderNo: string
  prices: PriceMarks & CarCosts
  microStoreSts?: 'PUTAWAY' | 'SOLDOUT'
  carPositionId?: string
  carPositionOperator?: string
  firstMarkEnterTime?: string
  firstMarkOutTime?: string
  /** what it was sold for, in yuan, and when */
  sellPrice?: string
  sellCompleteTime?: string
  /** which of its prices somebody has entered since an agreement was drawn up */
  enteredPrices?: string[]
  /** what was entered with its present status */
  status?: StatusChangeRecord
  /** the newest of each first */
  checks: StockCheckRecord[]
  memos: Memo[]
  track: Change[]
  /** numbers of the reports that visitors see when it is shared */
  sharedReports?: string[]
}

const stock = new Records<StockRecord>('carOrderNo', () => [...orders.values()].map(sampleStock))

const emptyStock = (carOrderNo: string): StockRecord => ({
  carOrderNo,
  prices: {},
  checks: [],
  memos: [],
  track: [],
  chooseCarDispList: [],
  noChooseCarDispList: [...highlights],
})

export const stockOf = ({ carOrderNo }: Order) => stock.get(carOrderNo) ?? stock.add(emptyStock(carOrderNo))

/** When a car was last marked as gone. */
export const lastLeft = (order: Order) =>
  stockOf(order).track.find(({ status }) => status?.inventorySts === 'OUTBOUND')?.createTime ?? ''

/** Puts a car into one of the company's places. */
export function park(order: Order, positionId: string, caller: Caller) {
  const position = findOwn(positions, positionId, caller) ?? refuse('库位不存在')
  order.inventoryLocation = position.positionNm
  Object.assign(stockOf(order), { carPositionId: positionId, carPositionOperator: caller.user.name })
}

/** Notes a change in the track of a car. */
export const track = (
  order: Order,
  { user }: { user: { name: string } },
  change: Pick<Change, 'funcNm' | 'content' | 'status'>,
) => stockOf(order).track.unshift({ ...change, id: newNumber('GJ'), createBy: user.name, createTime: now() })

/** The memos of a car as its page shows them. */
export const memosOf = (order: Order, { user }: Caller) =>
  stockOf(order).memos.map(({ propertyId, writtenBy, ...memo }) => ({
    ...memo,
    memoName: properties.get(propertyId)?.name ?? '',
    selfFlag: writtenBy === user.id,
  }))

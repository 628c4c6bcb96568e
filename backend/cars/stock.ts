import type { ShownMemo } from '@/api/carMemo'
import type { StatusChangeRecord } from '@/api/inventory'
import type { StockCheckRecord } from '@/api/inventoryCheck'
import type { PriceMarks } from '@/api/priceMark'
import type { Highlights } from '@/api/share'
import { newNumber, Records } from '../core/records'
import type { Caller } from '../core/sessions'
import { now } from '../core/time'
import { sampleStock } from '../sample/stock'
import type { Order } from './record'

interface Memo extends Omit<ShownMemo, 'memoName' | 'selfFlag'> {
  propertyId: string
  writtenBy: string
}

interface Change {
  id: string
  funcNm: string
  content: string
  createBy: string
  createTime: string
  /** what was entered with a new stock status */
  status?: StatusChangeRecord
}

/** What the company keeps of a car in stock, beside the order. */
export interface StockRecord extends Highlights {
  carOrderNo: string
  prices: PriceMarks
  microStoreSts?: 'PUTAWAY' | 'SOLDOUT'
  carPositionId?: string
  carPositionOperator?: string
  enterTime?: string
  firstMarkEnterTime?: string
  firstMarkOutTime?: string
  /** what was entered with its present status */
  status?: StatusChangeRecord
  /** the newest of each first */
  checks: StockCheckRecord[]
  memos: Memo[]
  track: Change[]
}

const stock = new Records<StockRecord>('carOrderNo')

export const stockOf = (order: Order) => stock.get(order.carOrderNo) ?? stock.add(sampleStock(order))

/** Notes a change in the track of a car. */
export const track = (order: Order, { user }: Caller, change: Pick<Change, 'funcNm' | 'content' | 'status'>) =>
  stockOf(order).track.unshift({ ...change, id: newNumber('GJ'), createBy: user.name, createTime: now() })

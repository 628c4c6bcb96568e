import type { OrderCollection } from '@/api/orderCollection'
import { incomeAt } from '@/dict/collectionMode'
import { orders } from '../cars/store'
import { sumOf } from '../core/amounts'
import { Records } from '../core/records'
import { sampleReceipts } from '../sample/receipts'

/** Money that came in, or is said to have come in. */
export interface Receipt extends OrderCollection {
  /** the claim that it belongs to */
  bizNo: string
  receAmount: number
  /** how often its claim has been read since it was entered by hand */
  readings?: number
}

export const receipts = new Records<Receipt>('ordNo', () => [...orders.values()].flatMap(sampleReceipts))

export const receiptsOf = (...claims: (string | undefined)[]) => receipts.filter(({ bizNo }) => claims.includes(bizNo))

/** What was entered by hand and nobody has confirmed yet. */
export const unconfirmed = (bizNo: string) => receiptsOf(bizNo).filter(({ paySts }) => paySts === incomeAt.toConfirm)
export const unconfirmedAmount = (bizNo: string) => sumOf(unconfirmed(bizNo).map(({ receAmount }) => receAmount))

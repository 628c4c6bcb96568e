import type { FileRecord } from '@/api/files'
import { sumOf } from '../core/amounts'
import { type Owned, Records } from '../core/records'
import { now } from '../core/time'

/** A part of a collection that goes back to its payer. */
export interface Refund extends Owned {
  id: string
  collectionId: string
  refundNo: string
  /** "RS" paid back, "RP" on its way, "RF" failed, "N" can't be paid back */
  refundStatus: 'RS' | 'RP' | 'RF' | 'N'
  amount: number
  createTime: string
  refundSuccTime?: string
  refundRemark?: string
  files: FileRecord[]
  /** how often it has been read on its way */
  readings?: number
}

export const refunds = new Records<Refund>('id')

const refundsOf = (collectionId: string) => refunds.filter((refund) => refund.collectionId === collectionId)

/** The refunds of a collection. The bank needs a while: the money has arrived by the second time that somebody looks. */
export function readRefunds(collectionId: string) {
  const found = refundsOf(collectionId)
  for (const refund of found)
    if (refund.refundStatus === 'RP' && (refund.readings = (refund.readings ?? 0) + 1) > 1)
      Object.assign(refund, { refundStatus: 'RS', refundSuccTime: now() })
  return found
}

/** What a collection has in refunds of these states. */
export const refunded = (collectionId: string, ...states: Refund['refundStatus'][]) =>
  sumOf(refundsOf(collectionId).flatMap(({ refundStatus, amount }) => (states.includes(refundStatus) ? amount : [])))

import type { IntentionMatch, Wish } from '@/api/intention'
import { refuse } from '../core/answer'
import { findOwn, type Owned, Records } from '../core/records'
import type { Caller } from '../core/sessions'
import { sampleIntentions } from '../sample/intentions'

type Match = Pick<IntentionMatch, 'id' | 'carOrderNo' | 'status' | 'remark'>

/** What a buyer looks for, with the cars that were found for him. */
export interface Intention extends Owned {
  bizNo: string
  bizSts: '0100' | '0101' | '0102' | '0103'
  createBy: string
  createByName: string
  createTime: string
  wish: Wish
  matches: Match[]
  /** how often it was read since its wish was told */
  readings: number
}

export const intentions = new Records<Intention>('bizNo', sampleIntentions)

export const intentionOf = (bizNo: string, caller: Caller) => findOwn(intentions, bizNo, caller) ?? refuse('意向不存在')

export const isOpen = ({ bizSts }: Intention) => bizSts === '0100' || bizSts === '0102'

/** One that only its own user may change. */
export function ownIntention(bizNo: string, caller: Caller) {
  const intention = intentionOf(bizNo, caller)
  return intention.createBy === caller.user.id ? intention : refuse('只有意向的创建人可以操作')
}

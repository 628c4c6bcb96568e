import type { StdCollectionOrder } from '@/api/standardCollection'
import { stdCollectionAt } from '@/dict/standardMoney'
import { isOneOf } from '@/dict/statuses'
import { sumOf } from '../core/amounts'
import { refuse } from '../core/answer'
import { findOwn, type Owned, Records } from '../core/records'
import type { Caller } from '../core/sessions'
import { now } from '../core/time'
import { refunded } from './refunds'

type Kept =
  | 'id'
  | 'bizNo'
  | 'carOrderNo'
  | 'typ'
  | 'modTyp'
  | 'jrnType'
  | 'payType'
  | 'sts'
  | 'supplyStatus'
  | 'posMercNo'
  | 'payeeId'
  | 'feeTyp'
  | 'feeName'
  | 'payRemarks'
  | 'createTime'
  | 'updateTime'
  | 'finTime'

/** Money that a payer is asked for. */
export interface Collection extends Owned, Pick<StdCollectionOrder, Kept> {
  amount: number
  /** number of its agreement */
  agreementNo?: string
  /** by which whoever pays finds it, and until when */
  payNo?: string
  expiredAt?: string
}

export const collections = new Records<Collection>('id')

export const collectionOf = (id: string, caller: Caller) => findOwn(collections, id, caller) ?? refuse('收款单不存在')

export const isOpen = ({ sts }: Collection) => isOneOf(sts, stdCollectionAt.waiting, stdCollectionAt.toFinish)

/** Its amount without what has gone back. */
export const keptOf = ({ id, amount }: Collection) => sumOf([amount, -refunded(id, 'RS', 'RP')])

/** What has come in and hasn't gone back. */
export const collected = (collection: Collection) =>
  collection.sts === stdCollectionAt.received ? keptOf(collection) : 0

export const collectionsFor = (agreementNo: string) =>
  collections.filter((collection) => collection.agreementNo === agreementNo)

/** The collections of a car's price that belong to no agreement, and could. */
export const isUnlinked = ({ agreementNo, modTyp, sts }: Collection) =>
  !agreementNo && modTyp !== '02' && !isOneOf(sts, stdCollectionAt.withdrawn, stdCollectionAt.cancelled)

export const cancelCollection = (collection: Collection) =>
  void Object.assign(collection, { sts: 'PR', updateTime: now() })

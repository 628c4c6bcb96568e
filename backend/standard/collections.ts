import type { StdCollectionOrder } from '@/api/standardCollection'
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
  sts: 'OU' | 'OC' | 'OS' | 'PR' | 'N'
  amount: number
  /** number of its agreement */
  agreementNo?: string
  /** by which whoever pays finds it, and until when */
  payNo?: string
  expiredAt?: string
}

export const collections = new Records<Collection>('id')

export const collectionOf = (id: string, caller: Caller) => findOwn(collections, id, caller) ?? refuse('收款单不存在')

export const isOpen = ({ sts }: Collection) => sts === 'OU' || sts === 'OC'

/** Its amount without what has gone back. */
export const keptOf = ({ id, amount }: Collection) => sumOf([amount, -refunded(id, 'RS', 'RP')])

/** What has come in and hasn't gone back. */
export const collected = (collection: Collection) => (collection.sts === 'OS' ? keptOf(collection) : 0)

export const collectionsFor = (agreementNo: string) =>
  collections.filter((collection) => collection.agreementNo === agreementNo)

/** The collections of a car's price that belong to no agreement, and could. */
export const isUnlinked = ({ agreementNo, modTyp, sts }: Collection) =>
  !agreementNo && modTyp !== '02' && sts !== 'PR' && sts !== 'N'

export const cancelCollection = (collection: Collection) =>
  void Object.assign(collection, { sts: 'PR', updateTime: now() })

import type { SigningBuyer, SigningSeller } from '@/api/signingParty'
import type { FileRecord } from '@/api/files'
import { refuse } from '../core/answer'
import { findOwn, type Owned, Records } from '../core/records'
import type { Caller } from '../core/sessions'

/** The seller or the buyer of an order, as he was entered for a signing. */
export interface Party extends Owned {
  id: string
  carOrderNo: string
  /** "03" seller, "04" buyer */
  typ: '03' | '04'
  record: SigningSeller & SigningBuyer
  files: FileRecord[]
}

export const parties = new Records<Party>('id')

/** Whom the order has now: the one who was entered last. */
export const partyOfOrder = (order: string, kind: string) =>
  [...parties.values()].findLast(({ carOrderNo, typ }) => carOrderNo === order && typ === kind)

export const partyOf = (id: string, caller: Caller) => findOwn(parties, id, caller) ?? refuse('签约人不存在')

export const nameOf = ({ typ, record }: Party) =>
  typ === '03' ? record.sellerName : record.sellType === 'C' ? record.compName : record.perName

/*
 * Reads and saves the seller or buyer of a car, both by the same two functions, with type 03 for
 * sellers and 04 for buyers. A saved party is stored first and then tied to its signing, if one is
 * named.
 */
import {
  queryBuyerOne,
  querySellerOne,
  saveBuyer,
  saveSeller,
  type SigningBuyer,
  type SigningSeller,
} from '@/api/signingParty'
import type { FileRecord } from '@/api/files'
import { orderOf } from './cars/store'
import { answer, refuse } from './core/answer'
import { readGroups } from './core/files'
import { newNumber } from './core/records'
import type { Caller } from './core/sessions'
import { parties, partyOf, partyOfOrder, type Party } from './signings/parties'
import { signingOf, signings, supplyParty } from './signings/store'

interface Wanted {
  carOrderNo?: string
  traderPersonId?: string
  id?: string
}

/** The party that is named, that of a signing, or the one that the order has now. */
function find({ carOrderNo = '', traderPersonId, id }: Wanted, typ: Party['typ'], caller: Caller) {
  // A party's own id goes first, then the signing's. If neither leads to a party, the order's
  // latest of this type is taken.
  const named = traderPersonId || (id && signingOf(id, caller).traderPersonId)
  const party = named ? partyOf(named, caller) : partyOfOrder(orderOf(carOrderNo, caller).carOrderNo, typ)
  return party && { ...party.record, id: party.id, carOrderNo: party.carOrderNo, kvrsFileRespVos: party.files }
}

answer(querySellerOne, (wanted, caller) => find(wanted, '03', caller) ?? {})
answer(queryBuyerOne, (wanted, caller) => find(wanted, '04', caller) ?? {})

/** A party that another signing has stays there as it is. */
function save(
  typ: Party['typ'],
  { carOrderNo, id: signingId }: { carOrderNo: string; id?: string },
  record: SigningSeller & SigningBuyer,
  sent: FileRecord[],
  caller: Caller,
) {
  orderOf(carOrderNo, caller)
  const entered = signingId && signingOf(signingId, caller).traderPersonId
  // A signing that has a party accepts only changes to that same party, so a record without an id
  // is refused.
  if (entered && entered !== record.id) refuse('签约人已补录，请返回查看')
  const before = record.id ? partyOf(record.id, caller) : undefined
  const isOfAnother = signings.find(({ id, traderPersonId }) => traderPersonId === before?.id && id !== signingId)
  // Reusing the id overwrites the stored party. A new number leaves the old one untouched.
  const id = before && !isOfAnother ? before.id : newNumber('QYR')
  // Must come before supplyParty, which looks the party up to put his name on the signer.
  parties.add({ id, compId: caller.company.id, carOrderNo, typ, record, files: readGroups(sent) })
  if (signingId) supplyParty(signingId, id, caller)
  return { id }
}

answer(saveSeller, ({ ordBizStandardReqVo, signSaleVo, kvrsFileDtoList }, caller) =>
  save('03', ordBizStandardReqVo, signSaleVo, kvrsFileDtoList, caller),
)
answer(saveBuyer, ({ ordBizStandardReqVo, carSellApplyReqDto, kvrsFileDtoList }, caller) =>
  save('04', ordBizStandardReqVo, carSellApplyReqDto, kvrsFileDtoList, caller),
)

/*
 * Answers the calls that keep a company's frequent partners and the payees of partners. A frequent
 * partner holds just the ids of his payees, which are looked up in partnerPayees whenever he is
 * shown. Calls that change or delete something first find the record for the caller, and are
 * refused if it isn't there for him. New payees, typed in or copied, all go through addPayee,
 * which gives them a number and the caller's company.
 */
import {
  add,
  copartnerRecInfoAdd,
  copartnerRecInfoDetailQuery,
  copartnerRecInfoModify,
  copartnerRecInfoRemove,
  deletePartner,
  edit,
  type FrequentPartner,
  list,
  type PartnerPayeeRecord,
  qryCopartRecList,
  qryListByRecIds,
  recList,
  transCopOftenToOrdRecInfo,
  transFeeToCopRecInfo,
} from '@/api/partner'
import type { CarPartner } from '@/api/orderPartner'
import { ownPayees, partnerPayeeOf, partnerPayees, payeesAmong, shownPayee } from './cars/partnerPayees'
import { partnerOf } from './cars/partners'
import { answer, refuse } from './core/answer'
import { readGroups } from './core/files'
import { holds, pageOf } from './core/lists'
import { allOwn, findOwn, newNumber, only, Records, without } from './core/records'
import type { Caller } from './core/sessions'
import { feePayeeOf, payees } from './fees/payees'
import { sampleFrequentPartners } from './sample/frequentPartners'

const frequentPartners = new Records('id', sampleFrequentPartners)

/**
 * Handlers use the result without checking it, so refuse has to end the call.
 */
const frequentPartnerOf = (id: string, caller: Caller) =>
  findOwn(frequentPartners, id, caller) ?? refuse('常用合伙人不存在')

answer(list, ({ searchValue, ...page }, caller) => {
  const found = allOwn(frequentPartners, caller).filter(({ name }) => holds(searchValue, name))
  const shown = found.map((partner) => ({
    ...without(partner, 'compId'),
    recInfoList: payeesAmong(partner.recInfoIdList),
  }))
  // Reversed, so that the partner who was added last comes first.
  return pageOf(shown.toReversed(), page)
})

/** What is kept of a partner: the share that he had in a car isn't. */
function kept(partner: CarPartner | FrequentPartner, caller: Caller) {
  // Used for adding and editing alike, so both need a name and both keep only those payee ids that
  // ownPayees grants the caller.
  if (!partner.name) refuse('请输入合伙方')
  return {
    ...only(partner, 'copartnerTyp', 'name', 'phone', 'copartnerTraderId', 'copartnerTraderTyp'),
    recInfoIdList: ownPayees(partner.recInfoIdList, caller),
  }
}

answer(add, (partner, caller) => {
  frequentPartners.add({ ...kept(partner, caller), id: newNumber('HZ'), compId: caller.company.id })
})

answer(edit, (partner, caller) => {
  // Overwrites just the fields that kept returns, so the id and the company stay. The partner is
  // looked up first: an unknown id is refused before a missing name is.
  Object.assign(frequentPartnerOf(partner.id, caller), kept(partner, caller))
})

// Takes away the partner's entry; nothing is deleted from partnerPayees here.
answer(deletePartner, ({ id }, caller) => void frequentPartners.delete(frequentPartnerOf(id, caller).id))

/**
 * The new id and company stand after the spread, so they replace those of a record that is being
 * copied.
 */
const addPayee = (record: Omit<PartnerPayeeRecord, 'id'>, { company }: Caller) =>
  shownPayee(partnerPayees.add({ ...record, id: newNumber('HHSK'), compId: company.id }))

// Makes copies, so that a later change for one car doesn't reach the frequent partner. One id that
// isn't found refuses the call.
answer(transCopOftenToOrdRecInfo, ({ recIds }, caller) => ({
  recInfoRspVoList: recIds.map((id) => addPayee(partnerPayeeOf(id, caller), caller)),
}))

// The same for payees kept for fees, whose defaultFlg isn't carried over.
answer(transFeeToCopRecInfo, ({ recIds }, caller) => ({
  recInfoRspVoList: recIds.map((id) => addPayee(without(feePayeeOf(id, caller), 'defaultFlg'), caller)),
}))

// Ids that aren't the caller's are left out without an error, unlike in the calls that look up a
// single payee.
answer(qryListByRecIds, ({ recIds }, caller) => pageOf(payeesAmong(ownPayees(recIds, caller)), { pageSize: 100 }))

answer(copartnerRecInfoAdd, ({ kvrsFileDtoList, ...record }, caller) =>
  addPayee({ ...record, kvrsFileRespVos: readGroups(kvrsFileDtoList) }, caller),
)

answer(copartnerRecInfoModify, ({ kvrsFileDtoList, ...record }, caller) => {
  // The pictures arrive as kvrsFileDtoList but are stored as kvrsFileRespVos. The first name is
  // taken out of the record, so it never gets into the store.
  Object.assign(partnerPayeeOf(record.id, caller), record, { kvrsFileRespVos: readGroups(kvrsFileDtoList) })
})

answer(copartnerRecInfoRemove, ({ id }, caller) => void partnerPayees.delete(partnerPayeeOf(id, caller).id))

answer(copartnerRecInfoDetailQuery, ({ id }, caller) => shownPayee(partnerPayeeOf(id, caller)))

answer(recList, ({ recName, ...page }, caller) => {
  // Searches the payees kept for fees, not partnerPayees, and takes those of type PARTNER.
  const found = allOwn(payees, caller).filter((payee) => payee.type === 'PARTNER' && holds(recName, payee.recName))
  return pageOf(found, page)
})

// The car's partner is found for the caller first; his payees follow from the ids kept with him.
answer(qryCopartRecList, ({ ordCopartnerNo }, caller) =>
  payeesAmong(partnerOf(ordCopartnerNo, caller).partner.recInfoIdList),
)

/*
 * Keeps the payees to whom a company pays fees, with one of them as its default. Each change looks
 * the payee up among the caller's own first, and a payee with payments under way can be neither
 * renamed nor deleted.
 */
import {
  addRecInfo,
  deleteRecInfo,
  type FeePayeeRecord,
  feeRecDetailQuery,
  modifyDefaultFlg,
  modifyRecInfo,
  queryDefaultRec,
  recListQuery,
} from '@/api/feePayee'
import { answer } from './core/answer'
import { readGroups } from './core/files'
import { holds, pageOf } from './core/lists'
import { allOwn, newNumber, without } from './core/records'
import type { Caller } from './core/sessions'
import { feePayeeOf, payees } from './fees/payees'
import { refuseWhileBeingPaid } from './payments/beingPaid'

/** Those of a partner or of a group purchase stay with it. */
const isFrequent = ({ type }: FeePayeeRecord) => !type

answer(recListQuery, ({ recName, ...page }, caller) =>
  pageOf(
    allOwn(payees, caller).filter((payee) => isFrequent(payee) && holds(recName, payee.recName)),
    page,
  ),
)

answer(feeRecDetailQuery, ({ id }, caller) => without(feePayeeOf(id, caller), 'compId'))

answer(addRecInfo, ({ kvrsFileDtoList, ...record }, { company }) => {
  payees.add({ ...record, id: newNumber('CY'), compId: company.id, kvrsFileRespVos: readGroups(kvrsFileDtoList) })
})

answer(modifyRecInfo, ({ kvrsFileDtoList, ...record }, caller) => {
  const payee = feePayeeOf(record.id, caller)
  // Only a new name is held back by running payments; the other fields can change at any time.
  if (record.recName !== payee.recName) refuseWhileBeingPaid(payee.id)
  // The files sent take the place of the stored ones and are not added to them.
  Object.assign(payee, record, { kvrsFileRespVos: readGroups(kvrsFileDtoList) })
})

answer(deleteRecInfo, ({ id }, caller) => {
  const payee = feePayeeOf(id, caller)
  refuseWhileBeingPaid(payee.id)
  payees.delete(payee.id)
})

const defaultOf = (caller: Caller) => allOwn(payees, caller).find(({ defaultFlg }) => defaultFlg === 'Y')

answer(modifyDefaultFlg, ({ id }, caller) => {
  const chosen = feePayeeOf(id, caller)
  const before = defaultOf(caller)
  // The old default is cleared before the new one is set. In the other order, choosing the present
  // default again would leave the company with none.
  if (before) before.defaultFlg = 'N'
  chosen.defaultFlg = 'Y'
})

// Having no default is a normal answer, given as null.
answer(queryDefaultRec, (_, caller) => defaultOf(caller) ?? null)

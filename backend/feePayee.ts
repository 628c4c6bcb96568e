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
  Object.assign(feePayeeOf(record.id, caller), record, { kvrsFileRespVos: readGroups(kvrsFileDtoList) })
})

answer(deleteRecInfo, ({ id }, caller) => void payees.delete(feePayeeOf(id, caller).id))

const defaultOf = (caller: Caller) => allOwn(payees, caller).find(({ defaultFlg }) => defaultFlg === 'Y')

answer(modifyDefaultFlg, ({ id }, caller) => {
  const chosen = feePayeeOf(id, caller)
  const before = defaultOf(caller)
  if (before) before.defaultFlg = 'N'
  chosen.defaultFlg = 'Y'
})

answer(queryDefaultRec, (_, caller) => defaultOf(caller) ?? null)

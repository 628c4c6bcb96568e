/*
 * Adds, changes and deletes book entries for a user and shapes an entry for its form. Entries made
 * by hand are kept in `written`; the others are derived from other records, so they can't be
 * edited, and deleting one just notes its id in `struck`. Adding and changing share the checks in
 * `changeable`, which run through before anything is stored.
 */
import type { BookkeepingEntry, SentEntry } from '@/api/bookkeeping'
import { orderOf, orders } from '../cars/store'
import { refuse } from '../core/answer'
import { readGroups } from '../core/files'
import { findOwn, newNumber } from '../core/records'
import type { Caller } from '../core/sessions'
import { now } from '../core/time'
import { feeItemOf } from '../fees/items'
import { tradeParties } from '../tradeParties/store'
import { type Entry, struck, written } from './entries'
import { entryOf } from './ledger'

type Changeable = Pick<
  SentEntry,
  'feeAmt' | 'dealTime' | 'payModId' | 'applyId' | 'feeAttribute' | 'remarks' | 'kvrsFileDtoList'
>

/** An entry keeps its way to pay, also one that was deleted since. */
function wayOf({ payModId }: Changeable, caller: Caller, before?: Entry) {
  if (before?.payModId === payModId) return { payModId, payMod: before.payMod }
  const { id, feeNm } = feeItemOf(payModId, caller)
  return { payModId: id, payMod: feeNm }
}

/** What can be changed of an entry later on. */
function changeable(form: Changeable, caller: Caller, before?: Entry) {
  const { applyId, feeAttribute, remarks } = form
  const feeAmt = Number(form.feeAmt)
  // The negated comparison also refuses text that is no number: it becomes NaN, for which `feeAmt
  // <= 0` would be false.
  if (!(feeAmt > 0)) refuse('请输入金额')
  if (!form.dealTime) refuse('请选择费用发生时间')
  if (form.dealTime > now()) refuse('费用发生时间不能晚于当前时间')
  // Only a newly chosen party is looked up. One that the entry already had is accepted as it is,
  // so the entry can still be changed after that party is gone.
  if (feeAttribute && feeAttribute !== before?.feeAttribute && !findOwn(tradeParties, feeAttribute, caller))
    refuse('费用归属不存在')
  const way = wayOf(form, caller, before)
  const files = readGroups(form.kvrsFileDtoList)
  return { feeAmt, dealTime: form.dealTime, ...way, applyId, feeAttribute, remarks, files }
}

export function addEntry(form: SentEntry, caller: Caller) {
  const { id: feeId, feeNm, feeTyp, feeCode, catalogTyp } = feeItemOf(form.feeId, caller)
  // The type and catalogue sent must be those of the fee item, since the entry takes its name and
  // code from that item.
  if (feeTyp !== form.feeTyp || catalogTyp !== form.catalogId) refuse('请选择费用项目')
  const isOfCar = form.catalogId === 'CAR_FEE'
  written.add({
    ...changeable(form, caller),
    id: newNumber('JZ'),
    compId: caller.company.id,
    feeTyp,
    catalogId: isOfCar ? 'CAR_FEE' : 'DAILY_FEE',
    feeId,
    feeNm,
    feeCode,
    carOrderNo: isOfCar ? orderOf(form.carOrderNo, caller).carOrderNo : undefined,
  })
}

export function changeEntry(form: Changeable & { id: string }, caller: Caller) {
  // Looking the id up in `written` is what keeps derived entries from being changed.
  const entry = findOwn(written, entryOf(form.id, caller).id, caller) ?? refuse('系统流水不能修改')
  // `changeable` is evaluated before the assignment, so a refused form leaves the entry untouched.
  Object.assign(entry, changeable(form, caller, entry))
}

/** Of a settlement both sides go. */
export function deleteEntry(id: string, caller: Caller) {
  const { relatedNo } = entryOf(id, caller)
  // An entry made by hand is really removed. A derived one would be worked out again from its
  // source, so its id is struck instead, along with its counterpart: for a settlement with the ids
  // JS1234T and JS1234B, deleting either strikes both.
  if (written.delete(id)) return
  for (const gone of [id, relatedNo ?? id]) struck.add({ id: gone })
}

/** An entry as its form reads it. */
export function shownEntry(entry: Entry): BookkeepingEntry {
  // The fields taken out here serve the bookkeeping alone and stay out of the answer. Absent
  // values become empty text, which has to follow `...told` below to replace its undefined ones.
  const { compId: _, files = [], isPrice: _price, isBack: _back, notInProfit: _profit, ...told } = entry
  const { carOrderNo = '', feeId = '', applyId = '', payModId = '', feeAttribute = '', remarks = '' } = entry
  const car = orders.get(carOrderNo)
  return {
    ...told,
    carOrderNo,
    carBrand: car?.carBrand || car?.vinNo || '',
    feeId,
    applyId,
    payModId,
    feeAttribute,
    remarks,
    systemFlag: written.has(entry.id) ? 'N' : 'Y',
    kvrsFileDtoList: files,
  }
}

/*
 * Keeps the payees of orders and purchases for two APIs that share one store. Every new or edited
 * record passes the same check of name and photos before it is stored, and the second API only
 * adds its own restrictions on top. A payee belongs to a company and to a number, which may be
 * that of an order or one given out for a purchase. While somebody is being paid, his name cannot
 * change and he cannot be deleted.
 */
import {
  deletePayee,
  detailPayee,
  editPayee,
  insertPayee,
  multipleAcctConfig,
  payApplyEdit,
  payApplyInsert,
  type PayeeRecord,
  receListPayee,
  recipientCopy,
} from '@/api/payee'
import { editPayee as editStandardPayee, insertPayee as insertStandardPayee } from '@/api/standardPayee'
import { orderOf, orders } from './cars/store'
import { answer, refuse } from './core/answer'
import { readGroups, storedGroups } from './core/files'
import { pageOf } from './core/lists'
import { newNumber, without } from './core/records'
import type { Caller } from './core/sessions'
import { refuseWhileBeingPaid } from './payments/beingPaid'
import { isEditable, type Payee, payeeOf, payeeRow, payees, payeesFor, payeesOf } from './payments/payees'

/**
 * Makes a record ready to be stored, for adding and editing alike. A name of nothing but blanks
 * counts as missing.
 */
function kept(record: Omit<PayeeRecord, 'id'>) {
  if (!record.sellerRecName?.trim()) refuse('请输入收款人姓名')
  return { ...record, kvrsFileDtoList: readGroups(record.kvrsFileDtoList) }
}

// The page size of 100 comes first in the object, so a size that the caller sends replaces it.
answer(receListPayee, ({ orderNo, bizNo, ...page }, caller) =>
  pageOf(payeesFor(orderNo, bizNo, caller).map(payeeRow), { pageSize: 100, ...page }),
)

/** Photos that a field of their own names are viewed like the others. */
const papersOf = ({ businessLicense, legalIdCardFront, legalIdCardBack }: Payee) =>
  storedGroups({ businessLic: businessLicense, legalPos: legalIdCardFront, legalOpp: legalIdCardBack })

answer(detailPayee, (id, caller) => {
  const payee = payeeOf(id, caller)
  // The company stays inside. The papers are appended to a new list, so viewing does not change
  // the stored photos.
  return { ...without(payee, 'compId'), kvrsFileDtoList: [...(payee.kvrsFileDtoList ?? []), ...papersOf(payee)] }
})

/**
 * Id and company are set last and win over whatever the record brings, so details that were read
 * can be sent back as a new payee.
 */
const add = (record: Omit<PayeeRecord, 'id'>, { company }: Caller) =>
  void payees.add({ ...kept(record), id: newNumber('SK'), compId: company.id })

function insert(record: Omit<PayeeRecord, 'id'>, caller: Caller) {
  if (!record.orderNo) refuse('请选择订单')
  // Counts before adding: with two payees a third is accepted, with three the next one is refused.
  if (payeesOf(record.orderNo, caller).length >= 3) refuse('最多添加3个收款人')
  add(record, caller)
}
answer(insertPayee, insert)

answer(payApplyInsert, (record, caller) => {
  // In contrast to `insert`, the number must be that of an order the caller can use, and the
  // payees are not counted.
  orderOf(record.orderNo, caller)
  add(record, caller)
})

function edit(record: PayeeRecord, caller: Caller) {
  const payee = payeeOf(record.id, caller)
  // Only a change of name is stopped during a payment; an account number may still be corrected.
  if (record.sellerRecName !== payee.sellerRecName) refuseWhileBeingPaid(payee.id)
  // `kept` runs first, so a refused record leaves the payee untouched. The order number is put
  // back last: editing never moves a payee to another order.
  Object.assign(payee, kept(record), { orderNo: payee.orderNo })
}
answer(editPayee, edit)
answer(payApplyEdit, edit)

// The account type is only a default for this API, which may leave it out; a value in the record
// wins.
answer(insertStandardPayee, (record, caller) => insert({ recAcctInfoType: '', ...record }, caller))
answer(editStandardPayee, ({ id = '', ...record }, caller) => {
  const payee = payeeOf(id, caller)
  const isOther = (['sellerRecName', 'sellerRecAcct'] as const).some((name) => payee[name] !== record[name])
  // Applies to a changed name or account number, and only if the payee hangs on a stored order.
  // Payees of a purchase number skip this check but still pass those of `edit`.
  if (isOther && orders.has(payee.orderNo) && !isEditable(payee)) refuse('该收款人不能修改，请刷新后查看')
  edit({ recAcctInfoType: '', ...record, id }, caller)
})

answer(deletePayee, (id, caller) => {
  const payee = payeeOf(id, caller)
  refuseWhileBeingPaid(payee.id)
  payees.delete(payee.id)
})

answer(recipientCopy, ({ carOrderNo }, caller) => {
  const orderNo = newNumber('FZ')
  // Copies become payees in their own right, with new ids under a new number, so deleting one
  // leaves the order's payee in place.
  for (const payee of payeesOf(carOrderNo, caller)) payees.add({ ...payee, id: newNumber('SK'), orderNo })
  return { orderNo }
})

answer(multipleAcctConfig, () => ({ configFlag: 'Y' as const }))

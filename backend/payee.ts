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
import { orderOf } from './cars/store'
import { answer, refuse } from './core/answer'
import { readGroups } from './core/files'
import { hasValues, pageOf } from './core/lists'
import { newNumber, without } from './core/records'
import type { Caller } from './core/sessions'
import { type Payee, payeeOf, payeeRow, payees, payeesOf } from './payments/payees'

const kept = (record: Omit<PayeeRecord, 'id'>) => ({
  ...record,
  kvrsFileDtoList: readGroups(record.kvrsFileDtoList),
})

answer(receListPayee, ({ orderNo, bizNo, ...page }, caller) =>
  pageOf(payeesOf(orderNo, caller).filter(hasValues({ bizNo })).map(payeeRow), { pageSize: 100, ...page }),
)

/** Photos that a field of their own names are viewed like the others. */
const papersOf = ({ businessLicense = '', legalIdCardFront = '', legalIdCardBack = '' }: Payee) =>
  readGroups(
    Object.entries({ businessLic: businessLicense, legalPos: legalIdCardFront, legalOpp: legalIdCardBack }).map(
      ([fileType, path]) => ({ fileType, filePathList: path ? [path] : [] }),
    ),
  )

answer(detailPayee, (id, caller) => {
  const payee = payeeOf(id, caller)
  return { ...without(payee, 'compId'), kvrsFileDtoList: [...(payee.kvrsFileDtoList ?? []), ...papersOf(payee)] }
})

const add = (record: Omit<PayeeRecord, 'id'>, { company }: Caller) =>
  void payees.add({ ...kept(record), id: newNumber('SK'), compId: company.id })

answer(insertPayee, (record, caller) => {
  if (!record.orderNo) refuse('请选择订单')
  if (payeesOf(record.orderNo, caller).length >= 3) refuse('最多添加3个收款人')
  add(record, caller)
})

answer(payApplyInsert, (record, caller) => {
  orderOf(record.orderNo, caller)
  add(record, caller)
})

function edit(record: PayeeRecord, caller: Caller) {
  const payee = payeeOf(record.id, caller)
  Object.assign(payee, kept(record), { orderNo: payee.orderNo })
}
answer(editPayee, edit)
answer(payApplyEdit, edit)

answer(deletePayee, (id, caller) => void payees.delete(payeeOf(id, caller).id))

answer(recipientCopy, ({ carOrderNo }, caller) => {
  const orderNo = newNumber('FZ')
  for (const payee of payeesOf(carOrderNo, caller)) payees.add({ ...payee, id: newNumber('SK'), orderNo })
  return { orderNo }
})

answer(multipleAcctConfig, () => ({ configFlag: 'Y' as const }))

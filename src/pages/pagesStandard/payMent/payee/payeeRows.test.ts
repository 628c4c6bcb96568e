/*
 * Checks which message comes first when the information form and the payment form judge the same
 * payee, and which fields of a stored payee stay open. Each sample is a complete record with one
 * thing changed, so the message can be traced to that change.
 */
import { expect, test } from 'vitest'
import { firstMistake } from '@/components/forms/car-form-dynamic/submission'
import { informationRows, paymentRows } from './payeeRows'

const person = {
  kind: '02',
  name: '马兰',
  idCardNo: '31010419820316002x',
  accountNo: '6225881200556677',
  bank: '',
  phone: '13916620418',
}
const known = {
  ...person,
  issued: '2016-05-12',
  expires: '长期',
  bank: '招商银行',
}
const company = { ...known, kind: '05' }

// The last two columns are the first messages of informationRows and paymentRows, with an empty
// text where nothing is refused. A person without card dates passes only the payment, and so does
// a company without an identity number, since its payment section has no such row.
test.each<[string, object, string, string]>([
  ['all is known', known, '', ''],
  ['only what a payment needs', person, '请输入有效期起始日', ''],
  ['an old identity number', { ...known, idCardNo: '310104820316002' }, '', ''],
  ['one of 16 digits', { ...known, idCardNo: '3101048203160021' }, ...twice('请输入正确的身份证号')],
  ['no phone', { ...known, phone: '' }, ...twice('请输入银行卡绑定手机号')],
  ['a company without phone', { ...company, phone: '' }, '', ''],
  ['a company without identity number', { ...company, idCardNo: '' }, '请输入收款人身份证号', ''],
  ['a company without account', { ...company, accountNo: '' }, ...twice('请输入收款银行卡号')],
  ['nobody has said what he is', { ...known, kind: '' }, ...twice('请选择收款账户类型')],
  ['a company without name', { ...company, name: '' }, ...twice('请输入收款人姓名')],
  ['he is paid offline', { kind: '04' }, ...twice('请输入收款人姓名')],
])('%s', (_, payee, information, payment) => {
  const messageOf = (rows: typeof informationRows) => firstMistake(rows() as never, { ...payee }, '')?.message ?? ''
  expect([messageOf(informationRows), messageOf(paymentRows)]).toEqual([information, payment])
})

function twice(message: string): [string, string] {
  return [message, message]
}

test('of a stored payee only what is missing or wrong can be typed', () => {
  // The name and account number are filled and valid, so they are locked. The number 3101 is
  // filled but refused by its rule, so it stays open like the empty fields. Rows without showWhen,
  // and tiles without a name, drop out of the result.
  const free = paymentRows('01', { ...person, idCardNo: '3101', phone: '' })
    .filter(({ disabled, showWhen }) => !disabled && showWhen?.(person))
    .flatMap((row) => ('name' in row ? row.name : []))
  expect(free).toEqual(['idCardNo', 'issued', 'expires', 'bank', 'phone'])
})

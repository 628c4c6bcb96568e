/*
 * The kind of document decides how its number is judged: E12345678 fails as an identity card and
 * passes as a passport, while a missing kind is treated as an identity card.
 */
import { expect, test } from 'vitest'
import { firstMistake } from '@/components/forms/car-form-dynamic/submission'
import { contractTemplate } from './contractTemplate'

test.each([
  [undefined, '310101199003070024', undefined],
  ['IDCARD', 'E12345678', '请输入正确的身份证号'],
  ['PASSPORT', 'E12345678', undefined],
  ['PASSPORT', '', '证件号不能为空'],
])('a buyer who shows a document of the kind %s with the number "%s"', (perCerType, idCardNo, message) => {
  const buyer = { name: '顾晓雯', phone: '13917820034', perCerType, idCardNo }
  // Everything else is filled in, so a mistake can only come from the document.
  const contract = { ...buyer, traderId: 'T101', signMethod: 'ONLINE', templateCode: 'M3401' }
  expect(firstMistake(contractTemplate, contract)?.message).toBe(message)
})

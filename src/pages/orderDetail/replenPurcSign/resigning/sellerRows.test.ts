/*
 * Checks which mistake is reported first for a seller, using the rows that belong to his type. The
 * cases cover owners, sellers for others, and companies.
 */
import { expect, test } from 'vitest'
import type { SigningSeller } from '@/api/signingParty'
import { firstMistake } from '@/components/forms/car-form-dynamic/submission'
import { sellerRows } from './sellerRows'

const person = { sellerTyp: '01', sellerName: '马骏', sellerIdCrad: '31010419820316002X', sellerTel: '02152347788' }
const company = { sellerTyp: '02', sellerName: '恒达', sellerCompCode: '91310112MA1GBXXX1A', ownerFlg: 'Y' }

test.each<[string, SigningSeller, string]>([
  ['a person who owns the car', { ...person, ownerFlg: 'Y' }, ''],
  ['a person who sells for somebody unknown', { ...person, ownerFlg: 'N' }, '请输入原车主姓名'],
  ['an owner without an address', { ...person, ownerFlg: 'N', ownerNm: '顾晓雯', ownerIdCard: '32' }, ''],
  ['a company for which nobody signs', company, '请输入法人姓名'],
])('%s in a contract that is signed anew', (_, seller, message) => {
  // A seller without mistakes yields no message, which becomes the empty text that the passing
  // cases expect.
  expect(firstMistake(sellerRows[seller.sellerTyp!]!, seller)?.message ?? '').toBe(message)
})

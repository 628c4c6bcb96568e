/*
 * Looks codes up in a plain object and in a Map, which must agree: 10 matches as text, "1" is not
 * "01", and the inherited "constructor" is no entry.
 */
import { expect, test } from 'vitest'
import { codeEntry } from './codeEntry'

const labels = { '01': '订单已提交', '10': '车辆销售中' }

test.each([
  ['01', '订单已提交'],
  [10, '车辆销售中'],
  ['1', ''],
  ['constructor', ''],
  [null, ''],
])('code %s is called "%s"', (code, label) => {
  expect(codeEntry(labels, code)).toBe(label)
  expect(codeEntry(new Map(Object.entries(labels)), code)).toBe(label)
})

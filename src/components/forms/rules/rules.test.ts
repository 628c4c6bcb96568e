/*
 * Checks what `failureOf` says of a field's value and that `fieldRules` hands out a stable list.
 * Each row gives a field, a value and the expected message, where an empty text means that the
 * value passes. Nearly all fields are built from the same helpers that the forms use, so a change
 * to a pattern or a bound shows here.
 */
import { expect, test } from 'vitest'
import {
  failureOf,
  fieldRules,
  type FieldRules,
  length,
  mobile,
  optional,
  pattern,
  required,
  requiredIf,
  vinLength,
} from './rules'

const vin = 'LSVAA49J132047371'
const vinNo = required('请输入VIN码', vinLength)
const phone = required('请输入联系电话', mobile)
/**
 * The placeholders are filled from the rule that failed, so 33 characters are answered with the
 * bounds 0 and 32.
 */
const code = required('请输入证件号', length(0, 32, '长度在 {minLength} 到 {maxLength} '))
/**
 * Takes 1 to 99 without a leading zero, or 100. A number is turned into text first, which is why
 * 100 passes as well as '100' would.
 */
const share = required('请输入股份占比', pattern(/^(100|[1-9][0-9]?)$/, '股份占比必须在 1% 到 100% 之间'))

test.each<[string, FieldRules, unknown, string]>([
  ['a missing required value', vinNo, undefined, '请输入VIN码'],
  ['nothing but blanks', required('请输入车牌号码'), '  ', '请输入车牌号码'],
  ['a VIN of 16 characters', vinNo, vin.slice(1), '请输入正确的VIN码'],
  ['a VIN of 18 characters', vinNo, `${vin}0`, '请输入正确的VIN码'],
  ['a VIN', vinNo, vin, ''],
  ['an empty list', required('请选择收款人信息'), [], '请选择收款人信息'],
  ['a mobile number with a wrong start', phone, '12800000001', '请输入正确的手机号'],
  ['a code of 33 characters', code, '9'.repeat(33), '长度在 0 到 32 '],
  ['a share of 100', share, 100, ''],
  ['a share of 101', share, '101', '股份占比必须在 1% 到 100% 之间'],
  ['an optional phone left out', requiredIf(false, phone), '', ''],
  ['an optional phone filled in wrong', requiredIf(false, phone), '138', '请输入正确的手机号'],
  ['an optional VIN left out', requiredIf(false, vinNo), null, ''],
  ['an optional VIN filled in wrong', requiredIf(false, vinNo), 'LSVAA49J13', '请输入正确的VIN码'],
  ['a field without any message', { rules: [{ required: true }] }, '', '必填项'],
  ['an optional zero', optional('请输入'), 0, ''],
])('%s', (_, field, value, message) => {
  expect(failureOf(field, value)).toBe(message)
})

test('a field keeps its rules, or the kit would draw it anew at each letter', () => {
  // `toBe` compares identity: an equal but new list would fail.
  expect(fieldRules(vinNo)).toBe(fieldRules(vinNo))
  expect(fieldRules()).toBe(fieldRules())
})

import { expect, test } from 'vitest'
import { purchaseRulesOf, rulesOfCategory } from './companyPurchaseRules'
import { noRule, partnerRules, rules } from './purchaseRules'
import { failureOf, fieldRules, type FieldRules, lenient, optional, required } from './rules'

const vin = 'LSVAA49J132047371'

test.each<[string, FieldRules, unknown, string]>([
  ['a missing required value', rules.vinNo, undefined, '请输入VIN码'],
  ['nothing but blanks', required('请输入车牌号码'), '  ', '请输入车牌号码'],
  ['a VIN of 16 characters', rules.vinNo, vin.slice(1), '请输入正确的VIN码'],
  ['a VIN of 18 characters', rules.vinNo, `${vin}0`, '请输入正确的VIN码'],
  ['a VIN', rules.vinNo, vin, ''],
  ['an empty list', partnerRules.recInfoIdList, [], '请选择收款人信息'],
  ['a landline', rules.sellerTel, '02152340001', ''],
  ['a phone of 13 digits', rules.sellerTel, '1380000000100', '请输入正确的手机号或区号+座机号'],
  ['a mobile number with a wrong start', rules.sellerTel1, '12800000001', '请输入正确的手机号'],
  ['a code of 33 characters', rules.sellerCompCode, '9'.repeat(33), '统一社会信用代码长度在 0 到 32 '],
  ['a share of 100', partnerRules.stockPropotion, 100, ''],
  ['a share of 101', partnerRules.stockPropotion, '101', '股份占比必须在 1% 到 100% 之间'],
  ['an optional phone left out', noRule.sellerTel, '', ''],
  ['an optional phone filled in wrong', noRule.sellerTel, '138', '请输入正确的手机号或区号+座机号'],
  ['an optional VIN left out', lenient(rules).vinNo, null, ''],
  ['an optional VIN filled in wrong', lenient(rules).vinNo, 'LSVAA49J13', '请输入正确的VIN码'],
  ['a field without any message', { rules: [{ required: true }] }, '', '必填项'],
  ['an optional zero', optional('请输入'), 0, ''],
])('%s', (_, field, value, message) => {
  expect(failureOf(field, value)).toBe(message)
})

test('a field keeps its rules, or the kit would draw it anew at each letter', () => {
  expect(fieldRules(rules.vinNo)).toBe(fieldRules(rules.vinNo))
  expect(fieldRules()).toBe(fieldRules())
})

const isRequired = (field: FieldRules) => field.rules[0].required

test('the company decides which fields of a purchase are required, but not all of them', () => {
  const company = purchaseRulesOf([
    { name: 'registrationNo', isRequired: true },
    { name: 'mileage', isRequired: false },
    { name: 'brokerId', isRequired: false, defaultValue: 'T102' },
    { name: 'deptId', isRequired: false },
    { name: 'sellerName', isRequired: false },
    { name: 'sellerTel', isRequired: true },
    { name: 'sellerAddress', isRequired: true },
    { name: 'unknown', isRequired: true },
  ])
  const { registrationNo, mileage, brokerId, deptId, sellerName, sellerTel } = company.rules
  expect([registrationNo, mileage, brokerId, deptId, sellerName, sellerTel].map(isRequired)).toEqual([
    true,
    false,
    true,
    true,
    true,
    true,
  ])
  expect(isRequired(company.noRule.sellerTel)).toBe(true)
  expect(isRequired(company.noRule.sellerName)).toBe(false)
  expect(isRequired(company.noRule.sellerAddress)).toBe(false)
  expect(isRequired(noRule.sellerTel)).toBe(false)
  expect([company, purchaseRulesOf([], true)].map(({ rules }) => isRequired(rules.purcRemarkFormParms))).toEqual([
    false,
    true,
  ])
})

test('a new car needs no registration', () => {
  const company = purchaseRulesOf([{ name: 'engineNo', isRequired: false }]).rules
  const requiredOf = (category: string) => {
    const { carNo, engineNo, vinNo } = rulesOfCategory(company, category)
    return [carNo, engineNo, vinNo].map(isRequired)
  }
  expect(requiredOf('NEW_CAR')).toEqual([false, false, true])
  expect(requiredOf('SECOND_HAND_CAR')).toEqual([true, false, true])
})

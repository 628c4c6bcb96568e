/*
 * Checks how code maps become options, and how options and labels are then looked up, searched and
 * shortened.
 */
import { expect, test } from 'vitest'
import { codeEntry, optionOf, optionsOfCodes, searchOptions, summary } from './options'

test('A code map keeps its order; a Map also that of numeric codes', () => {
  const codes = new Map([
    ['20', '多色'],
    ['18', '其他颜色'],
  ])
  expect(optionsOfCodes(codes).map((option) => option.value)).toEqual(['20', '18'])
  // An object lists integer-like keys first, so "10" precedes "01", which has a leading zero and
  // counts as plain text.
  expect(optionsOfCodes({ '10': '白色/黑色', '01': '米黄' })[1]).toEqual({ value: '01', label: '米黄' })
  expect(optionsOfCodes(['白色'] as never)).toEqual([])
})

// Codes are compared as whole text: the number 10 finds "10", but "1" misses "01". Inherited names
// such as "constructor" must not count as entries.
test.each([
  ['01', '订单已提交'],
  [10, '车辆销售中'],
  ['1', undefined],
  ['constructor', undefined],
  [null, undefined],
])('Code %s is called "%s"', (code, label) => {
  const labels = { '01': '订单已提交', '10': '车辆销售中' }
  expect(codeEntry(labels, code)).toBe(label)
  expect(codeEntry(new Map(Object.entries(labels)), code)).toBe(label)
})

test('Options are found by number or text, and by a part of their label', () => {
  const options = [
    { value: '5', label: 'xAb' },
    { value: 6, label: 'b' },
  ]
  expect(optionOf(options, 5)?.label).toBe('xAb')
  expect(optionOf(options, '6')?.label).toBe('b')
  // The search text becomes "ab", which "xab" holds and "b" doesn't.
  expect(searchOptions(options, 'aB ')).toEqual([options[0]])
})

test.each([
  [[], ''],
  [['白', '黑'], '白、黑'],
  [['白', '黑', '红'], '白、黑等3项'],
])('%j in short is "%s"', (labels, text) => expect(summary(labels)).toBe(text))

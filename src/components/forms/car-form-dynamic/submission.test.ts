/*
 * Runs single fields through firstMistake and compares the message it returns, then sends one
 * larger template through changeFormBeforeSubmit and compares the whole record. The values are
 * plain objects, so no form is opened. File records come from group and lie under a key that is
 * passed as the last argument in place of the default.
 */
import { expect, test } from 'vitest'
import { photo } from '@/components/forms/template/fields'
import type { InputType } from '@/components/forms/template/fieldTypes'
import type { AnyField } from './formDynamicUtils'
import { changeFormBeforeSubmit, firstMistake } from './submission'

/**
 * Without paths the record exists but holds no file, which a required file field counts as
 * missing.
 */
const group = (fileType: string, ...paths: string[]) => ({
  fileType,
  filePathVoList: paths.map((filePath) => ({ filePath, ossFilePathList: [] })),
})

// For money the point and its decimals may be absent but a leading digit may not, so '12.' passes
// and '.5' fails. A VIN has 6 or 17 characters, and the 10 of 'LSVAA4187E' fit neither.
test.each<[InputType | undefined, string | number, boolean]>([
  ['money', '12.3456', true],
  ['money', 12, true],
  ['money', '12.', true],
  ['money', '12.34567', false],
  ['money', '.5', false],
  ['money', '-5', false],
  ['phone', '13800000001', true],
  ['phone', '1380000000', false],
  ['phone', '23800000001', false],
  ['vinNo', '123456', true],
  ['vinNo', 'LSVAA4187E2123456', true],
  ['vinNo', 'LSVAA4187E', false],
  ['bankCardNo', '622202100112', true],
  ['bankCardNo', '62220210011', false],
  ['idCardNo', '31010519850316241x', true],
  ['idCardNo', '3101051985031624', false],
  ['number', '12a', false],
  // Only these have a pattern of their own; for others the template's counts.
  [undefined, 'abc', false],
  [undefined, 'b', true],
])('%s takes %s: %s', (inputType, value, valid) => {
  // Every row carries the template's '^b$', so '12.3456' can pass as money only if the pattern of
  // the input type goes first.
  const template: AnyField[] = [{ type: 'text', name: 'field', label: '字段', inputType, regExp: '^b$' }]
  expect(firstMistake(template, { field: value }, 'files')?.message).toBe(valid ? undefined : '请输入正确的字段')
})

// An empty array is truthy and so counts as content, whereas the number 0 needs showsZero.
// Sections read their two own keys: 'end' is in no record and therefore missing, and equal ends
// are allowed.
test.each<[object, unknown, string | undefined]>([
  [{}, 0, '姓名不能为空'],
  [{ showsZero: true }, 0, undefined],
  [{ errorMsg: '请输入售车人' }, '', '请输入售车人'],
  [{}, '0', undefined],
  [{ type: 'select-multiple' }, [], undefined],
  [{ showWhen: () => false }, '', undefined],
  [{ showWhen: () => false, inputType: 'phone' }, '12', undefined],
  [{ type: 'file', fileType: '143' }, '', undefined],
  [{ type: 'aloneFile', fileType: '144' }, '', '姓名不能为空'],
  [{ type: 'file', fileType: '145' }, '', '姓名不能为空'],
  [{ type: 'group', items: [photo('', '证件', '144', { required: true })] }, '', '证件不能为空'],
  [{ type: 'section', name: undefined, frontName: 'from', queenName: 'to' }, '', undefined],
  [{ type: 'section', name: undefined, frontName: 'from', queenName: 'end' }, '', '姓名不能为空'],
  [{ type: 'section', name: undefined, frontName: 'to', queenName: 'from' }, '', '结束值必须大于开始值'],
  [{ type: 'section', name: undefined, frontName: 'to', queenName: 'to' }, '', undefined],
  [{ type: 'section', name: undefined, frontName: 'day', queenName: 'dayBefore' }, '', '结束值必须大于开始值'],
])('a required %o with %o: %s', (more, name, mistake) => {
  // Type 143 has a file, 144 has a group without files, and 145 has no group at all.
  const values = {
    name,
    from: '1',
    to: '2',
    day: '2026-01-01',
    dayBefore: '2025-12-31',
    files: [group('143', 'a.jpg'), group('144')],
  }
  // The row is spread last so that it can replace the type or take the name away.
  const field = { type: 'text', name: 'name', label: '姓名', required: true, ...more } as AnyField
  expect(firstMistake([field], values, 'files')?.message).toBe(mistake)
})

const person = { showWhen: ({ typ }: Record<string, unknown>) => typ === 'P' }
const company = { showWhen: ({ typ }: Record<string, unknown>) => typ === 'C' }
/**
 * Since typ is 'C', the person fields are hidden. The name address and the type 145 belong to a
 * hidden and a shown field at once, and the shown one must win.
 */
const template: AnyField[] = [
  { type: 'text', name: 'idCard', isClear: true, ...person },
  { type: 'text', name: 'address', isClear: true, ...person },
  { type: 'text', name: 'address', ...company },
  { type: 'text', name: 'phone', ...person },
  photo('', '', '143', person),
  photo('', '', '145', person),
  photo('', '', '145', company),
  photo('', '', '152', company),
]

test('what is hidden is sent or cleared as its field says, and its files stay behind', () => {
  const values = {
    typ: 'C',
    idCard: '310105',
    address: '仙霞路88号',
    phone: '138',
    unknown: undefined,
    carFiles: [group('143', 'a.jpg'), group('145', 'b.jpg', 'c.jpg'), group('152'), group('999', 'd.jpg')],
  }
  // The JSON copy drops keys that are undefined, and toStrictEqual would notice one that stayed.
  const { unknown: _, ...given } = values
  // Only idCard becomes null: phone is hidden too but lacks isClear. Group 143 goes with its
  // hidden field, while 999 stays because no field claims it.
  expect(changeFormBeforeSubmit(template, values, 'carFiles')).toStrictEqual({
    ...given,
    idCard: null,
    carFiles: [group('145', 'b.jpg', 'c.jpg'), group('152'), group('999', 'd.jpg')],
  })
})

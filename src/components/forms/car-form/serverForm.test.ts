/*
 * Follows designed fields from their description to the record that is sent. Small descriptions
 * are built with `field`, turned into form fields by `read`, and passed to the functions for start
 * values, rules, remaining problems and the finished record. The key is 'a' unless a case replaces
 * it, so values and file types in the tables refer to 'a' as well.
 */
import { expect, test } from 'vitest'
import type { OptionItem } from '@/dict/types'
import { finishedRecord, problemOf, rulesOf } from './finish'
import { fieldsOf, type ServerFormField } from './serverForm'
import { designedValues, recordedValues } from './startValues'

type Config = Partial<ServerFormField['__config__']>

/**
 * `more` is spread last and can replace whole parts, such as `__slot__`, but `config` is merged
 * into the defaults.
 */
const field = (tag: string, config: Config = {}, more: Partial<ServerFormField> = {}): ServerFormField => ({
  __vModel__: 'a',
  __config__: { tag, label: '项目', showLabel: true, ...config },
  ...more,
})

const read = (...fields: ServerFormField[]) => fieldsOf({ fields })
/**
 * The values are numbers from 1, which lets the tables show whether the text '1' is turned back
 * into the option's own value.
 */
const options = (count: number): OptionItem[] =>
  Array.from({ length: count }, (_, index) => ({ label: `第${index + 1}项`, value: index + 1 }))
const withOptions = (count: number) => ({ __slot__: { options: options(count) } })

// The staff mark is recognised in any mix of capitals, and a type ending in "range" makes a date
// field hold two dates. A tag without a control gives undefined.
test.each([
  [field('el-select'), 'select'],
  [field('el-input', { regList: [{ pattern: 'Select-User' }] }), 'staff'],
  [field('el-date-picker', {}, { type: 'daterange' }), 'dates'],
  [field('el-slider'), undefined],
])('The control of a field %#', (described, control) => expect(read(described)[0]!.control).toBe(control))

// The second column is the recorded answer, undefined for a new form. With three options the
// locked default [1, 4] keeps only 1, and the text '[1, 3]' becomes the numbers 1 and 3. '[新]
// 车[旧]' also starts and ends with brackets, but a text field must not split it.
test.each([
  [field('el-checkbox-group', { defaultValue: [1, 2] }), undefined, []],
  [field('el-checkbox-group', { defaultValue: [1, 4] }, { disabled: true, ...withOptions(3) }), undefined, [1]],
  [field('el-checkbox-group', {}, withOptions(3)), '[1, 3]', [1, 3]],
  [field('el-checkbox-group', { defaultValue: [1] }), '[]', []],
  [field('el-radio-group', { defaultValue: '无' }), undefined, ['无']],
  [field('el-radio-group', { defaultValue: '无' }, withOptions(2)), undefined, undefined],
  [field('el-select', { defaultValue: '2' }, withOptions(2)), undefined, '2'],
  [field('el-input', { defaultValue: '车' }), '[新] 车[旧]', '[新] 车[旧]'],
  [field('el-input-number', { defaultValue: 0 }), undefined, undefined],
  [field('el-date-picker', { defaultValue: '2024年06月12日' }), undefined, '2024-06-12 00:00:00'],
  [field('el-date-picker', { defaultValue: '待定' }), undefined, null],
  [field('el-date-picker'), '待定', '待定'],
  [field('el-date-picker'), '[2027-02-03, 2027-03-03]', ['2027-02-03', '2027-03-03']],
  [field('el-time-picker', { defaultValue: ['10:00', '11:00'] }, { 'is-range': true }), undefined, undefined],
  [
    field('el-time-picker', {}, { 'is-range': true }),
    '[2024-06-12 15:54:59, 2024-06-12 16:54:59]',
    ['2024-06-12 15:54:59', '2024-06-12 16:54:59'],
  ],
])('The start value of a field %#', (described, recorded, value) => {
  const fields = read(described)
  // { a: undefined } would not do for a new form: the key would count as recorded and its
  // undefined would replace the designed value.
  const record = recorded === undefined ? undefined : { a: recorded }
  expect({ ...designedValues(fields), ...recordedValues(fields, record) }.a).toEqual(value)
})

const slashed = { regList: [{ pattern: '/^[0-9]*$/', message: '只能输入正整数' }] }

// Patterns leave an empty answer alone, and one that can't be read refuses nothing. A required
// field of unknown kind accepts an empty answer, since nobody could fill it in.
test.each([
  [field('el-input', slashed), '12a', '只能输入正整数'],
  [field('el-input', slashed), '12', undefined],
  [field('el-input', { regList: [{ pattern: '^\\d+$' }] }), '', undefined],
  [field('el-input', { regList: [{ pattern: '([', message: '坏' }] }), '12', undefined],
  [field('el-input-number'), '1.5', '只能输入数字'],
  [field('el-checkbox-group', { required: true }), [], '请输入项目'],
  [field('el-switch', { required: true }), '', undefined],
])('The rules of a field %#', (described, value, message) => {
  // The checks of a field are expected behind the first rule, whose message depends on the value.
  const [rule] = rulesOf(read(described)[0]!) as [
    { validator: (value: unknown) => boolean; message: (v: unknown) => string },
  ]
  expect(rule.validator(value) ? undefined : rule.message(value)).toBe(message)
})

const photo = field('el-upload', { required: true })
/**
 * Called without paths it gives a group that has no files, which still counts as missing for a
 * required upload.
 */
const files = (fileType: string, ...paths: string[]) => ({
  fileType,
  filePathVoList: paths.map((filePath) => ({ filePath, ossFilePathList: [filePath] })),
})

// The limits may be text: three choices against '2' are too many. An upload that is hidden, by
// `showBy` or by its label, is not reported even though it is required.
test.each([
  [field('el-checkbox-group', {}, { max: '2' }), { a: [1, 2, 3] }, '项目最多选择2个'],
  [field('el-checkbox-group', {}, { min: 1, errorMsg: '请选一项' }), { a: [] }, '请选一项'],
  [photo, { formFileRespVoList: [files('a')] }, '项目不能为空'],
  [photo, { formFileRespVoList: [files('a', 'x.jpg')] }, ''],
  [{ ...photo, showBy: 'b', showAtValue: '^有$' }, { b: ['无'] }, ''],
  [{ ...photo, showBy: 'b', showAtValue: '^有$' }, { b: ['有'] }, '项目不能为空'],
  [field('el-upload', { required: true, showLabel: false }), {}, ''],
])('What else can be wrong %#', (described, values, message) =>
  expect(problemOf(read(described), values)).toBe(message),
)

test('The finished record holds dates in their format and the files that are wanted', () => {
  // 'hidden' has no `showAtValue`, so it is wanted only while 'a' is empty. Here 'a' holds a time,
  // and its files are not sent; 'other' belongs to no field and is.
  const fields = read(
    field('el-time-picker', {}, { format: 'HH:mm:ss' }),
    { ...photo, __vModel__: 'hidden', showBy: 'a' },
    { ...photo, __vModel__: 'shown' },
  )
  const formFileRespVoList = [files('hidden', '1.jpg'), files('shown', '2.jpg'), files('other', '3.jpg')]
  const values = { a: '2024-06-12 10:30:00', aCarUsrId: 'U1', formFileRespVoList }
  expect(finishedRecord(fields, values)).toEqual({
    a: '10:30:00',
    aCarUsrId: 'U1',
    formFileRespVoList,
    formFileDtoList: [files('shown', '2.jpg'), files('other', '3.jpg')],
  })
  // Without files there is no list to send, and a date that was cleared stays null.
  expect(finishedRecord(fields, { a: null })).toEqual({ a: null })
})

// 2026年12月5日 would be written back as 2026年12月05日, so the text itself is kept for editing.
// 2026年12月20日 survives the round trip and is edited as a moment.
test.each([
  ['yyyy年MM月dd日', '2026年12月20日'],
  ['yyyy年MM月dd日', '2026年12月5日'],
  ['yyyy年MM月dd日', '2026-12-20'],
  ['yyyy年MM月dd日', '2026-12-20前付5万，余款月底'],
  ['yyyy 第 WW 周', '2026 第 50 周'],
  ['HH:mm:ss', '10:30'],
])('Of a date in the format %s the answer %s stays until another is chosen', (format, answer) => {
  const fields = read(field('el-date-picker', {}, { format }))
  const stored = { a: answer }
  // The stored record is passed again because 2026-12-20 would otherwise be rewritten as
  // 2026年12月20日; being equal to the stored answer, it is left alone.
  expect(finishedRecord(fields, recordedValues(fields, stored), stored)).toEqual(stored)
})

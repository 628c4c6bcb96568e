/*
 * Checks without a browser how a row description and a record become text, a list of visible rows
 * and a list of files. One record serves all cases; its zero, null and undefined fields are the
 * edges at which a value counts as missing.
 */
import { expect, test } from 'vitest'
import { filesOf, type RecordRow, rowsWhen, shownRows, textOf } from './recordRows'

const record = {
  mileage: 0,
  owner: null,
  price: 158000.5,
  fuelTyp: '04',
  sold: true,
  createTime: '20261203100500',
  files: [
    { fileType: '142', filePathVoList: [{ filePath: 'a', ossFilePathList: ['a1'] }] },
    { fileType: '108', filePathVoList: [{ filePath: 'b', ossFilePathList: ['b1'] }] },
  ],
  missing: undefined as string | undefined,
}
type Row = Omit<RecordRow<typeof record>, 'label'>

// The unknown code reads as empty rather than as the code itself, and a missing amount as a dash.
test.each<[string, Row, string]>([
  ['zero', { value: 'mileage' }, '0'],
  ['no value', { value: 'owner' }, ''],
  ['an amount', { value: 'price', money: true }, '158,000.50'],
  ['no amount', { value: 'missing', money: true }, '-'],
  ['a known code', { value: 'fuelTyp', codes: { '04': '汽油' } }, '汽油'],
  ['an unknown code', { value: 'fuelTyp', codes: { '03': '纯电' } }, ''],
  ['a time as back ends send it', { value: 'createTime' }, '2026-12-03 10:05:00'],
  ['what is made of the record', { value: (car) => `${car.mileage} 天` }, '0 天'],
  ['a link without a text', { link: true }, '点击查看'],
])('%s reads as it should', (_, row, text) => {
  expect(textOf({ label: '', ...row }, record)).toBe(text)
})

test('rows appear by their condition and files by their type', () => {
  const rows: RecordRow<typeof record>[] = [
    { label: '行驶证', value: 'files', files: '142' },
    { label: '车主', shown: (car) => car.owner },
    { label: '出售日期', shown: (car) => car.sold },
    { label: '采购价', value: 'price', optional: true },
    { label: '备注', value: 'missing', optional: true },
    { label: '登记证', value: 'files', files: '108', optional: true },
    { label: '新车合格证', value: 'files', files: '170', optional: true },
  ]
  // The outer condition is joined with each row's own, so false hides even rows that have none.
  const labelsWhen = (isShown: boolean) =>
    shownRows(
      rowsWhen(() => isShown, rows),
      record,
    ).map(({ label }) => label)
  // 出售日期 has no value but isn't optional, so it stays; 车主 fails its condition, and 备注 and 新车合格证
  // are optional and empty.
  expect(labelsWhen(true)).toEqual(['行驶证', '出售日期', '采购价', '登记证'])
  expect(labelsWhen(false)).toEqual([])
  expect(filesOf(rows[0]!, record).map(({ filePath }) => filePath)).toEqual(['a'])
  // A field without file groups gives an empty list instead of throwing.
  expect(filesOf({ ...rows[0]!, value: 'missing' }, record)).toEqual([])
})

import { expect, test } from 'vitest'
import { textOf } from '@/components/shapes/car-record-rows/recordRows'
import { sectionsOf } from './sections'

const titles = (carType?: string) => sectionsOf({}, carType).map(({ title }) => title)

test('the engine or the motor is shown where the address asks for it', () => {
  expect(titles()).toEqual(['基本信息', '车身参数', '变速箱参数'])
  expect(titles('0')).toContain('发动机参数')
  expect(titles('1')).toContain('电机参数')
})

test.each([
  ['{modelid=10008,天窗类型=全景天窗}', ['天窗类型:全景天窗']],
  ['前轮胎规格=225/45 R18,备胎', ['前轮胎规格:225/45 R18', '备胎:']],
  ['功率=135=kW', ['功率:135']],
  ['', []],
  [null, []],
])('the equipment %j is read as %j', (text, expected) => {
  const { rows } = sectionsOf({ modelInfo: { 外部配置: text } }).at(-1)!
  expect(rows.map((row) => `${row.label}:${textOf(row, {})}`)).toEqual(expected)
})

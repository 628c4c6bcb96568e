/*
 * Tests how the configuration of a car becomes titled sections with rows: which sections the car
 * type adds, how the text of the equipment is taken apart, and how its groups are ordered on each
 * platform.
 */
import { afterEach, expect, test } from 'vitest'
import { textOf } from '@/components/shapes/car-record-rows/recordRows'
import { sys } from '@/platform/device'
import { sectionsOf } from './sections'

/**
 * The device info is one shared object, so a platform set by a test is put back after each.
 */
const { platform } = sys()
afterEach(() => void (sys().platform = platform))

const titles = (carType?: string) => sectionsOf({}, carType).map(({ title }) => title)

test('the engine or the motor is shown where the address asks for it', () => {
  // Without a type neither the engine nor the motor is listed.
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
  // Equipment follows the fixed sections, so the last one is the group under test. "功率=135=kW"
  // splits into three parts, of which only the name and 135 are kept.
  const { rows } = sectionsOf({ modelInfo: { 外部配置: text } }).at(-1)!
  expect(rows.map((row) => `${row.label}:${textOf(row, {})}`)).toEqual(expected)
})

test('an iPhone lists the groups of equipment by name, elsewhere the order of the reply holds', () => {
  // Built anew at each call, so that the changed platform takes effect.
  const groups = () => sectionsOf({ modelInfo: { 底盘转向: '', 车轮制动: '' } }).slice(-2)
  expect(groups().map(({ title }) => title)).toEqual(['底盘转向', '车轮制动'])
  sys().platform = 'ios'
  expect(groups().map(({ title }) => title)).toEqual(['车轮制动', '底盘转向'])
})

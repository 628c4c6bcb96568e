/*
 * Checks how sparse valuation reports turn into cards: which facts survive, which cards appear at
 * all and how figures get their units. The cases pick cards by position, so the order matters
 * here: 0 holds the car, 1 the prices and 2 the grade.
 */
import { expect, test } from 'vitest'
import type { ConditionReport } from '@/api/valuation'
import { basicCards } from './basicCards'
import { conditionCards } from './conditionCards'

const cardsOf = (report: object) => conditionCards(report as ConditionReport)

// Codes count from 1 and steps from 0, so '3' reaches step 2. A missing code counts as 0 and gives
// -1, which lies before the first step.
test.each([
  ['3', 2],
  [undefined, -1],
])('the grade %s marks step %i', (cnlCarCdtTyp, reached) => {
  expect(cardsOf({ estRspVo: { cnlCarCdtTyp } })[2]!.grade!.reached).toBe(reached)
})

// An empty list and null both leave the card out, title included.
test('each kind of record has a card when there is one', () => {
  const titles = (report: object) => cardsOf(report).flatMap(({ records, title }) => (records ? [title] : []))
  expect(titles({ mntRspVos: [], insRspVos: [{ insRepFee: 620 }] })).toEqual(['碰撞记录'])
  expect(titles({ mntRspVos: [{ mntKilometers: '4100' }], insRspVos: null })).toEqual(['维修记录'])
})

// A value of digits alone drops the whole fact, label and all.
test.each([
  ['白色', [['车辆颜色', '白色']]],
  ['4', []],
])('the colour %s is told if it can be read', (cnlCarColor, told) => {
  expect(cardsOf({ estRspVo: { cnlCarColor } })[0]!.cells!.filter(([label]) => label === '车辆颜色')).toEqual(told)
})

test('a basic valuation has lettered options and prices in ten thousand yuan', () => {
  const [car, prices] = basicCards({ appeOpt: '0', elecEuip: '7', engineTms: '8', mileage: '5', cnlReferPrice: 22.89 })
  expect(car!.cells).toContainEqual(['表显里程', '5万公里'])
  expect(car!.cells!.slice(0, 3).map(([, value]) => value)).toEqual(['A', 'H', undefined])
  expect(prices!.rows!.map(([, value]) => value)).toEqual(['22.89万', '', '', ''])
})

// Prices that are missing keep their rows, and their empty text gets no unit.
test('a valuation by condition names its units, where something is known', () => {
  const [car, prices] = cardsOf({ estRspVo: { cnlActualKm: '50000', cnlReferPrice: 401800 } })
  expect(car!.cells).toContainEqual(['表显里程', '50000公里'])
  expect(prices!.rows!.map(([, value]) => value)).toEqual(['401,800.00元', '', '', ''])
})

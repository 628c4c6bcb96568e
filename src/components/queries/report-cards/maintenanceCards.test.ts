/*
 * Checks how flags, visits and a missing report come out in the cards. These are looked up by
 * title, so their order isn't tested.
 */
import { expect, test } from 'vitest'
import type { MaintenanceReport } from '@/api/historyReport'
import { maintenanceCards } from './maintenanceCards'

const titled = (report: object | null, title: string) =>
  maintenanceCards(report as MaintenanceReport | null).find((card) => card.title === title)!

// Text and number find the same entry. An unknown code keeps its label and only loses the value.
test.each([
  ['0', '否'],
  [0, '否'],
  ['1', '是'],
  ['-1', '不确定'],
  ['2', undefined],
  ['', undefined],
  [undefined, undefined],
])('the flag %s reads %s', (carFireFlag, text) => {
  expect(titled({ carFireFlag }, '车况总述').cells).toContainEqual(['是否火烧', text])
})

test('visits keep their order, and one without a mileage has its unit alone', () => {
  const records = [{ km: '60638', repairdate: '2026-10-22' }, { repairdate: '2024-01-03' }]
  expect(titled({ records }, '碰撞记录').records).toMatchObject([
    { sum: '60638公里', date: '2026-10-22' },
    { sum: '公里', date: '2024-01-03' },
  ])
})

// The two kinds of nothing differ: `report && …` passes the null on, while optional chaining turns
// it into undefined.
test('without a report the titles stay', () => {
  expect(titled(null, '车况总述').cells).toBeNull()
  expect(titled(null, '碰撞记录').records).toBeUndefined()
})

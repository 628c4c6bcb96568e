/*
 * Pins which day counter a work order tells and how its rows read by status, using plain partial
 * records without rendering anything.
 */
import { expect, test } from 'vitest'
import type { WorkOrderCard } from '@/api/recondition'
import { shownRows, textOf } from '@/components/shapes/car-record-rows/recordRows'
import { progressOf, rowsInOrder } from './workOrder'

// Each case drops the counter that won before, which proves the order of preference; 0 days left
// still counts as a value.
test.each<[Partial<WorkOrderCard>, string | undefined]>([
  [{ mtLeftDays: 0, mtUsedDays: 4, mtOverDays: 2 }, '整备剩余'],
  [{ mtUsedDays: 4, mtOverDays: 2 }, '整备耗时'],
  [{ mtOverDays: 2 }, '整备超时'],
  [{}, undefined],
])('the days %o are told as %s', (days, label) => {
  expect(progressOf(days)?.label).toBe(label)
})

// A compact date reads like a dashed one, and a missing end becomes a slash.
test.each<[Partial<WorkOrderCard>, string, boolean]>([
  [{ status: 'MT_PROCESSING', mtStartTime: '20261201', actualEndTime: null }, '2026-12-01 至 /', true],
  [{ status: 'MT_END', mtStartTime: '2026-12-01', actualEndTime: '2026-12-05' }, '2026-12-01 至 2026-12-05', false],
])('the time of %o is %s', (fields, time, isExpected) => {
  const work = fields as WorkOrderCard
  const rows = shownRows(rowsInOrder, work)
  expect(
    textOf(
      rows.find(({ label }) => label === '整备时间')!,
      work,
    ),
  ).toBe(time)
  expect(rows.some(({ label }) => label === '预计完成')).toBe(isExpected)
})

/*
 * Checks the list of work orders against the sample store: filters from menus and filter page, the
 * count in the headline, and paging after a deletion. Expected numbers are computed by count from
 * the same orders that the backend serves, so they follow the sample data instead of being fixed
 * here.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { refuse } from '@backend/core/answer'
import type { WorkOrder } from '@backend/cars/workOrders'
import { answerInstead, openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { opens, tap } from '@tests/form'
import { qryMaintainCarCount } from '@/api/recondition'
import { navigateTo } from '@/platform/pages'

const route = '/pages/maintainMent/list'
const found = (works: number, cars: number) =>
  expect.element(page.getByText(`共找到${works}个整备单，共${cars}辆车`)).toBeVisible()
/**
 * Looks inside the shown page alone, since other pages may still be in the document.
 */
const cards = () => document.querySelectorAll('.page.shown .car-maintain').length

/** How many work orders of the company are such, and of how many cars. */
function count(matches: (work: WorkOrder) => boolean = () => true) {
  // Keeps one list per car order, even an empty one, so that works and cars come from the same
  // pass. Lists of 2, 0 and 1 matches give 3 works of 2 cars.
  const works = orders
    .filter(({ compId }) => compId === 'C1001')
    .map(({ workOrders = [] }) => workOrders.filter(matches))
  // The tuple type lets the result be spread into the two parameters of found.
  return [works.flat().length, works.filter(({ length }) => length).length] as const
}

test('menus and filter page narrow the list together, until a reset', async () => {
  await openApp(route)
  await found(...count())
  await page.getByRole('button', { name: '整备审核' }).click()
  await page.getByRole('menuitem', { name: '审核通过' }).click()
  await found(...count(({ auditStatus }) => auditStatus === 'S'))

  await tap('筛选')
  await page.getByRole('radio', { name: '整备中' }).click()
  await tap('确定')
  await found(...count(({ auditStatus, status }) => auditStatus === 'S' && status === 'MT_PROCESSING'))
  // The status chosen on the filter page also appears on the list's menu, so both edit one filter.
  await expect.element(page.getByRole('button', { name: '整备中' })).toBeVisible()

  await tap('筛选')
  await opens('pages/maintainMent/queryPages')
  await tap('重置')
  await tap('确定')
  await found(...count())
})

test('the number of cars is never that of another filter', async () => {
  await openApp(route)
  await found(...count())
  // Refused after the first count has been shown, so a car number left over from the unfiltered
  // list would be noticed.
  answerInstead(qryMaintainCarCount, () => refuse('系统繁忙'))
  await page.getByRole('button', { name: '整备审核' }).click()
  await page.getByRole('menuitem', { name: '审核通过' }).click()
  const [works] = count(({ auditStatus }) => auditStatus === 'S')
  // The exact match matters: the longer text with a car number contains this one and would pass
  // otherwise.
  await expect.element(page.getByText(`共找到${works}个整备单`, { exact: true })).toBeVisible()
})

test('the rows after one that was removed are all there', async () => {
  await openApp('/pages/index/index')
  // Gives every work order the same state, so the rows do not differ in what can be done with
  // them.
  for (const { workOrders } of orders.values())
    workOrders?.forEach((work) => Object.assign(work, { status: 'MT_CANCEL', auditStatus: 'S' }))
  // Counted before the deletion, hence the works - 1 at the end.
  const [works] = count()
  await navigateTo(route)
  await tap('筛选')
  await page.getByRole('radio', { name: '未删除' }).click()
  await tap('确定')
  await callsDone()
  await page.getByRole('button', { name: '删除' }).first().click()
  await tap('确认删除')
  await expect.poll(cards).toBe(9)
  await found(...count(({ validFlg }) => validFlg !== '0'))
  // Scrolls to the bottom at each poll until no rows are left to load. With 23 works, 22 must
  // appear: 9 remain and 13 follow. Were the next rows simply taken from the eleventh on, the one
  // that moved up into tenth place would be lost and 21 would show.
  await expect
    .poll(() => {
      document.querySelector('.page.shown .scroll')!.scrollTop = 1e6
      return cards()
    })
    .toBe(works - 1)
})

/*
 * Tests the list from which an opener picks a car. The expected cars are worked out from `carsOf`,
 * filtered by a predicate for the type of the query and sorted newest first, then compared with
 * the VINs found in the page. `open` asks for a car from above a plain form page, and a tap on a
 * card settles that question.
 */
import { beforeEach, expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { carsOf, type ShownOrder as Order } from '@backend/cars/shown'
import { answerInstead, openView } from '@tests/app'
import { opens } from '@tests/form'
import { inventoryStrictQuery } from '@/api/inventory'
import { ask } from '@/platform/pages'

type Query = Parameters<typeof ask<'pages/carFastEnter/list'>>[1]

beforeEach(() => openView(() => '表单'))

/** Opens the list above the form; `chosen` is what that gets. */
async function open(query?: Query) {
  const chosen = ask('/pages/carFastEnter/list', query)
  await opens('pages/carFastEnter/list')
  return { chosen }
}

const vins = () => [...document.querySelectorAll('.ids > :first-child')].map(({ textContent }) => textContent)
/**
 * Sorts by creation time, descending. The times are compared as text, so they need a format whose
 * text order is the order in time.
 */
const newest = (matches: (order: Order) => boolean) =>
  carsOf('C1001')
    .filter(matches)
    .toSorted((a, b) => b.ordCrtTm.localeCompare(a.ordCrtTm))

const isEntered = ({ hasOrdFlag }: Order) => hasOrdFlag === 'N'
const isFree = ({ carStatus, carBookSts }: Order) => carStatus === 'TO_SALE' && carBookSts === 'NOT_BOOKED'
const isThere = ({ carStatus }: Order) => carStatus !== 'SOLD' && carStatus !== 'ABANDON'

test.each<[Query, (order: Order) => boolean]>([
  [undefined, isEntered],
  [{ type: 'changePreSell' }, isFree],
  [{ type: 'sell' }, isThere],
])('opened with %o', async (query, matches) => {
  const { chosen } = await open(query)
  const cars = newest(matches)
  // The first page holds ten cars, so no more are expected before scrolling.
  await expect.poll(vins).toEqual(cars.slice(0, 10).map(({ vinNo }) => vinNo))
  const { vinNo, carOrderNo } = cars[0]!
  await page.getByText(vinNo).click()
  expect(await chosen).toMatchObject({ vinNo, carOrderNo })
})

test('the car that the opener has is left out, and the further pages still come', async () => {
  const cars = newest(isThere).map(({ vinNo }) => vinNo)
  await open({ type: 'sell', vinNo: cars[0] })
  // Nine and not ten: the opener's own car is taken out of the first page after loading. The total
  // below still counts it, and the next ten make it nineteen.
  await expect.poll(vins).toEqual(cars.slice(1, 10))
  await expect.element(page.getByText(`共找到${cars.length}个`)).toBeVisible()
  document.querySelector('.page.shown .scroll')!.scrollTop = 1e5
  await expect.poll(vins).toEqual(cars.slice(1, 20))

  const search = page.getByPlaceholder('请输入品牌车型或车架号后六位')
  await search.fill(cars[3]!.slice(-6))
  await userEvent.keyboard('{Enter}')
  await expect.poll(vins).toEqual([cars[3]])
  await search.fill('没有这款车')
  await userEvent.keyboard('{Enter}')
  await expect.element(page.getByText('暂无车辆')).toBeVisible()
  await expect.element(page.getByText('共找到0个')).toBeVisible()
})

test('a buyer who has given his car up can be promised it once more', async () => {
  const { vinNo } = newest(isFree)[0]!
  // The same `vinNo` that `sell` leaves out stays in the list for `changePreSell`.
  await open({ type: 'changePreSell', vinNo })
  await expect.element(page.getByText(vinNo)).toBeVisible()
})

test('nobody is told how many cars there are before that is known', async () => {
  let reply = () => {}
  // The executor runs at once, so `reply` is the real resolver before the list opens, and the
  // answer waits until the test calls it.
  const waiting = new Promise<void>((resolve) => (reply = resolve))
  answerInstead(inventoryStrictQuery, () => waiting.then(() => ({ content: [], totalElements: 0 })))
  await open({ type: 'sell' })
  await expect.element(page.getByText('共找到…个')).toBeVisible()
  reply()
  await expect.element(page.getByText('共找到0个')).toBeVisible()
})

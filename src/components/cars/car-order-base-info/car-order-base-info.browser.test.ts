/*
 * Checks where a tap on each part of the order's head leads, and whether the component tells its
 * parent of it.
 */
import { h } from 'vue'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import { opens } from '@tests/form'
import { topPage } from '@/platform/pages'
import { setView } from '@/platform/pages/views'
import CarOrderBaseInfo from './car-order-base-info.vue'

const order = {
  carOrderNo: 'CO1',
  carId: 'CAR1',
  carBrand: '帕萨特',
  vinNo: 'LSVAA4187E2123456',
  ordCrtTm: '20261208142133',
}

test.each([
  ['帕萨特', undefined, 'pages/viewDetails/index', { carOrderNo: 'CO1', carId: 'CAR1' }],
  ['车辆库存信息', undefined, 'pages/carMent/detail', { carId: 'CAR1' }],
  ['帕萨特', 'inventory', 'pages/carMent/detail', { carId: 'CAR1' }],
  ['2026-12-08 14:21:33', undefined, 'pages/uiDemo/uiDemo', {}],
])('a tap on %s (type %s) leads to %s', async (text, type, route, query) => {
  // Both target pages get a one-line view, so the test depends on route and query but not on their
  // content.
  for (const built of ['pages/viewDetails/index', 'pages/carMent/detail']) setView(built, () => h('p', '已打开'))
  const click = vi.fn()
  await openView(() => h(CarOrderBaseInfo, { carData: order, type, onClick: click }))
  await page.getByText(text).click()
  await opens(route)
  expect(topPage.value!.query).toEqual(query)
  // Only the way to the order's details raises click; the stock page opens without it, and a tap
  // on the time does neither.
  expect(click).toHaveBeenCalledTimes(route === 'pages/viewDetails/index' ? 1 : 0)
})

/*
 * Follows one purchase's order list through a search, a look at the order that was found and the
 * way back. The count of orders tells at each step whether the search is in force: 10 without it,
 * 1 with it.
 */
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { ordersOf } from '@backend/groupPurchases/store'
import { openApp } from '@tests/app'
import { opens, tap } from '@tests/form'
import { userBack } from '@/platform/pages'

test('a purchase lists its orders; what was searched for stays after a look at one', async () => {
  const route = 'pages/carGroupBuying/carOrderList'
  await openApp(`/${route}?carCtrlOrdNo=JC1002`)
  // Taken from the back end's store, so the VIN searched for surely belongs to this purchase.
  const [first] = ordersOf({ carCtrlOrdNo: 'JC1002' })
  await expect.element(page.getByText('共找到10个订单')).toBeVisible()
  await page.getByRole('searchbox').click()
  await opens('pages/searchPage/searchPage')
  await page.getByRole('searchbox').fill(first!.vinNo)
  await userEvent.keyboard('{Enter}')
  await expect.element(page.getByText('共找到1个订单')).toBeVisible()
  await page.getByRole('article').click()
  await opens('pages/orderDetail/index')
  await userBack()
  // The list must come back with its search, not with all 10 orders.
  await opens(route)
  await expect.element(page.getByText('共找到1个订单')).toBeVisible()
  await tap('清空搜索')
  await expect.element(page.getByText('共找到10个订单')).toBeVisible()
})

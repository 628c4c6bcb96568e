/*
 * Follows one order through several pages. The user makes a tab for cars from 拍卖平台, opens an order
 * from it, gives the car another source and comes back to find the order gone from that tab. Each
 * step waits for the page it leads to, because the next tap needs that page on top.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { openApp } from '@tests/app'
import { choose, nextTap, opens, row, tap, type } from '@tests/form'
import { orderNumber } from '@tests/orders'
import { userBack } from '@/platform/pages'

const tab = (name: string) => page.getByRole('tab', { name, exact: true })

test('an order leaves the tab of a car source once it has another source', async () => {
  await openApp('/pages/indent/orderQuery/allOrderQuery')
  await tap('配置列表')
  await tap('新增自定义订单列表')
  await opens('pages/indent/tabConfig/add')
  await type('列表名称', '拍卖车')
  await row('筛选条件').getByText('请输入').click()
  await opens('pages/indent/orderQuery/queryPages')
  // 客户来源 is a picker on the same page, so the choice is tied to the region of 车辆来源.
  await choose(page.getByRole('region', { name: '车辆来源' }), '拍卖平台')
  await tap('确定')
  await opens('pages/indent/tabConfig/add')
  await tap('确定')
  await opens('pages/indent/tabConfig/list')
  await userBack()
  await tab('拍卖车').click()

  const { vinNo, carBrand } = orders.get(orderNumber('1004'))!
  await page.getByText(vinNo).click()
  await opens('pages/orderDetail/index')
  await page.getByRole('heading', { name: carBrand }).click()
  await opens('pages/viewDetails/index')
  await tab('采购信息').click()
  await expect.element(page.getByText('拍卖平台')).toBeVisible()
  await tap('更多')
  await nextTap()
  await page.getByText('修改车辆来源').click()
  await opens('pages/viewDetails/updateSource')
  await choose('车辆来源', '同行调车')
  await tap('确认')
  await opens('pages/viewDetails/index')
  await expect.element(page.getByText('同行调车')).toBeVisible()

  // One step back leads to the order, the second to the list, which must then ask for its rows
  // again.
  await userBack()
  await userBack()
  await opens('pages/indent/orderQuery/allOrderQuery')
  await tab('拍卖车').click()
  await expect.element(page.getByText(vinNo)).not.toBeInTheDocument()
})

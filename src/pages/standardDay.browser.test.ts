/*
 * Follows one car of the sample back end through a sale and back into stock. Each change of the
 * stock status is made in the form, then looked up in the other lists, which must agree with it.
 * The second half relies on the first having sold the car.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { profitOf } from '@backend/books/carAccounts'
import { orders } from '@backend/cars/store'
import { openApp } from '@tests/app'
import { choose, enter, open, opens, tap } from '@tests/form'
import { orderNumber } from '@tests/orders'
import { navigateTo, reLaunch } from '@/platform/pages'
import { money } from '@/utils/format'

const detail = 'pages/pagesStandard/carInfoMent/carDetail'
/**
 * Finds a list entry by any text in it, since some lists are searched by the VIN and others by the
 * order number.
 */
const card = (text: string) => page.getByRole('article').filter({ hasText: text })

test('a car that is sold is finished on all pages, until it comes back', async () => {
  await openApp('/pages/index/index', { as: 'standard' })
  const order = orders.get(orderNumber('2015'))!
  const { carOrderNo, carId, vinNo } = order
  await expect.element(card(vinNo)).toHaveTextContent('车辆待出售')
  await navigateTo(`/${detail}/index`, { carId })
  await tap('库存状态')
  await choose('库存状态', '车辆出库')
  await enter('销售价(元)', '220000')
  open('销售时间')
  await page.getByRole('button', { name: '确定' }).click()
  await tap('提交')
  await opens(`${detail}/index`)
  // Worked out after the sale has been submitted, so that the price just entered can count in it.
  const profit = money(profitOf(order).estGroProfit)
  await expect.element(page.getByText(`${profit}元`)).toBeVisible()

  await navigateTo('/pages/accountMent/profitMode/list')
  await expect.element(card(carOrderNo)).toHaveTextContent(new RegExp(`预估毛利.*${profit}.*总收入.*220,000.00`))
  await navigateTo('/pages/pagesStandard/carInfoMent/carList/index')
  await expect.element(card(vinNo)).toHaveTextContent(/订单完成.*已销售/)
  await reLaunch('/pages/index/index')
  // A list that is still loading has no cards either, so the absence below means something only
  // once a first card is there.
  await expect.element(page.getByRole('article').first()).toBeVisible()
  await expect.element(card(vinNo)).not.toBeInTheDocument()

  await navigateTo(`/${detail}/index`, { carId })
  await tap('库存状态')
  await choose('库存状态', '车辆入库')
  await tap('提交')
  await opens(`${detail}/index`)
  // Starts the home page afresh, so the card has to come from a newly read list.
  await reLaunch('/pages/index/index')
  await expect.element(card(vinNo)).toHaveTextContent('车辆待出售')
})

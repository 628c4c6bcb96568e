/*
 * Checks which collections the list finds for a given address, how a fee is told there, and who
 * may start a collection, payment or refund. Expected numbers come from the same store that the
 * backend answers from, or from a car picked out of it. Filters arrive through the query of the
 * page and must outlast a visit to the filter page.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { collections } from '@backend/standard/collections'
import { openApp } from '@tests/app'
import { opens, tap } from '@tests/form'
import { navigateBack, navigateTo, openAddress } from '@/platform/pages'
import { useUserStore } from '@/store/user'

const folder = 'pages/pagesStandard/collMent'
const list = `${folder}/collList/index`
const found = (count: number) => expect.element(page.getByText(`共找到${count}个`)).toBeVisible()

test('the money of a car without agreement stays the subject until the user chooses another', async () => {
  await openApp('/pages/index/index', { as: 'standard' })
  // Looks for a collection for a car that can still be completed, so that the search by its VIN
  // has something to find.
  const { carOrderNo = '' } = collections.find(({ supplyStatus, modTyp }) => supplyStatus === '01' && modTyp === '01')!
  await navigateTo(`/${list}`, { vinNo: orders.get(carOrderNo)!.vinNo, relate: '03' })
  await found(1)
  await tap('筛选')
  await opens(`${folder}/collList/queryPages`)
  await tap('确定')
  await opens(list)
  // Confirming the filter page without a change must not widen the search, so the one result
  // stays.
  await found(1)
  await page.getByRole('button', { name: '收款类型' }).click()
  await page.getByText('其他费用收款', { exact: true }).first().click()
  // Choosing another type puts an end to the subject, and this car has no other fees to show.
  await expect.element(page.getByText('暂无收款')).toBeVisible()
})

test('of money that the books lack, only what has come in is listed', async () => {
  await openApp(`/${list}?supplyStatus=01`, { as: 'standard' })
  // The address names no state, yet the count expected is that of collections with sts OS.
  await found(collections.filter(({ supplyStatus, sts }) => supplyStatus === '01' && sts === 'OS').length)
})

test('another fee is told by its item and remark', async () => {
  await openApp(`/${list}?modTyp=02`, { as: 'standard' })
  const fee = page.getByRole('article').filter({ hasText: '展位出租' })
  await expect.element(fee).toHaveTextContent('展位出租周末车展客户扫码收款｜¥1,200.00｜无需补录')
})

test.each([
  [`/${list}`, 'car:sponsor:coll', '发起收款'],
  ['/pages/pagesStandard/payMent/payList/index', 'car:sponsor:pay', '发起付款'],
  [`/${folder}/refund/refundDetail?id=3002`, 'car:refund', '发起退款'],
])('on %s only who holds %s can start one', async (address, right, name) => {
  await openApp('/pages/index/index', { as: 'standard' })
  const button = page.getByRole('button', { name })
  // Rights are set before the address is opened, since the page is judged by what the user holds
  // at that moment.
  useUserStore().permissions = [right]
  await openAddress(address)
  await expect.element(button).toBeVisible()
  await navigateBack()
  useUserStore().permissions = ['car:other']
  await openAddress(address)
  // Something from the page itself must be visible first; otherwise the button would be missing
  // just because nothing had been drawn.
  await expect.element(page.getByText(/共找到|子付款单/)).toBeVisible()
  expect(button.query()).toBeNull()
})

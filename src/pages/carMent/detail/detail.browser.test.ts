/*
 * Checks a car's detail page in the browser against the test back end. One test deletes a car and
 * follows the warning about an advance sale through a failed read and a sale made meanwhile; the
 * other taps the sale remark of a car that has no sale.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { refuse } from '@backend/core/answer'
import { answerInstead, openApp } from '@tests/app'
import { confirmDialog, tapMore } from '@tests/form'
import { inventoryDetailQuery } from '@/api/inventory'
import { addPreSell } from '@/api/preSale'
import { at } from '@/dict/orderStatus'
import { navigateTo } from '@/platform/pages'

const says = (text: string) => expect.element(page.getByText(text, { exact: true }).last()).toBeVisible()
/**
 * Cars with a booking are left out, since they could bring up the warning before the test has made
 * its own advance sale.
 */
const ownCar = (status: string) =>
  orders.find(({ compId, ordSts, carBookOrdNo }) => compId === 'C1001' && ordSts === status && !carBookOrdNo)!

async function askToDelete() {
  await tapMore('删除车辆')
}

test('who deletes a car learns that it was sold in advance, also when a colleague has just done so', async () => {
  await openApp('/pages/index/index')
  const order = ownCar(at.entered)
  const { carId, vinNo, carBrand: carBrandModel } = order
  await navigateTo('/pages/carMent/detail', { carId })
  await expect.element(page.getByRole('button', { name: '更多' })).toBeVisible()
  // A car that can't be read again may still be deleted.
  const readAgain = answerInstead(inventoryDetailQuery, () => refuse('系统繁忙'))
  await askToDelete()
  await says('车辆删除后不可恢复，是否删除？')
  await page.getByText('取消', { exact: true }).last().click()
  // Ends the refusals, so the next tap on delete can read the car again.
  readAgain()

  // Goes through the API and not through the page, as a colleague's sale would.
  await addPreSell({ vinNo, carBrandModel, phone: '13916620418' } as Parameters<typeof addPreSell>[0])
  await askToDelete()
  await expect
    .element(page.getByRole('dialog'))
    .toHaveTextContent(/^车辆已预售，删除后请为客户换车或退款。\s*车辆删除后不可恢复，是否删除？/)
  await confirmDialog()
  await says('删除成功')
  // Deleting leaves the order in the store with the status cancelled.
  expect(order.ordSts).toBe(at.cancelled)
})

test('a car that is not sold has no remark on its sale', async () => {
  await openApp('/pages/index/index')
  await navigateTo('/pages/carMent/detail', { carId: ownCar(at.toSell).carId })
  await page.getByRole('button', { name: '出售备注' }).click()
  await says('暂无出售备注')
})

import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { Order } from '@backend/cars/record'
import { runningFlow } from '@backend/core/workflow'
import { changeUser, openApp } from '@tests/app'
import { opens, tap, tapBar } from '@tests/form'
import { enterReceipt, payByScan } from '@tests/steps/collection'
import { passPayment, paySeller } from '@tests/steps/payment'
import { buyCar } from '@tests/steps/purchase'
import { sellCar } from '@tests/steps/sale'
import { navigateBack, navigateTo, reLaunch } from '@/platform/pages'

const says = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()
const card = (text: string) => page.getByRole('article').filter({ hasText: text }).first()
const home = () => reLaunch('/pages/index/index')
const openOrder = ({ carOrderNo }: Order) => navigateTo('/pages/orderDetail/index', { carOrderNo })

/** Approves what waits for an order, from the approval centre. */
async function approve({ vinNo, carOrderNo }: Order, type: string) {
  await home()
  await page.getByText('审批', { exact: true }).click()
  while (runningFlow(type, { carOrderNo })) {
    await card(vinNo.slice(-6)).click()
    await opens('pages/procurementPayment/index')
    await tapBar('通过')
    await page.getByRole('textbox').fill('同意')
    await tapBar('确定')
    await opens('pages/procurementPayment/index')
    await navigateBack()
  }
}

test('a car is bought, paid, sold and paid for by two users', { timeout: 240_000 }, async () => {
  await openApp('/pages/index/index', { as: 'buyer' })
  const order = await buyCar()

  await changeUser('manager')
  await approve(order, '70')
  expect(order.ordSts).toBe('07')

  await home()
  await tap('付款管理')
  await page.getByRole('tab', { name: '未付款' }).click()
  await card(order.carOrderNo).click()
  await opens('pages/paymentManagement/basicInfo')
  await paySeller()
  await changeUser('buyer')
  await tap('付款管理')
  await page.getByRole('tab', { name: '付款处理中' }).click()
  await card(order.carOrderNo).click()
  await page.getByText('付款待审核').click()
  await passPayment()
  expect(order).toMatchObject({ ordSts: '09', paidAmt: 158_000 })

  await changeUser('manager')
  await openOrder(order)
  await sellCar('168000')
  await approve(order, '80')
  expect(order.ordSts).toBe('10')

  await home()
  await openOrder(order)
  await payByScan(50_000)
  await says('￥ 118000')
  await enterReceipt('118000')
  await navigateTo('/pages/mine/mine')
  await navigateBack()
  await expect.poll(() => order.ordSts).toBe('14')
})

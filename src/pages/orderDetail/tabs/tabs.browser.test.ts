/*
 * Tests two tabs of an order's page: the reconditioning of the car and its invoices. openTab looks
 * for a sample order that fits a condition, so the tests name the state they need instead of an
 * order number. The invoice test replaces the back end's answers.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { answerInstead, openApp } from '@tests/app'
import { nextTap } from '@tests/form'
import type { Order } from '@backend/cars/record'
import { orders } from '@backend/cars/store'
import { photos } from '@backend/sample/photos'
import { ordInvoiceFile, ordInvoiceList } from '@/api/orderInvoice'
import type { FileRecord } from '@/api/files'

/**
 * The condition may return anything, which Boolean evaluates, so an optional chain that ends in
 * undefined counts as no match. If no order fits, the destructuring throws.
 */
async function openTab(name: string, matches: (order: Order) => unknown) {
  const { carOrderNo } = orders.find((order) => order.purcTyp === '03' && Boolean(matches(order)))!
  await openApp(`/pages/orderDetail/index?carOrderNo=${carOrderNo}`)
  await page.getByRole('tab', { name, exact: true }).click()
}
const text = (words: string) => page.getByText(words, { exact: true })
const button = (name: string) => page.getByRole('button', { name, exact: true })

test('a car without work orders gets its reconditioning state by hand', async () => {
  // Covers orders whose list of work orders is empty as well as those without a list.
  await openTab('整备', ({ ordSts, workOrders }) => ordSts === '09' && !workOrders?.length)
  await button('修改车辆整备状态').click()
  await page.getByRole('button', { name: '整备完成' }).click()
  await button('确定').click()
  await expect.element(text('修改成功')).toBeVisible()
  await expect.element(page.getByText(/整备完成\s*车辆整备状态/)).toBeVisible()
})

test('a cancelled work order is deleted, after which the others are still there', async () => {
  await openTab('整备', ({ workOrders }) => workOrders?.some(({ status }) => status === 'MT_CANCEL'))
  // Where there are work orders the state can't be set by hand.
  await expect.element(button('修改车辆整备状态')).not.toBeInTheDocument()
  await button('删除').click()
  await button('确认删除').click()
  await expect.element(text('已取消')).not.toBeInTheDocument()
  // The other work orders of the car are still listed after the deletion.
  await expect.element(text('整备单编号')).toBeVisible()
})

test('an issued invoice is shown, or said to have no file', async () => {
  const invoice = { invoiceSource: 'SELL', invoiceAmt: 158000 } as const
  answerInstead(ordInvoiceList, () => [
    { ...invoice, id: 'without', invoiceStatus: '04' },
    { ...invoice, id: 'waiting', invoiceStatus: '01' },
  ])
  await openTab('票据', ({ ordSts }) => ordSts === '14')
  // The answer reads this variable on each request, so assigning it later changes what the next
  // tap on 查看 gets.
  let files: FileRecord[] = []
  answerInstead(ordInvoiceFile, () => ({ kvrsFileRespVos: files }))
  // Two invoices are listed but the locator has to find a single button, so the one with status
  // '01' offers none.
  await button('查看').click()
  await expect.element(text('暂无发票信息')).toBeVisible()
  files = [photos('1042', '04', '06')]
  await nextTap()
  await button('查看').click()
  // Both photos of the record are in the viewer, which starts at the first.
  await expect.element(text('1 / 2')).toBeVisible()
})

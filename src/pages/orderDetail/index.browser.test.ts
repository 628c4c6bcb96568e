/*
 * Checks how the page of an order behaves when its calls fail, come late or overtake one another.
 * Each test replaces the answer of single calls and then opens the page or comes back to it, which
 * makes it read again. What was read before has to stay usable, and what isn't known must not be
 * offered.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { answerInstead, openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { orders } from '@backend/cars/store'
import { refuse } from '@backend/core/answer'
import { getMercConfig, type OrderConfig } from '@/api/orderConfig'
import { detailQuery, type OrderRecord } from '@/api/orderRecord'
import { qryCarBookSeller } from '@/api/preSale'
import { navigateBack, navigateTo } from '@/platform/pages'

const sampleAt = (status: string) => orders.find(({ ordSts }) => ordSts === status)!
const openOrder = ({ carOrderNo }: { carOrderNo: string }) =>
  openApp(`/pages/orderDetail/index?carOrderNo=${carOrderNo}`)
const text = (words: string) => page.getByText(words, { exact: true })

test('an order that can’t be read offers another try', async () => {
  const order = sampleAt('09')
  let refused = true
  // `refused` is looked at with each call, so the retry succeeds once it is false.
  answerInstead(detailQuery, () => (refused ? refuse('系统繁忙') : ({ ...order, ordSts: '09' } as OrderRecord)))
  await openOrder(order)
  const retry = page.getByRole('button', { name: '重新加载' })
  await expect.element(retry).toBeVisible()
  refused = false
  await retry.click()
  await expect.element(text('车辆待出售')).toBeVisible()
})

test('the tab stays chosen, and of two loads the newer one counts', async () => {
  const order = sampleAt('07')
  // Holds back each reply until the test gives it, so that the test decides their order.
  const replies: ((status: string) => void)[] = []
  answerInstead(detailQuery, async () => {
    const ordSts = await new Promise<string>((reply) => replies.push(reply))
    // The purchase type is fixed because an order financed by a loan has no tabs.
    return { ...order, purcTyp: '03', ordSts } as OrderRecord
  })
  await openOrder(order)
  await expect.poll(() => replies.length).toBe(1)
  replies[0]!('07')
  await text('收支').click()

  // Going away and coming back twice starts the second and the third load, with both replies
  // outstanding.
  for (const count of [2, 3]) {
    await navigateTo('/pages/mine/mine')
    await navigateBack()
    await expect.poll(() => replies.length).toBe(count)
  }
  // The third load is answered first and the second after it. Its '07' comes too late, and the
  // page has to stay at '09'.
  replies[2]!('09')
  replies[1]!('07')
  await expect.element(page.getByRole('tab', { name: '收支' })).toHaveAttribute('aria-selected', 'true')
  await text('订单').click()
  await expect.element(text('车辆待出售')).toBeVisible()
})

test('a refresh that fails takes nothing away', async () => {
  const order = sampleAt('09')
  let tellRights = () => {}
  answerInstead(getMercConfig, async () => {
    await new Promise<void>((reply) => (tellRights = reply))
    return { purcPersonFlg: true } as OrderConfig
  })
  await openOrder(order)
  await expect.element(text('车辆待出售')).toBeVisible()
  // From here on the order can't be read, while the rights of the first load are still
  // outstanding.
  answerInstead(detailQuery, () => refuse('系统繁忙'))
  await navigateTo('/pages/mine/mine')
  await navigateBack()
  await expect.element(page.getByText('订单刷新失败，请下拉刷新')).toBeVisible()
  // The failed refresh has not replaced the first load, so its rights still count and bring the
  // button.
  tellRights()
  await expect.element(text('取消采购')).toBeVisible()
})

test('what isn’t known about a car keeps its sale away until it is', async () => {
  const order = orders.find(
    ({ ordSts, carBookOrdNo, bookSellerUserId }) => ordSts === '09' && Boolean(carBookOrdNo && bookSellerUserId),
  )!
  const button = (name: string) => page.getByRole('button', { name, exact: true })
  answerInstead(qryCarBookSeller, () => refuse('系统繁忙'))
  await openOrder(order)
  await expect.element(button('重新加载')).toBeVisible()
  await expect.element(button('取消采购')).toBeVisible()
  // Without the seller in advance the sale isn't offered, while the cancellation, which doesn't
  // depend on him, is.
  await expect.element(button('售车')).not.toBeInTheDocument()

  answerInstead(qryCarBookSeller, () => ({ preSellCreateBySelf: true }))
  await button('重新加载').click()
  await expect.element(button('售车')).toBeVisible()
  await expect.element(button('重新加载')).not.toBeInTheDocument()

  // What was read before still counts.
  answerInstead(qryCarBookSeller, () => refuse('系统繁忙'))
  await navigateTo('/pages/mine/mine')
  await navigateBack()
  // Waits for the refused call, or the button might be found merely because the reply was still on
  // its way.
  await callsDone()
  await expect.element(button('售车')).toBeVisible()
})

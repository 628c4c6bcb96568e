/*
 * Runs the list of valuation and query orders in the whole app: a refund, a payment and the
 * filters. The first two tests open an order by its state and then follow the same card by its
 * number, as the state changes on the way. The last one opens the list for a single product.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '@tests/app'
import { opens, tap } from '@tests/form'

const records = '/pages/assmainList/index'
const cards = page.getByRole('article')

/** Opens the first order that reads so, and answers its card. */
async function openOrder(state: string) {
  await openApp(records)
  const card = cards.filter({ hasText: state }).first()
  await expect.element(card).toBeVisible()
  // Read before the tap, because afterwards the card may no longer contain `state`. The returned
  // locator searches anew at each use.
  const number = card.element().querySelector('footer span')!.textContent
  await card.click()
  return cards.filter({ hasText: number })
}

test('a refunded valuation reads so', async () => {
  const card = await openOrder('驳回')
  await tap('退款')
  await opens('pages/assmainList/index')
  await expect.element(card.getByText('退款成功')).toBeVisible()
})

test('an order is read again even if its payment seemed to fail', async () => {
  const card = await openOrder('支付处理中')
  await tap('立即支付')
  // Either text will do, so the test doesn't depend on how far the query has come.
  await expect.element(card).toHaveTextContent(/查询中|查询成功/)
})

test('records of one product stay so whatever is filtered', async () => {
  await openApp(`${records}?qryTyp=03`)
  await expect.element(cards.first()).toBeVisible()
  await tap('选项')
  await page.getByRole('radio', { name: '订单取消' }).click()
  expect(page.getByRole('radio', { name: 'AI估值' }).elements()).toEqual([])
  await tap('搜索')
  await expect.element(cards).toHaveTextContent(/^维保查询.*订单取消/)
  // Such an order leads nowhere.
  await cards.click()
  await opens('pages/assmainList/index')
  await tap('选项')
  await tap('重置')
  await expect.poll(() => cards.elements().length).toBeGreaterThan(1)
  // A reset clears the state that was chosen, but the product came with the address and must still
  // narrow the list.
  expect(cards.filter({ hasNotText: '维保查询' }).elements()).toEqual([])
})

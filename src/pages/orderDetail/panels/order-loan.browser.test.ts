/*
 * Changes the loan of an order of status 04 and checks the figures before and after it is
 * confirmed, and that a refused calculation leaves them alone. The cost is the amount × 0.03% × 90
 * days, which is 2.7% of it, plus 300.00 for parking. A loan of 100 therefore costs 302.70 and one
 * of 200 costs 305.40.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { answerInstead, openApp } from '@tests/app'
import { nextTap, tapBeside } from '@tests/form'
import { loanOf } from '@backend/cars/loan'
import { orders } from '@backend/cars/store'
import { refuse } from '@backend/core/answer'
import { calculate } from '@/api/loan'
import { money, yuan } from '@/utils/format'

/**
 * Only the number is kept here; the record is looked up again once the app is open.
 */
const { carOrderNo } = orders.find(({ ordSts }) => ordSts === '04')!

const text = (words: string) => page.getByText(words, { exact: true })
const button = (name: string) => page.getByRole('button', { name, exact: true })

async function choose(amount: string) {
  await button('修改配资金额').click()
  // The amount is tapped digit by digit on the page's own keys, which is why it is passed as a
  // string.
  for (const key of amount) await button(key).click()
  await button('确认').click()
}

test('a smaller loan can be taken, at its own cost', async () => {
  await openApp(`/pages/orderDetail/index?carOrderNo=${carOrderNo}`)
  const order = orders.get(carOrderNo)!
  const offered = loanOf(order)
  await text('预计产生费用').click()
  await expect
    .element(text(`资金服务费 = 配资金额×日费率×天数 = ${offered}×0.03%×90 = ${money(offered * 0.027)}元`))
    .toBeVisible()
  await expect.element(text('停车费 = 300.00元')).toBeVisible()
  await tapBeside()

  await choose('100')
  await expect.element(text('￥ 302.70')).toBeVisible()
  await nextTap()
  await choose('200')
  await expect.element(text('￥ 200.00')).toBeVisible()
  // What the loan doesn't cover is left for the buyer: the price less 200.
  await expect.element(text(yuan(order.purcPrice - 200))).toBeVisible()

  await button('确认代采').click()
  await expect.element(text('该订单配资金额为200.00元，预计产生费用305.40元，确认采购该车辆吗？')).toBeVisible()
  await button('同意').click()
  await expect.poll(() => order.ordSts).toBe('05')
  expect(loanOf(order)).toBe(200)
  await expect.element(button('修改配资金额')).not.toBeInTheDocument()
})

test('a loan that is refused leaves the figures as they were', async () => {
  // The calculation is refused, so the 100 typed below may not replace the amount offered at
  // first.
  answerInstead(calculate, () => refuse('配资金额有误'))
  await openApp(`/pages/orderDetail/index?carOrderNo=${carOrderNo}`)
  await choose('100')
  await expect.element(text('配资金额有误')).toBeVisible()
  await expect.element(text(yuan(loanOf(orders.get(carOrderNo)!)))).toBeVisible()
})

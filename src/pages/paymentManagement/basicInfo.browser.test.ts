/*
 * Checks the page of a payment order: which actions it offers for the state of the order and the
 * rights of the user, and how its lines follow what is paid, cancelled or asked back. The tests
 * look up or alter records of the backend stores directly and compare them with what is on screen.
 * A page that is already open shows such a change after the user has left it and come back.
 * Buttons that are counted without a retry are counted after a wait for something that shows the
 * page is ready.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { refuse } from '@backend/core/answer'
import { dues, pay } from '@backend/core/paying'
import { paymentOrders } from '@backend/payments/paymentOrders'
import { payBacks } from '@backend/payments/payBacks'
import { payableNumberOf, payments, stateOf } from '@backend/payments/purchasePayments'
import { answerInstead, openApp } from '@tests/app'
import { choose, enter, open, opens, row, tap } from '@tests/form'
import { payByHand } from '@tests/steps/payment'
import { payDetails } from '@/api/orderPayment'
import { navigateBack, navigateTo, topPage } from '@/platform/pages'
import { useUserStore } from '@/store/user'

/**
 * The last match counts, as the same words may stand earlier in the document. For a pattern exact
 * has no effect, so patterns bring their own anchors.
 */
const text = (words: string | RegExp) => page.getByText(words, { exact: true }).last()
const seen = (words: string | RegExp) => expect.element(text(words)).toBeVisible()
/** The actions at the foot of the page on top. */
const barTexts = () =>
  [...document.querySelectorAll<HTMLElement>('.car-bottom-view')].at(-1)?.innerText.trim().split(/\s+/)

test('an order from an application for fees tells of the application, and its payment is handled', async () => {
  await openApp('/pages/index/index')
  const { ordNo, children, feeBatchNo } = paymentOrders.find(({ jrnType }) => jrnType === '04')!
  await navigateTo('/pages/paymentManagement/basicInfo', { ordNo })
  await expect.poll(() => topPage.value!.title).toBe('付款处理中')
  await seen(feeBatchNo!)
  await seen(/^待处理 \| 日常费用 \| 付款金额：[\d,.]+$/)
  // These facts are folded away at first, and are missing from the document rather than just
  // hidden.
  await expect.element(text('申请凭据及备注')).not.toBeInTheDocument()
  await tap('展开更多费用信息')
  await seen('申请凭据及备注')
  expect(barTexts()).toEqual(['付款处理'])
  await tap('付款处理')
  await opens('pages/paymentManagement/payDispose')
  // The payment is handled under the number of the child, not under that of the order whose page
  // was open.
  expect(topPage.value!.query).toEqual({ ordNo: children[0]!.ordNo })
})

test('what is applied for is not launched once more', async () => {
  await openApp('/pages/index/index')
  // Applied for, but not yet part of a payment order, so the amount counts as taken through the
  // car and not through the children of the order.
  const payment = payments.find((one) => stateOf(one) === 'AP' && !one.payMainOrdNo)!
  const ordNo = payableNumberOf(payment)
  await navigateTo('/pages/paymentManagement/basicInfo', { ordNo })
  // The application takes up the whole sum, so nothing is left to launch and the action is not
  // offered.
  await expect.poll(barTexts).toEqual(['发起付款退回'])
  // Applying for 1,200.50 less leaves exactly that much open, which the launch page must then
  // suggest.
  payment.payAmount -= 1200.5
  await navigateTo('/pages/index/index')
  await navigateBack()
  // The end anchor keeps this from matching 发起付款退回, which begins with the same words.
  await tap(/^发起付款$/)
  await opens('pages/paymentManagement/launchPay')
  await expect.element(row('付款金额')).toHaveTextContent('1,200.50')
})

test('a payment is launched although it can’t be told here how much is left', async () => {
  await openApp('/pages/index/index')
  const payment = payments.find((one) => stateOf(one) === 'AP' && !one.payMainOrdNo)!
  payment.payAmount -= 1200.5
  // Without the answer on the car, leftToLaunch fails instead of giving a sum, and that must not
  // take the action away.
  const restore = answerInstead(payDetails, () => refuse('系统繁忙'))
  await navigateTo('/pages/paymentManagement/basicInfo', { ordNo: payableNumberOf(payment) })
  await expect.poll(barTexts).toEqual(['发起付款退回', '发起付款'])
  await tap(/^发起付款$/)
  await opens('pages/paymentManagement/launchPay')
  // The field is left empty with its hint, since no amount can be suggested.
  await expect.element(row('付款金额')).toHaveTextContent('请输入')
  // Once it can be told, what has been entered stays.
  restore()
  await enter('付款金额', '1000')
  await choose('款项类型', '购车款')
  await payByHand('确定')
  await seen(/^付款待审核 \| 付款金额：1,000\.00/)
})

test('a commission is cancelled on the page or at its foot', async () => {
  await openApp('/pages/paymentManagement/basicInfo?ordNo=FYJ1003')
  await expect.poll(barTexts).toEqual(['发起付款', '取消分佣付款'])
  // One button is on the page and one at its foot. This counts once without a retry, so it relies
  // on the poll before it.
  expect(page.getByRole('button', { name: '取消分佣付款' }).elements()).toHaveLength(2)
  await page.getByRole('button', { name: '取消分佣付款' }).first().click()
  await seen('是否取消分佣付款？')
  await tap('确定')
  await seen('取消成功')
  await expect.poll(() => topPage.value!.title).toBe('已取消')
  // Once the order is cancelled, isCancellable no longer holds, and both buttons have to go.
  await expect.element(page.getByRole('button', { name: '取消分佣付款' })).not.toBeInTheDocument()
})

test('what is paid for a car has no type of fees, and tells its figures all the same', async () => {
  await openApp('/pages/paymentManagement/basicInfo?ordNo=FYJ1003')
  // VIN码 is shown where feeType is not DAILY_EXPENSES, so finding it tells that these are the rows
  // for a car.
  for (const label of ['交易方', 'VIN码', '应付款金额(元)', '未付款金额(元)']) await seen(label)
})

test('who lacks the rights is offered neither a payment nor the end of one', async () => {
  await openApp('/pages/paymentManagement/basicInfo?ordNo=FYJ1003', { as: 'buyer' })
  await seen('查看订单详情')
  // Waits for the rights to arrive. Before that the check below could pass merely because nothing
  // had been loaded.
  await expect.poll(() => useUserStore().permissions).toContain('ordDtPurchase:paySingle')
  // The pattern covers 发起付款 as well as 取消分佣付款, but not 发起付款退回.
  expect(page.getByRole('button', { name: /付款$/ }).elements()).toEqual([])
})

test('paid money is asked back once at a time, and comes back', async () => {
  await openApp('/pages/index/index')
  const ordNo = payableNumberOf(orders.find(({ carId }) => carId === 'CAR1046')!)
  await navigateTo('/pages/paymentManagement/basicInfo', { ordNo })
  await seen('付款成功 | 付款金额：60,000.00 | 银企直联付款')
  await tap('发起付款退回')
  await opens('pages/paymentManagement/payBack')

  await enter('本次退回金额', '1200.5')
  await choose('退回收款方', '安行名车（上海）有限公司')
  await tap('去收款')
  await seen('费用项不能为空')
  open('费用项')
  await opens('pages/collectionMent/collAdd/feeList')
  await tap('金融服务费')
  await expect.element(row('费用项').getByText('金融服务费')).toBeVisible()
  await tap('去收款')
  await opens('pages/collectionMent/collDetail/index')
  // Takes the first entry of the store, which is the new one only as long as no other was stored
  // before it.
  const [payBack] = payBacks.values()
  expect(payBack).toMatchObject({ payableNo: ordNo, totalAmount: 1200.5, feeName: '金融服务费' })
  await expect.element(page.getByAltText('收款二维码')).toBeVisible()

  await navigateBack()
  await seen('收款中 | 退回金额：1,200.50 | 金融服务费')
  await seen('退回处理中')
  await tap('发起付款退回')
  // The first 1,200.50 has not come in yet, so a second request is turned down with this message.
  await seen('当前订单正在退回处理中')

  await page.getByText(/^收款中/).click()
  await opens('pages/collectionMent/collDetail/index')
  // The collection was made last, so its due is the newest one. Paying it here takes the place of
  // a payer scanning the code.
  expect(pay([...dues.values()].at(-1)!, 1200.5)).toBe(true)
  await navigateBack()
  await seen('收款成功 | 退回金额：1,200.50 | 金融服务费')
  // 1,200.50 out of 60,000.00 is only a part.
  await seen('部分退回')
})

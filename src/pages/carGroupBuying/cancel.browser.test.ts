/*
 * Cancels group purchases through the form and checks what is asked first and which status the
 * store holds afterwards. The question depends on payments and pre-sold cars, so the tests arrange
 * these in the stores or let the reading of them fail.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { groupPurchases, ordersOf } from '@backend/groupPurchases/store'
import { payments, stateOf } from '@backend/payments/purchasePayments'
import { answerInstead, openApp } from '@tests/app'
import { opens, tap, type } from '@tests/form'
import { otherDetails } from '@/api/groupPurchase'
import { navigateTo } from '@/platform/pages'

async function openCancellation(carCtrlOrdNo: string) {
  await navigateTo('/pages/carGroupBuying/cancel', { carCtrlOrdNo })
  await type('取消原因', '售车方改为自行拍卖')
  await tap('提交')
}

test('whoever cancels is told of money and customers, if there are any', async () => {
  await openApp('/pages/index/index')
  const carCtrlOrdNo = 'JC1005'
  // Moves one payment on, so that the question has to name money under way beside money already
  // paid.
  payments.find((payment) => payment.carOrderNo === carCtrlOrdNo && stateOf(payment) === 'AP')!.paySts = 'OP'
  // All orders after the first two get a pre-sale; the question counts them as 2 cars.
  for (const order of ordersOf({ carCtrlOrdNo }).slice(2)) order.carBookOrdNo = 'YS1'
  await openCancellation(carCtrlOrdNo)
  const question =
    '购车款已付198,000.00元，打款中46,200.00元，取消后需追回。有2辆车已预售，取消后请为客户换车或退款。确定取消集采吗？'
  await expect.element(page.getByText(question)).toBeVisible()
  await tap('暂不取消')
  expect(groupPurchases.get(carCtrlOrdNo)!.carCtrlSts).toBe('PURC_PAY')
  await tap('提交')
  await tap('确定')
  await opens('pages/index/index')
  expect(groupPurchases.get(carCtrlOrdNo)!.carCtrlSts).toBe('PURC_C_AUDIT')

  // Nothing is asked for this one: it goes through without a tap on 确定.
  await openCancellation('JC1010')
  await opens('pages/index/index')
  expect(groupPurchases.get('JC1010')!.carCtrlSts).toBe('PURC_C_AUDIT')
})

test('a purchase whose payments can’t be read can be cancelled all the same', async () => {
  await openApp('/pages/index/index')
  // The sums can't be named then, so the question asks for a check instead and cancelling stays
  // possible.
  answerInstead(otherDetails, () => refuse('系统繁忙'))
  await openCancellation('JC1005')
  await expect.element(page.getByText('部分款项未能读取，取消前请核对。确定取消集采吗？')).toBeVisible()
  await tap('确定')
  await opens('pages/index/index')
  expect(groupPurchases.get('JC1005')!.carCtrlSts).toBe('PURC_C_AUDIT')
})

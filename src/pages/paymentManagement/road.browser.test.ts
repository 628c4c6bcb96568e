/*
 * Takes payments through their pages in a browser: to the seller of a car, for fees one at a time
 * and for fees together, besides the voucher of a refused one. The tests find their records in the
 * back end's own stores, change them there to set the scene, and compare the same records once the
 * pages are done. Approvals that come before a payment are settled by `decideAll`, without a page.
 * After a tap that changes the page, `opens` is awaited with the new path before anything else is
 * touched.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { applications, statesOf } from '@backend/fees/applications'
import { payments } from '@backend/payments/purchasePayments'
import { openApp } from '@tests/app'
import { decideAll } from '@tests/approvals'
import { opens, photograph, photographOnPage, tap } from '@tests/form'
import { passPayment, payByHand, paySeller, titled } from '@tests/steps/payment'
import { expenseItemsPay } from '@/api/feeApplication'
import { approvals } from '@/dict/approval'
import { navigateBack, navigateTo } from '@/platform/pages'

const folder = 'pages/paymentManagement'
const seen = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()
/**
 * Exact, because a name is otherwise matched by a part of it, and a tab whose label contains
 * another's would be found as well.
 */
const tab = (name: string) => page.getByRole('tab', { name, exact: true })
const card = (text: string) => page.getByRole('article').filter({ hasText: text })

/** Fees of a car that the manager has approved. */
async function approvedFees(feeAmount: number) {
  // Needs a car of C1001 in state 09 among the orders; without one the destructuring throws before
  // any fee is applied for.
  const { carOrderNo, carBrand } = orders.find(({ compId, ordSts }) => compId === 'C1001' && ordSts === '09')!
  const fee = { feeItem: '130', feeName: '停车费', feeAmount }
  const feeApplyInfoList = [{ carOrderNo, carBrand, expFeeItemVos: [fee] }]
  await expenseItemsPay({ feeTyp: 'CAR_EXPENSES', traderName: '安行', recInfoId: 'CY1001', feeApplyInfoList })
  decideAll(approvals.fees, carOrderNo, 'S')
  // The last value is the application just made, which holds only while calls are awaited one
  // after the other.
  return [...applications.values()].at(-1)!
}

test('the seller of a car is paid, and the car goes into stock', async () => {
  await openApp('/pages/index/index')
  // This object is read again at the end: its state 07 must have become 09 there.
  const order = orders.find(({ compId, ordSts }) => compId === 'C1001' && ordSts === '07')!
  // What was applied for can't be launched once more.
  decideAll(approvals.payment, order.carOrderNo, 'F')
  await tap('付款管理')
  await opens(`${folder}/list`)
  await tab('付款处理中').click()
  await card(order.carOrderNo).click()
  await opens(`${folder}/basicInfo`)
  await paySeller()
  await page.getByText('付款待审核').click()
  await opens(`${folder}/payDispose`)
  await passPayment()
  await navigateBack()
  // The title is waited for first, since the plain `expect` on the state doesn't retry.
  await titled('已付款')
  expect(order.ordSts).toBe('09')
})

test('the voucher of a payment that was refused at its check says why, and has no stamp', async () => {
  await openApp('/pages/index/index')
  const payment = payments.find(({ paySts }) => paySts === 'OS')!
  // Changed in the store before the voucher is opened, so the page already reads the refusal when
  // it loads.
  Object.assign(payment, { paySts: 'R', remarks: '户名不符' })
  await navigateTo('/pages/viewDetails/payPoofTable', { ordNo: payment.ordNo })
  await seen('复核拒绝')
  await seen('户名不符')
  // Checked last: a page that is still empty has no stamp either, so the two texts must be there
  // first.
  expect(document.querySelector('img.stamp')).toBeNull()
})

test('fees are paid one by one and together', async () => {
  await openApp('/pages/index/index')
  // The elements are awaited from left to right. Three different amounts let a card be found by
  // its amount alone.
  const found = [await approvedFees(100), await approvedFees(200), await approvedFees(300)]
  await tap('付款管理')
  await opens(`${folder}/list`)
  await tab('费用付款').click()
  await card('¥100.00').click()
  await opens(`${folder}/basicInfo`)
  await tap('付款处理')
  await opens(`${folder}/payDispose`)
  await payByHand('付款提交', async () => {
    await photograph('付款凭证')
    await expect.element(page.getByRole('button', { name: '删除' })).toBeVisible()
  })
  await titled('付款待审核')
  await passPayment()
  // Two steps back: from `payDispose` to `basicInfo`, and from there to the list.
  await navigateBack()
  await navigateBack()

  await tap('多选')
  for (const amount of ['¥200.00', '¥300.00']) await page.getByRole('checkbox').filter({ hasText: amount }).click()
  await tap('去付款')
  await opens(`${folder}/mergepay`)
  // 200.00 and 300.00 are ticked, which makes 500.00; the fee of 100.00 has been paid by itself.
  await seen('500.00')
  await payByHand('付款提交', () => photographOnPage('付款凭证'))
  await titled('付款成功')
  // Covers all three applications, so the one paid alone must still be settled after the joint
  // payment.
  expect(found.map((application) => statesOf(application).payStatus)).toEqual(found.map(() => 'PAY_SUCC'))
})

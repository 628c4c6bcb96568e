/*
 * Tests the link to the bank's receipt on the page of a payment: it opens a PDF where there is
 * one, and leaves the user on the page where there is none.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { payments } from '@backend/payments/purchasePayments'
import { answerInstead, openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { opens, tap } from '@tests/form'
import { download } from '@/api/standardPayment'
import { navigateBack, navigateTo, topPage } from '@/platform/pages'

const route = 'pages/feeApplyMent/payDetail'

test.each(['06', '07'])('the bank’s receipt of a payment by way %s opens once there is one', async (payMode) => {
  await openApp('/pages/index/index')
  const { ordNo } = payments.find((one) => one.payMode === payMode && one.paySts === 'OS')!
  await navigateTo(`/${route}`, { ordNo })
  await tap(/电子回单/)
  await opens('pages/agreement/index')
  expect(topPage.value!.query.url).toMatch(/^http.+\.pdf$/)

  await navigateBack()
  await opens(route)
  // Lets the calls of the return end before the answer is replaced.
  await callsDone()
  answerInstead(download, () => null)
  await tap(/电子回单/)
  // Nothing new appears without a receipt, so the end of the calls is the only sign that the tap
  // has been dealt with.
  await callsDone()
  expect(topPage.value!.route.route).toBe(route)
  await expect.element(page.getByText('付款成功')).toBeVisible()
})

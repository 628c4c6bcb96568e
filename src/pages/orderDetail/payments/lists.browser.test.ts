/*
 * Tries the lists of payments in a browser: withdrawing an application, sending a refused one
 * again and looking at proofs. The tests find a sample payment by its state and open the page by
 * its payable number. Where a failing query or an exact payload matters, answerInstead takes the
 * place of the backend's answer.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { payableNumberOf, payments, paymentsFor, stateOf } from '@backend/payments/purchasePayments'
import { refuse } from '@backend/core/answer'
import { answerInstead, openApp } from '@tests/app'
import { opens, row, tap } from '@tests/form'
import { payApplyFlow, payDetails, payInfoList, payProof } from '@/api/orderPayment'
import { topPage } from '@/platform/pages'

const text = (words: string) => page.getByText(words, { exact: true })
const seen = (words: string) => expect.element(text(words).last()).toBeVisible()

/** Opens the list in which the sample company's payments of a state stand. */
async function openList(state: string) {
  // Payments with a payMainOrdNo are passed over. The sample data must hold another one in the
  // wanted state, or the next line fails.
  const payment = payments.find((one) => stateOf(one) === state && !one.payMainOrdNo)!
  await openApp(`/pages/orderDetail/payMentInfo?ordNo=${payableNumberOf(payment)}&searchSts=${state}`)
}

test('an application that waits for approval is withdrawn', async () => {
  await openList('AP')
  await tap('撤销申请')
  await seen('确认取消当前审核吗？')
  await tap('确定')
  await seen('撤销成功')
  // An empty list is right as long as the sample payable has a single application under AP.
  await seen('暂无数据')
})

test('a refused application goes out whole, once everything about its order is known', async () => {
  const applications: unknown[] = []
  answerInstead(payApplyFlow, (application) => void applications.push(application))
  // Read at each query, so setting it to false later is enough for 重新加载 to succeed.
  let isDown = true
  answerInstead(payDetails, () => (isDown ? refuse('系统繁忙') : { ordNo: 'FK1', receivedAmt: 0 }))
  await openList('RF')
  await tap('重新发起')
  await seen('系统繁忙')
  // Without the order's payments nobody can tell how much is left to apply for, so the form must
  // not be offered for sending yet.
  await expect.element(page.getByRole('button', { name: '确定' })).not.toBeInTheDocument()
  isDown = false
  await tap('重新加载')
  await expect.element(row('收款人:')).toBeVisible()

  // Where the list can't be had anew, what was just sent isn't offered once more.
  answerInstead(payInfoList, () => refuse('系统繁忙'))
  await tap('确定')
  await opens('pages/orderDetail/payMentInfo')
  await seen('重新加载')
  // query looks once and does not wait, so the line before it makes sure that the page has come to
  // rest.
  expect(text('重新发起').query()).toBeNull()
  const kvrsFileDtoList = [{ fileType: 'mercApply', filePathList: [expect.any(String)] }]
  // ordNo comes from the answer to payDetails, the rest from the refused application, whose proofs
  // go out under mercApply again.
  expect(applications).toMatchObject([
    { ordNo: 'FK1', ordTaskId: expect.any(String), recName: expect.any(String), kvrsFileDtoList },
  ])
})

test('what the finance department had launched is not applied for again', async () => {
  const payment = payments.find((one) => stateOf(one) === 'RF' && !one.payMainOrdNo)!
  // The copy gets its own ordNo, to stand beside the first, and lacks the ordTaskId by which an
  // application is opened again.
  payments.add({ ...payment, ordNo: 'ZF1', ordTaskId: undefined })
  await openApp(`/pages/orderDetail/payMentInfo?ordNo=${payableNumberOf(payment)}&searchSts=RF`)
  // Waits until the second payment is drawn, or the count below could be taken too early.
  await seen('费用信息2')
  // One less than the refused payments, since the copy offers no 重新发起.
  expect(text('重新发起').elements()).toHaveLength(paymentsFor(payableNumberOf(payment), 'RF').length - 1)
})

test('payments tell how they went, and show their proof', async () => {
  const { carOrderNo } = payments.find(({ paySts, payMode }) => paySts === 'PR' && payMode === '07')!
  // The file is named after the payType in the query, so 07.pdf at the end proves that the payMode
  // of the payment was asked for.
  answerInstead(payProof, ({ payType }) => ({
    filePath: `${payType}.pdf`,
    fileUrl: `https://example.com/${payType}.pdf`,
  }))
  await openApp(`/pages/viewDetails/purcPayInfo?carOrderNo=${carOrderNo}`)
  await seen('收款账号与户名不符，请核对后重新申请')
  expect(text('付款时间').elements()).toHaveLength(1)
  await text('打款凭证').click()
  await opens('pages/agreement/index')
  expect(topPage.value!.query).toEqual({ url: 'https://example.com/07.pdf' })
})

/*
 * Runs the payment detail page in a browser against the sample backend, looking at which buttons
 * each state offers and what they change. Most tests pick a sample payment by its state and its
 * agreement's state, reach it through openPayment, then act on the page. The payment object
 * returned is the backend's own record, so its fields can be read after an action to see what was
 * stored. Buttons are compared as a whole ordered list, so an extra or misplaced one fails too.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { signings } from '@backend/signings/store'
import { movedFor, openAmountOf } from '@backend/standard/agreements'
import { type Payment, payments } from '@backend/standard/payments'
import { answerInstead, loseReply, openApp } from '@tests/app'
import { opens, row, tap } from '@tests/form'
import { contractPayInfo, payCancel, payOrdDetail } from '@/api/standardPayment'
import { navigateBack, topPage } from '@/platform/pages'

const folder = 'pages/pagesStandard/payMent'
/**
 * The amount is matched as formatted text, so 12345 is looked for as "12,345"; together with the
 * order number it tells apart several payments for one car.
 */
const card = ({ carOrderNo, amount }: Payment) =>
  page
    .getByRole('article')
    .filter({ hasText: carOrderNo })
    .filter({ hasText: amount.toLocaleString('en') })

const agreementOf = ({ agreementNo }: Payment) => signings.find(({ bizNo }) => bizNo === agreementNo)!

/** Opens a sample payment from the list. */
async function openPayment(isIt: (payment: Payment) => boolean) {
  await openApp(`/${folder}/payList/index`, { as: 'standard' })
  const payment = payments.find(isIt)!
  await card(payment).click()
  await opens(`${folder}/payDetail/index`)
  return payment
}

const actions = () =>
  [...document.querySelectorAll('.car-bottom-view button')].map((button) => button.textContent!.trim())

test('a payment whose agreement nobody has signed goes with it, and the list learns of that', async () => {
  const payment = await openPayment((one) => one.paySts === 'OC' && agreementOf(one).sts === 'P')
  await expect.element(page.getByText('请完成协议签署后,再进行付款')).toBeVisible()
  expect(actions()).toEqual(['仅取消付款', '取消付款与协议', '完成签约'])
  await tap('取消付款与协议')
  await expect.element(page.getByText('请确认是否取消此次付款及其关联的电子签约')).toBeVisible()
  // From here on the detail can't be read again, so the cancelled title and the button 重新付款 must
  // appear without a fresh answer.
  answerInstead(payOrdDetail, () => refuse('系统繁忙'))
  await tap('确定')
  await expect.poll(() => topPage.value!.title).toBe('付款取消')
  // The record is read straight from the backend: cancelling both has to change the payment to N
  // and its agreement to C.
  expect([payment.paySts, agreementOf(payment).sts]).toEqual(['N', 'C'])
  expect(actions()).toEqual(['重新付款'])
  await navigateBack()
  await expect.element(card(payment).getByText('付款取消')).toBeVisible()
})

test('the page tells what became of a cancellation whose reply was lost', async () => {
  await openPayment((one) => one.paySts === 'OC' && agreementOf(one).sts === 'S')
  // The cancellation's reply is lost, so the page may only say it was possibly submitted, then has
  // to arrive at the cancelled state's button by itself.
  loseReply(payCancel)
  await tap('取消付款')
  await tap('确定')
  await expect.element(page.getByText(/可能已提交/)).toBeVisible()
  await expect.poll(actions).toEqual(['重新付款'])
})

test('what is signed can be paid', async () => {
  const payment = await openPayment((one) => one.paySts === 'OC' && agreementOf(one).sts === 'S')
  await expect.poll(actions).toEqual(['取消付款', '继续付款'])
  await tap('继续付款')
  await opens('pages/sign/index')
  // Posting the amount to the address held by the opened page completes the payment; going back
  // must then show the new state.
  await fetch(topPage.value!.query.src!, {
    method: 'POST',
    body: new URLSearchParams({ amount: String(payment.amount) }),
  })
  await navigateBack()
  await expect.poll(actions).toEqual(['再付一笔'])
})

test('money that was paid by hand has a proof of its own', async () => {
  await openPayment(({ payMode }) => payMode === '05')
  await expect.element(page.getByText('人工付款', { exact: true })).toBeVisible()
  await tap(/^付款凭证/)
  await opens('pages/agreement/index')
})

test('nothing more is paid for an agreement than is open', async () => {
  const payment = await openPayment((one) => one.paySts === 'OS' && openAmountOf(agreementOf(one)) > 0)
  const agreement = agreementOf(payment)
  // With this contract amount exactly 300.5 is open, whatever has been moved so far, and the next
  // page has to offer just that.
  agreement.contractAmt = movedFor(agreement) + 300.5
  await tap('再付一笔')
  await opens(`${folder}/payAdd/index`)
  await expect.element(row('本次支付金额(元)')).toHaveTextContent('300.5')
  // Now nothing is open. The change is made while the other page is on top, so the detail page
  // must ask again on return to drop its button.
  agreement.contractAmt = movedFor(agreement)
  await navigateBack()
  await expect.poll(actions).toEqual([])
})

test('who can’t be told how much is open may try to pay all the same', async () => {
  // The refusal has to be in place before the page opens, because the open amount is asked for
  // while it loads.
  answerInstead(contractPayInfo, () => refuse('系统繁忙'))
  await openPayment((one) => one.paySts === 'OS')
  await expect.poll(actions).toEqual(['再付一笔'])
})

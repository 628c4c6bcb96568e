/*
 * Checks the card that pays a single payment by hand, through an electronic account or through the
 * bank. Most tests mount the card alone on a fresh payment and watch two things: what reaches the
 * backend record, and when the card asks its page to read the order again. For the online ways
 * that is after the user has come back from the page of the channel. Answers of the backend are
 * replaced where a refusal, an empty list or a certain order of replies is needed.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { h, ref } from 'vue'
import { refuse } from '@backend/core/answer'
import { dues, pay } from '@backend/core/paying'
import { orderPayments } from '@backend/payments/paymentOrders'
import type { Payment } from '@backend/payments/payment'
import { answerInstead, openApp, openView } from '@tests/app'
import { callsDone } from '@tests/browser'
import { addPhoto, choose, opens, row, tap } from '@tests/form'
import { accountAllList, payCnlDetail, type PayerAccount } from '@/api/paymentHandling'
import { navigateBack, navigateTo } from '@/platform/pages'
import type { PayableOrder } from './payChannel'
import PayCard from './pay-card.vue'

const seen = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()
const gone = (text: string) => expect.element(page.getByText(text)).not.toBeInTheDocument()
const paysFrom = (name: string) => expect.element(row('付款账户').getByRole('textbox')).toHaveValue(name)
const openTab = (name: string) => page.getByRole('tab', { name }).click()

/**
 * Makes an order with one payment of 260 and gives back that payment, as the card deals with the
 * child and not with the order.
 */
const parking = () =>
  orderPayments({ compId: 'C1001', jrnType: '04', bizScene: '01', feeType: 'CAR_EXPENSES' }, [
    { payAmount: 260, recId: 'CY1001', receNm: '沪安停车场' },
  ]).children[0]!

/**
 * The payment is made in setup, so it can be returned only after openView has mounted the view.
 * Fields in change win over those of the payment.
 */
async function openCard(onRefresh: (channel?: string) => unknown = vi.fn(), change?: Partial<PayableOrder>) {
  let payment: Payment
  await openView({
    setup() {
      payment = parking()
      const { ordNo, payAmount } = payment
      return () => h(PayCard, { payInfo: { ordNo, payAmount, traderId: 'T101', ...change }, onRefresh })
    },
  })
  return payment!
}

async function chooseAccount(name: string) {
  await tap('更换付款账户')
  await page.getByText(name, { exact: true }).last().click()
  await tap('确定')
}

test('a payment by hand is sent once, and the card waits until the order has been read again', async () => {
  // The promise stays open until endRefresh is called, which holds the card in the moment between
  // sending and having read again.
  let endRefresh = () => {}
  const refresh = vi.fn(() => new Promise<void>((resolve) => (endRefresh = resolve)))
  const payment = await openCard(refresh)
  await seen('260.00')
  await tap('提交付款信息')
  // Without a voucher nothing is sent, so the same button can be tapped again further down.
  await seen('上传凭证不能为空')
  await addPhoto('上传凭证')
  await seen('文件列表(1)')
  await tap('关闭')
  await choose('人工付款方式', '现金')
  await chooseAccount('门店现金')
  await paysFrom('门店现金')
  await tap('提交付款信息')
  await seen('提交成功')
  expect(payment).toMatchObject({ paySts: 'OS', payMode: '05', payNm: '门店现金', offlinePayforType: '602' })
  expect(payment.kvrsFileDtoList![0]!.filePathVoList).toHaveLength(1)

  const card = document.querySelector<HTMLElement>('.pay-card')!
  // While the order is being read the whole card is inert, so a second tap can't send the payment
  // twice.
  expect(card.inert).toBe(true)
  endRefresh()
  await expect.poll(() => card.inert).toBe(false)
  expect(refresh).toHaveBeenCalledOnce()
})

test('an electronic account pays on the page of its channel, then the order is read again', async () => {
  const refresh = vi.fn()
  const payment = await openCard(refresh)
  await openTab('电子账户')
  await tap('去付款')
  await opens('pages/paymentManagement/previewFile')
  // Opening the page of the channel proves nothing about the payment, so the order is not read
  // again yet.
  expect(refresh).not.toHaveBeenCalled()
  pay(dues.get(payment.ordNo)!, 260)
  await navigateBack()
  // The card passes on the channel, 06 here, so that its page knows where the money may have been
  // paid.
  await expect.poll(() => refresh.mock.calls).toEqual([['06']])
})

test.each<[string, Partial<PayableOrder>, PayerAccount[], string]>([
  ['a payee of whom little is known', { recipientInfo: { recAcctInfoType: 'SIMPLE' } }, [], '收款人必须为完整信息'],
  ['no account', { recipientInfo: { recAcctInfoType: 'COMPLETE' } }, [], '付款方账户不能为空'],
])('an electronic payment is refused with %s', async (_, order, accounts, message) => {
  // Both rows have no account, yet the first one gets the message about the payee, so the payee is
  // checked first.
  answerInstead(accountAllList, () => accounts)
  await openCard(undefined, order)
  await openTab('电子账户')
  await tap('去付款')
  await seen(message)
})

test('a company pays in its online banking, a person by a link', async () => {
  const refresh = vi.fn()
  const payment = await openCard(refresh)
  await openTab('银企直联')
  await seen('请到企业网银进行付款')
  await seen('安行名车（上海）有限公司')
  await seen('3105 0161 3600 0000 1827')
  await tap('继续付款')
  await seen('付款申请已提交，请到企业网银进行付款')
  await gone('付款链接')

  // Another account makes the card ask the channel anew, and for a person the answer brings a link
  // and its code.
  await chooseAccount('陈立')
  await expect.element(page.getByRole('img', { name: '付款二维码' })).toBeVisible()
  const copied = vi.spyOn(navigator.clipboard, 'writeText').mockResolvedValue()
  await tap('复制')
  expect(copied).toHaveBeenCalledWith(expect.stringContaining(payment.ordNo))
  await tap('跳转')
  await opens('pages/paymentManagement/previewFile')
  await navigateBack()
  // The single call comes from the way back. Going on with the company's account before has not
  // caused one.
  await expect.poll(() => refresh.mock.calls).toEqual([['07']])

  // A refusal must also clear the code made earlier, or the user could still pay by an outdated
  // one.
  answerInstead(payCnlDetail, () => refuse('系统繁忙'))
  await tap('继续付款')
  await seen('重新加载')
  await gone('付款二维码')
})

test('only the accounts of the open tab and order count', async () => {
  // Keeps every question with its reply function, so the test can answer them late and out of
  // order.
  const asked: { question: string; reply: (accounts: PayerAccount[]) => void }[] = []
  answerInstead(
    accountAllList,
    ({ accTypList, acctBizIdList }) =>
      new Promise((reply) => asked.push({ question: [...acctBizIdList, ...accTypList].join(), reply })),
  )
  const account = (accName: string) => [{ id: accName, accNo: accName, accName }]
  const order = ref({ ordNo: 'ZF1', payAmount: 500, traderId: 'T1' })
  await openView(() => h(PayCard, { payInfo: order.value }))
  await openTab('银企直联')
  await openTab('线下付款')
  // One question each for the tab open at first, for the bank and for the return to the first tab.
  await expect.poll(() => asked.length).toBe(3)
  asked[2]!.reply(account('门店现金'))
  await paysFrom('门店现金')
  // Both replies belong to questions that were overtaken. Neither the empty list nor the bank
  // account may replace what the third reply has set.
  asked[0]!.reply([])
  asked[1]!.reply(account('银行账户'))
  // Gives the late replies time to take effect, as otherwise the next check would pass too early.
  await callsDone()
  await paysFrom('门店现金')

  order.value = { ordNo: 'ZF2', payAmount: 300, traderId: 'T2' }
  await expect.poll(() => asked.length).toBe(4)
  // The accounts of the former order vanish at once and don't wait for the new reply.
  await expect.element(row('付款账户')).not.toBeInTheDocument()
  asked[3]!.reply(account('支付宝'))
  await paysFrom('支付宝')
  await seen('300.00')
  expect(asked.map(({ question }) => question)).toEqual(['T1,04,05,06,03', 'T1,07', 'T1,04,05,06,03', 'T2,04,05,06,03'])
})

test.each([{}, { type: 'fin' as const }])('a payment that waits at the bank goes on there: %o', async (query) => {
  await openApp('/pages/index/index')
  const { ordNo } = parking()
  // Has the bank make its order beforehand, so the page opens on a payment that is already under
  // way.
  await payCnlDetail({ ordNo, payMode: '07', accNo: '62250009000000H2' })
  await navigateTo('/pages/paymentManagement/bankPay', { ordNo, ...query })
  await expect.element(page.getByRole('img', { name: '付款二维码' })).toBeVisible()
  await tap('继续付款')
  await tap('跳转')
  await opens('pages/paymentManagement/previewFile')
  await navigateBack()
  // One step back leaves the preview, and the bank page then closes by itself, which ends on the
  // page before it.
  await opens('pages/index/index')
})

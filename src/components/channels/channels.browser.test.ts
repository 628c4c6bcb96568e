/*
 * Runs the ways of collecting money in a browser and checks what the user sees when replies are
 * late, refused or incomplete. Most tests mount one channel and hand it createOrder or readAccount
 * as functions of their own, or replace a backend call through answerInstead. That lets a test
 * decide when a reply comes and what it says. The entry by hand is tested in the whole app
 * instead, since it is about which page is open afterwards.
 */
import { expect, onTestFinished, test } from 'vitest'
import { page } from 'vitest/browser'
import { h, ref } from 'vue'
import { refuse } from '@backend/core/answer'
import { answerInstead, openApp, openView } from '@tests/app'
import { callsDone } from '@tests/browser'
import { nextTap, opens, tap } from '@tests/form'
import { enterReceipt } from '@tests/steps/collection'
import { qryReceList } from '@/api/collection'
import { acctBal } from '@/api/electronicAccount'
import { type LargeTransfer, tradeHtbAllList } from '@/api/payChannel'
import { qryBookRecInfoDetail } from '@/api/preSale'
import { Refusal } from '@/api/refusal'
import { navigateTo, userBack } from '@/platform/pages'
import { useUserStore } from '@/store/user'
import CollCard from './coll-card/coll-card.vue'
import PayeeCode from './payee-code/payee-code.vue'
import { payeePos, payeeScanQrcode } from './payee-code/codeChannels'
import PayeeElecPay from './payee-elec-pay/payee-elec-pay.vue'
import PayeeTransfer from './payee-transfer/payee-transfer.vue'

const text = (words: string) => page.getByText(words)
const gone = (words: string) => expect.element(text(words)).not.toBeInTheDocument()

/**
 * Changes the amount by a single key. 删除 takes off the last digit, so 60,000 becomes 6000 and then
 * 600.
 */
async function change(key: string) {
  await tap('修改付款金额')
  await tap(key)
  await tap('确认')
  await nextTap()
}

test('only the order for what is chosen now is shown', async () => {
  // Each request is kept with its own reply and fail, so that the test can answer them in any
  // order.
  const asked: { amount: number; reply: (order: string) => void; fail: () => void }[] = []
  const createOrder = ({ currentAmt }: { currentAmt: number }) =>
    new Promise<string>((reply, reject) => asked.push({ amount: currentAmt, reply, fail: () => reject(new Refusal()) }))
  await openView(() => h(PayeeCode, { channel: payeePos, maxValue: 60_000, createOrder }))
  await expect.poll(() => asked.length).toBe(1)
  await change('删除')
  // The second request is answered before the first. When POS1 arrives late, it belongs to an
  // amount no longer chosen and must not replace POS2.
  asked[1]!.reply('POS2')
  await expect.element(text('Pos订单号：POS2')).toBeVisible()
  asked[0]!.reply('POS1')
  await expect.element(page.getByAltText('收款二维码')).toBeVisible()
  await expect.element(text('Pos订单号：POS2')).toBeVisible()

  // The old order has to vanish as soon as the amount changes, while the new one is still being
  // made.
  await change('删除')
  await gone('Pos订单号')
  // After a refusal neither the loading text nor a code may remain.
  asked[2]!.fail()
  await gone('正在加载二维码，请稍后')
  await expect.element(page.getByAltText('收款二维码')).not.toBeInTheDocument()
  expect(asked.map(({ amount }) => amount)).toEqual([60_000, 6000, 600])
})

test('the company’s limit caps what is asked for by scan', async () => {
  const amounts: number[] = []
  // push returns the new length, so every order would get a different address.
  const createOrder = async ({ currentAmt }: { currentAmt: number }) => `https://pay/${amounts.push(currentAmt)}`
  await openView(() => h(PayeeCode, { channel: payeeScanQrcode, maxValue: 60_000, createOrder }))
  // The limit comes with the company's settings, as a string. It turns the 60,000 on offer into
  // 50,000.
  await expect.poll(() => useUserStore().compConfig.POS_RECEIVE_LIMIT).toBe('50000')
  await expect.element(text('50,000.00')).toBeVisible()
  await tap('修改付款金额')
  // Another 0 would make 500,000, which is over the limit. The key is refused and no second order
  // is made, so amounts keeps its single entry.
  await tap('0')
  await expect.element(text('输入不能超过50000')).toBeVisible()
  expect(amounts).toEqual([50_000])
})

const account = {
  recvBankAcctName: '安行名车',
  bankName: '江苏苏商银行',
  brandNo: '3233',
  expiredAt: '2026-01-01 00:00:00',
}

// Each row gives a name, what is added to the account, a text that must show and one that must
// not. The account above has a holder and a bank but no largePaymentNo; with nothing added it has
// to count as no account at all.
test.each<[string, Partial<LargeTransfer>, string, string]>([
  ['an account whose time is over', { largePaymentNo: '6222' }, '已过期', '暂未开通线上银行账户'],
  ['an account in disorder', { finishedMsg: '账户异常' }, '电子账户通道状态异常', '户名'],
  ['no account at all', {}, '暂未开通线上银行账户', '户名'],
])('a transfer with %s', async (_, found, shown, hidden) => {
  answerInstead(tradeHtbAllList, () => [])
  const readAccount = async () => ({ ...account, ...found })
  // Orders are refused throughout, so what is shown can't come from an order.
  const createOrder = () => Promise.reject(new Refusal())
  await openView(() => h(PayeeTransfer, { maxValue: 1, attributeId: 'T101', readAccount, createOrder }))
  await expect.element(text(shown)).toBeVisible()
  await gone(hidden)
})

test('the account that the user chooses is shown whole, though its id comes as a number', async () => {
  // The ids are the numbers 1 and 2, as the backend may send them, though the types expect
  // otherwise; hence the cast below.
  const accounts = ['招商银行', '建设银行'].map((accAndBankNm, place) => ({
    id: place + 1,
    accAndBankNm,
    recvProduct: '01',
  }))
  answerInstead(tradeHtbAllList, () => accounts as never)
  // FY2041 on the screen proves that an order was made for the chosen account.
  const createOrder = async () => ({ acctToNm: '', acctToNo: '', acctToBank: '', expiredAt: '', transkl: 'FY2041' })
  await openView(() =>
    h(PayeeTransfer, { maxValue: 1, attributeId: 'T101', readAccount: async () => null, createOrder }),
  )
  await text('招商银行').first().click()
  await text('建设银行').last().click()
  await tap('确定')
  await expect.element(page.getByRole('button', { name: '账户名称' })).toHaveTextContent('建设银行')
  await expect.element(text('FY2041').first()).toBeVisible()
})

test('who gets the money can still be chosen when the list of bodies has failed once', async () => {
  const answerAgain = answerInstead(qryReceList, () => refuse('系统繁忙'))
  // The real answer is put back even if an expectation fails before the call below, so that later
  // tests aren't refused.
  onTestFinished(answerAgain)
  await openView(() => h(CollCard, { collInfo: { incomeAmt: 100, payeeId: 'T101' } }))
  await expect.element(text('收款方加载失败')).toBeVisible()
  answerAgain()
  await page.getByRole('button', { name: '重新加载' }).first().click()
  await expect.element(page.getByRole('button', { name: /^收款方/ })).toBeVisible()
  await gone('收款方加载失败')
})

test('an entry by hand closes no page but its own, however late the collection is read again', async () => {
  // Two pages lie under the detail page. One step back too many would end on the index page and be
  // noticed.
  await openApp('/pages/index/index')
  await navigateTo('/pages/mine/mine')
  const ordNo = 'YSK10022'
  const collection = await qryBookRecInfoDetail({ ordNo })
  // Still undefined while the detail page opens, so the first reading passes at once. Only the
  // reading after the receipt is held back.
  let reading: Promise<void> | undefined
  answerInstead(qryBookRecInfoDetail, async () => {
    await reading
    return collection
  })
  await navigateTo('/pages/preSellManager/preSellPayee/preSellPayDetail', { ordNo })
  await expect.element(page.getByRole('tab', { name: '线下支付' })).toBeVisible()
  let reply!: () => void
  reading = new Promise((resolve) => (reply = resolve))
  await enterReceipt('100')
  await userBack()
  await opens('pages/mine/mine')
  // The collection arrives after the user has left. The pause that follows gives a belated step
  // back time to happen before the page is checked again.
  reply()
  await callsDone()
  await new Promise((resolve) => setTimeout(resolve, 300))
  await opens('pages/mine/mine')
})

test('only the back end can say that there is no electronic account', async () => {
  let answer = (): { allSettledAmount?: number } => refuse('系统繁忙')
  // Wrapped in a function so that each call uses the answer assigned last.
  answerInstead(acctBal, () => answer())
  const due = ref(100)
  await openView(() => h(PayeeElecPay, { maxValue: due.value }))
  await expect.element(text('重新加载')).toBeVisible()
  await gone('暂未开通电子账户')
  // A balance of 0 is still an account and shows as 0.00; only a reply without allSettledAmount
  // means that there is none.
  answer = () => ({ allSettledAmount: 0 })
  await tap('重新加载')
  await expect.element(text('0.00').first()).toBeVisible()
  answer = () => ({})
  // A new amount due makes the channel read the balance again, this time without a reload by the
  // user.
  due.value = 50
  await expect.element(text('暂未开通电子账户')).toBeVisible()
})

/*
 * Takes a payment through its check, where it is approved or refused with an opinion, or sent back
 * with a reason. After an approval the page asks the channel how to go on and leads to the bank's
 * page, to a preview or back to where the user came from. The cases differ in the decision, the
 * mode of payment and the channel's answer.
 */
import { h } from 'vue'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import type { PayMode } from '@/dict/payment'
import { refuse } from '@backend/core/answer'
import { paymentOrders } from '@backend/payments/paymentOrders'
import { answerInstead, openView } from '@tests/app'
import { opens, tap } from '@tests/form'
import { paySingle, yunDetail } from '@/api/paymentHandling'
import { navigateTo, topPage } from '@/platform/pages'
import { setView } from '@/platform/pages/views'

const seen = (words: string) => expect.element(page.getByText(words, { exact: true }).last()).toBeVisible()

/**
 * The page where the check was opened from, and where it returns unless a channel has a page of
 * its own.
 */
const payment = 'pages/uiDemo/uiDemo'
const channel = 'pages/paymentManagement/previewFile'
const bank = 'pages/paymentManagement/bankPay'

function openPayment() {
  // The pages that a channel leads to are reduced to a line of text, as only the route and its
  // query matter here.
  for (const route of [channel, bank]) setView(route, () => h('p', route))
  return openView(() => h('p', '付款处理'))
}

type Channel = Awaited<ReturnType<typeof yunDetail>>

// After the name come the decision, the mode, the channel's answer, the page reached with its
// query, and the message, if there is one. Without an answer the channel refuses.
test.each<[string, '01' | '02', string, Channel | undefined, string, object, string?]>([
  ['by hand', '01', '05', undefined, payment, {}, '操作成功'],
  [
    'from an electronic account',
    '01',
    '06',
    { url: 'https://example.com/pay?a=1' },
    channel,
    { src: 'https://example.com/pay?a=1' },
  ],
  ['whose channel is down', '01', '06', undefined, payment, {}, '渠道繁忙'],
  ['in the online banking of a person', '01', '07', { payTradeTyp: 'P' }, bank, { ordNo: 'ZF1' }],
  [
    'in the online banking of a company',
    '01',
    '07',
    { payTradeTyp: 'C' },
    payment,
    {},
    '付款申请已提交，请到企业网银进行付款',
  ],
  ['that is refused', '02', '06', { url: 'https://example.com/pay' }, payment, {}, '拒绝成功'],
])(
  'a payment %s is checked once, and goes on where it can',
  async (_, passFlag, payMode, found, route, query, said) => {
    const checks = vi.fn()
    answerInstead(paySingle, checks)
    const asked = vi.fn(() => found ?? refuse('渠道繁忙'))
    answerInstead(yunDetail, asked)
    await openPayment()
    await navigateTo('/pages/paymentManagement/payCheck', {
      ordNo: 'ZF1',
      carOrderNo: 'OD1',
      passFlag,
      payMode: payMode as PayMode,
    })
    // The first tap has no opinion to send and must not reach the backend.
    await tap('确定')
    await seen('处理意见不能为空')
    await page.getByRole('textbox').fill('金额无误')
    await tap('确定')
    if (said) await seen(said)
    await opens(route)
    expect(topPage.value!.query).toEqual(query)
    // The whole list of calls is compared, so a second check would fail the test.
    expect(checks.mock.calls.map(([sent]) => sent)).toMatchObject([
      { ordNo: 'ZF1', carOrderNo: 'OD1', payMode, passFlag, remarks: '金额无误' },
    ])
    // The channel is asked only for an approved payment that isn't made by hand: once for "01"
    // with "06", not at all for "01" with "05" or "02" with "06".
    expect(asked).toHaveBeenCalledTimes(passFlag === '01' && payMode !== '05' ? 1 : 0)
  },
)

test('a payment is sent back with the reason', async () => {
  await openPayment()
  // A live record of the backend, whose own endpoint answers here; that is why the change can be
  // read from it afterwards.
  const [waiting] = paymentOrders.find(({ jrnType }) => jrnType === '04')!.children
  await navigateTo('/pages/paymentManagement/payCheck', { type: 'reject', ordNo: waiting!.ordNo })
  await page.getByLabelText('拒绝原因:').fill('发票抬头有误')
  await tap('确定')
  await seen('拒绝成功')
  await opens(payment)
  expect(waiting).toMatchObject({ paySts: 'PR', remarks: '发票抬头有误' })
})

/*
 * Opens the voucher pages in a browser with canned replies and compares the table as it is drawn,
 * each row flattened to its cells joined by bars. Every test sets its replies before it opens the
 * page, so that they are in place when the page asks. The rows are polled until they have come;
 * only then are the stamps counted and further rows read without waiting.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { answerInstead, openApp } from '@tests/app'
import { type PaymentVoucher, platPayDetail } from '@/api/orderPayment'
import { feeItemListQuery, purchaseInfo } from '@/api/paymentManagement'

/** The rows of the voucher, their cells separated by bars. */
const rows = () =>
  [...document.querySelectorAll('tr')].map(({ cells }) => [...cells].map((cell) => cell.innerText).join('|'))

const stamps = () => document.querySelectorAll('img.stamp').length

// Both numbers are given where it matters which one is shown: pay mode 05 takes `payNo`, 1001, and
// 07 takes `outTradeNo`, 2002. With 05 and no `payBankName` the bank falls back to 江苏苏商银行, and a
// `dictLabel` wins over 现金, which type 602 gives alone.
test.each<[string, PaymentVoucher, string[]]>([
  [
    'by hand',
    { payMode: '05', payBankName: '中国工商银行', payNo: '1001', outTradeNo: '2002', offlinePayforType: 602 },
    ['银行|中国工商银行', '流水号|1001', '付款方式|人工付款', '人工付款方式|现金'],
  ],
  [
    'by hand, in a way that it names itself',
    { payMode: '05', offlinePayforType: 602, dictLabel: '转账支票', paymentType: 'CAR_PAY' },
    ['银行|江苏苏商银行', '人工付款方式|转账支票', '款项类型|购车款'],
  ],
  [
    'through a linked bank',
    { payMode: '07', htbBankCode: '03', payNo: '1001', outTradeNo: '2002', updateDate: '2026-12-09T15:20:08.123' },
    ['银行|招商银行', '流水号|2002', '交易时间|2026-12-09 15:20:08'],
  ],
])('a payment %s has its voucher', async (_, payment, texts) => {
  answerInstead(platPayDetail, () => ({ payAmount: '1234.56', paySts: 'OS' as const, ...payment }))
  await openApp('/pages/viewDetails/payPoofTable?ordNo=ZF1')
  await expect.poll(rows).toEqual(expect.arrayContaining(texts))
  expect(rows()).toContain('金额（小写）|1,234.56|金额（大写）|壹仟贰佰叁拾肆元伍角陆分')
  expect(stamps()).toBe(1)
})

test.each([
  ['failed', 'F', '付款失败'],
  ['cancelled', 'N', '打款取消'],
] as const)('a payment that has %s says so, and has no stamp', async (_, paySts, state) => {
  answerInstead(platPayDetail, () => ({ paySts }))
  await openApp('/pages/viewDetails/payPoofTable?ordNo=ZF1')
  await expect.poll(rows).toContain(`付款状态|${state}`)
  // Zero stamps would prove nothing before the page is drawn, so this comes after the state row.
  expect(stamps()).toBe(0)
})

test('a refused payment tells why, and has no stamp', async () => {
  answerInstead(platPayDetail, () => ({ paySts: 'PR' as const, remarks: '户名不符' }))
  await openApp('/pages/viewDetails/payPoofTable?ordNo=ZF1')
  await expect.poll(rows).toEqual(expect.arrayContaining(['付款状态|打款拒绝', '拒绝原因|户名不符']))
  expect(stamps()).toBe(0)
})

test.each([
  ['', ['付款说明|奥迪 A4L / LFV1']],
  ['C1001', []],
])('the finance department reads which fees were paid; the company "%s" leaves out the car', async (company, car) => {
  vi.stubEnv('VITE_NO_CAR_ON_VOUCHERS', company)
  // Registered before anything can fail, so that the stubbed company doesn't leak into other
  // tests.
  onTestFinished(() => void vi.unstubAllEnvs())
  const fees = {
    ordNo: 'ZF1',
    bizScene: '01',
    jrnType: '04',
    paySts: 'OS' as const,
    carBrand: '奥迪 A4L',
    vinNo: 'LFV1',
  }
  answerInstead(purchaseInfo, () => ({ ...fees, payMode: '07' as const, htbBankCode: '04', handleRemark: '加急' }))
  answerInstead(feeItemListQuery, () => [{ feeNickName: '过户费' }, { feeNickName: '拖车费' }])
  await openApp('/pages/paymentManagement/payPoofTable?ordNo=ZF1')
  const told = ['银行|渤海银行', '费用明细|过户费,拖车费', '付款状态|付款成功', '处理备注|加急']
  await expect.poll(rows).toEqual(expect.arrayContaining(told))
  // Filtering also proves absence: for C1001 the list must be empty, while a mere search for the
  // row would leave duplicates unnoticed.
  expect(rows().filter((row) => row.startsWith('付款说明'))).toEqual(car)
})

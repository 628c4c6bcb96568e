/*
 * Compares the whole text of a payment card, so a missing, extra or misplaced part fails a case.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { h } from 'vue'
import { openView } from '@tests/app'
import type { PaymentRow } from '@/api/paymentManagement'
import CarPayItem from './car-pay-item.vue'

const row: PaymentRow = {
  ordNo: 'FY1',
  carOrderNo: 'OD1',
  vinNo: 'LSVAA4187E2123456',
  payChannelNo: 'FYSQ1',
  feeCollectStr: '办公用品、差旅费',
  carBrand: '帕萨特',
  jrnType: '04',
  settleType: 'MONTH_SETTLE',
  paySts: 'P',
  paidAmount: 1000,
  totalPayAmount: '2500.5',
  recInfo: '沈立群',
  batPayFlag: 'Y',
  batchPayNo: 'PL1',
  orderTime: '2026-12-01 10:00:00',
  paymentTime: '2026-12-02 11:00:00',
}
const amounts = '已付¥1,000.00 / 应付¥2,500.50'

// The card is headed by payChannelNo for daily expenses, by the VIN for car expenses and by
// carOrderNo otherwise. Status P reads 部分付款 with 1000 paid but 付款处理中 with '0.00', a string that is
// truthy in itself and so must be compared as a number. A paid commission tells paymentTime in
// place of orderTime, and an unknown status leaves no word.
test.each<[string, Partial<PaymentRow>, string]>([
  [
    'daily expenses',
    { feeType: 'DAILY_EXPENSES' },
    `FYSQ1 部分付款 办公用品、差旅费 帕萨特 其他费用付款 | 月结 ${amounts} 沈立群 批量付款 PL1 2026-12-01 10:00:00`,
  ],
  [
    'fees of a car whose money is on its way',
    { feeType: 'CAR_EXPENSES', jrnType: '05', paySts: 'PU', batPayFlag: 'N', batchPayNo: undefined },
    `LSVAA4187E2123456 打款中 帕萨特 车辆整备付款 | 月结 ${amounts} 沈立群 单笔付款 2026-12-01 10:00:00 OD1`,
  ],
  [
    'a paid commission',
    { jrnType: '01', paySts: 'S', traderName: '安行' },
    `OD1 已付款 帕萨特 分佣付款 ${amounts} 2026-12-02 11:00:00 安行`,
  ],
  [
    'an open order of which nothing is paid yet',
    { jrnType: '00', paidAmount: '0.00' },
    `OD1 付款处理中 帕萨特 购车付款 已付¥0.00 / 应付¥2,500.50 2026-12-01 10:00:00`,
  ],
  ['an unknown state', { jrnType: '00', paySts: 'OC' }, `OD1 帕萨特 购车付款 ${amounts} 2026-12-01 10:00:00`],
])('%s', async (_, changes, text) => {
  await openView(() => h(CarPayItem, { item: { ...row, ...changes } }))
  await expect.element(page.getByRole('article')).toBeVisible()
  const told = (page.getByRole('article').element() as HTMLElement).innerText
  // Line breaks of the layout become single blanks, so the cases don't depend on them.
  expect(told.replace(/\s+/g, ' ')).toBe(text)
})

/*
 * Checks which tabs of a car's money a user gets by role in the order or by permission, and how
 * the entries of the first one read.
 */
import { type Component, h } from 'vue'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import type { IncomeAndExpense } from '@/api/order'
import type { OrderConfig } from '@/api/orderConfig'
import { useUserStore } from '@/store/user'
import CollPayDetail from './coll-pay-detail.vue'

const money: IncomeAndExpense = {
  expendAmt: 1300.5,
  incomeAmt: 9000,
  unpaidAmt: 80,
  payCarDetail: [{ id: '1', feeNm: '停车费', feeAmt: 1300.5, notInProfit: 'Y' }],
  incomeCarDetail: [{ id: '2', feeNm: '售车款', feeAmt: '9000' }],
  unpaidFeeDetail: [{ id: '3', feeNm: '过户费', feeAmt: 80 }],
}

// The seller's flag and the orderSell:detail permission each suffice for the income; a purchaser
// gets what was spent and what is unpaid. Money spent has a minus in its line but not in the tab.
test.each<[string, Partial<OrderConfig>, string[], string[], string[]]>([
  ['the purchaser', { purcPersonFlg: true }, [], ['支出1,300.50', '未打款80.00'], ['停车费 不计入利润', '-1,300.50']],
  ['the seller', { sellPersonFlg: true }, [], ['收入9,000.00'], ['售车款', '9,000.00']],
  ['who may see sales', {}, ['orderSell:detail'], ['收入9,000.00'], ['售车款', '9,000.00']],
  ['anybody else', {}, [], [], []],
])('%s sees the money of his side', async (_, orderConfig, permissions, heads, line) => {
  await openView(() => h(CollPayDetail as Component, { carIncExpDetails: money, orderConfig }), { as: 'buyer' })
  // Set after the view is open, so the tabs must follow the store; the poll below gives them time.
  useUserStore().permissions = permissions
  const names = () =>
    page
      .getByRole('tab')
      .elements()
      .map((tab) => tab.textContent)
  await expect.poll(names).toEqual(heads)
  const parts = [...document.querySelectorAll('.car-info-item > div')].map((part) => part.textContent!.trim())
  expect(parts).toEqual(line)
})

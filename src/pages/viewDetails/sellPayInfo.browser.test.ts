/*
 * Follows the price of a sold car from the order to its receipts, and on to a proof of payment and
 * a printed voucher. The receipts are changed in the back end first, so that the list holds a
 * refused, a collected and a pending one.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { claimNumber } from '@backend/cars/status'
import { orders } from '@backend/cars/store'
import { receipts, receiptsOf } from '@backend/collections/receipts'
import { openApp } from '@tests/app'
import { opens, tap } from '@tests/form'
import { orderNumber } from '@tests/orders'
import { userBack } from '@/platform/pages'

const says = (text: string) => expect.element(page.getByText(text, { exact: true }).last()).toBeVisible()

test('the price of a sold car leads to what was collected, with its proofs and vouchers', async () => {
  const sold = orderNumber('1024')
  await openApp(`/pages/orderDetail/index?carOrderNo=${sold}`)
  // Relies on the deposit being the first receipt and the rest the second.
  const [deposit, rest] = receiptsOf(claimNumber(orders.get(sold)!))
  Object.assign(deposit!, { paySts: 'RE', handleTime: '2026-12-07 09:00:00', handleRemark: '未到账' })
  Object.assign(rest!, { createDate: '2025-12-01 08:00:00' })
  // A copy with its own number, so the collected receipt keeps its state beside the pending one.
  receipts.add({ ...rest!, ordNo: 'SK1', paySts: 'W' })
  await tap(/^车辆出售价/)
  await opens('pages/viewDetails/sellPayInfo')
  for (const text of ['20,000.00', '收款拒绝', '未到账', '270,000.00', '电子账户付款', '待确认']) await says(text)
  const received = page.getByText('收款成功').elements()
  // As many vouchers as collected receipts: the refused and the pending one offer none.
  expect(page.getByRole('button', { name: /^收款单据/ }).elements()).toHaveLength(received.length)

  await tap(/点击查看凭证/)
  await says('1 / 1')
  await userBack()
  await tap(/^收款单据/)
  await opens('pages/viewDetails/sellPayTable')
  // The 270,000.00 of the list, written out in capital numerals.
  await says('贰拾柒万元整')
  await expect.element(page.getByRole('row', { name: '收款方式 电子账户付款' })).toBeVisible()
})

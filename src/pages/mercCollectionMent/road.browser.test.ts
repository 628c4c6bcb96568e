/*
 * Takes a sold car from an open balance to a finished deal, driving the app's pages and the test
 * back end side by side. The back end's order is changed directly to set up the balance, then
 * money comes in through the app, and the contract is signed in the back end. The order record is
 * held throughout, so its amounts and status can be checked after each stage.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { receipts, unconfirmed } from '@backend/collections/receipts'
import { findSigner, sign } from '@backend/core/signing'
import { openApp } from '@tests/app'
import { opens, row, tap } from '@tests/form'
import { enterReceipt, payByScan } from '@tests/steps/collection'
import { quickReceDetails } from '@/api/collection'
import { navigateBack, navigateTo } from '@/platform/pages'

const says = (text: string) => expect.element(page.getByText(text, { exact: true }).last()).toBeVisible()

// Needs an order in the store with status 10, company C1001, purchase type 03 and PUBLIC
// ownership.
test('a sold car is paid by scan and by hand, signed, and complete', async () => {
  const { carOrderNo } = orders.find(
    ({ ordSts, compId, purcTyp, ownerAccProperty }) =>
      [ordSts, compId, purcTyp, ownerAccProperty].join() === '10,C1001,03,PUBLIC',
  )!
  await openApp('/pages/index/index')
  const order = orders.get(carOrderNo)!
  const { sellRecTotalAmt, ordCnlMainNo: bizNo } = order.sale!
  // Leaves 20,000 open: 8,000 is paid by scan, which leaves the 12,000 that is entered by hand.
  order.sale!.totalCarAmt = sellRecTotalAmt - 20_000
  // Receipts still waiting from the seeded data would blur these amounts, so they go first.
  for (const { ordNo } of unconfirmed(bizNo)) receipts.delete(ordNo)
  await navigateTo('/pages/orderDetail/index', { carOrderNo })

  // What comes in before an amount is entered by hand is no surprise there.
  await page.getByRole('tab', { name: '线下支付' }).click()
  await expect.element(row('收款金额')).toBeVisible()
  await payByScan(8000)
  await says('12,000.00')

  await enterReceipt('12000')
  await says('￥ 12,000.00')
  // Nothing more is asked for while the rest waits to be confirmed.
  await expect.element(page.getByRole('tab', { name: '扫码支付' })).not.toBeInTheDocument()

  await tap(/^待确认/)
  await opens('pages/mercCollectionMent/collDetail/collSubOrdList')
  await says('12,000.00')
  await navigateBack()
  // Polled, because the test doesn't confirm the receipt itself.
  await expect.poll(() => order.sale!.totalCarAmt).toBe(sellRecTotalAmt)
  expect(order.ordSts).toBe('10')

  const links = order.contractInfoList.find(({ contractBusiType }) => contractBusiType === '04')!.signerUrlList!
  // Full payment alone left the order at 10; it reaches 14 after the signers have signed.
  for (const { signSealUrl } of links) sign(findSigner(signSealUrl!)!)
  expect(order.ordSts).toBe('14')
  expect(await quickReceDetails({ bizNo })).toMatchObject({ sts: 'S', recvDoneAmt: sellRecTotalAmt, incomeAmt: 0 })
})

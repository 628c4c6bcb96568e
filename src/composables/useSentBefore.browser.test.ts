/*
 * Runs three money forms against the sample back end, where a payment, refund or receipt may have
 * been booked without the page knowing. That happens either because `loseReply` swallows the
 * answer or because the test calls the API itself, as a colleague would. In each case the page has
 * to notice that the total has grown and tell the user before more money moves. The tests then
 * count what was really booked.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { batchSales } from '@backend/batchSales/store'
import { orders } from '@backend/cars/store'
import { runningFlow } from '@backend/core/workflow'
import { payableNumberOf, paymentsFor } from '@backend/payments/purchasePayments'
import { refunds } from '@backend/standard/refunds'
import { loseReply, openApp } from '@tests/app'
import { decideAll } from '@tests/approvals'
import { choose, confirmDialog, enter, enterAnew, open, opens, row, tap, type } from '@tests/form'
import { insertRecieve, type ManualReceipt } from '@/api/orderCollection'
import { payApplyFlow } from '@/api/orderPayment'
import { standardRefund } from '@/api/standardRefund'
import { approvals } from '@/dict/approval'

const says = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()

test('a seller is paid neither twice after a lost reply nor along with a colleague', async () => {
  const { carOrderNo } = orders.find(({ carOrderNo }) => Boolean(runningFlow('100', { carOrderNo })))!
  await openApp(`/pages/orderDetail/index?carOrderNo=${carOrderNo}`)
  decideAll(approvals.payment, carOrderNo, 'F')
  const order = orders.get(carOrderNo)!
  const ordNo = payableNumberOf(order)
  const applied = () => paymentsFor(ordNo, 'AP').map(({ payAmount }) => payAmount)

  await tap('申请打款')
  await opens('pages/orderDetail/payApply')
  await expect.element(row('收款人:')).toBeVisible()
  open('收款人:')
  await opens('pages/orderDetail/paySelectCollPreson')
  await tap(new RegExp(`^${order.carSellerName}`))
  await choose('款项类型:', '购车尾款')
  await type('申请备注:', '尾款')
  await enterAnew('打款金额:', '20000')
  // This has to be set before the tap. The 20,000 are booked, but the page hears nothing and can
  // only tell by the total, which went from 60,000 to 80,000.
  loseReply(payApplyFlow)
  await tap('确定')
  await says(/由60,000.00元增至80,000.00元，上次提交可能已成功/)
  await confirmDialog()
  // The amount is emptied so that another tap can't send it again, while the remark is kept.
  await expect.element(row('打款金额:').getByText('20,000')).not.toBeInTheDocument()
  await expect.element(row('申请备注:').getByRole('textbox')).toHaveValue('尾款')

  await enter('打款金额:', '3000')
  const { recId } = paymentsFor(ordNo, 'AP')[0]!
  // This goes past the page, whose last known total is 80,000, so the 500 make it 80,500.
  await payApplyFlow({ ordNo, recId, payeeName: '', payAmt: '500', paymentType: 'BALANCE', payApplyRemarks: '' })
  await tap('确定')
  await says(/增至80,500.00元，请核对后再提交/)
  await confirmDialog()
  // The 20,000 and the 500: the tap only brought up the warning, and the 3000 weren't sent.
  expect(applied()).toHaveLength(2)
  await tap('确定')
  await says(/^上次提交未收到回复/)
  await confirmDialog()
  await opens('pages/orderDetail/index')
  // `toSorted` without a comparer sorts numbers as text, hence 20000 before 3000 before 500.
  expect(applied().toSorted()).toEqual([20_000, 3000, 500])
})

test('what has gone back after a lost reply is told by the figures of the page, and nothing more goes by mistake', async () => {
  await openApp('/pages/pagesStandard/collMent/refund/sponsorRefund?id=3001', { as: 'standard' })
  await says('18,000.00')
  open('退款金额')
  // Deleting one digit turns the suggested 18000 into 1800.
  for (const key of ['删除', '确认']) await row('退款金额').getByRole('button', { name: key, exact: true }).click()
  await tap('确定')
  await page.getByPlaceholder('请输入登录密码').fill('Trelvo123')
  loseReply(standardRefund)
  await confirmDialog()
  // The 2000 that had gone back earlier and these 1800 make 3,800, which leaves 16,200 of the
  // 18,000.
  await says(/增至3,800.00元，上次提交可能已成功/)
  await confirmDialog()
  await says('16,200.00')
  // The amount was emptied, so this tap asks for one and sends nothing.
  await tap('确定')
  await says('请输入退款金额')
  expect(refunds.filter(({ collectionId }) => collectionId === '3001')).toMatchObject([
    { amount: 2000 },
    { amount: 1800 },
  ])
})

test('the page tells what a colleague has entered before the same money is entered once more', async () => {
  // Nothing may have been received yet, so that the 50,000 in the warning are the colleague's
  // entry alone.
  const { carBatchSellNo } = batchSales.find(({ batchSts, received }) => batchSts === 'SELLING' && !received)!
  await openApp(`/pages/carBatchSale/orderOfBatchDetail?carBatchSellNo=${carBatchSellNo}`)
  await page.getByRole('tab', { name: '线下支付' }).click()
  await enter('收款金额', '50000')
  await choose('人工收款类型', '银行转账')
  await choose('款项类型', '定金')
  await choose('账户名称', '门店现金')
  const { recieveOrdNo: bizNo } = batchSales.get(carBatchSellNo)!
  await insertRecieve({ carOrderNo: carBatchSellNo, bizNo, receAmount: '50000' } as ManualReceipt)
  await tap('确定')
  await says(/增至50,000.00元，请核对后再提交/)
  await says('￥ 50,000.00')
})

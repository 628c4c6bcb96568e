/*
 * Follows one car that two partners share, from purchase to the payout of the outside partner. The
 * single test at the end calls the helpers in order, and each relies on the state that the one
 * before left: money collected, car sold, settlement approved. Pages are driven as a user would,
 * while approvals are decided directly in the backend. The order object comes from there too, so
 * its status and partners can be checked without the screen.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { Order } from '@backend/cars/record'
import { payStatusOf } from '@backend/cars/settlements'
import { runningFlow } from '@backend/core/workflow'
import { openApp } from '@tests/app'
import { decideAll } from '@tests/approvals'
import { choose, confirmDialog, enter, nextTap, open, opens, photograph, row, tap, type } from '@tests/form'
import { enterReceipt, payByScan } from '@tests/steps/collection'
import { payFee, payForCar } from '@tests/steps/payment'
import { buyCar } from '@tests/steps/purchase'
import { sellCar } from '@tests/steps/sale'
import { approvals } from '@/dict/approval'
import { navigateBack, navigateTo, reLaunch } from '@/platform/pages'

const partInfo = 'pages/carProcurement/partInfo'
/**
 * Takes the first match, as a text may occur in several cards.
 */
const card = (text: string) => page.getByRole('article').filter({ hasText: text }).first()

async function tapOn(text: string, name: string) {
  await nextTap()
  await card(text).getByRole('button', { name }).click()
}

/** What the last partner owns, and what he puts in for it. */
async function enterShare(percent: string, amount: string) {
  // Each partner has his own rows, and the one just added stands last.
  await enter(row('合伙人股份占比(%)').last(), percent)
  // Until then the keypad of the share is on its way out.
  await nextTap()
  await enter(row('出资金额(元)').last(), amount)
}

/** A payee of the partner whose form is open, by photos of his papers. */
async function enterPayee() {
  open('收款人信息')
  await opens(`${partInfo}/payeeList`)
  await tap('添加收款人信息')
  await opens(`${partInfo}/addCollPerson`)
  await photograph('收款人身份证人像面')
  // Nobody types the name: it has to come from the photo, and waiting for it keeps the next steps
  // from running ahead.
  await expect.element(row('收款人姓名').getByRole('textbox')).toHaveValue('顾晓雯')
  await photograph('收款人身份证国徽面')
  await type('收款银行卡号(一类卡)', '6222021001123456789')
  await tap('确定')
  await opens(`${partInfo}/payeeList`)
  // The bank wasn't typed either, so it has to be filled in by the app.
  await expect.element(card('顾晓雯')).toHaveTextContent('中国工商银行')
  await tap('确定')
}

/** One of the company's own people, and a frequent partner from outside. */
async function enterPartners() {
  await choose('是否为合伙车', '是')
  await tap('填写')
  await opens(`${partInfo}/partList`)
  await tap('新增合伙人')
  await opens(`${partInfo}/addPartPerson`)
  open('合伙方')
  await opens('pages/carProcurement/selectDeal')
  await tap(/^周敏/)
  await opens(`${partInfo}/addPartPerson`)
  // Both amounts fit a price of 158,000: 30% of it is 47,400, and the 20% of the other partner is
  // 31,600.
  await enterShare('30', '47400')
  await enterPayee()
  await opens(`${partInfo}/addPartPerson`)
  await tap('提交')
  await opens(`${partInfo}/partList`)

  await tap('常用合伙人')
  await opens(`${partInfo}/partCommonList`)
  await tapOn('周海涛', '选择')
  await opens(`${partInfo}/partList`)
  await enterShare('20', '31600')
  await tap('确定')
  await opens('pages/carProcurement/index')
}

/**
 * Launches the page anew, so that it reads what was decided in the backend meanwhile.
 */
const openOrder = ({ carOrderNo }: Order) => reLaunch('/pages/orderDetail/index', { carOrderNo })

async function openPartners(order: Order) {
  await openOrder(order)
  await page.getByRole('tab', { name: '合车' }).click()
}

/**
 * Has the outside partner pay exactly the amount that was entered as his share.
 */
async function collect(order: Order) {
  await openPartners(order)
  await card('周海涛').click()
  await opens('pages/partCarPages/partnerDetail')
  await tap('去收款')
  await opens('pages/mercCollectionMent/collDetail/index')
  await payByScan(31_600)
}

async function sell(order: Order) {
  await openOrder(order)
  await sellCar('168000')
  // The sale has to be approved before the receipt is entered, and the order is opened again to
  // show that.
  decideAll(approvals.sale, order.carOrderNo, 'S')
  await openOrder(order)
  await enterReceipt('168000')
  // What was entered by hand is confirmed meanwhile.
  await navigateTo('/pages/mine/mine')
  await navigateBack()
  // Polls the backend's record, because the confirmation arrives some time after the page is back.
  await expect.poll(() => order.ordSts).toBe('14')
}

async function settle(order: Order) {
  await openPartners(order)
  await tapOn('周海涛', '发起结算')
  await opens('pages/orderDetail/partSettleAccount/index')
  // Chooses the formula: (sale price − purchase price) × share + money put in.
  await page.getByText('(销售价-采购价)*股份占比+实际出资金额').click()
  await tap('确定')
  await confirmDialog()
  await opens('pages/orderDetail/index')
  // Without this approval there would be no settlement to pay out in the next step.
  decideAll(approvals.partnerSettlement, order.carOrderNo, 'S')
}

/** What the partner gets is applied for, approved and paid. */
async function payOut(order: Order) {
  await openPartners(order)
  await tapOn('周海涛', '结算打款')
  await opens('pages/partCarPages/settlementRecord')
  await tapOn('周海涛', '去打款')
  await opens('pages/orderDetail/otherFee/addFeeApply')
  await expect.element(row('费用归属方')).toBeVisible()
  open('费用归属方')
  await opens('pages/carProcurement/selectDeal')
  await tap(/^安行名车（上海）有限公司/)
  await opens('pages/orderDetail/otherFee/addFeeApply')
  // The fee belongs to this car, so it must be possible neither to add a car nor to change it.
  for (const name of ['添加车辆', '更换车辆']) expect(page.getByRole('button', { name }).query()).toBeNull()
  await tap('添加费用项')
  await opens('pages/orderDetail/otherFee/addChargeItem')
  // The chosen formula gives (168,000 − 158,000) × 20% + 31,600 = 33,600.
  await expect.element(row('费用项金额').getByText('33,600')).toBeVisible()
  await tap('确定')
  await opens('pages/orderDetail/otherFee/addFeeApply')
  await tap('选择收款人')
  await tapOn('沈国强', '选择')
  await opens('pages/orderDetail/otherFee/addFeeApply')
  await tap('提交')
  await opens('pages/partCarPages/settlementRecord')
  await expect.element(card('周海涛')).toHaveTextContent('付款审核中')
  // The first application is turned down on purpose, to go through the way of submitting it again.
  decideAll(approvals.fees, order.carOrderNo, 'F')
  await navigateTo('/pages/mine/mine')
  await navigateBack()
  await tapOn('周海涛', '重新打款')
  await opens('pages/feeApplyMent/list')
  // The search already holds the order number, which is why the single article below can be
  // clicked without choosing.
  await expect.element(page.getByRole('searchbox')).toHaveValue(order.carOrderNo)
  await page.getByRole('article').click()
  await opens('pages/feeApplyMent/detail')
  await tap('重新提交')
  await opens('pages/orderDetail/otherFee/addFeeApply')
  await tap('提交')
  // Waits until the second application has reached the backend; decided any earlier, there would
  // be no running approval to decide.
  await expect.poll(() => runningFlow('90', { carOrderNo: order.carOrderNo })).toBeTruthy()
  decideAll(approvals.fees, order.carOrderNo, 'S')
  await payFee(order)
}

test('partners put money into a car, and get their share once it is sold', async () => {
  await openApp('/pages/index/index')
  // `enterPartners` is handed in as a step of the purchase, since partners are entered on the
  // purchase form.
  const order = await buyCar('经销模式', enterPartners)
  // The partners are in the order in which they were entered: the company's own first, then the
  // one from outside.
  const [inner, outer] = order.partnership!.partners
  expect(inner).toMatchObject({ copartnerTyp: 'INNER', name: '周敏', stockPropotion: 30, amt: 47_400 })
  decideAll(approvals.purchase, order.carOrderNo, 'S')
  await payForCar(order)
  await collect(order)
  expect(outer).toMatchObject({ copartnerTyp: 'OUTER', name: '周海涛', recvDoneAmt: 31_600 })
  await sell(order)
  await settle(order)
  // Checked before the payout, because the fee application takes its amount from this settlement.
  expect(outer!.settlements).toMatchObject([{ settleAmt: 33_600, settleStatus: 'AUDIT_S' }])
  await payOut(order)
  expect(payStatusOf(outer!.settlements[0]!)).toBe('PAY_SUCC')
})

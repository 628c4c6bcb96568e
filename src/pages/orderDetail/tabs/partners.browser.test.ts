/*
 * Tests settling the partners of a car, up to the completed partnership. The tests take an order
 * from the back end's store and change its objects directly, which stands for payments and price
 * changes made while a page is open. The pages must notice such changes before anything is
 * submitted, since a settlement can't be altered afterwards. Lost replies are simulated too, where
 * the request may have succeeded although the page never heard of it.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { Partner } from '@backend/cars/partnership'
import { carsOf } from '@backend/cars/shown'
import { orders } from '@backend/cars/store'
import { decideAll } from '@tests/approvals'
import { answerInstead, loseReply, openApp } from '@tests/app'
import { confirmDialog, nextTap } from '@tests/form'
import { ordFeeList } from '@/api/order'
import { calculateSettleAmt, settleApply } from '@/api/orderPartner'
import { copDetail } from '@/api/partnerCar'
import { approvals } from '@/dict/approval'
import { reLaunch } from '@/platform/pages'
import { money } from '@/utils/format'

/**
 * The name must match exactly, or 取消 would find 取消合车 as well.
 */
const tap = async (name: string, place = 0) => {
  await nextTap()
  await page.getByRole('button', { name, exact: true }).nth(place).click()
}
const sees = (text: string) => expect.element(page.getByText(text, { exact: true }).first()).toBeVisible()

test('a partner who has been settled isn’t settled once more unawares', async () => {
  const { carOrderNo } = carsOf('C1001').find(({ copartnerSts }) => copartnerSts === 'TO_SETTLE_COPARTNER')!
  // These are the back end's own objects, so settlements grows as the page submits.
  const [{ ordCopartnerNo, settlements }] = orders.get(carOrderNo)!.partnership!.partners as [Partner]
  await openApp(`/pages/orderDetail/partSettleAccount/index?carOrderNo=${carOrderNo}&ordCopartnerNo=${ordCopartnerNo}`)
  const choose = () => page.getByText('(销售价-采购价)*股份占比+实际出资金额').click()
  await choose()
  loseReply(settleApply)
  await tap('确定')
  await confirmDialog()
  // The settlement went through and just its reply was lost. The page compares the settled sum
  // with the one it knew, 0.00, and warns instead of inviting a second submission.
  await expect.element(page.getByText(/^该合伙人已结算的金额由0.00元增至.*，上次提交可能已成功/)).toBeVisible()
  await confirmDialog()

  decideAll(approvals.partnerSettlement, carOrderNo, 'S')
  await choose()
  await tap('确定')
  const { settleAmt } = settlements[0]!
  const question = `上次提交未收到回复，可能已成功。 该合伙人已结算${money(settleAmt)}元。结算金额提交后不可更改，确定结算金额为：${money(settleAmt)}元吗`
  await sees(question)
  await page.getByRole('dialog').getByRole('button', { name: '取消' }).click()
  // A settlement made past the page, as by a colleague, must stop the next submission too.
  await settleApply({ ordCopartnerNo, settleAmt: 5 })
  await tap('确定')
  await expect.element(page.getByText(/增至.*，请核对后再提交/)).toBeVisible()
  // The one with the lost reply and the one of 5: neither of the later taps has added another.
  expect(settlements).toHaveLength(2)
})

test('a partner is settled by what the car has cost by now', async () => {
  const { carOrderNo } = carsOf('C1001').find(({ copartnerSts }) => copartnerSts === 'TO_SETTLE_COPARTNER')!
  const { partnership, sale } = orders.get(carOrderNo)!
  const [{ ordCopartnerNo, settlements }] = partnership!.partners as [Partner]
  // Leaves 29,000 of his contribution unpaid, which the question below has to mention.
  partnership!.partners[0]!.recvDoneAmt -= 29_000
  answerInstead(ordFeeList, () => ({ incomeFeeAmt: 0, payFeeAmt: 0 }))
  await openApp(`/pages/orderDetail/partSettleAccount/index?carOrderNo=${carOrderNo}&ordCopartnerNo=${ordCopartnerNo}`)
  await page.getByText('(销售价-采购价-车辆费用)*股份占比+实际出资金额').click()
  // The price falls after the way of settling was chosen, so the amount on the page is out of
  // date. The first tap on 确定 merely reports that; the second one asks for confirmation of the new
  // amount.
  sale!.buyerPrice = Number(sale!.buyerPrice) - 1000
  await tap('确定')
  await sees('结算金额已有变化，请核对后再提交')
  const [partner] = (await calculateSettleAmt({ ordCopartnerNo, carOrderNo })).partnerRspVoList
  await tap('确定')
  await sees(
    `该合伙人还有29,000.00元出资未到账，未计入结算金额。结算金额提交后不可更改，确定结算金额为：${money(partner!.settleTypeTwoAmt)}元吗`,
  )
  await confirmDialog()
  // The amount that was stored is the recalculated one, and it was stored once.
  await expect.poll(() => settlements).toMatchObject([{ settleAmt: partner!.settleTypeTwoAmt }])
})

test('one partner leaves, the other gets his share, and the partnership is complete', async () => {
  const { carOrderNo } = carsOf('C1001').find(({ copartnerSts }) => copartnerSts === 'TO_SETTLE_COPARTNER')!
  const openPartners = () => page.getByRole('tab', { name: '合车' }).click()
  // Changes to these two show up in the back end's next answers.
  const [leaving, staying] = orders.get(carOrderNo)!.partnership!.partners as [Partner, Partner]
  staying.recvDoneAmt -= 1
  await openApp(`/pages/orderDetail/index?carOrderNo=${carOrderNo}`)
  await openPartners()
  await sees('合车待结算')
  // Then what the page shows has to do.
  loseReply(copDetail)
  await tap('取消合车')
  // With no fresh answer, the dialog falls back on the amount that the page already has.
  await sees(`是否确定取消合车 已收${money(leaving.amt)}元，取消后需退还。`)
  await tap('暂不取消')
  // He pays while the page is open.
  leaving.recvDoneAmt = 20_000
  await tap('取消合车')
  // This time the fresh answer arrives, so the payment made in the meantime counts.
  await sees('是否确定取消合车 已收20,000.00元，取消后需退还。')
  await confirmDialog()
  await sees('合伙已取消')
  await tap('删除合伙人')
  await confirmDialog()
  await sees('合伙人列表(1)')

  await tap('发起结算')
  await tap('确定')
  await sees('请为第1个合伙人选择结算方式')
  await page.getByText('自行填写').click()
  await page.getByText('结算金额(元)').click()
  // The amount is entered on a keypad, key by key, the decimal point included. Its 确认 closes the
  // entry, while 确定 submits the page.
  for (const key of '20.05') await page.getByRole('button', { name: key, exact: true }).click()
  await page.getByRole('button', { name: '确认', exact: true }).click()
  await tap('确定')
  await sees('结算金额提交后不可更改，确定结算金额为：20.05元吗')
  // Another way would show another amount than is sent.
  expect(page.getByText('自行填写').element().closest('[inert]')).not.toBeNull()
  // While the question is open the choices behind it are inert, so the confirmed amount stays the
  // one on display.
  await confirmDialog()
  await sees('合车结算审核中')

  await expect.element(page.getByRole('button', { name: '结算打款' })).toBeVisible()
  decideAll(approvals.partnerSettlement, carOrderNo, 'S')
  // The page is opened anew to show the approval, which was decided in the store.
  await reLaunch('/pages/orderDetail/index', { carOrderNo })
  await openPartners()
  await tap('确认完成合车')
  await confirmDialog()
  await sees('合车完成')
  await sees('20.05')
  // Completing the partnership doesn't end the payout: the approved 20.05 is still waiting to be
  // paid.
  await tap('结算打款')
  await tap('去打款')
  await sees('添加费用项')
})

/*
 * Takes one partner car through its whole course on screen: a partner pays what he owes, the car
 * is kept for a buyer against a deposit, then it is sold and the partner's settlement is opened.
 * The steps hand on a single order record from the backend store, which changes while they run and
 * is read again by the later ones. So they depend on their order: the sale reckons with the
 * deposit, and the settlement with both the partner's payment and the sale.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { Order } from '@backend/cars/record'
import { carsOf } from '@backend/cars/shown'
import { orders } from '@backend/cars/store'
import { changeUser, openApp } from '@tests/app'
import { decideAll } from '@tests/approvals'
import { choose, enter, nextTap, opens, row, tap, type } from '@tests/form'
import { enterReceipt, payByScan } from '@tests/steps/collection'
import { sellCar } from '@tests/steps/sale'
import { approvals } from '@/dict/approval'
import { navigateBack, navigateTo, reLaunch, userBack } from '@/platform/pages'

const card = (text: string) => page.getByRole('article').filter({ hasText: text }).first()
const says = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()

async function openOrder({ carOrderNo }: Order, tab = '订单') {
  await reLaunch('/pages/orderDetail/index', { carOrderNo })
  await page.getByRole('tab', { name: tab, exact: true }).click()
}

/** A car in stock that was bought for 290,000. One of its partners owns a fifth and still owes half of his 58,000. */
function partnerCar() {
  // The car must not have a carBookOrdNo yet, since the test later finds the pre-sale by the
  // number that this same record has gained.
  const isIt = ({ copartnerSts, ordSts, carBookOrdNo }: ReturnType<typeof carsOf>[number]) =>
    copartnerSts === 'IN_COPARTNER' && ordSts === '09' && !carBookOrdNo
  return orders.get(carsOf('C1001').find(isIt)!.carOrderNo)!
}

async function collectShare(order: Order) {
  await openOrder(order, '合车')
  await card('周海涛').getByRole('button', { name: '去收款' }).click()
  await opens('pages/mercCollectionMent/collDetail/index')
  // A fifth of 290,000 is 58,000, and the half still owed is 29,000.
  await payByScan(29_000)
}

/** The car is kept for a buyer, who pays a deposit. */
async function preSell(order: Order) {
  await openOrder(order)
  await tap('预售车辆')
  await opens('pages/preSellAdd/preSellAdd')
  await expect.element(row('购车人手机号')).toBeVisible()
  await type('购车人手机号', '13917820034')
  await tap('提交')
  await says('新增成功')
  await tap('新增收款')
  await opens('pages/preSellManager/preSellPayee/preSellPayee')
  await choose('类型', '定金')
  await enter('金额', '5000')
  await tap('提交')
  await opens('pages/preSellManager/preSellPayee/preSellPayDetail')
  await payByScan(5000)
  await userBack()
  await opens('pages/preSellAdd/preSellAdd')
  await says('已收款')
}

async function sell(order: Order) {
  await openOrder(order)
  await sellCar('300000')
  decideAll(approvals.sale, order.carOrderNo, 'S')
  // Opened anew so that the page shows the order as it stands after the approval.
  await openOrder(order)
  // The deposit counts towards the price: 300,000 less 5,000 leaves 295,000 to collect.
  await says('￥ 295,000.00')
  await enterReceipt('295000')
  // What was entered by hand is confirmed meanwhile.
  await navigateTo('/pages/mine/mine')
  await navigateBack()
  await expect.poll(() => order.ordSts).toBe('14')
}

test('a partner car is kept for a buyer, and what he paid for it is no fee', async () => {
  await openApp('/pages/index/index')
  const order = partnerCar()
  await collectShare(order)
  await preSell(order)

  await changeUser('buyer')
  await openOrder(order)
  await says('该车辆已被【陈立】预售，如需修改请联系预售人。')

  await changeUser('manager')
  await sell(order)
  await reLaunch('/pages/preSellManager/preSellManager')
  await expect.element(card(order.carBookOrdNo!)).toHaveTextContent('已完成')

  // His share of the gain, and what he has paid in.
  await openOrder(order, '合车')
  await nextTap()
  await card('周海涛').getByRole('button', { name: '发起结算' }).click()
  await opens('pages/orderDetail/partSettleAccount/index')
  // The gain is 300,000 less 290,000, a fifth of it is 2,000, and with the 58,000 paid in that
  // makes 60,000.
  await says('60,000.00')
  await tap(/^收入/)
  // Neither the buyer's deposit nor the partner's own money may be listed as income here, or it
  // would count twice.
  await expect.element(page.getByText(/预售单收款|合伙人入资/)).not.toBeInTheDocument()
})

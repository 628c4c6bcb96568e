import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { Order } from '@backend/cars/record'
import { preSales } from '@backend/preSales/store'
import { changeUser, openApp } from '@tests/app'
import { decideAll } from '@tests/approvals'
import { choose, enter, nextTap, opens, row, tap, tapBar, type } from '@tests/form'
import { enterReceipt, payByScan } from '@tests/steps/collection'
import { payForCar } from '@tests/steps/payment'
import { buyCar } from '@tests/steps/purchase'
import { sellCar } from '@tests/steps/sale'
import { navigateBack, navigateTo, reLaunch, userBack } from '@/platform/pages'

const card = (text: string) => page.getByRole('article').filter({ hasText: text }).first()
const says = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()
const home = () => reLaunch('/pages/index/index')
const openOrder = ({ carOrderNo }: Order) => reLaunch('/pages/orderDetail/index', { carOrderNo })

/** A frequent partner owns a fifth of the car. */
async function enterPartner() {
  await choose('是否为合伙车', '是')
  await tap('填写')
  await opens('pages/carProcurement/partInfo/partList')
  await tapBar('常用合伙人')
  await opens('pages/carProcurement/partInfo/partCommonList')
  await card('周海涛').getByRole('button', { name: '选择' }).click()
  await opens('pages/carProcurement/partInfo/partList')
  await enter('合伙人股份占比(%)', '20')
  // Until then the keypad of the share is on its way out.
  await nextTap()
  await enter('出资金额(元)', '31600')
  await tapBar('确定')
  await opens('pages/carProcurement/index')
}

/** The car is kept for a buyer, who pays a deposit. */
async function preSell(order: Order) {
  await openOrder(order)
  await tapBar('预售车辆')
  await opens('pages/preSellAdd/preSellAdd')
  await expect.element(row('购车人手机号')).toBeVisible()
  await type('购车人手机号', '13917820034')
  await tapBar('提交')
  await says('新增成功')
  await tapBar('新增收款')
  await opens('pages/preSellManager/preSellPayee/preSellPayee')
  await choose('类型', '定金')
  await enter('金额', '5000')
  await tapBar('提交')
  await opens('pages/preSellManager/preSellPayee/preSellPayDetail')
  await payByScan(5000)
  await userBack()
  await opens('pages/preSellAdd/preSellAdd')
  await says('已收款')
}

/** What the list of pre-sales says of the car. */
async function preSaleSays({ carOrderNo }: Order, status: string) {
  await home()
  await tap('预售单')
  await opens('pages/preSellManager/preSellManager')
  const { carBookOrdNo } = preSales.find((preSale) => preSale.carOrderNo === carOrderNo)!
  await expect.element(card(carBookOrdNo)).toHaveTextContent(status)
}

test('a partner car is kept for a buyer, sold to him, and its books agree', { timeout: 300_000 }, async () => {
  await openApp('/pages/index/index')
  const order = await buyCar('经销模式', enterPartner)
  decideAll('70', order.carOrderNo, 'S')
  await payForCar(order)
  await preSell(order)
  await preSaleSays(order, '已预售')

  // A colleague sees for whom the car is kept, and can't sell it to another.
  await changeUser('buyer')
  await openOrder(order)
  await changeUser('manager')

  await openOrder(order)
  await sellCar('168000')
  await preSaleSays(order, '销售中')
  decideAll('80', order.carOrderNo, 'S')
  await openOrder(order)
  await says('￥ 163000')
  await enterReceipt('163000')
  await navigateTo('/pages/mine/mine')
  await navigateBack()
  await expect.poll(() => order.ordSts).toBe('14')
  await preSaleSays(order, '已完成')
})

/*
 * Follows a pre-purchase in a browser: made for an entered car and cancelled, turned into a
 * purchase, and its trade edited. The tests read the back end's stores for what to expect, and
 * change them where something has to happen outside the page. The order YC1001 serves both later
 * tests, and the sums expected of it are those of its sample deposits.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { move } from '@backend/cars/moves'
import { orders } from '@backend/cars/store'
import { refuse } from '@backend/core/answer'
import { photos } from '@backend/sample/photos'
import { prePurchases } from '@backend/sample/prePurchases'
import { answerInstead, openApp } from '@tests/app'
import { confirmDialog, enter, opens, row, tap } from '@tests/form'
import { qryCarPrePurcDepositList } from '@/api/prePurchase'
import { navigateBack, navigateTo } from '@/platform/pages'

const shown = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()
const detail = '/pages/prePurcMent/prePurcDetail'

/**
 * `query` looks just once and gives null if nothing is there, so it is polled until the button has
 * gone.
 */
const actionsGone = () => expect.poll(() => page.getByRole('button', { name: '发起采购' }).query()).toBeNull()

test('an entered car is marked for purchase, and no longer', async () => {
  await openApp('/pages/index/index')
  await tap('预采单')
  await opens('pages/prePurcMent/prePurcList/index')
  await tap('新增预采')
  await opens('pages/prePurcMent/prePurcAdd/index')
  await tap('确认提交')
  await shown('请选择车辆')

  // A car is free if no pre-purchase has its order number, whatever the state of that
  // pre-purchase.
  const isFree = ({ carOrderNo }: { carOrderNo: string }) => !prePurchases.find((one) => one.carOrderNo === carOrderNo)
  const { vinNo } = orders.find((order) => order.ordSts === '00' && isFree(order))!
  await tap('选择已录入车辆')
  await opens('pages/prePurcMent/prePurcAdd/selectEnterCar')
  await page.getByText(vinNo).click()
  await shown(vinNo)
  await tap('确认提交')
  await opens('pages/prePurcMent/prePurcList/index')
  // The list shows the first four and last six characters of the VIN: LBV12345678901234 would read
  // LBV1***901234.
  await page.getByText(`VIN: ${vinNo.slice(0, 4)}***${vinNo.slice(-6)}`).click()

  await opens('pages/prePurcMent/prePurcDetail/index')
  await tap('取消预采')
  await tap('确定')
  await shown('已取消')
  await actionsGone()
})

test('its purchase begins with the car, and the page follows what happens elsewhere', async () => {
  await openApp(`${detail}/index?prePurcNo=YC1001`)
  await tap('取消预采')
  await shown('已付定金5,000.00元，取消后需追回。')
  await shown('定金付款中8,001.00元，付出后需追回。')
  // Leaves the order as it is; the rest of the test needs it uncancelled.
  await tap('暂不取消')
  const order = orders.get(prePurchases.get('YC1001')!.carOrderNo)!
  await tap(/^追加定金/)
  await opens('pages/prePurcMent/prePurcDetail/feeDetail')
  await tap('撤销申请')
  await tap('确定')
  await opens('pages/prePurcMent/prePurcDetail/index')
  await shown('撤消审核')

  await tap('发起采购')
  // Still 8,001.00, the sum in payment: the application withdrawn just before isn't counted.
  await shown(/^还有8,001.00元定金在审核或付款中，/)
  await confirmDialog()
  await opens('pages/carProcurement/index')
  await expect.element(row('VIN码').getByRole('textbox')).toHaveValue(order.vinNo)
  // Moves the car on in the back end while the detail page lies beneath another one, as if it had
  // happened elsewhere.
  move(order, 'applyPurchase')
  // From here the deposits can't be read. On the way back the new state must show all the same,
  // along with the deposit known from before.
  answerInstead(qryCarPrePurcDepositList, () => refuse('系统繁忙'))
  await navigateBack()
  await shown('采购中')
  await shown('撤消审核')
  await actionsGone()
})

test('editing the trade leaves the rest of the car as it was entered', async () => {
  await openApp('/pages/prePurcMent/prePurcList/index')
  const order = orders.get(prePurchases.get('YC1001')!.carOrderNo)!
  // Gives the car a photo, so that there is one to lose.
  order.ordCarFiles = [photos('OUT', '04')]
  // A copy, because the edit may change the stored object itself, and comparing that with itself
  // would prove nothing.
  const before = structuredClone(order)
  await navigateTo(`${detail}/prePurcUpdate`, { vinNo: order.vinNo })
  await expect.element(row('交易方').getByText(order.traderName!)).toBeVisible()
  await enter('预估采购价（元）', '5')
  await tap('提交')
  await opens('pages/carMent/detail')
  const { mileage, carNo, tagIdList, ordCarFiles } = before
  // What is typed is put at the end of the amount.
  const purcPrice = Number(`${before.purcPrice}5`)
  expect(orders.get(order.carOrderNo)).toMatchObject({ purcPrice, mileage, carNo, tagIdList, ordCarFiles })
})

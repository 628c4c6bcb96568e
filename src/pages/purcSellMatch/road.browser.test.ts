/*
 * Follows one purchase from the first wish to the closed intention, across the pages for customer,
 * pre-sale, order and approval. The steps build on each other: the deposit needs a customer, the
 * car can be bound only once there is a pre-sale, and the sale deducts the deposit only from the
 * bound car. Expectations look at both the page and the back-end stores.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { saleFormOf } from '@backend/cars/sales'
import { orders } from '@backend/cars/store'
import { intentions } from '@backend/intentions/store'
import { preSales } from '@backend/preSales/store'
import { namesOf } from '@backend/sample/carModels'
import { openApp } from '@tests/app'
import { decideAll } from '@tests/approvals'
import { choose, enter, open, opens, tap, type } from '@tests/form'
import { payByScan } from '@tests/steps/collection'
import { sellCar } from '@tests/steps/sale'
import { approvals } from '@/dict/approval'
import { navigateBack, navigateTo, userBack } from '@/platform/pages'

const intentionPage = 'pages/purcSellMatch/add/index'

test('a buyer looks for a car, pays in advance, decides on one and buys it', async () => {
  await openApp('/pages/purcSellMatch/index')
  // Must be in state '09', free of any pre-sale and a GL8, the series wished for below, so that it
  // turns up among the matches.
  const car = orders.find(
    ({ ordSts, carBookOrdNo, carModelId }) =>
      ordSts === '09' && !carBookOrdNo && namesOf(carModelId).carSerial === 'GL8',
  )!
  await tap('新增意向信息')
  await opens(intentionPage)

  await tap('新增客户信息')
  await opens('pages/purcSellMatch/customer/index')
  await type('客户姓名', '顾晓雯')
  await type('联系电话', '13917820034')
  await tap('新增客户')
  await opens(intentionPage)
  await expect.element(page.getByText('顾晓雯')).toBeVisible()

  open('意向车型')
  await page.getByRole('button', { name: '别克' }).click()
  await page.getByRole('button', { name: 'GL8' }).click()
  await opens(intentionPage)
  await tap('提交')
  await opens('pages/purcSellMatch/index')
  // A Map keeps the order of insertion, so the last value is the intention just submitted.
  const intention = [...intentions.values()].at(-1)!

  await page.getByRole('article').first().click()
  await opens(intentionPage)
  await tap('新增意向收款')
  await tap('确定')
  await opens('pages/preSellManager/preSellPayee/preSellPayee')
  await choose('类型', '定金')
  await enter('金额', '5000')
  await choose('收款方', '安行名车（上海）有限公司')
  await tap('提交')
  await opens('pages/preSellManager/preSellPayee/preSellPayDetail')
  await payByScan(5000)
  await userBack()
  await opens(intentionPage)
  const preSale = () => preSales.get(intention.wish.carBookOrdNo!)!

  const sell = async () => {
    // Cards are found by position, which relies on the page listing the matches in stored order.
    // The place is worked out anew for each sale.
    const place = intention.matches.findIndex(({ carOrderNo }) => carOrderNo === car.carOrderNo)
    await page.getByRole('article').nth(place).getByRole('button', { name: '去售车' }).click()
  }
  // 5000 has been paid, but the pre-sale holds no car yet, so selling this one must first raise
  // the warning.
  await sell()
  await expect
    .element(
      page.getByText('客户已付5,000.00元意向收款，请先在【意向确定车辆】中选择该车辆，否则不能抵扣车款。仍要售车？'),
    )
    .toBeVisible()
  await tap('取消')
  await tap('选择意向车辆')
  await tap('确定')
  await opens('pages/orderDetail/otherFee/selectCar')
  await page.getByText(car.vinNo).click()
  await opens(intentionPage)
  await expect.element(page.getByText(`确认绑定意向车辆【${car.vinNo}】吗？`)).toBeVisible()
  await tap('确定')
  await expect.element(page.getByText('更换意向车辆')).toBeVisible()
  expect(preSale()).toMatchObject({ name: '顾晓雯', vinNo: car.vinNo })

  // With the car bound, the same tap goes to the order without a question.
  await sell()
  await opens('pages/orderDetail/index')
  await sellCar('98000')
  expect(saleFormOf(car)).toMatchObject({ intenNo: intention.bizNo })
  decideAll(approvals.sale, car.carOrderNo, 'S')
  // The approval was decided in the back end, behind the page; leaving and returning makes it read
  // the order again.
  await navigateTo('/pages/mine/mine')
  await navigateBack()
  expect(car.sale).toMatchObject({ sellRecTotalAmt: 98_000, totalCarAmt: 5000 })
  // The deposit of 5000 counts already, so 50,000 and 43,000 make up the price of 98,000.
  await payByScan(50_000)
  await payByScan(43_000)
  expect(car.ordSts).toBe('14')

  await userBack()
  await opens(intentionPage)
  await tap('编辑为已成单')
  await page.getByRole('checkbox').click()
  await tap('确认成单车辆')
  await expect.element(page.getByRole('tab', { name: '已成单车辆' })).toBeVisible()
  expect(intention.matches).toContainEqual(expect.objectContaining({ carOrderNo: car.carOrderNo, status: '03' }))
})

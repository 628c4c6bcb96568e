/*
 * Runs the choice of several cars for a batch sale and for a collection of money in the whole app.
 * Cars come from the list, from pasted VINs or from the page that asks, and end up as numbered
 * entries whose amounts are typed on a keypad. The helpers find an entry by its place and a car by
 * its VIN; `listed` checks which cars are there and in which order. Tests change the back end's
 * orders directly where somebody else is meant to act.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { Order } from '@backend/cars/record'
import { orders } from '@backend/cars/store'
import { quickCollections } from '@backend/collections/quickCollections'
import { newestFirst } from '@backend/core/lists'
import { openApp } from '@tests/app'
import { choose, confirmDialog, open, opens, row, tap, type } from '@tests/form'
import type { BatchSaleCar } from '@/api/batchSale'
import { ask, userBack } from '@/platform/pages'

const says = (text: string) => expect.element(page.getByText(text, { exact: true }).last()).toBeVisible()
const card = ({ vinNo }: Pick<Order, 'vinNo'>) => page.getByRole('checkbox').filter({ hasText: vinNo })
/**
 * The place counts from 1 and moves up when an entry above is deleted, so the same number may mean
 * another car later.
 */
const entry = (place: number) => page.getByRole('region', { name: `车辆信息${place}` })
const vin = (place: number) => entry(place).getByRole('button', { name: 'VIN码' })
/**
 * Reads the 17-character VINs out of the text around the first entry, in the order shown. It needs
 * at least one entry, so it can't check for an empty list.
 */
const listed = (...cars: Order[]) =>
  expect
    .poll(() =>
      entry(1)
        .element()
        .parentElement!.innerText.match(/\b[A-Z0-9]{17}\b/g),
    )
    .toEqual(cars.map(({ vinNo }) => vinNo))

/**
 * The amount is entered key by key, the decimal point included. What is typed is added to an
 * amount that is already there.
 */
async function typeAmount(digits: string) {
  for (const digit of digits) await page.getByRole('button', { name: digit, exact: true }).click()
  await tap('确认')
}

async function pick(...cars: Order[]) {
  await tap('列表选择')
  await opens('pages/carBatchSale/carSelectList')
  for (const car of cars) await card(car).click()
  await tap('确定')
}

test('cars are chosen, priced one by one or together, and handed back', async () => {
  await openApp('/pages/index/index')
  const free = orders.filter(({ ordSts, compId, sale }) => ordSts === '09' && compId === 'C1001' && !sale)
  const [first, second, third, fourth] = free.slice(-4) as [Order, Order, Order, Order]
  // This car comes with an amount, so the later complaint about a missing one is due to the cars
  // that are added.
  const given: BatchSaleCar = { carOrderNo: first.carOrderNo, vinNo: first.vinNo, carBrand: '', sellAmt: '500' }
  const answer = ask('/pages/carBatchSale/carInfoList', {}, { cars: [given] })
  await opens('pages/carBatchSale/carInfoList')

  await tap('列表选择')
  await opens('pages/carBatchSale/carSelectList')
  await card(second).click()
  await card(third).click()
  await card(fourth).click()
  // A car that is already among the entries is not offered again.
  expect(card(first).query()).toBeNull()
  // Somebody else sells it meanwhile.
  fourth.ordSts = '10'
  await tap('确定')
  await says(`${fourth.carBrand}（${fourth.vinNo.slice(-6)}）当前不能批量出售`)
  // A second tap takes the refused car out of the choice, and the other two are still chosen.
  await card(fourth).click()
  await tap('确定')
  await listed(first, second, third)

  await tap('提交')
  await says('请输入金额')
  await tap('批量输入金额')
  await says('请先选中需要修改金额的车辆')
  await vin(2).click()
  await vin(3).click()
  // The two remaining cars were both selected, so deleting the only unselected one makes the box
  // for all of them checked.
  await entry(1).getByRole('button', { name: '删除' }).click()
  await listed(second, third)
  await expect.element(page.getByRole('checkbox', { name: '全选' })).toBeChecked()
  await tap('批量输入金额')
  await typeAmount('0.1')
  // Once the common amount is set, the selection is dropped, so the next amount doesn't reach
  // these cars by accident.
  await expect.element(vin(1)).toHaveAttribute('aria-pressed', 'false')
  // The entry holds 0.1 by now: deleting one character leaves "0." and the 2 makes it 0.2, for
  // this car alone.
  await entry(2).getByRole('button', { name: '金额' }).click()
  await tap('删除')
  await typeAmount('2')

  // Not awaited, because it waits for the answer to the question below.
  void userBack()
  await says('车辆信息还未提交，离开后修改将丢失，确定离开吗？')
  await tap('取消')
  await tap('提交')
  expect(await answer).toEqual([
    expect.objectContaining({ carOrderNo: second.carOrderNo, sellAmt: '0.1', catalogTyp: 'CAR_FEE' }),
    expect.objectContaining({ carOrderNo: third.carOrderNo, sellAmt: '0.2' }),
  ])
})

async function pasteVins(...cars: Order[]) {
  await tap('VIN输入选车')
  await opens('pages/carVinListRecognition/index')
  await type('待识别内容', cars.map(({ vinNo }) => vinNo).join())
  await tap('确认')
  await opens('pages/carBatchSale/carInfoList')
}

test('a pre-sold car is only taken after a question, and others are only replaced after one', async () => {
  await openApp('/pages/index/index')
  // The car must have no pre-sale, or the question would come for it as well.
  const free = orders.find(
    ({ ordSts, compId, carBookOrdNo }) => ordSts === '09' && compId === 'C1001' && !carBookOrdNo,
  )!
  const preSold = orders.find(({ carBookOrdNo }) => carBookOrdNo === 'YS1001')!
  void ask('/pages/carBatchSale/carInfoList')
  await opens('pages/carBatchSale/carInfoList')
  await pick(free, preSold)
  await says('车辆已预售。如需抵扣预售收款，请使用【售车】；售给其他客户前，请先换车或取消预售。仍要继续？')
  // Refusing the question leaves out the pre-sold car only; the free one from the same choice is
  // taken.
  await tap('取消')
  await listed(free)
  await pick(preSold)
  await confirmDialog()
  await listed(free, preSold)
  // Nothing goes, and he has been asked about the pre-sale.
  await pasteVins(preSold, free)
  await listed(preSold, free)
  // Pasted VINs replace the whole list. Of the two cars only the pre-sold one would go, hence the
  // 1 in the question.
  await pasteVins(free)
  await says('将替换已选择的1辆车，确定吗？')
  await tap('取消')
  await listed(preSold, free)
  await pasteVins(free)
  await confirmDialog()
  await listed(free)
})

test('money is collected for several cars, also for those that are not for sale', async () => {
  await openApp('/pages/mercCollectionMent/collAdd/index')
  const newest = newestFirst(
    orders.filter(({ compId }) => compId === 'C1001'),
    'ordCrtTm',
  )
  // Cars in any state but '09', which the first test needs for a sale; a collection must accept
  // them.
  const sold = newest.filter(({ ordSts }) => ordSts !== '09').slice(0, 2)
  await choose('费用类型', '多车收款')
  open('关联车辆列表')
  await opens('pages/carBatchSale/carInfoList')
  await pick(...sold)
  await listed(...sold)
  await page.getByRole('checkbox', { name: '全选' }).click()
  await tap('批量输入金额')
  await typeAmount('1250.5')
  await tap('提交')
  await opens('pages/mercCollectionMent/collAdd/index')
  // Both cars get 1,250.50, which makes 2,501.00 together.
  await expect.element(row('关联车辆列表')).toHaveTextContent('共2辆·¥2,501.00')
  open('费用项')
  await opens('pages/pagesStandard/collMent/collAdd/feeList')
  await page.getByText('上牌服务费').last().click()
  await choose('收款方', '安行名车（上海）有限公司')
  await tap('去收款')
  await opens('pages/mercCollectionMent/collDetail/index')
  // The page shows the amount of a single car, while the stored collection holds the total of
  // 2501.
  await says('应收金额 ¥1,250.50')
  expect([...quickCollections.values()].at(-1)).toMatchObject({ totalAmount: 2501, feeTyp: 'MULTI_CAR_FEE' })
})

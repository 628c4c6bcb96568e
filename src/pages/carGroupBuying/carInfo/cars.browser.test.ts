/*
 * Runs the car pages of a purchase in the browser against a sample back end. The first test opens
 * the list with two entries and a keep callback, adds a car, removes cars, and feeds what keep
 * last received to carsForPurchase, so that list, form and totals are checked against one set of
 * prices. The second test fills in new VINs for the cars of a stored purchase and looks at what is
 * sent.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { car } from '@backend/sample/groupPurchaseForms'
import { answerInstead, openApp } from '@tests/app'
import { enter, opens, row, tap, type } from '@tests/form'
import { checkCarInfo, editVin, type GroupPurchaseCar } from '@/api/groupPurchase'
import { navigateTo } from '@/platform/pages'
import { carsForPurchase } from './totals'

const list = 'pages/carGroupBuying/carInfo/carList'
const says = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()
const entry = (text: string) => page.getByRole('article').filter({ hasText: text })

test('the purchase always has the cars as they are, and what they come to', async () => {
  await openApp('/pages/index/index')
  const keep = vi.fn<(cars: GroupPurchaseCar[]) => void>()
  // The latest call counts. This throws until keep has been called once, so it is read after a
  // removal.
  const kept = () => keep.mock.lastCall![0]
  const single = { ...car(1), carCatetory: 'NEW_CAR', purcPrice: '100.1', purcServicePrice: '0.1' }
  const batch = { ...car(2, 3), purcPrice: '50.05', purcServicePrice: '0.2' }
  await navigateTo(`/${list}`, {}, { cars: [single, batch], remark: undefined, keep })
  // 100.10 + 3 × 50.05 = 250.25 and 0.10 + 3 × 0.20 = 0.70: prices are per car, and the batch
  // counts three times.
  await says('共4辆·¥250.25 服务费：¥0.70')

  await entry(single.vinNo!).getByRole('button', { name: '录入同款车' }).click()
  await opens('pages/carGroupBuying/carInfo/index')
  await expect.element(row('车身类型')).toHaveTextContent('三厢车')
  await enter('单车采购价（元）', '200.2')
  await type('表显里程(万公里)', '3')
  await type('VIN码', 'new001')
  answerInstead(checkCarInfo, () => refuse('该车辆已有采购订单'))
  await tap('提交')
  await says('该车辆已有采购订单')
  // A refused VIN must leave the purchase as it was.
  expect(keep).not.toHaveBeenCalled()
  answerInstead(checkCarInfo, () => {})
  await tap('提交')
  await opens(list)
  // The new car adds 200.20 to the price and nothing to the fee.
  await says('共5辆·¥450.45 服务费：¥0.70')

  const remove = async (text: string) => {
    await entry(text).getByRole('button', { name: '删除' }).click()
    await tap('确定')
    await expect.element(entry(text)).not.toBeInTheDocument()
  }
  await remove(single.vinNo!)
  // 3 × 50.05 + 200.20 = 350.35, and the fee is 3 × 0.20. The VIN typed as new001 is kept in
  // capitals.
  expect(carsForPurchase(kept())).toMatchObject({
    carInfoList: [batch, { vinNo: 'NEW001' }],
    carInfoMoney: '共4辆·¥350.35',
    sumPurcPrice: '350.35',
    batchPurcServicePrice: '0.60',
  })
  await remove('NEW001')
  await remove('数量：3')
  expect(carsForPurchase(kept())).toEqual({
    carInfoList: null,
    carInfoMoney: '',
    sumPurcPrice: null,
    batchPurcServicePrice: null,
  })
})

test('only cars for which a VIN was entered get another one', async () => {
  await openApp('/pages/carGroupBuying/carInfo/updateVin?carCtrlOrdNo=JC1009')
  const change = vi.fn<(sent: { carInfoList: { newVinNo?: string }[] }) => void>()
  answerInstead(editVin, change)
  await expect.element(row('车辆颜色').first()).toHaveTextContent('车辆颜色 灰色')
  const vin = (place: number) => row('修改后VIN码').nth(place).getByRole('textbox')
  await vin(0).fill('LSVAB418723011')
  await tap('提交')
  await says('请输入正确的修改后VIN码')
  // Emptied again, the field must count as untouched: it neither blocks the submission nor arrives
  // as an empty string.
  await vin(0).fill('')
  await vin(1).fill('lsvab418723011000')
  await tap('返回')
  await says('填写的内容还未提交，离开后将丢失，确定离开吗？')
  // Staying on the page must keep what was typed, since it is submitted next.
  await tap('取消')
  await tap('提交')
  await vi.waitFor(() => expect(change).toHaveBeenCalled())
  const vins = change.mock.lastCall![0].carInfoList.map(({ newVinNo }) => newVinNo)
  expect(vins).toEqual([undefined, 'LSVAB418723011000', undefined])
})

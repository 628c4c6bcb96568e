import { defineComponent, reactive } from 'vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { carsOf, type ShownOrder } from '@backend/cars/shown'
import { orders } from '@backend/cars/store'
import { newestFirst } from '@backend/core/lists'
import { openView } from '@tests/app'
import { nextTap, opens, tap } from '@tests/form'
import type { FeeEntry } from '@/api/feeApplication'
import { navigateBack, navigateTo, offer, onAnswer, takeHandedOver } from '@/platform/pages'
import { setView } from '@/platform/pages/views'
import { firstFilter } from './filter'

const route = '/pages/orderDetail/otherFee/selectCar'
const several = 'pages/orderDetail/otherFee/multipleCarFee'

const formData = reactive<{ feeApplyInfoList?: FeeEntry[] }>({})
const answered = vi.fn()

beforeEach(async () => {
  answered.mockClear()
  delete formData.feeApplyInfoList
  const form = defineComponent(() => {
    offer({ formData })
    onAnswer('carBrand', answered)
    return () => '表单'
  })
  await openView(form)
})

const card = ({ vinNo }: ShownOrder) => page.getByRole('checkbox').filter({ hasText: vinNo })
const vins = () => [...document.querySelectorAll('.page.shown .car-list article header span:first-child')]
const listed = (cars: ShownOrder[]) =>
  expect.poll(() => vins().map(({ textContent }) => textContent)).toEqual(cars.map(({ vinNo }) => vinNo))
const newest = (matches: (car: ShownOrder) => boolean = ({ ordSts }) => firstFilter().ordStsList!.includes(ordSts)) =>
  newestFirst(carsOf('C1001').filter(matches), 'ordCrtTm')

async function search(text: string) {
  await page.getByRole('searchbox').fill(text)
  await userEvent.keyboard('{Enter}')
}

test('one car answers the field; those that the application has are not offered', async () => {
  const [first, second, third] = newest()
  orders.get(second!.carOrderNo)!.carBrand = ''
  await navigateTo(route, { toPageKey: 'carBrand' }, { selectedCarList: [first!.carOrderNo] })
  await expect.element(card(second!)).toBeVisible()
  expect(card(first!).query()).toBeNull()
  await tap('确定')
  await card(second!).click()
  await card(third!).click()
  await tap('点击查看')
  await page.getByRole('article').filter({ hasText: third!.vinNo }).getByRole('button', { name: '移除' }).click()
  await nextTap()
  await page.getByRole('button', { name: '确定' }).first().click()
  await opens('pages/uiDemo/uiDemo')
  const { carOrderNo, vinNo, traderId: payeeId, traderName } = second!
  const value = { carBrand: vinNo, carOrderNo, vinNo, payeeId, traderName, traderTyp: expect.stringMatching(/^[CP]$/) }
  expect(answered).toHaveBeenCalledExactlyOnceWith({ toPageKey: 'carBrand', value, showValue: vinNo })
})

test('several cars go on together, also those that a search has put out of sight', async () => {
  const handed = vi.fn()
  setView(
    several,
    defineComponent(() => (handed(takeHandedOver('someEvent')), () => '多车')),
  )
  const [first, , third] = newest()
  await navigateTo(route, { toPageKey: 'carBrand' })
  await card(third!).click()
  await search(first!.vinNo)
  await listed([first!])
  await card(first!).click()
  await tap('确定')
  await opens(several)
  const carOf = ({ carOrderNo }: ShownOrder) => expect.objectContaining({ carOrderNo, catalogTyp: 'CAR_FEE' })
  expect(handed).toHaveBeenCalledWith({ data: [carOf(third!), carOf(first!)] })

  await navigateBack()
  await search('')
  await expect.element(card(third!)).toBeChecked()
  await tap('全部选中')
  await expect.element(page.getByText(`已选${vins().length}台`).first()).toBeVisible()
  await tap('取消全选')
  await expect.element(card(third!)).not.toBeChecked()
})

test('the fees of an entry get another car', async () => {
  const [car] = newest()
  const item = { feeName: '停车费', feeAmount: '5', carOrderNo: 'OD2' }
  formData.feeApplyInfoList = [
    { carOrderNo: 'OD1', expFeeItemVos: [] },
    { carOrderNo: 'OD2', traderId: 'T9', expFeeItemVos: [item] },
  ]
  await navigateTo(route, { index: 1 }, { selectedCarList: ['OD1', 'OD2'] })
  await page.getByText(car!.vinNo).first().click()
  await opens('pages/uiDemo/uiDemo')
  const { carOrderNo, traderId: payeeId } = car!
  expect(formData.feeApplyInfoList).toEqual([
    { carOrderNo: 'OD1', expFeeItemVos: [] },
    expect.objectContaining({ payeeId, expFeeItemVos: [expect.objectContaining({ feeName: '停车费', carOrderNo })] }),
  ])
  expect(formData.feeApplyInfoList[1]).not.toHaveProperty('traderId')
})

test('the filter begins with the statuses that the opener wants and counts once it is confirmed', async () => {
  const ofStatus = (...statuses: string[]) => newest(({ ordSts }) => statuses.includes(ordSts))
  await navigateTo(route, { type: 'coll', toPageKey: 'carBrand', ordStsList: '00,09' })
  await listed(ofStatus('00', '09'))
  await tap('筛选')
  await page.getByRole('checkbox', { name: '车辆待出售' }).click()
  await navigateBack()
  await listed(ofStatus('00', '09'))
  await tap('筛选')
  await page.getByRole('checkbox', { name: '车辆待出售' }).click()
  await tap('确定')
  await listed(ofStatus('00'))
})

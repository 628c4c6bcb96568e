/*
 * Drives the sale form in a browser against a sample back end, to check which data of a car
 * survive when its VIN changes, a draft is taken up again or another car is chosen. The tests
 * alter records in the back end's stores before the form opens, then look at the rows or at the
 * stored draft. The app is opened anew before each test. Where a late answer could still overwrite
 * a row, they wait for the running calls first.
 */
import { beforeEach, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { drafts } from '@backend/sample/drafts'
import { preSales } from '@backend/preSales/store'
import { answerInstead, openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { addPhoto, opens, row, tap, type } from '@tests/form'
import { sentGroup } from '@/api/files'
import { qryReplaceCarInfo } from '@/api/orderForm'
import { sellApplyDetail } from '@/api/preSale'
import { navigateTo, userBack } from '@/platform/pages'
import { grouped } from '@/utils/format'

const route = 'pages/carSellWithPreSell/carSellWithPreSell'
const value = (label: string) => expect.element(row(label).getByRole('textbox'))
const says = (text: string | RegExp) => expect.element(page.getByText(text).first()).toBeVisible()
/**
 * Cars of this company in status '00'. The filter hands out the stored objects themselves, so
 * changing one changes what the back end answers.
 */
const entered = () => orders.filter(({ ordSts, compId }) => ordSts === '00' && compId === 'C1001')

/** Puts the form aside and answers the record that it has left. */
async function putAside() {
  // Not awaited, because leaving raises a question that the next steps have to answer.
  void userBack()
  await says('离开车辆出售')
  await tap('保存草稿')
  await opens('pages/index/index')
  // A Map keeps the order of insertion, so the last value is the draft added last.
  const draft = [...drafts.values()].at(-1)!
  return { ...draft, form: JSON.parse(draft.jsonStr) }
}

async function openForm(query: { carBookOrdNo: string; carOrderNo?: string }) {
  await navigateTo(`/${route}`, query)
  await expect.element(row('VIN码')).toBeVisible()
}

beforeEach(() => openApp('/pages/index/index'))

test('a VIN that contradicts the pre-sale is put back, and what is known of the booked car stays', async () => {
  const [car, other] = entered()
  // Gives the pre-sale the full VIN of an entered car, so that the form finds that car by itself.
  preSales.get('YS1001')!.vinNo = car!.vinNo
  await openForm({ carBookOrdNo: 'YS1001' })
  await value('车牌号码').toHaveValue(car!.carNo!)
  // Differs from the stored plate on purpose: if the refused VIN made the form load the car again,
  // this entry would be lost.
  await type('车牌号码', '沪A6K518')
  // The second round shows that putting the VIN back leaves the check at work for the same
  // mistake.
  for (const _ of ['once', 'again']) {
    await type('VIN码', other!.vinNo)
    await says(/^预售车辆VIN码与当前销售VIN码不一致/)
    await tap('确定')
    await value('VIN码').toHaveValue(car!.vinNo)
  }
  await callsDone()
  await value('车牌号码').toHaveValue('沪A6K518')
  expect(page.getByRole('button', { name: '选择车辆' }).query()).toBeNull()
})

test('nobody is told of a pre-sale that there never was', async () => {
  const [car, other] = entered()
  const { carOrderNo, vinNo } = car!
  // The answer names an order and a VIN but no pre-sale, so the message has to speak of the
  // order's car.
  answerInstead(sellApplyDetail, () => ({ carOrderNo, vinNo }))
  await openForm({ carBookOrdNo: '', carOrderNo })
  await type('VIN码', other!.vinNo)
  await says('与当前订单车辆的VIN码不一致')
})

test('a corrected form comes back as it was put aside, for the order that it belongs to', async () => {
  const [car] = entered()
  const { carOrderNo } = car!
  await openForm({ carBookOrdNo: '', carOrderNo })
  await type('VIN码', car!.vinNo)
  await value('车牌号码').toHaveValue(car!.carNo!)
  await type('车牌号码', '沪A6K518')
  await addPhoto('购车人身份证正面')
  await value('姓名').toHaveValue('顾晓雯')
  // The order number is needed in both places: on the draft, and within the form that it holds.
  expect(await putAside()).toMatchObject({ relationBizNo: carOrderNo, form: { carOrderNo } })

  await openForm({ carBookOrdNo: '', carOrderNo })
  await tap('草稿箱')
  await opens('pages/carProcurement/draftList')
  await page.getByRole('button', { name: '使用' }).click()
  await opens(route)
  await value('姓名').toHaveValue('顾晓雯')
  // Looking up the car may end after the name is back, so the typed plate is checked only when no
  // call is left.
  await callsDone()
  await value('车牌号码').toHaveValue('沪A6K518')
  await expect.element(row('购车人身份证正面').getByRole('img')).toBeVisible()
})

test('of a car that was chosen by mistake nothing stays', async () => {
  await openForm({ carBookOrdNo: 'YS1003' })
  const [wrong, right] = entered()
  // With no plate of its own, the second car would reveal one left over from the first.
  right!.carNo = ''
  // The second car also brings a linked car, which has to vanish when the unknown VIN is typed.
  Object.assign(right!, { purcReplaceCarOrderNo: wrong!.carOrderNo, purcReplaceVinNo: wrong!.vinNo })
  for (const { vinNo } of [wrong!, right!]) {
    await tap('选择车辆')
    await opens('pages/carFastEnter/list')
    await page.getByText(vinNo).click()
    await opens(route)
    await value('VIN码').toHaveValue(vinNo)
    await callsDone()
  }
  // Nobody has entered this one, so that it has no order either.
  await type('VIN码', 'LSVAB999999999999')
  const { form } = await putAside()
  // The brand of the last chosen car stays, while its order number and linked car are gone.
  expect(form).toMatchObject({ carOrderNo: '', carBrand: right!.carBrand, carNo: '', purcReplaceVinNo: '' })
  // Compares the whole list, so a file left from the first car would fail it.
  expect(form.kvrsFileDtoList).toEqual(right!.ordCarFiles.map(sentGroup))
})

test('a car that its own purchase has linked as part of the price is shown to read only', async () => {
  const { carOrderNo = '' } = preSales.get('YS1001')!
  // Expected values are asked from the back end rather than written here, so they follow the
  // sample data.
  const link = (await qryReplaceCarInfo({ carOrderNo }))!
  await openForm({ carBookOrdNo: 'YS1001' })
  await value('采购车架号').toHaveValue(link.sellReplaceVinNo!)
  const price = row('采购车金额(元)')
  await expect.element(price).toHaveTextContent(grouped(String(link.sellReplacePurcPrice)))
  await expect.element(price.getByRole('button')).toHaveAttribute('aria-disabled', 'true')
  await expect.element(row('销售抵扣金额(元)')).toHaveTextContent(grouped(String(link.replaceCarSellDdtAmt)))
})

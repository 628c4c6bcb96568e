import { defineComponent, reactive } from 'vue'
import { beforeEach, expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { carsOf, type ShownOrder as Order } from '@backend/cars/shown'
import { namesOf } from '@backend/sample/carModels'
import { openView } from '@tests/app'
import { livingPages, navigateTo, offer, onAnswer } from '@/platform/pages'

const formData = reactive<Record<string, unknown>>({})
const answers: unknown[] = []

beforeEach(async () => {
  answers.length = 0
  for (const key in formData) delete formData[key]
  const opener = defineComponent(() => {
    offer({ formData })
    onAnswer('replaced', (answer) => answers.push(answer))
    return () => '表单'
  })
  await openView(opener)
})

const open = (query = {}) => navigateTo('/pages/carFastEnter/list', query)
const vins = () => [...document.querySelectorAll('.ids > :first-child')].map(({ textContent }) => textContent)
const newest = (matches: (order: Order) => boolean) =>
  carsOf('C1001')
    .filter(matches)
    .toSorted((a, b) => b.ordCrtTm.localeCompare(a.ordCrtTm))

const isEntered = ({ hasOrdFlag }: Order) => hasOrdFlag === 'N'
const isFree = ({ carStatus, carBookSts }: Order) => carStatus === 'TO_SALE' && carBookSts === 'NOT_BOOKED'
const isThere = ({ carStatus }: Order) => carStatus !== 'SOLD' && carStatus !== 'ABANDON'
const replaced = ({ carOrderNo, vinNo }: Order) => ({ purcReplaceCarOrderNo: carOrderNo, purcReplaceVinNo: vinNo })
const assessed = ({ carModelId, firstLicDt, mileage, carColor }: Order) => {
  const { carModel } = namesOf(carModelId)
  return { carBrandModel: carModel, carModelId, firstLicDt, mileage, color: carColor }
}

test.each<[object, (order: Order) => boolean, (order: Order) => object]>([
  [{ toPageKey: 'replaced' }, isEntered, ({ vinNo }) => ({ vinNo })],
  [{ type: 'changePreSell' }, isFree, ({ vinNo }) => ({ vinNo })],
  [{ type: 'sell' }, isThere, replaced],
  [{ type: 'sell', use: 'AI' }, isThere, assessed],
])('opened with %o', async (query, matches, written) => {
  await open(query)
  const cars = newest(matches)
  await expect.poll(vins).toEqual(cars.slice(0, 10).map(({ vinNo }) => vinNo))
  await page.getByText(cars[0]!.vinNo).click()
  await expect.poll(() => livingPages.length).toBe(1)
  expect(formData).toEqual(written(cars[0]!))
  expect(answers).toEqual([])
})

test('a form field is answered by its name', async () => {
  await open({ type: 'sell', toPageKey: 'replaced' })
  const [car] = newest(isThere)
  await page.getByText(car!.vinNo).click()
  expect(answers).toEqual([{ toPageKey: 'replaced', value: replaced(car!), showValue: car!.vinNo }])
  expect(formData).toEqual({})
})

test('the car that the opener has is left out, and the further pages still come', async () => {
  const cars = newest(isThere).map(({ vinNo }) => vinNo)
  await open({ type: 'sell', vinNo: cars[0] })
  await expect.poll(vins).toEqual(cars.slice(1, 10))
  await expect.element(page.getByText(`共找到${cars.length}个`)).toBeVisible()
  document.querySelector('.page.shown .scroll')!.scrollTop = 1e5
  await expect.poll(vins).toEqual(cars.slice(1, 20))

  const search = page.getByPlaceholder('请输入品牌车型或车架号后六位')
  await search.fill(cars[3]!.slice(-6))
  await userEvent.keyboard('{Enter}')
  await expect.poll(vins).toEqual([cars[3]])
  await search.fill('没有这款车')
  await userEvent.keyboard('{Enter}')
  await expect.element(page.getByText('暂无车辆')).toBeVisible()
  await expect.element(page.getByText('共找到0个')).toBeVisible()
})

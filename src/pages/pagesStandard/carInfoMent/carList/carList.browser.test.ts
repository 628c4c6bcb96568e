/*
 * Tests the way from the figures on the home page to the list of cars behind them, the filter of
 * that list, the request it sends and who is offered to add a car. The expected counts come from
 * the same reply that feeds the home page, so they follow the test data.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { answerInstead, openApp } from '@tests/app'
import { opens, tap } from '@tests/form'
import { homepageQuery } from '@/api/carInfo'
import { inventoryListQuery, type StockCar } from '@/api/inventory'
import type { PageOf } from '@/api/paging'
import { userBack } from '@/platform/pages'

const folder = '/pages/pagesStandard/carInfoMent'
const says = (text: string) => expect.element(page.getByText(text, { exact: true }).last()).toBeVisible()

test('each figure opens the cars that it counts, and only a confirmed filter narrows them', async () => {
  await openApp(`${folder}/home/index`, { as: 'standard' })
  const { carInventoryList, inventoryDetailVoList } = await homepageQuery({})
  const stored = carInventoryList.find(({ countNameKey }) => countNameKey === 'STORAGE')!
  // More than one car is needed, so that the zero at the end can only come from the confirmed
  // filter.
  const old = inventoryDetailVoList.find(({ carNum }) => Number(carNum) > 1)!
  expect(Number(stored.countValue)).toBeGreaterThan(0)

  // The pattern is tied to the end only, as the figure may stand before the label.
  await tap(/车辆入库$/)
  await says(`共找到${stored.countValue}个`)
  await userBack()
  await tap(new RegExp(`${old.inventoryDayType}$`))
  await says(`共找到${old.carNum}个`)
  await expect.element(page.getByRole('button', { name: old.inventoryDayType }).last()).toBeVisible()

  const pickOutbound = async () => {
    await tap('筛选')
    await opens('pages/pagesStandard/carInfoMent/carList/queryPages')
    await page.getByRole('checkbox', { name: '车辆出库' }).click()
  }
  await pickOutbound()
  // Leaving the filter page without confirming must drop the choice, so the count stays as it was.
  await userBack()
  await says(`共找到${old.carNum}个`)
  await pickOutbound()
  await tap('确定')
  await says('共找到0个')
})

test('the back end gets every condition, and no end for the oldest cars', async () => {
  const asked = vi.fn<(query: object) => PageOf<StockCar>>(() => ({ content: [], totalElements: 0 }))
  answerInstead(inventoryListQuery, asked)
  await openApp(`${folder}/carList/index?carAge=90&carSts=STORAGE`, { as: 'standard' })
  await says('90天以上')
  await says('车辆入库')
  await expect.poll(() => asked).toHaveBeenCalled()
  const [request] = asked.mock.lastCall!
  expect(request).toMatchObject({
    productCode: 'STD',
    carStatus: '',
    inventoryStsList: ['STORAGE'],
    inventoryDaysStart: '90',
    isExistAbolishCarFlg: '',
    tranSacModList: [],
    tradePersonId: '',
  })
  // Needs a check of its own, because toMatchObject ignores properties that it isn't told about.
  expect(request).not.toHaveProperty('inventoryDaysEnd')
})

test.each([
  ['home/index', 'standard', true],
  ['home/index', 'buyer', false],
  ['carList/index', 'standard', true],
  ['carList/index', 'buyer', false],
  ['carList/index?carMercType=Z', 'standard', false],
] as const)('%s lets a %s add a car: %s', async (address, as, offers) => {
  await openApp(`${folder}/${address}`, { as })
  // Either text will do, since the table covers both home page and list. Waiting for it keeps the
  // check for a missing button from passing too early.
  await expect.element(page.getByText(/车辆在途|共找到/).first()).toBeVisible()
  expect(page.getByRole('button', { name: '新增车辆' }).query() !== null).toBe(offers)
})

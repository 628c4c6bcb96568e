/*
 * Drives the car picker in a browser against the sample back end and checks what it answers to its
 * opener. The expected cars are taken from the same store, with the picker's own first filter and
 * newest first, so the tests name places in the list rather than fixed cars. The answer is a
 * promise that stays open while the test walks through the pages and is awaited at the end.
 */
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { carsOf, type ShownOrder } from '@backend/cars/shown'
import { newestFirst } from '@backend/core/lists'
import { openApp } from '@tests/app'
import { enter, nextTap, open, opens, tap } from '@tests/form'
import { ask, navigateBack } from '@/platform/pages'
import { firstFilter } from './filter'

const route = 'pages/orderDetail/otherFee/selectCar'
const several = 'pages/orderDetail/otherFee/multipleCarFee'

const card = ({ vinNo }: ShownOrder) => page.getByRole('checkbox').filter({ hasText: vinNo })
/**
 * Looks at the shown page alone, so that the list of a page behind it isn't counted.
 */
const vins = () => [...document.querySelectorAll('.page.shown .car-list article header span:first-child')]
/**
 * Polls until the list has arrived, and compares the order of the cars too.
 */
const listed = (cars: ShownOrder[]) =>
  expect.poll(() => vins().map(({ textContent }) => textContent)).toEqual(cars.map(({ vinNo }) => vinNo))
/**
 * Without an argument it takes the statuses that the picker itself begins with, so the first cars
 * here are the top cards there.
 */
const newest = (matches: (car: ShownOrder) => boolean = ({ ordSts }) => firstFilter().ordStsList!.includes(ordSts)) =>
  newestFirst(carsOf('C1001').filter(matches), 'ordCrtTm')

async function search(text: string) {
  await page.getByRole('searchbox').fill(text)
  await userEvent.keyboard('{Enter}')
}

test('one car is chosen of those that the application has not', async () => {
  await openApp('/pages/index/index')
  const [first, second, third] = newest()
  const answer = ask(`/${route}`, {}, { selectedCarList: [first!.carOrderNo] })
  await opens(route)
  await expect.element(card(second!)).toBeVisible()
  // query() looks just once, so this proves something only after the second car has appeared.
  expect(card(first!).query()).toBeNull()
  await tap('确定')
  await card(second!).click()
  // The third car is chosen to be removed again among the chosen ones, which leaves the second as
  // the whole answer.
  await card(third!).click()
  await tap('点击查看')
  const chosen = page.getByRole('article').filter({ hasText: third!.vinNo })
  await chosen.getByText(third!.vinNo).click()
  await chosen.getByRole('button', { name: '移除' }).click()
  await nextTap()
  await page.getByRole('button', { name: '确定' }).first().click()
  const { carOrderNo, vinNo, traderId } = second!
  expect(await answer).toEqual({ cars: [expect.objectContaining({ carOrderNo, vinNo, traderId })] })
})

test('several cars get one fee, also those that a search has put out of sight', async () => {
  await openApp('/pages/index/index')
  const [first, , third] = newest()
  const answer = ask(`/${route}`)
  await opens(route)
  await card(third!).click()
  await search(first!.vinNo)
  await listed([first!])
  await card(first!).click()
  await tap('确定')
  await opens(several)

  // Going back from the fee page doesn't settle the answer, and the choice of cars outlives both
  // this and the search.
  await navigateBack()
  await search('')
  await expect.element(card(third!)).toBeChecked()
  await tap('全部选中')
  await expect.element(page.getByText(`已选${vins().length}台`).first()).toBeVisible()
  await tap('取消全选')
  await expect.element(card(third!)).not.toBeChecked()

  // Chosen in this order, third before first, and the answer has to list them so.
  await card(third!).click()
  await card(first!).click()
  await tap('确定')
  await opens(several)
  await enter('费用项金额', '33.33')
  // Two cars at 33.33 make 66.66, of which the text 66 is enough to find the total.
  await expect.element(page.getByText('66').last()).toBeVisible()
  await tap('确定')
  await expect.element(page.getByText('费用项不能为空').last()).toBeVisible()
  open('费用项')
  await page.getByRole('button', { name: '拖车运输费' }).click()
  await opens(several)
  await tap('确定')
  const carOf = ({ carOrderNo }: ShownOrder) => expect.objectContaining({ carOrderNo })
  // The amount in the answer is that of a single car, not the total of 66.66.
  expect(await answer).toEqual({
    cars: [carOf(third!), carOf(first!)],
    fee: expect.objectContaining({ carBrand: '共2辆', feeName: '拖车运输费', feeAmount: '33.33' }),
  })
})

test('the filter begins with the statuses that the opener wants and counts once it is confirmed', async () => {
  await openApp('/pages/index/index')
  const ofStatus = (...statuses: string[]) => newest(({ ordSts }) => statuses.includes(ordSts))
  const answer = ask(`/${route}`, { type: 'coll', ordStsList: '00,09' })
  await opens(route)
  await listed(ofStatus('00', '09'))
  await tap('筛选')
  await page.getByRole('checkbox', { name: '车辆待出售' }).click()
  // Leaving without confirming must drop the change. Had it been kept, the next click would check
  // 09 again, and the list would not shrink to 00.
  await navigateBack()
  await listed(ofStatus('00', '09'))
  await tap('筛选')
  await page.getByRole('checkbox', { name: '车辆待出售' }).click()
  await tap('确定')
  await listed(ofStatus('00'))
  const [car] = ofStatus('00')
  // With the type coll a tap on a car answers at once, without a button to confirm.
  await page.getByText(car!.vinNo).first().click()
  expect(await answer).toEqual({ cars: [expect.objectContaining({ carOrderNo: car!.carOrderNo })] })
})

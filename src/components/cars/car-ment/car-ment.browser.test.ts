/*
 * Drives the car list in a browser, partly mounted alone with its own rows and partly as the whole
 * list page. The cases cover which cars can be ticked, what survives a new list or a search, and
 * the way from a tap on share to the page it ends on. API answers are replaced per test where the
 * path depends on them.
 */
import { h, ref } from 'vue'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { answerInstead, openApp, openView } from '@tests/app'
import { opens, tap } from '@tests/form'
import type { StockCar } from '@/api/inventory'
import { carPicVerify, moreCarPicVerify, qryShare } from '@/api/share'
import { navigateBack, topPage } from '@/platform/pages'
import CarMent from './car-ment.vue'

const car = (carOrderNo: string, more: Partial<StockCar> = {}): StockCar => ({
  carOrderNo,
  carId: carOrderNo,
  vinNo: `VIN${carOrderNo}`,
  carBrand: '',
  inventorySts: 'STORAGE',
  carSerial: '3系',
  carModel: '宝马3系 325Li',
  ...more,
})

/**
 * Mounts the component alone with A, B and C, where C has no order. The ref reaches its exposed
 * methods, and waiting for VINA makes sure the cards are there before a test touches them.
 */
async function open(isCheck: boolean) {
  const cars = ref([car('A'), car('B'), car('C', { hasOrdFlag: 'N' })])
  const ment = ref<InstanceType<typeof CarMent>>()
  const seleNum = vi.fn()
  await openView(() => h(CarMent, { ref: ment, datalist: cars.value, isCheck, onSeleNum: seleNum }))
  await expect.element(page.getByText('VINA')).toBeVisible()
  return { cars, ment, seleNum }
}
const shownVins = () => [...document.querySelectorAll('.ids > :first-child')].map(({ textContent }) => textContent)

test('ticked cars stay on top of every new list, and cars without an order can’t be ticked', async () => {
  const { cars, ment, seleNum } = await open(true)
  // The model is 宝马3系 325Li, yet the title tells the series only once and leaves out the brand.
  await expect.element(page.getByText('3系 325Li', { exact: false }).first()).toHaveTextContent(/^3系\s+325Li$/)
  await page.getByText('VINB').click()
  // B was ticked, so it moves above D although the new list has it second; A wasn't, so it goes.
  cars.value = [car('D'), car('B')]
  await expect.poll(shownVins).toEqual(['VINB', 'VIND'])
  // The list must also react to growth in place, not only to a new array.
  cars.value.push(car('E', { hasOrdFlag: 'N' }))
  await expect.poll(shownVins).toEqual(['VINB', 'VIND', 'VINE'])

  ment.value!.handleSelectAll(true)
  await expect.element(page.getByText('该车辆未完善车辆信息，不支持分享')).toBeVisible()
  // E has no order, so choosing all ticks B and D and warns about the rest.
  expect(seleNum).toHaveBeenLastCalledWith(['B', 'D'])
  ment.value!.checkReset()
  await expect.element(page.getByRole('checkbox').first()).not.toBeChecked()
})

test('ticked cars can still be shared after a search that found nothing', async () => {
  answerInstead(moreCarPicVerify, () => ({ status: 'UNNEED' as const, shortCode: 'S1' }))
  await openApp('/pages/carMent/carMentList/index')
  await expect.element(page.getByText('分享多辆车')).toBeVisible()
  await tap('分享多辆车')
  await page.getByRole('checkbox').filter({ hasNotText: '录入时间' }).first().click()
  await page.getByRole('searchbox').fill('没有这辆车')
  await userEvent.keyboard('{Enter}')
  await expect.element(page.getByText('暂无车辆')).toBeVisible()
  await tap('确定')
  await opens('pages/common/shareStoreInfo')
  // The search left no cards, so a count of 1 proves that the tick outlived them.
  expect(topPage.value!.query).toEqual({ shortCode: 'S1', selectNum: '1' })
})

test('all cars can be ticked again once scrolling has brought more', async () => {
  await openApp('/pages/carMent/carMentList/index')
  const boxes = () => page.getByRole('checkbox').filter({ hasNotText: '录入时间' }).all()
  await expect.element(page.getByText('分享多辆车')).toBeVisible()
  await tap('分享多辆车')
  await tap('全部选中')
  const first = boxes().length
  await expect.element(page.getByText(`共选中${first}个`)).toBeVisible()
  document.querySelector('.page.shown .scroll')!.scrollTop = 1e5
  await expect.poll(() => boxes().length).toBeGreaterThan(first)
  // The first choice covered only the cars loaded by then, so this tap must take in the newcomers
  // and not untick the others.
  await tap('全部选中')
  await expect.element(page.getByText(`共选中${boxes().length}个`)).toBeVisible()
})

test('a car is shared once the store is complete; missing photos are recommended', async () => {
  // The replaced answer returns this same object, so setting the flag later changes what the next
  // call tells.
  const store = { shareInfoFlag: false }
  const checked = vi.fn()
  answerInstead(qryShare, () => store)
  answerInstead(carPicVerify, (input) => (checked(input), { status: 'NEED' as const, carId: 'A' }))
  answerInstead(moreCarPicVerify, () => ({ status: 'UNNEED' as const, shortCode: 'S1' }))

  const { ment } = await open(false)
  await page.getByRole('button', { name: '分享' }).first().click()
  await expect.element(page.getByText('为提升客户效率，请补全店铺信息')).toBeVisible()
  await page.getByRole('button', { name: '取消' }).click()
  // With an incomplete store the photos aren't even asked about.
  expect(checked).not.toHaveBeenCalled()

  store.shareInfoFlag = true
  await page.getByRole('button', { name: '分享' }).first().click()
  await page.getByRole('button', { name: '直接分享' }).click()
  await opens('pages/common/shareCarInfo')
  expect(topPage.value!.query).toEqual({ carOrderNo: 'A' })

  await navigateBack()
  await ment.value!.shareMulti()
  expect(topPage.value!.query).toEqual({ shortCode: 'S1', selectNum: '0' })
})

test('a car is shared once, however often it is tapped meanwhile', async () => {
  // The answer takes 200 ms, which leaves the first request open while the second tap falls.
  const asked = vi.fn(
    () => new Promise<{ shareInfoFlag: boolean }>((answer) => setTimeout(answer, 200, { shareInfoFlag: true })),
  )
  answerInstead(qryShare, asked)
  answerInstead(carPicVerify, () => ({ status: 'NEED' as const, carId: 'A' }))
  await open(false)
  const share = page.getByRole('button', { name: '分享' }).first()
  await expect.element(share).toBeVisible()
  // Plain DOM clicks fire back to back; awaited clicks of the locator could let the answer arrive
  // in between.
  for (let taps = 0; taps < 2; taps++) (share.element() as HTMLElement).click()
  await expect.element(page.getByText('补充对外照片')).toBeVisible()
  expect(asked).toHaveBeenCalledOnce()
})

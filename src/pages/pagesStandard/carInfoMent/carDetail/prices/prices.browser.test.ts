/*
 * Tests the pages that change a car's stock status and its two prices. They get the present values
 * in their query, so the tests make these outdated by writing to the back end after the page has
 * opened. The first submission must then stop with a message and show the newer value, and the
 * second goes through. Other tests replace the status request with a mock to see exactly what is
 * sent.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { stockOf } from '@backend/cars/stock'
import { orders } from '@backend/cars/store'
import { answerInstead, openApp } from '@tests/app'
import { choose, enter, open, opens, row, tap } from '@tests/form'
import { editStdOrdPurcPrice, editStdOrdSellPrice } from '@/api/carInfo'
import { inventoryStsUpt } from '@/api/inventory'
import { selectStdOrdCarInfo } from '@/api/standardAgreement'
import { navigateTo } from '@/platform/pages'

const folder = '/pages/pagesStandard/carInfoMent/carDetail'
const says = (text: string) => expect.element(page.getByText(text).last()).toBeVisible()

/**
 * Searches anew at each call, so once a car has been marked as sold this finds a different one.
 * Callers therefore keep the car they got.
 */
const inStock = () => orders.find(({ compId, inventorySts }) => compId === 'C1002' && inventorySts === 'STORAGE')!

test('a car that came back leaves the stock with another price and time, neither of them missing', async () => {
  // Sold with an empty price and then returned, so the form has no old price to offer and must ask
  // for one.
  const { carId } = (await openSold('STORAGE', '')).car
  const sent = vi.fn<(change: object) => void>()
  // Set only after the car has been sold and returned, since those steps need the real request.
  answerInstead(inventoryStsUpt, sent)
  expect(page.getByText('销售时间').query()).toBeNull()
  await choose('库存状态', '车辆出库')
  await tap('提交')
  await says('请输入售价')
  await enter('销售价(元)', '95')
  await tap('提交')
  await says('请选择销售时间')
  // Confirms the picker without choosing, which takes the time it proposes. The last check of this
  // test makes sure that this isn't in the future.
  open('销售时间')
  await page.getByRole('button', { name: '确定' }).last().click()
  await tap('提交')
  await says('提交成功')
  await opens('pages/index/index')
  const [change] = sent.mock.lastCall! as [{ sellCompleteTime: string }]
  expect(change).toMatchObject({ carId, inventorySts: 'OUTBOUND', sellPrice: '95' })
  expect(Date.parse(change.sellCompleteTime)).toBeLessThanOrEqual(Date.now())
})

/** Opens the status of a car that has been sold, and may have come back since. */
async function openSold(inventorySts = 'OUTBOUND', sellPrice = '168000') {
  await openApp('/pages/index/index', { as: 'standard' })
  const car = inStock()
  const sold = { inventorySts: 'OUTBOUND', sellPrice, sellCompleteTime: '2026-01-05 10:00:00' }
  const { carId } = car
  await inventoryStsUpt({ carId, ...sold })
  // A car can come back only after it has left, so this must be the second update. It names
  // neither price nor time.
  if (inventorySts !== 'OUTBOUND') await inventoryStsUpt({ carId, inventorySts })
  // Later keys win: the status is the present one, and the price is what the store holds after the
  // updates, not what was sent.
  await navigateTo(`${folder}/inventSts`, { carId, ...sold, inventorySts, sellPrice: stockOf(car).sellPrice })
  return { car, sold }
}

test.each(['OUTBOUND', 'STORAGE'])(
  'after %s another status asks for neither, and sends what the car has',
  async (before) => {
    const { car, sold } = await openSold(before)
    const sent = vi.fn<(change: object) => void>()
    answerInstead(inventoryStsUpt, sent)
    await choose('库存状态', '车辆整备')
    expect(page.getByText('销售时间').query()).toBeNull()
    await tap('提交')
    await says('提交成功')
    await opens('pages/index/index')
    // The store may hold no price for the car, in which case an empty one is expected.
    const { sellPrice = '' } = stockOf(car)
    expect(sent.mock.lastCall![0]).toMatchObject({ ...sold, sellPrice, inventorySts: 'CAR_HOSTLING' })
  },
)

test('the price of a sold car that a colleague has corrected since is not undone with its status', async () => {
  const { car } = await openSold()
  // The page was opened with 168,000, so this makes its price outdated although the status is
  // still the same.
  await editStdOrdSellPrice({ carOrderNo: car.carOrderNo, sellPrice: '150000' })
  await tap('提交')
  await says('库存状态已有变化，请在最新内容上修改')
  await expect.element(row('销售价(元)')).toHaveTextContent('150,000')
  await tap('提交')
  await says('提交成功')
  expect(stockOf(car).sellPrice).toBe('150000')
})

test.each([
  ['采购价', 'updatePrice', 'purcPrice', editStdOrdPurcPrice],
  ['销售价', 'updatesellPrice', 'buyerPrice', editStdOrdSellPrice],
] as const)('the %s is overwritten once it has been seen, also by none', async (name, route, given, save) => {
  const { carOrderNo } = inStock()
  const label = `${name}(元)`
  await openApp(`${folder}/${route}?carOrderNo=${carOrderNo}&${given}=86000`, { as: 'standard' })
  // One call serves both rows of the table: the purchase request takes purcPrice and the sale
  // request sellPrice, which the car later shows as buyerPrice. The page still believes in 86,000.
  await save({ carOrderNo, purcPrice: '95000', sellPrice: '95000' })
  await tap('确定')
  await says(`${name}已有变化，请在最新内容上修改`)
  await expect.element(row(label)).toHaveTextContent('95,000')
  await row(label).getByRole('button', { name: '清除' }).click()
  await tap('确定')
  await says('修改成功')
  await opens('pages/index/index')
  // Number turns null, an empty string and 0 all into 0, so each of these counts as no price,
  // while a missing field would give NaN and fail.
  expect(Number((await selectStdOrdCarInfo({ carOrderNo }))[given])).toBe(0)
})

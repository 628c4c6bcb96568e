/*
 * Tests the page that marks a car's prices, in both editions. For a standard user the prices are
 * stored at once, unless a colleague has changed them since the page was loaded. In the full
 * edition they go into an approval flow, whose page then replaces the form, or the home page does
 * if the flow can't be looked up.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { stockOf } from '@backend/cars/stock'
import { orders } from '@backend/cars/store'
import { refuse } from '@backend/core/answer'
import { runningFlow } from '@backend/core/workflow'
import { answerInstead, openApp } from '@tests/app'
import { enter, opens, row, tap } from '@tests/form'
import { priceMarkDetail } from '@/api/priceMark'
import { queryFlowProDefId } from '@/api/workflow'
import { navigateTo } from '@/platform/pages'

const carDetail = 'pages/pagesStandard/carInfoMent/carDetail'
const home = 'pages/index/index'
/**
 * Gives the labels in page order, so comparing the whole list also catches a field that is extra,
 * missing or misplaced.
 */
const labels = () =>
  page
    .getByRole('group')
    .elements()
    .map((group) => group.getAttribute('aria-label'))
/**
 * A locator searches only when it is used, so one constant can serve several tests and pages.
 */
const note = page.getByText('不代表实际产生的金额')

/**
 * Clears the field first, so that the result doesn't depend on the price it already held.
 */
async function enterAnew(label: string, amount: string) {
  await row(label).getByRole('button', { name: '清除' }).click()
  await enter(label, amount)
}

test('a company without own fields marks prices, and keeps the costs and what a colleague has marked', async () => {
  await openApp(`/${home}`, { as: 'standard' })
  const car = orders.find(({ compId, networkPrice }) => compId === 'C1002' && Boolean(networkPrice))!
  // A copy is needed because the stored object itself is changed further down, and the comparison
  // at the end would otherwise be with the changed one.
  const before = { ...stockOf(car).prices }
  const restore = answerInstead(priceMarkDetail, () => refuse('系统繁忙'))
  await navigateTo(`/${carDetail}/priceSign`, { carId: car.carId })
  await expect.element(page.getByText('重新加载')).toBeVisible()
  // Nothing may be submitted while the present prices are unknown, or empty fields could overwrite
  // them.
  expect(page.getByRole('button', { name: '确定' }).elements()).toEqual([])
  restore()
  await tap('重新加载')

  await expect.element(row('批发价(万元)')).toBeVisible()
  expect(labels()).toEqual(
    ['销售标价', '车源广场标价', '展厅标价', '销售底价', '批发价'].map((name) => `${name}(万元)`),
  )
  expect(note.elements()).toEqual([])
  await enterAnew('销售标价(万元)', '9.8765')
  // Plays the colleague: the store changes while the open form still has the older price, so the
  // first submission only brings a message and the new 9.9.
  stockOf(car).prices.exhibitionPrice = '9.9'
  await tap('确定')
  await expect.element(page.getByText('价格标记已有变化，请在最新内容上修改')).toBeVisible()
  await expect.element(row('展厅标价(万元)')).toHaveTextContent('9.9')
  await tap('确定')
  await expect.element(page.getByText('提交成功')).toBeVisible()
  await opens(home)
  expect(car.networkPrice).toBe('9.8765')
  // Compares all stored prices, so a cost that got lost on the way would show up too.
  expect(stockOf(car).prices).toEqual({ ...before, exhibitionPrice: '9.9', priceChangeReason: '' })
})

test('a car without marks gets its first ones', async () => {
  await openApp(`/${home}`, { as: 'standard' })
  const car = orders.find(({ compId, ordSts }) => compId === 'C1002' && ordSts === '09')!
  // A reply without a record must give an empty form and not an error.
  answerInstead(priceMarkDetail, () => undefined)
  await navigateTo(`/${carDetail}/priceSign`, { carId: car.carId })
  await enter('销售标价(万元)', '9.8')
  await tap('确定')
  await opens(home)
  expect(car.networkPrice).toBe('9.8')
})

/**
 * Goes as far as sending one changed fee and leaves it to the caller to check which page follows.
 * The order number is returned in an object, the form in which the flow is looked up.
 */
async function submitForApproval() {
  await openApp(`/${home}`)
  const { carId, carOrderNo } = orders.find(({ compId, ordSts }) => compId === 'C1001' && ordSts === '09')!
  await navigateTo(`/${carDetail}/priceSign`, { carId, carOrderNo, type: 'PRO' })
  await expect.element(note).toBeVisible()
  expect(labels()).toContain('标记服务费(元)')
  expect(labels()).not.toContain('标记税费(元)')
  // The reason stays empty on purpose, which shows that the form can be sent without one.
  await expect.element(row('价格标记变动原因').getByRole('textbox')).toHaveValue('')
  await enterAnew('标记服务费(元)', '1234.56')
  await tap('确定')
  return { carOrderNo }
}

test('in the full edition new prices wait for their approval, which takes the place of the form', async () => {
  const car = await submitForApproval()
  await opens('pages/common/auditDetail/index')
  await expect.element(page.getByText('1,234.56', { exact: true })).toBeVisible()
  // The approval page shows 1,234.56 with a separator, while the record keeps the plain 1234.56.
  expect(runningFlow('140', car)?.record).toMatchObject({ inventServFee: '1234.56', priceChangeReason: '' })
  await tap('返回')
  await opens(home)
})

test('prices were sent even if nobody knows of their approval', async () => {
  answerInstead(queryFlowProDefId, () => refuse('系统繁忙'))
  await submitForApproval()
  await opens(home)
  await expect.element(page.getByText('提交成功')).toBeVisible()
})

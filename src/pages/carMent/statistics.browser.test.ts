/*
 * Tests the statistics about the stock and the car lists behind them. The first test follows a
 * statistic from its settings to its list and compares the numbers shown with those of the API.
 * The other two open the list directly, one with a filter object and one with a parameter in the
 * address, to see which filter is sent and when the filter button is marked.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { answerInstead, openApp } from '@tests/app'
import { opens, tap } from '@tests/form'
import { homepageQuery } from '@/api/carInfo'
import { inventoryListQuery, type InventoryFilter } from '@/api/inventory'
import { carUserConfigSubmit } from '@/api/userConfig'
import { navigateTo } from '@/platform/pages'

test('a statistic of one’s own joins those of another phone, and opens a list that can be narrowed', async () => {
  await openApp('/pages/carMent/list')
  await tap('自定义统计设置')
  await opens('pages/carMent/customStatSet/index')
  const elsewhere = [{ name: '借出', filterCondition: JSON.stringify({ inventoryStsList: ['LENDOUT'] }) }]
  // Stored through the API while the settings page is open, as another phone would do it. If the
  // page saved only what it had loaded before, 借出 would be lost.
  await carUserConfigSubmit({ configType: 'APP_INVENTORY_CUSTOM_TAB', configText: JSON.stringify(elsewhere) })
  await page.getByPlaceholder('请输入统计名称').fill('在库')
  await page.getByText('车辆入库', { exact: true }).last().click()
  await tap('新增')
  await opens('pages/carMent/list')
  const { customInventoryCarInfo: own = [] } = await homepageQuery({})
  expect(own.map(({ countName }) => countName)).toEqual(['借出', '在库'])

  await tap(/在库$/)
  await opens('pages/carMent/carMentList/index')
  await expect.element(page.getByText(`共找到${own[1]!.countValue}个`)).toBeVisible()
  await page.getByText('车辆状态').last().click()
  await page.getByRole('menuitem', { name: '待销售' }).click()
  const filter = { inventoryStsList: ['STORAGE'], carBizStatusList: ['TO_SALE'], abandonCarIsExistedFlg: 'N' }
  // Only totalElements is needed, so one car per page is enough. STORAGE stems from the statistic,
  // TO_SALE from the menu.
  const { totalElements } = await inventoryListQuery({ ...filter, pageNum: 1, pageSize: 1 })
  await expect.element(page.getByText(`共找到${totalElements}个`)).toBeVisible()
})

test('the list behind a statistic of one’s own leaves out no car that was counted', async () => {
  const asked: InventoryFilter[] = []
  answerInstead(inventoryListQuery, (filter) => (asked.push(filter), { content: [], totalElements: 0 }))
  await openApp('/pages/index/index')
  await navigateTo('/pages/carMent/carMentList/index', {}, { filter: { ordStsList: ['16'] } })
  await expect.poll(() => asked).toMatchObject([{ ordStsList: ['16'] }])
  // toMatchObject passes over additional keys, so the absence of this one needs a check of its
  // own.
  expect(asked[0]).not.toHaveProperty('abandonCarIsExistedFlg')
})

test('a list of cars that are still to be counted holds that by itself', async () => {
  await openApp('/pages/carMent/carMentList/index?inventoryCheckSts=NOT_CHECK')
  const filter = page.getByRole('button', { name: '筛选' })
  // The condition from the address doesn't count as a filter that the user has set, but 待销售 from
  // the menu does.
  await expect.element(filter).not.toHaveClass('filtered')
  await page.getByText('车辆状态').last().click()
  await page.getByRole('menuitem', { name: '待销售' }).click()
  await expect.element(filter).toHaveClass('filtered')
})

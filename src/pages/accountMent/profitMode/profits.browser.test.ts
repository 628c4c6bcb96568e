/*
 * Opens the list and the detail page of car profits in the running app. The first test replaces
 * the answer of the list and looks only at the filters it is asked with, as they build up from the
 * address, a menu and the filter page. The second goes through orders of three states and reads
 * the heading of their figures.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { answerInstead, openApp } from '@tests/app'
import { opens, tap } from '@tests/form'
import { carList, type CarProfitFilter } from '@/api/bookkeeping'
import { reLaunch } from '@/platform/pages'

const folder = '/pages/accountMent/profitMode'

test('the month of a chart, periods and filter page narrow the list together; a reset keeps the periods', async () => {
  const asked: CarProfitFilter[] = []
  answerInstead(carList, (filter) => {
    asked.push(filter)
    return { content: [], totalElements: 0 }
  })
  // Compares the latest request only, and polls because it follows a tap with some delay. Fields
  // that are not named are not compared.
  const asks = (filter: Partial<CarProfitFilter>) => expect.poll(() => asked.at(-1)).toMatchObject(filter)
  const month = { beginSellTimeDay: '2026-08-01', endSellTimeDay: '2026-08-31' }

  await openApp(`${folder}/list?startDate=2026-08-01&endDate=2026-08-31`)
  await asks({ ...month, createSearch: 'ALL', sellSearch: 'ALL', colorList: [] })

  await tap('创建时间')
  await page.getByRole('menuitem', { name: '近一年' }).click()
  const period = { createSearch: 'PAST_YEAR', typList: ['PAST_YEAR'], sellSearch: 'ALL' }
  await asks({ ...month, ...period })

  await tap('筛选')
  await page.getByRole('checkbox', { name: '黑色' }).click()
  await tap('确定')
  await asks({ ...month, ...period, colorList: ['03'] })

  await tap('筛选')
  await opens('pages/accountMent/profitMode/queryPages')
  await tap('重置')
  await tap('确定')
  // The month from the chart sits in fields of the filter page, so the reset empties it, while the
  // period from the menu stays.
  await asks({ ...period, beginSellTimeDay: '', endSellTimeDay: '', colorList: [] })
})

test('a car tells its real profit once it is sold, the estimated one before, and none without a price', async () => {
  await openApp('/pages/index/index')
  const shown: Record<string, string> = { '14': '销售毛利', '09': '预估毛利', '03': '结余' }
  for (const [ordSts, label] of Object.entries(shown)) {
    // The store must hold an order of each state for this company, otherwise reading carOrderNo
    // throws.
    const { carOrderNo } = orders.find((order) => order.compId === 'C1001' && order.ordSts === ordSts)!
    await reLaunch(`${folder}/detail`, { carOrderNo })
    const figures = () => document.querySelector('.page.shown .page-card:nth-of-type(2)')?.textContent?.trim()
    await expect.poll(figures).toMatch(new RegExp(`^${label}`))
  }
  // The loop ends on the order with state 03, so it is that one's page which is tapped.
  await tap(/^订单信息/)
  await opens('pages/viewDetails/index')
})

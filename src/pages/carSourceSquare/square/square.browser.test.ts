/*
 * Tests the list page of the market with its tabs: taking down and changing own cars, searching,
 * the consent needed to see other companies' cars, and the note about a call. Some tests read or
 * change the sample backend's sources directly, others replace an answer to record queries or
 * switch a setting while the app stays open.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { sources } from '@backend/market/sources'
import { answerInstead, openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { opens, tap } from '@tests/form'
import { type CarSourceQuery, chatRoomList, sourceInfoOtherList } from '@/api/carMarket'
import { queryConfigList } from '@/api/company'
import { navigateTo, userBack } from '@/platform/pages'

const list = 'pages/carSourceSquare/list'
const openTab = (name: string) => page.getByRole('tab', { name }).click()
const cards = page.getByRole('article')
const says = (text: string) => expect.element(page.getByText(text).last()).toBeVisible()

/**
 * A function, since the statuses change during the test and have to be read afresh.
 */
const ownSources = () => sources.filter(({ compId }) => compId === 'C1001')

test('one of the own cars is taken down, another one changed: the list shows both', async () => {
  await openApp(`/${list}`)
  await openTab('我的车源')
  const down = cards.filter({ has: page.getByRole('button', { name: '下架车源' }) })
  // At least two are needed: one is taken down, and another that is still up is opened afterwards.
  await expect.poll(() => down.all().length).toBeGreaterThan(1)
  const [before, offered] = [down.all().length, ownSources().filter(({ status }) => status === 'UP').length]

  await down.first().getByRole('button').click()
  await says('确定要下架此车源吗？')
  await tap('确定')
  await says('下架成功')
  // The locator asks for the button 下架车源, so a card drops out of it once its car is down, even if
  // it stays in the list.
  expect(down.all()).toHaveLength(before - 1)
  expect(ownSources().filter(({ status }) => status === 'UP')).toHaveLength(offered - 1)

  await down.first().click()
  await opens('pages/carSourceSquare/carDetail')
  // All own sources get the price, so it doesn't matter which one was opened.
  for (const source of ownSources()) source.price = '1234.5'
  await userBack()
  await says('1,234.50万元')
})

test('what is looked for counts in each tab', async () => {
  const asked: CarSourceQuery[] = []
  // Notes the query and answers with an empty page. The tab 推荐车源 asks through another call, so its
  // queries aren't counted.
  const take = (query: CarSourceQuery) => (asked.push(query), { content: [] })
  answerInstead(sourceInfoOtherList, take)
  answerInstead(chatRoomList, take)
  await openApp(`/${list}`)
  await page.getByPlaceholder('品牌/车型').fill('奥迪')
  await tap('筛选')
  await opens('pages/queryPages/index')
  await page.getByPlaceholder('最大值').first().fill('30')
  await tap('确认')
  await opens(list)
  await openTab('全部车源')
  await tap('排序')
  await page.getByText('销售价格').click()
  await openTab('消息')
  // The three are the first load of 全部车源, its reload after sorting, and the load of 消息.
  await expect.poll(() => asked.length).toBe(3)
  const wanted = { pageNum: 1, pageSize: 10, carInfo: '奥迪', priceEnd: '30', sortMtd: 'DESC' }
  // Only the first query still has the sort field from before the choice; search text, highest
  // price and chosen sorting must carry over to the next tab.
  expect(asked).toMatchObject(['up_time', 'PC', 'PC'].map((sortField) => ({ ...wanted, sortField })))
})

test('the cars of others are for companies that share theirs, as soon as they do', async () => {
  await openApp('/pages/index/index', { as: 'standard' })
  await navigateTo(`/${list}`)
  await openTab('全部车源')
  await says('我们需要您的授权')
  // Without this wait the list could be empty merely because its answer is still on the way.
  await callsDone()
  expect(cards.all()).toHaveLength(0)
  await userBack()

  // The setting changes while the app is running, so opening the list again must be enough to
  // notice it.
  answerInstead(queryConfigList, () => [{ typNm: 'SHARE_CAR_SOURCE_FLAG', configVal: 'Y' }])
  await navigateTo(`/${list}`)
  await openTab('全部车源')
  await expect.poll(() => cards.all().length).toBeGreaterThan(0)
})

test('a call is noted among the messages', async () => {
  const dialled = vi.spyOn(window, 'open').mockReturnValue(null)
  onTestFinished(() => dialled.mockRestore())
  await openApp('/pages/carSourceSquare/messageDetail?roomNo=DH1001')
  const calls = page.getByText('发起电话联系')
  await expect.poll(() => calls.all().length).toBeGreaterThan(0)
  // The room has calls from the start, so the test compares counts instead of looking for the
  // text.
  const before = calls.all().length
  await tap('电话联系')
  await expect.poll(() => calls.all().length).toBe(before + 1)
  expect(dialled).toHaveBeenCalledExactlyOnceWith(expect.stringMatching(/^tel:\d+$/), '_self')
})

/*
 * Checks the search page from the side of a list that asks it for a term. The history is put into
 * storage first, the page is then used, and both the answer and the stored history are compared.
 */
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { openView } from '@tests/app'
import { opens } from '@tests/form'
import { ask } from '@/platform/pages'
import { getStorage, setStorage } from '@/platform/storage'

const listKey = 'searchPage_searchList_orderSearch'
const terms = Array.from({ length: 52 }, (_, index) => `词${index}`)

const search = () => ask('/pages/searchPage/searchPage', { searchType: 'orderSearch' })

/**
 * The pending answer is wrapped in an object, because an async function that returned the bare
 * promise would wait until a term had been chosen.
 */
async function openSearch(history: string[]) {
  await openView(() => '订单列表')
  setStorage(listKey, history)
  const term = search()
  await opens('pages/searchPage/searchPage')
  return { term }
}

test('a term is handed to the list and leads the history, which forgets the oldest', async () => {
  const { term } = await openSearch(terms)
  await page.getByRole('button', { name: '搜索', exact: true }).click()
  await page.getByPlaceholder('品牌车型/VIN/姓名/编码/车牌').fill('帕萨特 ')
  await userEvent.keyboard('{Enter}')
  expect(await term).toBe('帕萨特 ')
  // The history stays at 52 entries: the new term and 词0 to 词50, while 词51 drops out. The trailing
  // blank is kept.
  expect(getStorage(listKey)).toEqual(['帕萨特 ', ...terms.slice(0, 51)])
})

test('an earlier term moves to the front, and the history can be cleared', async () => {
  await openSearch(['甲', '乙'])
  await page.getByRole('radio', { name: '乙' }).click()
  await expect.element(page.getByText('订单列表')).toBeVisible()
  expect(getStorage(listKey)).toEqual(['乙', '甲'])
  void search()
  await page.getByRole('button', { name: '清除历史' }).click()
  await expect.element(page.getByText('历史搜索:')).not.toBeInTheDocument()
  expect(getStorage(listKey)).toEqual([])
})

/*
 * Drives the head of a list together with its rows in a browser and checks which queries go out.
 * Both share one useFilteredList, whose fetch notes each query in `asked` before it returns
 * made-up payments. The filter and search pages are bare texts that pass their answer function out
 * to this file, so a test can answer in place of a user. Each test has to call openList first,
 * which empties `asked` and sets `list`.
 */
import { type Component, defineComponent, h } from 'vue'
import { beforeEach, expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { openView } from '@tests/app'
import { type FilteredList, useFilteredList } from '@/composables/useFilteredList'
import { ask, navigateBack, navigateTo, topPage, useAnswer, usePage, userBack } from '@/platform/pages'
import { setView } from '@/platform/pages/views'
import CarList from '../car-list/car-list.vue'
import CarListHead from './car-list-head.vue'

/**
 * Shared by the list and by the expected queries, which holds only as long as nothing writes into
 * it.
 */
const empty = { kindList: [] as string[], ageFrom: '', ageTo: '' }
const filterPage = '/pages/queryPages/index'
const other = '/pages/user/set/set'

/**
 * The kind of field decides how a choice is stored: kindList becomes ['FEE'], ageFrom the text
 * '15'. `also` sets ageTo along with it.
 */
const head = {
  search: '车架号',
  unit: '个',
  tabs: [
    { name: '付款中', value: 'P' },
    { name: '已付款', value: 'S' },
  ],
  menus: [
    { title: '付款类型', field: 'kindList', options: { '': '全部', CAR: '购车付款', FEE: '费用付款' } },
    { title: '库龄', field: 'ageFrom', options: { 0: '15天内', 15: '15天以上' }, also: () => ({ ageTo: '30' }) },
  ],
  sorts: { fields: [{ name: '金额', value: 'AMT' }], directions: [{ name: '升序', value: 'ASC' }] },
}

/** what the back end was asked for, newest last */
let asked: unknown[]
/**
 * This and `answer` are set when the filter or search page is set up, so a test waits for the text
 * of that page before it uses them.
 */
let handedOver: unknown
let answer: (choice: unknown) => Promise<void>
let list: FilteredList<{ name: string }, typeof empty, string>

/** Opens a list of 23 payments in each tab. */
async function openList(searchType?: string) {
  asked = []
  const View = defineComponent(() => {
    list = useFilteredList({
      async fetch({ page: { pageNum }, ...query }) {
        asked.push({ pageNum, ...query })
        // Pages 1 and 2 have ten rows and page 3 the last three, 23 in all. Names such as S1-0
        // tell the tab, page and row.
        const content = Array.from({ length: pageNum === 3 ? 3 : 10 }, (_, row) => ({
          name: `${query.tab}${pageNum}-${row}`,
        }))
        return { content, totalElements: 23 }
      },
      tab: 'P',
      filter: empty,
      searchType,
      filterPage: (filter) =>
        ask(filterPage, { queyType: '' }, { filter } as never) as Promise<typeof empty | undefined>,
    })
    return () => [
      h(CarListHead as Component, { list, ...head }),
      h(CarList<{ name: string }>, { list }, ({ row }: { row: { name: string } }) =>
        h('p', { style: 'height: 120px' }, row.name),
      ),
    ]
  })
  await openView(View)
  // Waiting for the first row makes sure that the first query is already in `asked`.
  await row('P1-0').toBeVisible()
}

const row = (name: string) => expect.element(page.getByText(name, { exact: true }))
const button = (name: string) => page.getByRole('button', { name, exact: true })
const start = { pageNum: 1, tab: 'P', search: '', sort: { sortBy: '', sortOrder: '' }, filter: empty }
/**
 * Polls, because a query may go out only some time after the tap.
 */
const lastAsked = () => expect.poll(() => asked.at(-1))

const answering = (text: string) =>
  defineComponent(() => {
    handedOver = usePage().handedOver
    answer = useAnswer<never>() as unknown as typeof answer
    return () => text
  })

beforeEach(() => {
  setView(filterPage.slice(1), answering('筛选页'))
  setView('pages/searchPage/searchPage', answering('搜索页'))
  setView(other.slice(1), () => '付款详情')
})

test('every way to narrow or sort starts the list again, and further pages belong to the same query', async () => {
  await openList()
  await row('共找到23个').toBeVisible()
  expect(asked).toEqual([start])
  // Typing alone changes no query: next() still asks for page 2 with an empty search. Enter then
  // starts again at page 1, with the blank cut off.
  await page.getByPlaceholder('车架号').fill('LSV ')
  await list.next()
  expect(asked.at(-1)).toEqual({ ...start, pageNum: 2 })
  await userEvent.keyboard('{Enter}')
  await lastAsked().toEqual({ ...start, search: 'LSV' })

  await button('付款类型').click()
  await page.getByText('费用付款').click()
  const fees = { ...start, search: 'LSV', filter: { ...empty, kindList: ['FEE'] } }
  await lastAsked().toEqual(fees)
  await button('清空搜索').click()
  await lastAsked().toEqual({ ...fees, search: '' })
  // The menu now bears the name of its choice. 全部 has the empty code and brings back the empty
  // list.
  await button('费用付款').click()
  await page.getByText('全部').click()
  await button('库龄').click()
  await page.getByText('15天以上').click()
  const old = { ...start, filter: { ...empty, ageFrom: '15', ageTo: '30' } }
  await lastAsked().toEqual(old)

  await button('排序').click()
  await page.getByText('升序').click()
  // Only a direction was chosen, so sortBy stays empty.
  await lastAsked().toEqual({ ...old, sort: { sortBy: '', sortOrder: 'ASC' } })
  await page.getByRole('tab', { name: '已付款' }).click()
  await row('S1-0').toBeVisible()
  // The opening, the further page and seven changes: search, kind, cleared search, all kinds, age,
  // direction and tab. A tap that asked twice would show here.
  expect(asked).toHaveLength(9)
})

test('a filter counts once it is answered, and nothing is asked for with the old one then', async () => {
  await openList()
  await button('筛选').click()
  await row('筛选页').toBeVisible()
  expect(handedOver).toEqual({ filter: empty })
  const filter = { ...empty, ageFrom: '7' }
  await answer(filter)
  await lastAsked().toEqual({ ...start, filter })
  // One query from the opening and one from the answer. A third would mean that the way back had
  // asked with the old filter first.
  expect(asked).toHaveLength(2)

  await button('筛选').click()
  await row('筛选页').toBeVisible()
  // Leaving the filter page without an answer still asks again and keeps the last filter, and so
  // does coming back from any other page.
  await navigateBack()
  await expect.poll(() => asked).toHaveLength(3)
  await navigateTo(other)
  await navigateBack()
  await expect.poll(() => asked).toHaveLength(4)
  expect(asked.at(-1)).toEqual({ ...start, filter })
})

test('the same search once more asks whether something is new', async () => {
  await openList('orderSearch')
  // The opening made the first call, so the two equal searches must bring the count to 2 and then
  // 3.
  for (const calls of [2, 3]) {
    // Not awaited, since the answer it waits for is given only below.
    void list.openSearch!()
    await row('搜索页').toBeVisible()
    await answer('LSV')
    await expect.poll(() => asked).toHaveLength(calls)
    expect(asked.at(-1)).toEqual({ ...start, search: 'LSV' })
  }
})

test('the way back closes an open menu before it leaves the page', async () => {
  await openList()
  const { id } = topPage.value!
  for (const [menu, option] of [
    ['付款类型', '购车付款'],
    ['排序', '升序'],
  ] as const) {
    await button(menu).click()
    await row(option).toBeVisible()
    await userBack()
    // The option may be gone from the document or just hidden: query() then gives null or
    // checkVisibility() false, and both pass.
    await expect.poll(() => page.getByText(option).query()?.checkVisibility()).toBeFalsy()
  }
  // The same id shows that both steps back were spent on the menus and the page was never left.
  expect(topPage.value!.id).toBe(id)
})

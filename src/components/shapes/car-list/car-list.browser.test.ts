import { defineComponent, h } from 'vue'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import { Refusal } from '@/api/refusal'
import type { PageOf, PageRequest } from '@/api/paging'
import { usePagedList, type PagedList } from '@/composables/usePagedList'
import { navigateBack, navigateTo } from '@/platform/pages'
import CarList from './car-list.vue'

interface Car {
  vinNo: string
  name: string
}

const stock = (count: number, name = '帕萨特'): Car[] =>
  Array.from({ length: count }, (_, index) => ({ vinNo: `${name}${index + 1}`, name: `${name} ${index + 1}号` }))

const pageOf = (rows: Car[], { pageNum, pageSize }: PageRequest): PageOf<Car> => ({
  content: rows.slice((pageNum - 1) * pageSize, pageNum * pageSize),
  totalElements: rows.length,
})

/** Opens a list over a back end that the test may change at any time. */
async function openList(loads?: 'onShow') {
  const asked: number[] = []
  const server = { asked, answer: (request: PageRequest): unknown => pageOf(stock(23), request) }
  const reply = async (request: PageRequest) => {
    asked.push(request.pageNum)
    return (await server.answer(request)) as PageOf<Car>
  }
  let list!: PagedList<Car>
  const View = defineComponent(() => {
    list = usePagedList({ key: 'vinNo', fetch: reply, loads })
    return () =>
      h(CarList<Car>, { list, empty: '暂无车辆' }, ({ row }: { row: Car }) =>
        h('p', { style: 'height: 120px' }, row.name),
      )
  })
  await openView(View)
  return { server, list }
}

const scroller = () => document.querySelector('.page.shown .scroll')!
const scrollToEnd = () => scroller().scrollTo(0, scroller().scrollHeight)
const row = (name: string) => expect.element(page.getByText(name, { exact: true }))
const after = (delay: number, rows: Car[]) => () =>
  new Promise((resolve) => setTimeout(resolve, delay, { content: rows, totalElements: rows.length }))
const refuse = () => Promise.reject(new Refusal('网络异常'))

test('loads page by page as the user scrolls, up to the last row', async () => {
  const { server, list } = await openList()
  await row('帕萨特 10号').toBeInTheDocument()
  expect(server.asked).toEqual([1])
  scrollToEnd()
  await row('帕萨特 20号').toBeInTheDocument()
  scrollToEnd()
  await row('没有更多了').toBeInTheDocument()
  expect(server.asked).toEqual([1, 2, 3])
  expect([list.rows.length, list.total]).toEqual([23, 23])
})

test('a page that fails keeps the rows, and the next pull asks for it again', async () => {
  const { server } = await openList()
  await row('帕萨特 10号').toBeInTheDocument()
  const { answer } = server
  server.answer = refuse
  scrollToEnd()
  await row('加载失败，点击重试').toBeInTheDocument()
  expect(server.asked).toEqual([1, 2])
  server.answer = answer
  scrollToEnd()
  document.querySelector('.rows')!.dispatchEvent(new Event('touchstart', { bubbles: true }))
  await row('帕萨特 11号').toBeInTheDocument()
  expect(server.asked).toEqual([1, 2, 2])
})

test('a reload that fails keeps the earlier rows and says so; without any there is only the way to try again', async () => {
  const { server, list } = await openList()
  await row('帕萨特 1号').toBeVisible()
  const { answer } = server
  server.answer = refuse
  await list.reload()
  await row('帕萨特 1号').toBeVisible()
  server.answer = () => ({ content: [] })
  await page.getByRole('button', { name: '刷新失败，点击重试' }).click()
  await row('暂无车辆').toBeVisible()

  server.answer = refuse
  await list.reload()
  server.answer = answer
  await page.getByRole('button', { name: '重新加载' }).click()
  await row('帕萨特 1号').toBeVisible()
})

test('rows stay until the newest query is answered, and older answers are dropped', async () => {
  const { server, list } = await openList()
  await row('帕萨特 10号').toBeInTheDocument()
  scroller().scrollTop = 500

  server.answer = after(200, stock(3, '朗逸'))
  const late = list.reload()
  server.answer = after(100, stock(9, '途观'))
  const newest = list.reload()
  await row('帕萨特 5号').toBeVisible()
  await Promise.all([newest, late])
  await row('途观 1号').toBeVisible()
  expect(scroller().scrollTop).toBe(0)
  expect(list.total).toBe(9)
})

test('a car added meanwhile shows no row twice', async () => {
  const { server, list } = await openList()
  await row('帕萨特 10号').toBeInTheDocument()
  server.answer = (request) => pageOf([...stock(1, '途观'), ...stock(23)], request)
  await list.next()
  expect(list.rows.map(({ name }) => name)).toEqual(stock(19).map(({ name }) => name))
})

test('cars that have gone meanwhile leave no other out', async () => {
  const { server, list } = await openList()
  await row('帕萨特 10号').toBeInTheDocument()
  server.answer = (request) => pageOf(stock(23).slice(2), request)
  await list.next()
  await list.next()
  expect(list.rows).toEqual(stock(23))
})

test('one row is refreshed alone', async () => {
  const { list } = await openList()
  await row('帕萨特 2号').toBeVisible()
  const found = [stock(1)[0], { vinNo: '帕萨特2', name: '已售出' }]
  await list.replace('帕萨特2', async () => ({ content: found }))
  await row('已售出').toBeVisible()
  await row('帕萨特 1号').toBeVisible()
  expect(list.rows).toHaveLength(10)
})

test('a list may load anew each time its page shows', async () => {
  const { server } = await openList('onShow')
  await row('帕萨特 1号').toBeVisible()
  await navigateTo('/pages/login/index')
  await navigateBack()
  await expect.poll(() => server.asked).toEqual([1, 1])
})

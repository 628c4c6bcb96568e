/*
 * Mounts a paged list over an answer function that the tests swap, and checks how rows, total and
 * scroll position fare while the data behind them changes. A test opens the list first, waits for
 * a row to be drawn, then puts a new answer in place before the scroll, reload or navigation that
 * asks for it. Requests are recorded on the way, so a test can also tell which pages were asked
 * for and how large they were.
 */
import { defineComponent, h } from 'vue'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import { Refusal } from '@/api/refusal'
import type { PageOf, PageRequest } from '@/api/paging'
import { usePagedList, type PagedList } from '@/composables/usePagedList'
import { navigateBack, navigateTo } from '@/platform/pages'
import CarList from './car-list.vue'

/**
 * The list is keyed by vinNo, while the tests find rows on screen by name.
 */
interface Car {
  vinNo: string
  name: string
}

/**
 * Counts from 1, so a shorter stock is the start of a longer one of the same name, and stocks of
 * different names share no key.
 */
const stock = (count: number, name = '帕萨特'): Car[] =>
  Array.from({ length: count }, (_, index) => ({ vinNo: `${name}${index + 1}`, name: `${name} ${index + 1}号` }))

/**
 * pageNum starts at 1: of 23 rows in pages of 10, page 3 is slice(20, 30), the last 3, with a
 * total of 23. A page past the end is empty.
 */
const pageOf = (rows: Car[], { pageNum, pageSize }: PageRequest): PageOf<Car> => ({
  content: rows.slice((pageNum - 1) * pageSize, pageNum * pageSize),
  totalElements: rows.length,
})

/** Opens a list over a back end that the test may change at any time. */
async function openList(pageSize?: number) {
  // Filled before the answer is awaited, so requests that fail are counted too.
  const asked: number[] = []
  const sizes: number[] = []
  const server = { asked, sizes, answer: (request: PageRequest): unknown => pageOf(stock(23), request) }
  const reply = async (request: PageRequest) => {
    asked.push(request.pageNum)
    sizes.push(request.pageSize)
    // Looked up at each request, so a swapped answer holds from the next request on. It may be a
    // plain page or a promise, and a rejection reaches the list.
    return (await server.answer(request)) as PageOf<Car>
  }
  // Set while View is being set up, so it can be used only after openView has mounted it.
  let list!: PagedList<Car>
  const View = defineComponent(() => {
    list = usePagedList({ key: 'vinNo', fetch: reply, pageSize })
    return () => [
      h(CarList<Car>, { list, empty: '暂无车辆' }, ({ row }: { row: Car }) =>
        h('p', { style: 'height: 120px' }, row.name),
      ),
      // Room for the page's buttons.
      h('div', { style: 'height: 65px' }),
    ]
  })
  await openView(View)
  return { server, list }
}

const scroller = () => document.querySelector('.page.shown .scroll')!
const scrollToEnd = () => scroller().scrollTo(0, scroller().scrollHeight)
const row = (name: string) => expect.element(page.getByText(name, { exact: true }))
/**
 * Gives an answer, not a promise: the delay runs from the request. It ignores the page asked for
 * and counts its rows as the whole list.
 */
const after = (delay: number, rows: Car[]) => () =>
  new Promise((resolve) => setTimeout(resolve, delay, { content: rows, totalElements: rows.length }))
const refuse = () => Promise.reject(new Refusal('网络异常'))

test('loads page by page as the user scrolls, up to the last row', async () => {
  const { server, list } = await openList()
  await row('帕萨特 10号').toBeInTheDocument()
  expect(server.asked).toEqual([1])
  const { answer } = server
  // The delay keeps page 2 pending while the scroll position is noted. The empty page from the
  // timer is dropped in favour of the real answer.
  server.answer = (request) => after(300, [])().then(() => answer(request))
  scrollToEnd()
  const { scrollTop } = scroller()
  await row('帕萨特 20号').toBeInTheDocument()
  // One frame gives a shift of the scroll position time to show; rows added below must not move
  // the reader.
  await new Promise(requestAnimationFrame)
  expect(scroller().scrollTop).toBe(scrollTop)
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
  // scrollTo raises no touch events, so the finger is sent by hand. It has to bubble to reach a
  // listener further up.
  document.querySelector('.rows')!.dispatchEvent(new Event('touchstart', { bubbles: true }))
  await row('帕萨特 11号').toBeInTheDocument()
  // Page 2 comes twice because a failure doesn't use up its number; otherwise rows 11 to 20 would
  // be left out.
  expect(server.asked).toEqual([1, 2, 2])
})

test('a reload that fails keeps the earlier rows and says so; without any there is only the way to try again', async () => {
  const { server, list } = await openList()
  await row('帕萨特 1号').toBeVisible()
  const { answer } = server
  server.answer = refuse
  // The refusal doesn't reject this promise, or the test would end here; it shows only in what the
  // list draws.
  await list.reload()
  await row('帕萨特 1号').toBeVisible()
  // An empty answer is a success: it replaces the earlier rows, which sets up the second half,
  // where a failure has no rows to keep.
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
  // Not awaited, so that two requests overlap: this one is answered after 200 ms, the newer one
  // after 100 ms.
  const late = list.reload()
  // The row that is being read is among the new ones too.
  server.answer = after(100, [...stock(8, '途观'), stock(4)[3]!])
  const newest = list.reload()
  await row('帕萨特 5号').toBeVisible()
  await Promise.all([newest, late])
  await row('途观 1号').toBeVisible()
  expect(scroller().scrollTop).toBe(0)
  // 8 new rows and the one kept make 9; a total of 3 would mean that the late answer had won.
  expect(list.total).toBe(9)
})

test('a car added meanwhile shows no row twice', async () => {
  const { server, list } = await openList()
  await row('帕萨特 10号').toBeInTheDocument()
  server.answer = (request) => pageOf([...stock(1, '途观'), ...stock(23)], request)
  await list.next()
  // With one car added in front, page 2 starts at 10号 again. That repeat is dropped by its key,
  // which leaves 10 + 9 = 19 rows.
  expect(list.rows.map(({ name }) => name)).toEqual(stock(19).map(({ name }) => name))
})

test('cars that have gone meanwhile leave no other out', async () => {
  const { server, list } = await openList()
  await row('帕萨特 10号').toBeInTheDocument()
  server.answer = (request) => pageOf(stock(23).slice(2), request)
  await list.next()
  await list.next()
  // Page 2 of the shortened list starts at 13号, so going by page numbers alone would skip 11号 and
  // 12号. The two that have gone stay in the rows.
  expect(list.rows).toEqual(stock(23))
})

test('on the way back the rows are read again, and the reader keeps his place', async () => {
  const { server, list } = await openList()
  await row('帕萨特 10号').toBeInTheDocument()
  await list.next()
  const read = page.getByText('帕萨特 15号')
  read.element().scrollIntoView()
  const place = () => read.element().getBoundingClientRect().top
  const before = place()
  server.answer = (request) => pageOf([...stock(2, '途观'), ...stock(23).slice(0, 22)], request)
  await navigateTo('/pages/user/set/set')
  await navigateBack()
  await expect.poll(() => list.rows[0]?.name).toBe('途观 1号')
  // Two rows have come in above, so the scroll offset must grow by their height for the row to
  // stay within half a pixel of its place.
  await expect.poll(place).toBeCloseTo(before, 0)
  while (list.state === 'more') await list.next()
  expect(list.rows).toEqual([...stock(2, '途观'), ...stock(22)])
})

test('new rows push none off the end, where the reader may be', async () => {
  const { server, list } = await openList()
  await row('帕萨特 10号').toBeInTheDocument()
  server.answer = (request) => pageOf([...stock(25, '途观'), ...stock(23)], request)
  await list.refresh()
  // The ten rows shown before now stand at places 26 to 35, so reading only ten again would lose
  // them.
  expect(list.rows.slice(0, 35)).toEqual([...stock(25, '途观'), ...stock(10)])
})

test('at the start of the list, what was added meanwhile comes into sight', async () => {
  const { server } = await openList()
  await row('帕萨特 1号').toBeVisible()
  server.answer = (request) => pageOf([...stock(1, '途观'), ...stock(22)], request)
  await navigateTo('/pages/user/set/set')
  await navigateBack()
  await row('途观 1号').toBeInTheDocument()
  expect(scroller().scrollTop).toBe(0)
})

test('far down, only the rows around the reader are read again', async () => {
  const { server, list } = await openList()
  server.answer = (request) => pageOf(stock(400), request)
  await list.reload()
  while (list.rows.length < 250) await list.next()
  server.answer = (request) =>
    pageOf(
      stock(400).map((car, place) => ({ ...car, name: `${place} 已售` })),
      request,
    )
  page.getByText('帕萨特 199号').element().scrollIntoView()
  await list.refresh()
  // Some 250 rows are loaded, yet no single request may ask for more than 100.
  expect(Math.max(...server.sizes)).toBeLessThanOrEqual(100)
  // Places count from 0, so 199号 has become 198 已售, while the first row, far from the reader,
  // keeps its old name.
  await row('198 已售').toBeInTheDocument()
  expect(list.rows[0]).toEqual(stock(1)[0])
})

// The numbers are the rows loaded before the refresh and the row scrolled to. In the last case
// places 148 and 149 are the last two of the 150 loaded.
test.each([
  ['two new ones', 120, 30, (cars: Car[]) => [...stock(2, '途观'), ...cars]],
  ['two new ones', 250, 180, (cars: Car[]) => [...stock(2, '途观'), ...cars]],
  ['two gone from the start', 250, 180, (cars: Car[]) => cars.slice(2)],
  [
    'two gone from the end of what is shown',
    150,
    30,
    (cars: Car[]) => cars.filter((_, place) => place < 148 || place > 149),
  ],
])('%s among %d rows leave out no other, read at the %dth', async (_, shown, reader, change) => {
  const { server, list } = await openList()
  server.answer = (request) => pageOf(stock(300), request)
  await list.reload()
  while (list.rows.length < shown) await list.next()
  page.getByText(`帕萨特 ${reader}号`, { exact: true }).element().scrollIntoView()
  const now = change(stock(300))
  server.answer = (request) => pageOf(now, request)
  await list.refresh()
  expect(list.total).toBe(now.length)
  while (list.state !== 'end') await list.next()
  const names = list.rows.map(({ name }) => name)
  expect(new Set(names).size).toBe(names.length)
  // Only cars that are still in stock must be listed; those that have gone may linger without
  // failing the test.
  expect(stock(300).filter((car) => now.some(({ vinNo }) => vinNo === car.vinNo) && !names.includes(car.name))).toEqual(
    [],
  )
})

test('one that goes after others have come leaves no other out', async () => {
  const { server, list } = await openList()
  server.answer = (request) => pageOf(stock(300), request)
  await list.reload()
  while (list.rows.length < 150) await list.next()
  const more = [...stock(10, '途观'), ...stock(300)]
  server.answer = (request) => pageOf(more, request)
  await list.refresh()
  // Place 120 is 111号 behind the ten new ones, among rows already loaded. All later rows move up
  // by one, so the next page by number would skip a row.
  server.answer = (request) => pageOf(more.toSpliced(120, 1), request)
  while (list.state !== 'end') await list.next()
  // toSpliced leaves more unchanged, so the car that went is expected in the rows as well.
  expect(more.filter((car) => !list.rows.some(({ vinNo }) => vinNo === car.vinNo))).toEqual([])
})

test('the reader keeps his place at the end of as many rows as are read at once', async () => {
  const { server, list } = await openList()
  server.answer = (request) => pageOf(stock(300), request)
  await list.reload()
  while (list.rows.length < 100) await list.next()
  const read = page.getByText('帕萨特 98号', { exact: true })
  read.element().scrollIntoView()
  const place = () => read.element().getBoundingClientRect().top
  const before = place()
  // Three new rows push 98号 to place 101, just beyond the first hundred.
  server.answer = (request) => pageOf([...stock(3, '途观'), ...stock(300)], request)
  await list.refresh()
  await expect.poll(place).toBeCloseTo(before, 0)
})

test.each([
  [250, 3],
  [5, 300],
])('a search that has failed over %d rows is asked again on the way back', async (shown, found) => {
  const { server, list } = await openList()
  server.answer = (request) => pageOf(stock(shown), request)
  await list.reload()
  while (list.rows.length < shown) await list.next()
  page
    .getByText(`帕萨特 ${shown - 2}号`)
    .element()
    .scrollIntoView()
  server.answer = refuse
  await list.reload()
  await row('刷新失败，点击重试').toBeInTheDocument()
  server.answer = (request) => pageOf(stock(found, '途观'), request)
  await list.refresh()
  // The old rows belong to an earlier search, so none may remain. Reading starts at the top: all 3
  // found in the first case, 100 of 300 in the second.
  expect(list.rows).toEqual(stock(found, '途观').slice(0, 100))
})

test('a list that came as one page is read again as one', async () => {
  const { server, list } = await openList(1000)
  server.answer = (request) => pageOf(stock(300), request)
  await list.reload()
  server.answer = (request) => pageOf(stock(299), request)
  await list.refresh()
  // The single page of 1000 held all 300 rows, so reading it again must drop the one that went and
  // still know that the end is reached.
  expect([list.rows, list.state]).toEqual([stock(299), 'end'])
})

test('rows without their key are never taken for each other', async () => {
  const { server, list } = await openList()
  // vinNo is undefined in all of them; compared as a key, it would make 23 rows look like one.
  const unnumbered = stock(23).map(({ name }) => ({ name }) as Car)
  server.answer = (request) => pageOf(unnumbered, request)
  await list.reload()
  await list.next()
  await list.refresh()
  await list.next()
  expect(list.rows).toEqual(unnumbered)
  await row('帕萨特 23号').toBeInTheDocument()
})

test('what is read again comes too late once the user has started anew', async () => {
  const { server, list } = await openList()
  await row('帕萨特 1号').toBeVisible()
  server.answer = after(200, stock(3, '朗逸'))
  const late = list.refresh()
  server.answer = after(100, stock(9, '途观'))
  // The reload is answered first, with 9 rows; the 3 rows of the earlier refresh arrive 100 ms
  // later and must not replace them.
  await Promise.all([late, list.reload()])
  expect(list.rows).toEqual(stock(9, '途观'))
})

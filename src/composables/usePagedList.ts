import { onBeforeMount, reactive } from 'vue'
import type { PageOf, PageRequest } from '@/api/paging'
import { reportFault } from '@/api/refusal'
import { onPullDownRefresh, onShow } from '@/platform/pages'

/** One page of rows, or the whole list where the back end knows no pages. */
export type Answer<T> = PageOf<T> | T[] | null | undefined

export type RowOf<A> = NonNullable<A> extends PageOf<infer T extends object> | (infer T extends object)[] ? T : never

export interface ListOptions<T> {
  /** field that tells the rows apart; `replace` needs it */
  key?: keyof NoInfer<T> & string
  pageSize?: number
  /** when the list loads by itself: as the page opens, each time the page shows, or only when `reload` is called */
  loads?: 'onOpen' | 'onShow' | 'onCall'
}

interface Options<A, T> extends ListOptions<T> {
  /** asks the back end for one page */
  fetch: (page: PageRequest) => Promise<A>
}

/** A list that loads page by page. `car-list` draws it. */
export interface PagedList<T> {
  rows: T[]
  /** how many rows the back end has */
  total: number
  /**
   * "reloading": the first page is on its way; "loading": a further one; "more": there may be another page;
   * "outdated": a reload has failed and the earlier rows stay
   */
  state: 'reloading' | 'loading' | 'more' | 'end' | 'failed' | 'outdated'
  key?: keyof T & string
  /** starts again at the first page; the rows stay until it has come */
  reload: () => Promise<void>
  /** loads the next page, or the failed one again */
  next: () => Promise<void>
  /** asks for one row alone and puts it in its place; answers the row, or nothing when the back end has none */
  replace: (key: unknown, fetchRow: () => Promise<Answer<T>>) => Promise<T | undefined>
}

const rowsOf = <T>(answer: Answer<T>) => (Array.isArray(answer) ? answer : (answer?.content ?? []))

/** Infinity where the back end doesn't tell. */
const totalOf = <T>(answer: Answer<T>) => (!Array.isArray(answer) && answer?.totalElements) || Infinity

export function usePagedList<A, T extends object = RowOf<A>>({
  fetch,
  key,
  pageSize = 10,
  loads = 'onOpen',
}: Options<A, T>): PagedList<T> {
  let nextPage = 1
  let newestQuery = 0
  /** as the back end told it last; a page that takes a row out lowers its own */
  let total = 0

  const list = reactive({
    rows: [],
    total: 0,
    state: 'reloading',
    key,
    reload: () => load((nextPage = 1)),
    next: async () => {
      if (['more', 'failed', 'outdated'].includes(list.state)) await load(nextPage)
    },
    replace,
  }) as PagedList<T>

  const isNew = (row: T) => !key || !list.rows.some((known) => known[key] === row[key])

  async function load(pageNum: number) {
    const query = ++newestQuery
    list.state = pageNum === 1 ? 'reloading' : 'loading'
    try {
      const answer = (await fetch({ pageNum, pageSize })) as Answer<T>
      // Where records have gone meanwhile, the first rows of this page are on the one before now.
      const hasMoved = key && pageNum > 1 && totalOf(answer) < total
      const before = hasMoved ? ((await fetch({ pageNum: pageNum - 1, pageSize })) as Answer<T>) : []
      if (query !== newestQuery) return
      list.rows.push(...rowsOf(before).filter(isNew))
      take(answer, pageNum)
    } catch (error) {
      reportFault(error)
      if (query === newestQuery) list.state = pageNum === 1 && list.rows.length ? 'outdated' : 'failed'
    }
  }

  function take(answer: Answer<T>, pageNum: number) {
    const rows = rowsOf(answer)
    // A record added meanwhile pushes the last rows of a page onto the next one.
    if (pageNum > 1) list.rows.push(...rows.filter(isNew))
    else list.rows = rows
    const isWhole = Array.isArray(answer)
    total = list.total = (!isWhole && answer?.totalElements) || list.rows.length
    list.state = isWhole || rows.length < pageSize ? 'end' : 'more'
    nextPage = pageNum + 1
  }

  async function replace(value: unknown, fetchRow: () => Promise<Answer<T>>) {
    const isIt = (row: T) => row[key!] === value
    const row = rowsOf(await fetchRow()).find(isIt)
    const position = list.rows.findIndex(isIt)
    if (row && position >= 0) list.rows[position] = row
    return row
  }

  onPullDownRefresh(list.reload)
  if (loads === 'onOpen') onBeforeMount(list.reload)
  if (loads === 'onShow') onShow(list.reload)
  return list
}

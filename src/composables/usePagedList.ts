import { onBeforeMount, reactive } from 'vue'
import type { PageOf, PageRequest } from '@/api/paging'
import { reportFault } from '@/api/refusal'
import { onPullDownRefresh, onRefused, onShow } from '@/platform/pages'

/** One page of rows, or the whole list where the back end knows no pages. */
export type Answer<T> = PageOf<T> | T[] | null | undefined

export type RowOf<A> = NonNullable<A> extends PageOf<infer T extends object> | (infer T extends object)[] ? T : never

export interface ListOptions<T> {
  /** field that tells the rows apart */
  key?: keyof NoInfer<T> & string
  pageSize?: number
  /** the first rows come when `reload` is called, not as the page opens */
  waits?: boolean
}

interface Options<A, T> extends ListOptions<T> {
  /** asks the back end for one page */
  fetch: (page: PageRequest, isFurther: boolean) => Promise<A>
  /** tells that something else is about to read the list again */
  rests?: () => boolean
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
  /**
   * reads once more what is shown, and around the reader only where that is too much; rows and reader keep their place.
   * It runs whenever the user comes back to the page, and after a refused change.
   */
  refresh: () => Promise<void>
  /** `car-list` hands over how to find the first row in sight */
  follow: (reader: () => T | undefined) => void
}

/** How many rows the back end has, as pages tell it: "…" until it has answered. */
export const countOf = ({ rows, state, total }: Pick<PagedList<unknown>, 'rows' | 'state' | 'total'>) =>
  rows.length || state === 'end' ? total : '…'

/** How many rows before and after the first one in sight are read with it. */
const [before, after] = [10, 20]

/** The largest page that holds the reader's row with those around it. */
function pageAround(seen: number, mostRows: number): PageRequest {
  for (let pageSize = mostRows; ; pageSize--) {
    const pageNum = Math.floor(Math.max(0, seen - before) / pageSize) + 1
    if (pageNum * pageSize >= seen + after) return { pageNum, pageSize }
  }
}

const rowsOf = <T>(answer: Answer<T>) => (Array.isArray(answer) ? answer : (answer?.content ?? []))

/** Whether no more rows follow. */
const isLast = <T>(answer: Answer<T>, pageSize: number) => Array.isArray(answer) || rowsOf(answer).length < pageSize

/** Infinity where the back end doesn't tell. */
const totalOf = <T>(answer: Answer<T>) => (!Array.isArray(answer) && answer?.totalElements) || Infinity

export function usePagedList<A, T extends object = RowOf<A>>({
  fetch,
  key,
  pageSize = 10,
  waits = false,
  rests = () => false,
}: Options<A, T>): PagedList<T> {
  /** No back end is asked for more rows at once, unless a page holds more. */
  const mostRows = Math.max(pageSize, 100)
  let rowInSight = (): T | undefined => undefined
  let nextPage = 1
  let newestQuery = 0
  let starts = 0
  let newestRefresh = 0
  /** as the back end told it last; a page that takes a row out lowers its own */
  let total = 0

  const list = reactive({
    rows: [],
    total: 0,
    state: 'reloading',
    key,
    reload() {
      starts++
      return load((nextPage = 1))
    },
    next: async () => {
      if (['more', 'failed', 'outdated'].includes(list.state)) await load(nextPage)
    },
    refresh,
    follow: (reader) => (rowInSight = reader),
  }) as PagedList<T>

  /** A row without its key is never taken for another one. */
  const keyOf = (row: T) => (key && row[key]) || row
  const placeOf = (row?: T) => list.rows.findIndex((known) => row && keyOf(known) === keyOf(row))
  const isNew = (row: T) => placeOf(row) < 0
  const placeInSight = () => list.rows.indexOf(rowInSight()!)

  async function load(pageNum: number) {
    const query = ++newestQuery
    list.state = pageNum === 1 ? 'reloading' : 'loading'
    try {
      const answer = (await fetch({ pageNum, pageSize }, pageNum > 1)) as Answer<T>
      // Where records have gone meanwhile, the first rows of this page are on the one before now.
      const hasMoved = key && pageNum > 1 && totalOf(answer) < total
      const before = hasMoved ? ((await fetch({ pageNum: pageNum - 1, pageSize }, true)) as Answer<T>) : []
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
    list.state = isLast(answer, pageSize) ? 'end' : 'more'
    nextPage = pageNum + 1
  }

  async function refresh() {
    if (list.state === 'reloading') return
    // Rows of a former query may only stay where all of them are read anew.
    if (list.state === 'outdated' && list.rows.length > mostRows) return list.reload()
    const count = Math.max(list.rows.length, 1)
    const [start, own] = [starts, ++newestRefresh]
    const whole = { pageNum: 1, pageSize: Math.min(Math.ceil(count / pageSize) * pageSize, mostRows) }
    let page = count > mostRows ? pageAround(placeInSight(), mostRows) : whole
    try {
      let answer = (await fetch(page, false)) as Answer<T>
      const larger = pageWithLast(answer, page)
      if (larger) answer = (await fetch((page = larger), false)) as Answer<T>
      // The user has started anew meanwhile, or come back once more.
      if (start === starts && own === newestRefresh) lay(answer, page)
    } catch (error) {
      reportFault(error)
    }
  }

  /**
   * New rows may have pushed the last one off the page, where the reader may be: a larger one then, or the one to which
   * his row has moved.
   */
  function pageWithLast(answer: Answer<T>, { pageNum, pageSize: size }: PageRequest) {
    const last = list.rows.at(-1)
    const isThere = !last || rowsOf(answer).some((row) => keyOf(row) === keyOf(last))
    if (!key || isThere || isLast(answer, size) || list.rows.length > size) return undefined
    const added = Math.max(totalOf(answer) - total, 1)
    const larger = size + Math.ceil(added / pageSize) * pageSize
    if (larger <= mostRows) return { pageNum, pageSize: larger }
    const seen = placeInSight()
    // Whoever reads the first row gets the newest, and whose search is only now answered its first rows.
    const hasMoved = seen > 0 && Number.isFinite(added) && list.state !== 'outdated'
    const page = pageAround(hasMoved ? seen + added : 0, mostRows)
    return page.pageNum === pageNum && page.pageSize === size ? undefined : page
  }

  /**
   * Puts rows that were read again in the place of the earlier ones. What came or went above has pushed some over the
   * ends of their page: its first and last row tell which, since any other may have moved.
   */
  function lay(answer: Answer<T>, page: PageRequest) {
    const rows = rowsOf(answer)
    const isWhole = Array.isArray(answer)
    const from = (page.pageNum - 1) * page.pageSize
    const end = from + page.pageSize
    const ends = isLast(answer, page.pageSize)
    const known = new Set(rows.map(keyOf))
    const isOther = (row: T) => !known.has(keyOf(row))
    const earlier = from ? list.rows.slice(0, Math.max(from, placeOf(rows[0]))).filter(isOther) : []
    const hasLater = !ends && list.rows.length > end
    const later = hasLater ? list.rows.slice(placeOf(rows.at(-1)) + 1 || end).filter(isOther) : []
    list.rows = isWhole ? rows : [...earlier, ...rows, ...later]
    list.total = (!isWhole && answer?.totalElements) || list.rows.length
    // Later rows are those of before, so the next page has to notice if one of them has gone.
    total = later.length ? Math.max(total, list.total) : list.total
    nextPage = Math.floor((from + rows.length + later.length) / pageSize) + 1
    if (list.state !== 'loading') list.state = ends ? 'end' : 'more'
  }

  onPullDownRefresh(list.reload)
  onShow(() => rests() || list.refresh())
  onRefused(list.refresh)
  if (!waits) onBeforeMount(list.reload)
  return list
}

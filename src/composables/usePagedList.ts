import { onBeforeMount, reactive } from 'vue'
import type { ResponseEnvelope } from '@/api/endpoint'
import type { PageOf, PageRequest } from '@/api/paging'
import { onPullDownRefresh, onShow } from '@/platform/pages'
import { toast } from '@/platform/toast'

type RowOf<Data> = Data extends PageOf<infer T extends object> ? T : never

interface Options<Data, T> {
  /** asks the back end for one page */
  fetch: (page: PageRequest) => Promise<ResponseEnvelope<Data>>
  /** takes rows and total out of a reply that holds them elsewhere; it may ask for the total in a second call */
  pick?: (data: NonNullable<Data>) => PageOf<T> | Promise<PageOf<T>>
  /** field that tells the rows apart; `replace` needs it */
  key?: keyof NoInfer<T> & string
  pageSize?: number
  /** when the list loads by itself: as the page opens, each time the page shows, or only when `reload` is called */
  loads?: 'onOpen' | 'onShow' | 'onCall'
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
  replace: (key: unknown, fetchRow: () => Promise<ResponseEnvelope<unknown>>) => Promise<T | undefined>
}

export function usePagedList<Data, T extends object = RowOf<Data>>({
  fetch,
  pick = (data) => data as unknown as PageOf<T>,
  key,
  pageSize = 10,
  loads = 'onOpen',
}: Options<Data, T>): PagedList<T> {
  let nextPage = 1
  let newestQuery = 0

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

  async function load(pageNum: number) {
    const query = ++newestQuery
    list.state = pageNum === 1 ? 'reloading' : 'loading'
    const { page, msg } = await ask(pageNum)
    if (query !== newestQuery) return
    if (page?.content) return take(page, pageNum)
    if (msg) toast(msg)
    list.state = pageNum === 1 && list.rows.length ? 'outdated' : 'failed'
  }

  async function ask(pageNum: number) {
    try {
      const { data, msg } = await fetch({ pageNum, pageSize })
      return { msg, page: data && (await pick(data)) }
    } catch (error) {
      // The client has shown a refusal. A fault of the page itself would go unseen.
      if (error instanceof Error) console.error(error)
      return {}
    }
  }

  function take({ content, totalElements }: PageOf<T>, pageNum: number) {
    // A record added meanwhile pushes the last rows of a page onto the next one.
    const isNew = (row: T) => !key || !list.rows.some((known) => known[key] === row[key])
    if (pageNum > 1) list.rows.push(...content.filter(isNew))
    else list.rows = content
    list.total = totalElements ?? list.rows.length
    list.state = content.length < pageSize ? 'end' : 'more'
    nextPage = pageNum + 1
  }

  async function replace(value: unknown, fetchRow: () => Promise<ResponseEnvelope<unknown>>) {
    const isIt = (row: T) => row[key!] === value
    const row = (await pick((await fetchRow()).data as NonNullable<Data>))?.content?.find(isIt)
    const position = list.rows.findIndex(isIt)
    if (row && position >= 0) list.rows[position] = row
    return row
  }

  onPullDownRefresh(list.reload)
  if (loads === 'onOpen') onBeforeMount(list.reload)
  if (loads === 'onShow') onShow(list.reload)
  return list
}

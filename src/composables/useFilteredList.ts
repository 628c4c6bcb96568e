import { onScopeDispose, watch } from 'vue'
import type { PageRequest } from '@/api/paging'
import { onAnswer, onShow, openAddress, preload } from '@/platform/pages'
import type { Address } from '@/routes'
import { debounce } from '@/utils/taps'
import { type ListOptions, type PagedList, type RowOf, usePagedList } from './usePagedList'

/** What the user looks for. Each part is replaced, never changed in place; then the list starts again by itself. */
interface Query<F, Tab> {
  tab: Tab
  filter: Readonly<F>
  sort: { sortBy: string; sortOrder: string }
  /** text of the search field; what is typed counts with `reload` or after the `wait` */
  search: string
}

interface Options<A, T, F, Tab> extends Omit<ListOptions<T>, 'loads'>, Partial<Omit<Query<F, Tab>, 'search'>> {
  /** asks the back end for one page */
  fetch: (query: Query<F, Tab> & { page: PageRequest }) => Promise<A>
  /** how long a typed text stands still before the list asks, in ms; without it the keyboard's search key asks */
  wait?: number
  /** kind of the search page that takes the place of typing */
  searchType?: string
  /** gets the filter and answers with a new one; an answer without a filter tells that some record has changed */
  filterPage?: Address
  /** when the list loads by itself, or what is done at each showing; the way back from search or filter page is none */
  loads?: 'onOpen' | 'onShow' | (() => unknown)
}

/** A list with search, tabs, filter and sort, which `car-list-head` draws above `car-list`. */
export interface FilteredList<T, F = unknown, Tab = unknown> extends PagedList<T>, Query<F, Tab> {
  openSearch?: () => Promise<void>
  openFilter?: () => Promise<void>
}

export function useFilteredList<A, F extends object = object, Tab = string, T extends object = RowOf<A>>({
  fetch,
  tab = '' as Tab,
  filter = {} as F,
  sort = { sortBy: '', sortOrder: '' },
  wait = 0,
  searchType,
  filterPage,
  loads = 'onOpen',
  ...paging
}: Options<A, T, F, Tab>) {
  /** of the shown rows; further pages belong to it too */
  let query: Query<F, Tab>

  const rows = usePagedList<A, T>({
    ...paging,
    loads: loads === 'onOpen' ? 'onOpen' : 'onCall',
    fetch(page) {
      if (rows.state === 'reloading') {
        later.cancel()
        query = { tab: list.tab, filter: list.filter, sort: list.sort, search: list.search }
      }
      return fetch({ ...query, page })
    },
  })
  const list: FilteredList<T, F, Tab> = Object.assign(rows, { tab, filter, sort, search: '' })

  const later = debounce(list.reload, wait)
  onScopeDispose(later.cancel)
  watch(
    () => list.search,
    // Another tab, or the button that clears the text, has asked with it already.
    (text) => wait && text !== query?.search && later(),
  )

  watch(
    () => [list.tab, list.filter, list.sort, searchType && list.search],
    ([tab], [before]) => {
      if (tab !== before) list.rows = []
      return list.reload()
    },
  )

  /** The user is on a page that may answer. */
  let asks = false
  const ask = async (address: Address, handOver?: Record<string, unknown>) =>
    void (asks = await openAddress(address, {}, handOver))

  if (searchType) {
    list.openSearch = () => ask(`/pages/searchPage/searchPage?searchType=${searchType}`)
    onAnswer<string>(`searchPage_searchValue_${searchType}`, (text) => (list.search = text))
  }
  if (filterPage) {
    preload(filterPage.replace(/\?.*/, ''))
    list.openFilter = () => ask(filterPage, { someEvent: { formData: list.filter } })
  }
  onAnswer<F | undefined>('queryParams', (chosen) => (chosen ? (list.filter = chosen) : list.reload()))

  const show = loads === 'onShow' ? list.reload : loads
  if (typeof show === 'function')
    onShow(() => {
      const isBack = asks
      asks = false
      return isBack ? undefined : show()
    })

  return list
}

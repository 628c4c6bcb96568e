import { onScopeDispose, watch } from 'vue'
import type { PageRequest } from '@/api/paging'
import { ask, preload } from '@/platform/pages'
import type { AnswerOf, Given, HandedOver, QueryOf, Route } from '@/routes'
import { debounce } from '@/utils/taps'
import { narrows } from './conditions'
import { type ListOptions, type PagedList, type RowOf, usePagedList } from './usePagedList'

/** What the user looks for. Each part is replaced, never changed in place; then the list starts again by itself. */
interface Query<F, Tab> {
  tab: Tab
  filter: F
  sort: { sortBy: string; sortOrder: string }
  /** text of the search field; what is typed counts with `reload` or after the `wait` */
  search: string
}

interface Options<A, T, F, Tab> extends ListOptions<T>, Partial<Query<F, Tab>> {
  /** what the list holds by itself */
  filter?: F
  /** conditions with which the page was opened, or that were kept from an earlier visit */
  given?: Partial<NoInfer<F>>
  /** asks the back end for one page, be it a further one or rows that are read anew */
  fetch: (query: Query<F, Tab> & { page: PageRequest }, isFurther: boolean) => Promise<A>
  /** how long a typed text stands still before the list asks, in ms; without it the keyboard's search key asks */
  wait?: number
  /** kind of the search page that takes the place of typing */
  searchType?: string
  /** lets the user change the filter on a page of its own, see `filterOn` */
  filterPage?(filter: NoInfer<F>): Promise<NoInfer<F> | undefined>
  /** the user has searched or filtered on a page of its own; the list follows */
  chosen?: () => unknown
}

/** A list with search, tabs, filter and sort, which `car-list-head` draws above `car-list`. */
export interface FilteredList<T, F = unknown, Tab = unknown> extends PagedList<T>, Query<F, Tab> {
  openSearch?: () => Promise<void>
  openFilter?: () => Promise<void>
  /** something is left out that the list shows by itself */
  isFiltered: () => boolean
}

/** The page on which a list's filter is changed. It is fetched while the user reads the list. */
export function filterOn<R extends Route>(route: `/${R}`, query?: () => Given<QueryOf<R>>) {
  preload(route)
  return (filter: AnswerOf<R>) => ask(route, query?.(), { filter } as unknown as HandedOver<R>)
}

export function useFilteredList<A, F extends object = object, Tab = string, T extends object = RowOf<A>>({
  fetch,
  tab = '' as Tab,
  filter = {} as F,
  given,
  sort = { sortBy: '', sortOrder: '' },
  search = '',
  wait = 0,
  searchType,
  filterPage,
  chosen: onChoice,
  ...paging
}: Options<A, T, F, Tab>) {
  /** of the shown rows; further pages belong to it too */
  let query: Query<F, Tab>
  let isAsking = false

  const rows = usePagedList<A, T>({
    ...paging,
    rests: () => isAsking,
    fetch(page, isFurther) {
      if (rows.state === 'reloading') {
        later.cancel()
        query = { tab: list.tab, filter: list.filter, sort: list.sort, search: list.search.trim() }
      }
      return fetch({ ...query, page }, isFurther)
    },
  })
  const list: FilteredList<T, F, Tab> = Object.assign(rows, {
    tab,
    filter: { ...filter, ...given },
    sort,
    search,
    isFiltered: () => narrows(list.filter, filter),
  })

  const later = debounce(list.reload, wait)
  onScopeDispose(later.cancel)
  watch(
    () => list.search,
    // Another tab, or the button that clears the text, has asked with it already.
    (text) => wait && text.trim() !== query?.search && later(),
  )

  watch(
    () => [list.tab, list.filter, list.sort, searchType && list.search],
    ([tab], [before]) => {
      if (tab !== before) list.rows = []
      return list.reload()
    },
  )

  /** Lets the user choose on another page. Without a choice the list is read again as on any way back. */
  async function choose<Choice>(asked: Promise<Choice | undefined>, take: (choice: Choice) => void) {
    isAsking = true
    const choice = await asked
    isAsking = false
    if (choice === undefined) void list.refresh()
    else {
      onChoice?.()
      take(choice)
    }
  }

  /** The same text once more asks whether something is new. */
  const searchFor = (text: string) => void (text === list.search ? list.reload() : (list.search = text))
  if (searchType) list.openSearch = () => choose(ask('/pages/searchPage/searchPage', { searchType }), searchFor)
  if (filterPage) list.openFilter = () => choose(filterPage(list.filter), (filter) => (list.filter = filter))

  return list
}

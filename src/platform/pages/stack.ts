import { computed, markRaw, reactive, shallowReactive, type Component } from 'vue'
import type { PageRoute } from '@/routes'

export type Query = Record<string, string>

/** One opened page. It stays alive, with its values and its scroll position, until it is left. */
export interface Page {
  /** number of this showing */
  id: number
  /** route and query as the browser shows them */
  address: string
  /** addresses of the pages below it, lowest first: after a reload the way back opens them anew */
  below: string[]
  route: PageRoute
  view: Component
  query: Query
  title: string
  /** records that the opener handed over, by name */
  handedOver: Record<string, unknown>
  /** what the opener gets once the page has gone */
  answer?: unknown
  /** a tab page that another tab covers: alive, but on no way back */
  parked: boolean
  mounted: boolean
  /** something is being sent from it: from the tap until it has gone or the sending has failed */
  sending: boolean
  /** something was sent that may have been taken: no reply has come, and the user hasn't decided yet to send it again */
  unsure: boolean
  /** it shows a task about which the user has nothing left to decide */
  settled: boolean
  hooks: Hooks
}

interface Hooks {
  show: (() => unknown)[]
  hide: (() => unknown)[]
  refused: (() => unknown)[]
  tried: (() => unknown)[]
  refresh: (() => unknown)[]
  titleButton: (() => unknown)[]
  back: (() => boolean | Promise<boolean>)[]
}

/** What lies over all pages is asked before the shown one when the user goes back. */
export const backHooksOverAll: Hooks['back'] = []

/** All living pages, oldest first, so that drawing them never moves one. */
export const livingPages = shallowReactive<Page[]>([])

const state = reactive({ topId: 0 })

export const topPage = computed(() => livingPages.find((page) => page.id === state.topId))

export const pageAtDepth = (depth: number) => livingPages.find(({ below, parked }) => below.length === depth && !parked)

export type NewPage = Pick<Page, 'address' | 'below' | 'route' | 'view' | 'query' | 'handedOver'>

/** The browser's history may hold numbers from before the app was loaded anew. */
let lastId = Date.now()

/** Lays a new page on top of those below it. */
export function addPage(opened: NewPage) {
  const page: Page = reactive({
    ...opened,
    id: ++lastId,
    view: markRaw(opened.view),
    handedOver: markRaw(opened.handedOver),
    title: opened.route.title ?? 'Trelvo',
    parked: false,
    mounted: false,
    sending: false,
    unsure: false,
    settled: false,
    hooks: markRaw({
      show: [],
      hide: [],
      refused: [],
      tried: [],
      refresh: [],
      titleButton: shallowReactive([]),
      back: [],
    }),
  })
  livingPages.push(page)
  showPage(page)
}

/** Shows a living page. All that lie as high or higher go; a tab page waits aside while another tab is shown. */
export function showPage(page: Page) {
  const before = topPage.value
  const isCovered = (other: Page) => other !== page && !other.parked && other.below.length >= page.below.length
  for (const other of livingPages.filter(isCovered)) {
    if (isTab(other) && isTab(page)) other.parked = true
    else livingPages.splice(livingPages.indexOf(other), 1)
  }
  page.parked = false
  state.topId = page.id
  if (before && livingPages.includes(before)) void runHooks(before.hooks.hide)
  if (page.mounted) void runHooks(page.hooks.show)
}

/** A page of the tab bar that was opened on top of others is left like any other. */
const isTab = ({ route, below }: Page) => Boolean(route.tab) && !below.length

/** All of them run, also when one throws. */
export const runHooks = (hooks: (() => unknown)[]) => Promise.all(hooks.map(async (hook) => hook()))

/** Closes all but the shown page, parked ones too. */
export const closeOtherPages = () => void livingPages.splice(0, Infinity, topPage.value!)

/** For tests, each of which starts the app anew. */
export function closeAllPages() {
  livingPages.length = 0
  state.topId = 0
}

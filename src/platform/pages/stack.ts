import { computed, markRaw, reactive, shallowReactive, type Component } from 'vue'
import type { PageRoute } from '@/routes'

export type Query = Record<string, string>

/** One opened page. It stays alive, with its values and its scroll position, until it is left. */
export interface Page {
  /** number of this showing, kept in the browser's history */
  id: number
  /** how many pages lie below it */
  depth: number
  route: PageRoute
  view: Component
  query: Query
  title: string
  /** records that the opener handed over, by name */
  handedOver: Record<string, unknown>
  /** what pages above may change */
  offered: Record<string, unknown>
  /** a tab page that another tab covers: alive, but on no way back */
  parked: boolean
  mounted: boolean
  hooks: Hooks
}

interface Hooks {
  show: (() => unknown)[]
  hide: (() => unknown)[]
  refresh: (() => unknown)[]
  titleButton: (() => unknown)[]
  back: (() => boolean | Promise<boolean>)[]
}

/** All living pages, oldest first, so that drawing them never moves one. */
export const livingPages = shallowReactive<Page[]>([])

const state = reactive({ topId: 0 })

export const topPage = computed(() => livingPages.find((page) => page.id === state.topId))

export const pageAtDepth = (depth: number) => livingPages.find((page) => page.depth === depth && !page.parked)

type Shown = Pick<Page, 'id' | 'depth' | 'route' | 'view' | 'query' | 'handedOver'>

/**
 * Lays a page on top. All that lie as high or higher go; a tab page waits aside while another tab is shown.
 * With `alone` no other page stays.
 */
export function showPage(shown: Shown, alone = false) {
  const before = topPage.value
  const covered = livingPages.filter((page) => page.id !== shown.id && (alone || leaves(page, shown)))
  for (const page of covered) {
    if (isTab(page) && isTab(shown) && !alone) page.parked = true
    else livingPages.splice(livingPages.indexOf(page), 1)
  }
  const known = livingPages.find((page) => page.id === shown.id)
  if (known) known.parked = false
  else livingPages.push(newPage(shown))
  state.topId = shown.id
  if (before?.id === shown.id) return
  if (before && livingPages.includes(before)) void runHooks(before.hooks.hide)
  if (known?.mounted) void runHooks(known.hooks.show)
}

/** A page of the tab bar that was opened on top of others is left like any other. */
const isTab = ({ route, depth }: Shown) => Boolean(route.tab) && depth === 0

const leaves = (page: Page, shown: Shown) => !page.parked && page.depth >= shown.depth

const newPage = (shown: Shown): Page =>
  reactive({
    ...shown,
    view: markRaw(shown.view),
    handedOver: markRaw(shown.handedOver),
    offered: markRaw({}),
    title: shown.route.title ?? 'Trelvo',
    parked: false,
    mounted: false,
    hooks: markRaw({ show: [], hide: [], refresh: [], titleButton: [], back: [] }),
  })

/** All of them run, also when one throws. */
export const runHooks = (hooks: (() => unknown)[]) => Promise.all(hooks.map(async (hook) => hook()))

export function closeAllPages() {
  livingPages.length = 0
  state.topId = 0
}

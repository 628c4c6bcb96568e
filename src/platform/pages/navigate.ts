import { createRouter, createWebHistory, type RouteLocationNormalized, type Router } from 'vue-router'
import type { PageRoute } from '@/routes'
import { toast } from '../toast'
import { closeAllPages, livingPages, showPage, topPage, type Page, type Query } from './stack'
import { findPage, isBuilt, loadView, viewOf } from './views'

const entry = '/pages/index'
const home = '/pages/index/index'

let router: Router
let lastId = 0
/** Records on their way to a page that is still loading, by page number. */
const handOvers = new Map<number, Record<string, unknown>>()
/** The app leaves the page of its own accord, so the page isn't asked whether it may be left. */
let leaves = false
/** The next page closes all others, parked tab pages too. */
let alone = false
let opening = ''
/** Settings of the page that the router is about to show. */
let coming: PageRoute

/** What the browser's history keeps of each page. */
interface Place {
  page: number
  depth: number
}

const place = () => router.options.history.state as unknown as Partial<Place>

export function createPages() {
  closeAllPages()
  lastId = Date.now()
  router = createRouter({
    history: createWebHistory(),
    routes: [{ path: '/:page(.*)*', component: { render: () => null } }],
  })
  router.beforeEach(async (to) => {
    if (to.path === '/') return { path: entry, replace: true }
    if (!(await mayLeave())) return false
    const page = await findPage(to.path)
    if (!page || !(await loadView(to.path))) return topPage.value ? false : { path: entry, replace: true }
    coming = page.settings
    return true
  })
  router.afterEach((to, _from, failure) => {
    if (!failure) settle(to)
  })
  return router
}

/** Brings the stack in line with the browser's history, however the user got there. */
function settle(to: RouteLocationNormalized) {
  if (!place().page) router.options.history.replace(to.fullPath, { page: ++lastId, depth: 0 })
  const { page: id, depth } = place() as Place
  const handedOver = handOvers.get(id) ?? {}
  handOvers.delete(id)
  showPage({ id, depth, route: coming, view: viewOf(to.path), query: { ...to.query } as Query, handedOver }, alone)
  alone = false
}

async function mayLeave() {
  const page = topPage.value
  const returns = page && (place().depth ?? 0) < page.depth
  return !returns || leaves || agrees(page)
}

/** Asks what lies on the page before the page itself. */
async function agrees({ hooks }: Page) {
  for (const hook of [...hooks.back].reverse()) if (!(await hook())) return false
  return true
}

/** Route and query of an address as menus, messages and links bring it, or nothing for an unknown page. */
async function target(address: string, query: Record<string, unknown>) {
  const [path = '', text] = address.split('?')
  const page = await findPage(path)
  if (!page) return undefined
  const given = Object.entries(query).filter(([, value]) => value !== undefined && value !== null)
  return {
    path: `/${page.settings.route}`,
    query: {
      ...Object.fromEntries(new URLSearchParams(text)),
      ...Object.fromEntries(given.map(([k, v]) => [k, String(v)])),
    },
  }
}

async function open(
  address: string,
  query: Record<string, unknown>,
  handOver: Record<string, unknown>,
  how: 'push' | 'replace' | 'relaunch' | 'tab',
) {
  const page = await target(address, query)
  if (!page) return false
  if (!(await isBuilt(page.path))) {
    toast('该功能即将开放')
    return false
  }
  // A second tap while the page is still loading must not open it twice.
  const wanted = how + router.resolve({ path: page.path, query: page.query }).fullPath
  if (opening === wanted) return false
  opening = wanted
  try {
    if (!(await loadView(page.path))) return false
    leaves = true
    if (how === 'relaunch' || how === 'tab') await toBottom()
    const waiting = how === 'tab' && livingPages.find(({ route }) => `/${route.route}` === page.path)
    const id = waiting ? waiting.id : ++lastId
    handOvers.set(id, handOver)
    alone = how === 'relaunch'
    const depth = how === 'push' ? (place().depth ?? 0) + 1 : how === 'replace' ? place().depth : 0
    const failure = await router.push({
      path: page.path,
      query: page.query,
      state: { page: id, depth },
      replace: how !== 'push',
      force: true,
    })
    return !failure
  } finally {
    opening = ''
    leaves = false
  }
}

/** Steps down to the lowest page of the history without showing it. */
function toBottom() {
  const depth = place().depth ?? 0
  if (!depth) return
  return new Promise<void>((resolve) => {
    addEventListener('popstate', () => resolve(), { once: true })
    router.options.history.go(-depth, false)
  })
}

/** Opens a page on top. The route may bring its query as text; `handOver` holds records for the opened page. */
export const navigateTo = (
  route: string,
  query: Record<string, unknown> = {},
  handOver: Record<string, unknown> = {},
) => open(route, query, handOver, 'push')

/** Opens a page in place of the current one. */
export const redirectTo = (
  route: string,
  query: Record<string, unknown> = {},
  handOver: Record<string, unknown> = {},
) => open(route, query, handOver, 'replace')

/** Closes all pages and opens this one. */
export const reLaunch = (route: string, query: Record<string, unknown> = {}) => open(route, query, {}, 'relaunch')

/** Shows a page of the tab bar; the other tab pages stay as they are. */
export const switchTab = (route: string) => open(route, {}, {}, 'tab')

/** Goes back without asking the page. An address opened directly has no page below: there the way leads home. */
export async function navigateBack(count = 1) {
  const depth = place().depth ?? 0
  if (!depth) return topPage.value?.route.quit ? undefined : reLaunch(home)
  leaves = true
  await stepBack(Math.min(count, depth))
  leaves = false
}

/** Goes back as the user asks for it; the page may refuse. */
export const userBack = async () => {
  if (place().depth) return stepBack(1)
  const page = topPage.value
  if (page && (await agrees(page))) await navigateBack()
}

function stepBack(count: number) {
  return new Promise<void>((resolve) => {
    const done = router.afterEach(() => {
      done()
      resolve()
    })
    router.go(-count)
  })
}

import { createRouter, createWebHistory, type RouteLocationNormalized, type Router } from 'vue-router'
import type { PageRoute } from '@/routes'
import { toast } from '../toast'
import { goDown, historyMoved, pageShown } from './history'
import { closeAllPages, livingPages, showPage, topPage, type Query } from './stack'
import { findPage, isBuilt, loadView, viewOf } from './views'

const entry = '/pages/index'
const home = '/pages/index/index'

let router: Router
let lastId = 0
/** What pages on their way in are given, by page number. `alone` closes all others, parked tab pages too. */
const arrivals = new Map<number, { handedOver: Record<string, unknown>; alone: boolean }>()
const opening = new Set<string>()
/** Settings of the page that the router is about to show. */
let coming: PageRoute
/** how often the user has gone back */
let returns = 0
/** The app moves of its own accord, so no page is asked whether it may be left. */
let moving = false
let lastMove: Promise<unknown>
/** The browser passes a page on the way to another one. */
let passing = false

/** What the browser's history keeps of each page. */
interface Place {
  page: number
  depth: number
}

const place = () => router.options.history.state as unknown as Partial<Place>

export function createPages() {
  closeAllPages()
  lastId = Date.now()
  lastMove = Promise.resolve()
  moving = passing = false
  router = createRouter({
    history: createWebHistory(),
    routes: [{ path: '/:page(.*)*', component: { render: () => null } }],
  })
  router.beforeEach(async (to) => {
    // The move that follows puts an end to this one.
    if (passing) return new Promise<never>(() => undefined)
    if (to.path === '/') return { path: entry, replace: true }
    if (!moving && !followsUser()) return false
    const page = await findPage(to.path)
    if (!page || !(await loadView(to.path)))
      return topPage.value || to.path === entry ? false : { path: entry, replace: true }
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
  const { handedOver = {}, alone } = arrivals.get(id) ?? {}
  showPage({ id, depth, route: coming, view: viewOf(to.path), query: { ...to.query } as Query, handedOver }, alone)
  pageShown()
}

/**
 * Whether a move by the browser's own buttons may go on at once. Where a page wants to be asked before it is left,
 * the browser first takes the move back: what the page does until it answers must find the history as it was.
 */
function followsUser() {
  const page = topPage.value
  const steps = page ? page.depth - (place().depth ?? 0) : 0
  if (steps <= 0) return true
  if (!page!.hooks.back.length) return Boolean(++returns)
  void historyMoved().then(() => userBack(steps))
  return false
}

/** Moves of the app follow one another, so that each starts from a page and not halfway to the next. */
function inTurn<T>(move: () => Promise<T>) {
  const moved = lastMove.then(() => {
    moving = true
    return move().finally(() => (moving = false))
  })
  lastMove = moved.catch(() => undefined)
  return moved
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

type How = 'push' | 'replace' | 'relaunch' | 'tab'

async function open(address: string, query: Record<string, unknown>, handedOver: Record<string, unknown>, how: How) {
  const before = returns
  const page = await target(address, query)
  if (!page) return false
  if (!(await isBuilt(page.path))) {
    toast('该功能即将开放')
    return false
  }
  // A second tap while the page is still loading must not open it twice.
  const wanted = how + router.resolve(page).fullPath
  if (opening.has(wanted)) return false
  opening.add(wanted)
  try {
    if (!(await loadView(page.path))) return false
    // The user has left the page that asked for this one.
    if (before !== returns && (how === 'push' || how === 'replace')) return false
    return await inTurn(() => move(page, handedOver, how))
  } finally {
    opening.delete(wanted)
  }
}

async function move(to: { path: string; query: Query }, handedOver: Record<string, unknown>, how: How) {
  if (how === 'relaunch' || how === 'tab') await toBottom()
  const waiting = how === 'tab' && livingPages.find(({ route, depth }) => !depth && `/${route.route}` === to.path)
  const page = waiting ? waiting.id : ++lastId
  arrivals.set(page, { handedOver, alone: how === 'relaunch' })
  const depth = (place().depth ?? 0) + (how === 'push' ? 1 : 0)
  const failure = await router.push({ ...to, state: { page, depth }, replace: how !== 'push', force: true })
  arrivals.delete(page)
  return !failure
}

/** Steps down to the lowest page of the history without showing it. */
async function toBottom() {
  const depth = place().depth ?? 0
  if (!depth) return
  goDown(depth)
  passing = true
  await historyMoved()
  passing = false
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
  const isBack = await inTurn(async () => {
    const depth = place().depth ?? 0
    if (depth) await stepBack(Math.min(count, depth))
    return depth > 0
  })
  if (!isBack && !topPage.value?.route.quit) await reLaunch(home)
}

function stepBack(count: number) {
  return new Promise<void>((resolve) => {
    const done = router.afterEach(() => {
      done()
      resolve()
    })
    goDown(count)
  })
}

/** Asks what lies on the page before the page itself. Its answer counts only while the page is still shown. */
export async function mayLeave() {
  const page = topPage.value
  if (!page) return false
  const hooks = [...page.hooks.back]
  while (hooks.length) if (!(await hooks.pop()!())) return false
  return page === topPage.value
}

/** Goes back as the user asks for it; the page may refuse. */
export async function userBack(count = 1) {
  if (!(await mayLeave())) return
  returns++
  await navigateBack(count)
}

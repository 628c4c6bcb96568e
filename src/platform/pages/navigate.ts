import { watch } from 'vue'
import type { AnswerOf, Given, HandedOver, QueryOf, Route } from '@/routes'
import { toast, withLoading } from '../toast'
import { listenToBrowser, pagesBelow } from './history'
import {
  addPage,
  backHooksOverAll,
  closeOtherPages,
  livingPages,
  pageAtDepth,
  showPage,
  topPage,
  type NewPage,
  type Page,
  type Query,
} from './stack'
import { findPage, loadView } from './views'

const entry = '/pages/index'
const home = '/pages/index/index'
const nextTry = 3000

/** In the address of a page that was opened for its answer: after a reload nobody waits for that any more. */
const answers = '#answers'

type Handed = Record<string, unknown>
type How = 'push' | 'replace' | 'relaunch' | 'tab'

/** Opens the page that the browser's address names, or the launch page. */
export async function openFirstPage() {
  await reopen()
  if (!topPage.value) await reLaunch(entry)
  // A file may get lost on the way, and without a page nobody could ask for another try.
  if (!topPage.value) setTimeout(openFirstPage, nextTry)
  listenToBrowser(userBack, reopen)
}

/** Opens the page of the browser's address, above those that lay below it. */
async function reopen() {
  const opener = topPage.value
  const below = pagesBelow()
  const page = await pageOf(location.pathname + location.search + location.hash)
  if (!page || opener !== topPage.value) return
  await addAgain({ ...page, below })
}

/** A page that only answers gives way: nobody waits any more, and what was handed over is gone. */
async function addAgain(page: NewPage) {
  addPage(page)
  const isAlone = page.route.answers || page.address.endsWith(answers)
  if (page.below.length && isAlone) await navigateBack()
}

/** Route and query of an address as menus, messages and links bring it. */
function parse(address: string, query: Handed = {}) {
  const [path = '', text] = address.replace(/#.*/s, '').split(/\?(.*)/s)
  const given = Object.entries(query).filter(([, value]) => value !== undefined && value !== null)
  const all: Query = {
    ...Object.fromEntries(new URLSearchParams(text)),
    ...Object.fromEntries(given.map(([name, value]) => [name, String(value)])),
  }
  return { path, query: all }
}

/** What an address opens, with its file loaded; nothing for an unknown page. */
const pageOf = (address: string, given?: Handed, handedOver?: Handed) =>
  withLoading('加载中', load(address, given, handedOver))

async function load(address: string, given?: Handed, handedOver: Handed = {}) {
  const { path, query } = parse(address, given)
  const page = await findPage(path)
  if (!page) return undefined
  const view = await loadView(path)
  if (!view) return page.load ? undefined : void toast('该功能即将开放')
  const text = new URLSearchParams(query).toString()
  const mark = address.endsWith(answers) ? answers : ''
  return {
    address: `/${page.settings.route}${text && `?${text}`}${mark}`,
    route: page.settings,
    view,
    query,
    handedOver,
  }
}

/** What a page opens for itself comes too late once that has been left or covered. */
async function open(address: string, query: Handed, handedOver: Handed, how: How) {
  const opener = topPage.value
  const page = await pageOf(address, query, handedOver)
  if (!page || (opener !== topPage.value && (how === 'push' || how === 'replace'))) return false
  const below = opener?.below ?? []
  switch (how) {
    case 'push':
      addPage({ ...page, below: opener ? [...below, opener.address] : below })
      break
    case 'replace':
      addPage({ ...page, below })
      break
    case 'relaunch':
      addPage({ ...page, below: [] })
      closeOtherPages()
      break
    case 'tab': {
      const waiting = livingPages.find((other) => !other.below.length && other.route.route === page.route.route)
      if (waiting) showPage(waiting)
      else addPage({ ...page, below: [] })
    }
  }
  return true
}

const opens =
  (how: How) =>
  <R extends Route>(route: `/${R}`, query?: Given<QueryOf<R>>, handOver?: HandedOver<R>) =>
    open(route, query ?? {}, { ...handOver }, how)

/** Opens a page on top. `handOver` holds records for the opened page. False when it can't be opened. */
export const navigateTo = opens('push')

/** Opens a page and gets what it answers; nothing when the user goes back. */
export async function ask<R extends Route>(
  route: `/${R}`,
  query?: Given<QueryOf<R>>,
  handOver?: HandedOver<R>,
): Promise<AnswerOf<R> | undefined> {
  if (!(await open(`${route}${answers}`, query ?? {}, { ...handOver }, 'push'))) return undefined
  const page = topPage.value!
  while (livingPages.includes(page))
    await new Promise((resolve) => watch(topPage, resolve, { once: true, flush: 'sync' }))
  return page.answer as AnswerOf<R> | undefined
}

/** Opens a page in place of the current one. */
export const redirectTo = opens('replace')

/** Closes all pages and opens this one. */
export const reLaunch = opens('relaunch')

/** Shows a page of the tab bar; the other tab pages stay as they are. */
export const switchTab = (route: `/${Route}`) => open(route, {}, {}, 'tab')

/** Opens an address from outside: of the server's menu, a message or a link. It may bring its query as text. */
export const openAddress = (address: string, query: Handed = {}, handOver: Handed = {}) =>
  open(address, query, handOver, 'push')

/** The page that is being left while the one below it is opened anew. */
let left: Page | undefined

/**
 * Goes back from the page on top, without asking it. An address opened directly has no page below: there the way leads
 * home.
 */
export async function navigateBack(count = 1) {
  const page = topPage.value
  if (!page || page === left) return
  const isFirst = !page.below.length
  if (isFirst && page.route.quit) return
  const depth = Math.max(0, page.below.length - count)
  const living = !isFirst && pageAtDepth(depth)
  if (living) return showPage(living)
  left = page
  const before = await pageOf(page.below[depth] ?? home)
  left = undefined
  if (!before || page !== topPage.value) return
  if (!isFirst) return addAgain({ ...before, below: page.below.slice(0, depth) })
  addPage({ ...before, below: [] })
  closeOtherPages()
}

/** Asks what lies on the page before the page itself. Its answer counts only while the page is still shown. */
export async function mayLeave() {
  const page = topPage.value
  if (!page) return false
  const hooks = [...page.hooks.back, ...backHooksOverAll]
  while (hooks.length) if (!(await hooks.pop()!())) return false
  return page === topPage.value
}

/** Goes back as the user asks for it; the page may refuse. */
export async function userBack(count = 1) {
  if (await mayLeave()) await navigateBack(count)
}

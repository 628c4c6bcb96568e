import type { Component } from 'vue'
import { firstRoutes } from '@/routes/first'
import type { PageRoute } from '@/routes'
import { toast } from '../toast'

interface PageFile {
  settings: PageRoute
  /** none while the page isn't built */
  load?: () => Promise<{ default: Component }>
}

const firstPages: Record<string, PageFile> = {
  'pages/index': {
    settings: { route: 'pages/index', ...firstRoutes['pages/index'] },
    load: () => import('@/pages/index.vue'),
  },
  'pages/login/index': {
    settings: { route: 'pages/login/index', ...firstRoutes['pages/login/index'] },
    load: () => import('@/pages/login/index.vue'),
  },
}

const views = new Map<string, Component>()

const nameOf = (path: string) => path.replace(/^\//, '')

const loadingFailed = () => void toast('页面加载失败，请检查网络后重试')

/** The page of a route; nothing for a route that doesn't exist. */
export const findPage = async (path: string, failed = loadingFailed): Promise<PageFile | undefined | void> =>
  firstPages[nameOf(path)] ?? import('./allPages').then((all) => all.findPage(path), failed)

/** A page's component, fetched once; nothing when there is none or it can't be had. */
export async function loadView(path: string, failed = loadingFailed) {
  const name = nameOf(path)
  if (!views.has(name)) {
    const file = await (await findPage(path, failed))?.load?.().catch(failed)
    if (file) views.set(name, file.default)
  }
  return views.get(name)
}

/** Puts a component in the place of a page's file, so that a test can open pages of its own. */
export const setView = (path: string, view: Component) => views.set(nameOf(path), view)

/** Gives all pages their own components again. */
export const clearViews = () => views.clear()

/** Fetches a page that the user is likely to open next. Nobody waits for it, so a failure isn't told. */
export const preload = (path: string) => void loadView(path, () => undefined)

import type { Component } from 'vue'
import { findRoute, type PageRoute } from '@/routes'
import { toast } from '../toast'

/** Page files; a name with a dash is a component that lies beside its pages. */
const files = import.meta.glob(['/src/pages/**/*.vue', '!/src/pages/**/*-*.vue']) as Record<
  string,
  () => Promise<{ default: Component }>
>
const views = new Map<string, Component>()

/** Puts a component in the place of a page's file, so that a test can open pages of its own. */
export function setView(route: string, view: Component) {
  files[`/src/${route}.vue`] = async () => ({ default: view })
  views.delete(route)
}

const fileOf = ({ route }: PageRoute) => files[`/src/${route}.vue`]

export const isBuilt = (route: PageRoute) => Boolean(fileOf(route))

export const viewOf = (route: PageRoute) => views.get(route.route)!

/** Fetches the page's file once; false when there is none or it can't be had. */
export async function loadView(route: PageRoute) {
  if (views.has(route.route)) return true
  try {
    const file = await fileOf(route)?.()
    if (file) views.set(route.route, file.default)
    return Boolean(file)
  } catch {
    toast('页面加载失败，请检查网络后重试')
    return false
  }
}

/** Fetches a page that the user is likely to open next. */
export const preload = (path: string) => void loadView(findRoute(path)!)

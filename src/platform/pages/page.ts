import { getCurrentScope, inject, onMounted, onScopeDispose, type InjectionKey } from 'vue'
import { pageAtDepth, topPage, type Page } from './stack'

export const pageKey: InjectionKey<Page> = Symbol('page')

/** The page that the calling component belongs to; its title can be set. */
export function usePage<Q extends object = Record<string, string>>() {
  return inject(pageKey)! as Omit<Page, 'query'> & { query: Partial<Q> }
}

function addHook<K extends keyof Page['hooks']>(kind: K, hook: Page['hooks'][K][number]) {
  const hooks = inject(pageKey)!.hooks[kind] as unknown[]
  hooks.push(hook)
  if (getCurrentScope()) onScopeDispose(() => hooks.splice(hooks.indexOf(hook), 1))
}

/** Runs when the page is first shown and each time the user returns to it. */
export function onShow(hook: () => unknown) {
  const page = inject(pageKey)!
  addHook('show', hook)
  // A part of the page that appears later has missed the first showing.
  if (page.mounted) onMounted(hook)
}

/** Runs when another page covers this one or the app goes to the background. */
export const onHide = (hook: () => unknown) => addHook('hide', hook)

/** Runs when the user pulls the page down; the indicator stays until the promise ends. */
export const onPullDownRefresh = (hook: () => unknown) => addHook('refresh', hook)

/** Runs on a tap of the button in the title bar. */
export const onTitleButton = (hook: () => unknown) => addHook('titleButton', hook)

/** Runs when the user wants to go back; false keeps the page. */
export const onBack = (hook: () => boolean | Promise<boolean>) => addHook('back', hook)

/** The record that the opener handed over under this name. It is given once. */
export function takeHandedOver<T>(name: string): T | undefined {
  const { handedOver } = inject(pageKey)!
  const value = handedOver[name] as T | undefined
  delete handedOver[name]
  return value
}

/** Records and functions that pages above may use to answer. */
export function offer(records: Record<string, unknown>) {
  Object.assign(inject(pageKey)!.offered, records)
}

/** What the page below the shown one offers. */
export function pageBelow<T extends object = Record<string, any>>(): Partial<T> | undefined {
  const top = topPage.value
  return top && (pageAtDepth(top.depth - 1)?.offered as Partial<T> | undefined)
}

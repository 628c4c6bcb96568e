import { getCurrentScope, hasInjectionContext, inject, onMounted, onScopeDispose, watch, type InjectionKey } from 'vue'
import type { AnswerOf, HandedOver, QueryOf, Route } from '@/routes'
import { navigateBack } from './navigate'
import { livingPages, topPage, type Page } from './stack'

export const pageKey: InjectionKey<Page> = Symbol('page')

/** The page that the calling component belongs to; once that is set up, the shown one. */
const ownPage = () => (hasInjectionContext() ? inject(pageKey, undefined) : undefined) ?? topPage.value!

type QueryOn<R extends Route> = [R] extends [never] ? Record<string, string> : QueryOf<R>

/**
 * The component's page, for example `usePage<'pages/sign/index'>()`; its title can be set. An address from outside may
 * leave out anything of the query.
 */
export function usePage<R extends Route = never>() {
  return ownPage() as Omit<Page, 'query' | 'handedOver'> & {
    query: Partial<QueryOn<R>>
    handedOver: Partial<HandedOver<R>>
  }
}

/** Goes back and gives the opener what it has asked for. Only the first answer counts. */
export function useAnswer<R extends Route>() {
  const page = ownPage()
  const turn = useTurn()
  return async (answer: AnswerOf<R>) => {
    if (page.answer !== undefined) return
    page.answer = answer
    if (await turn()) await navigateBack()
  }
}

function addHook<K extends keyof Page['hooks']>(kind: K, hook: Page['hooks'][K][number]) {
  const hooks = ownPage().hooks[kind] as unknown[]
  hooks.push(hook)
  if (getCurrentScope()) onScopeDispose(() => hooks.splice(hooks.indexOf(hook), 1))
}

/** Runs when the page is first shown and each time the user returns to it. */
export function onShow(hook: () => unknown) {
  addHook('show', hook)
  // A part of the page that appears later has missed the first showing.
  if (ownPage().mounted) onMounted(hook)
}

/** Runs when another page covers this one or the app goes to the background. */
export const onHide = (hook: () => unknown) => addHook('hide', hook)

/** Runs when the back end has refused a change, or its reply was lost: what the page shows may be old. */
export const onRefused = (hook: () => unknown) => addHook('refused', hook)

/** Runs when the user wanted to send what isn't complete or right yet. */
export const onTried = (hook: () => unknown) => addHook('tried', hook)

/** Runs when the user pulls the page down; the indicator stays until the promise ends. */
export const onPullDownRefresh = (hook: () => unknown) => addHook('refresh', hook)

/** Runs on a tap of the button in the title bar, which shows only while somebody listens. */
export const onTitleButton = (hook: () => unknown) => addHook('titleButton', hook)

/** Runs when the user wants to go back; false keeps the page. */
export const onBack = (hook: () => boolean | Promise<boolean>) => addHook('back', hook)

/** The way back closes what lies open on the page before it leaves the page. */
export const closeOnBack = (isOpen: () => boolean, close: () => unknown) =>
  onBack(() => {
    if (!isOpen()) return true
    close()
    return false
  })

/** Gives a wait until the component's page lies on top; false when it has gone meanwhile. */
export function useTurn() {
  const { id } = ownPage()
  const lives = () => livingPages.some((page) => page.id === id)
  return async () => {
    while (lives() && topPage.value?.id !== id) await new Promise((resolve) => watch(topPage, resolve, { once: true }))
    return lives()
  }
}

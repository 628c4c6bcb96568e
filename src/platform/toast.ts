import { shallowReactive } from 'vue'
import { topPage } from './pages/stack'

interface ToastOptions {
  /** milliseconds until it goes */
  duration?: number
  icon?: 'success'
}

/** The last message. It lies lower where a loading indicator takes the middle. */
export const message = shallowReactive({ show: false, text: '', type: 'text' as 'text' | 'success', low: false })

interface Loading {
  text: string
  /** the page that it blocks */
  page?: number
}

/** All that the user waits for, newest last. */
export const loadings = shallowReactive<Loading[]>([])

let loadingKit: Promise<unknown> | undefined
/**
 * The kit draws both. It loads with the first of them; the first screen needs none. All wait for the same promise, so that
 * messages come in their order.
 */
const kit = () =>
  (loadingKit ??= import('./toast-kit').catch((error: unknown) => {
    loadingKit = undefined
    throw error
  }))

let timer: ReturnType<typeof setTimeout>

/** A short message that asks for nothing. A refusal may come without one. */
export async function toast(text: string | undefined, { duration = 2000, icon }: ToastOptions = {}) {
  if (!text) return
  await kit()
  // Several calls may fail at once. What one of them has said already, and more, stays.
  if (message.show && message.text.startsWith(`${text}，`)) return
  Object.assign(message, { show: true, text, type: icon ?? 'text', low: loadings.length > 0 })
  clearTimeout(timer)
  timer = setTimeout(() => (message.show = false), duration)
}

/**
 * Blocks a page until `hideLoading` has been called as often. The text of what it answers can be changed.
 * @param page number of the page, else the one on top
 */
export function showLoading(text: string, page = topPage.value?.id) {
  const loading = shallowReactive<Loading>({ text, page })
  loadings.push(loading)
  message.low = true
  void kit()
  return loading
}

/** Ends a wait, the newest when none is given. */
export const hideLoading = (loading?: Loading) => void loadings.splice(loadings.indexOf(loading!), 1)

const moment = 300

/** The same while something is on its way. What comes at once needs no indicator. */
export async function withLoading<T>(text: string, work: Promise<T>, page?: number) {
  let loading: Loading | undefined
  const timer = setTimeout(() => (loading = showLoading(text, page)), moment)
  try {
    return await work
  } finally {
    clearTimeout(timer)
    if (loading) hideLoading(loading)
  }
}

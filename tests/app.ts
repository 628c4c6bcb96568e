import { onTestFinished, vi } from 'vitest'
import { nextTick, type Component } from 'vue'
import { replaceAnswer, type Answering } from '@backend/core/answer'
import { userOf } from '@backend/core/credentials'
import { freshRecords } from '@backend/core/records'
import { openSession } from '@backend/core/sessions'
import type { Endpoint } from '@/api/endpoint'
import { orNothing } from '@/api/refusal'
import { createTrelvo } from '@/app'
import { openFirstPage } from '@/platform/pages'
import { historyAtRest } from '@/platform/pages/history'
import { closeAllPages } from '@/platform/pages/stack'
import { clearViews, setView } from '@/platform/pages/views'
import { setStorage } from '@/platform/storage'
import { loadings, message } from '@/platform/toast'
import { finishSession } from '@/store/session'
import { useUserStore } from '@/store/user'
import { callsDone, refusalsTold } from './browser'

/** Tests tap pages and dialogs as soon as they are there; the app lets their first moments pass, see `settle`. */
export const tapsAtOnce = document.head.appendChild(document.createElement('style'))
tapsAtOnce.textContent = '.page, .modal footer, .car-sheet .sheet > * { animation: none !important }'

/** Sample accounts: a manager, a purchaser of the same company, a manager of the standard edition and one of his staff. */
const phones = { manager: '13800000001', buyer: '13800000002', standard: '13800000003', clerk: '13800000031' }

const tokensOf = (as: keyof typeof phones) => openSession(userOf(phones[as])!)

/** Somebody else signs in and goes on from home. */
export const changeUser = (as: keyof typeof phones) => finishSession(tokensOf(as))

interface OpenOptions {
  /** who is signed in; null for nobody */
  as?: keyof typeof phones | null
}

/** Opens the app at a page, signed in as a sample user. What the test does to the records ends with it. */
export async function openApp(route: string, { as = 'manager' }: OpenOptions = {}) {
  localStorage.clear()
  history.pushState(null, '', route)
  if (as) {
    const { token, mngToken } = tokensOf(as)
    setStorage('login_status', token)
    setStorage('login_token', mngToken)
  }
  const app = createTrelvo()
  if (as) await orNothing(useUserStore().getUserInfo())
  const root = document.createElement('div')
  root.id = 'app'
  document.body.append(root)
  app.mount(root)
  onTestFinished(async () => {
    app.unmount()
    root.remove()
    await callsDone()
    await refusalsTold()
    await historyAtRest()
    closeAllPages()
    clearViews()
    freshRecords()
    // What a page still waited for would block those of the next test, which also waits for messages of its own.
    loadings.length = 0
    Object.assign(message, { show: false, text: '' })
  })
  await openFirstPage()
  await nextTick()
}

/** Answers an endpoint in the test's own way until the test ends, or calls what it gives. */
export function answerInstead<In, Out>(...answering: Answering<In, Out>) {
  const restore = replaceAnswer(...answering)
  onTestFinished(restore)
  return restore
}

/** Has the next call of an endpoint taken by the back end, though no reply comes. */
export function loseReply({ path }: Pick<Endpoint<never, unknown>, 'path'>) {
  const send = window.fetch
  const sending = vi.spyOn(window, 'fetch').mockImplementation(async (...request) => {
    const reply = await send(...request)
    if (!String(request[0]).endsWith(path)) return reply
    sending.mockRestore()
    throw new TypeError('Failed to fetch')
  })
}

/** Opens a component of the test's own as a page, with everything a page has around it. */
export function openView(view: Component, options?: OpenOptions) {
  setView('pages/uiDemo/uiDemo', view)
  return openApp('/pages/uiDemo/uiDemo', options)
}

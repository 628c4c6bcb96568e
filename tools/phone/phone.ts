import { readFileSync } from 'node:fs'
import type { Browser, Page } from 'playwright'
import { answersOf, type Answers, type Options, type Refused } from './answers.ts'
import { pluginHeaders, tellsOf } from './plugins.ts'

interface Call {
  callbackId: string
  pluginId: string
  methodName: string
  options: Record<string, unknown>
}

const bridge = readFileSync('node_modules/@capacitor/android/capacitor/src/main/assets/native-bridge.js', 'utf8')

/** What Android adds to the page of the app. The core says so of a call that no plugin knows; the app may pass over it. */
const script = (origin: string) => `
if (window === window.top) {
  Object.defineProperty(Error.prototype, 'code', {
    configurable: true,
    set(value) {
      Object.defineProperty(this, 'code', { value, writable: true, configurable: true, enumerable: true })
      if (value === 'UNIMPLEMENTED') window.lacks(this.message)
    },
  })
  window.androidBridge = { postMessage: (text) => window.callPhone(text) }
  window.CapacitorHttpAndroidInterface = { isEnabled: () => true }
  window.WEBVIEW_SERVER_URL = '${origin}'
  window.Capacitor = { DEBUG: false, isLoggingEnabled: false, Plugins: {} }
  ${bridge}
  window.Capacitor.PluginHeaders = ${JSON.stringify(pluginHeaders)}
}`

export interface Phone {
  page: Page
  /** what the plugins answer, by plugin and method; a test may answer in its own way */
  answers: Answers
  /** all calls of a method so far, by their options */
  calls: (method: string) => Record<string, unknown>[]
  /** tells the app what has happened on the phone */
  tell: (plugin: string, event: string, data?: object) => void
  /** calls that no plugin could answer */
  lacking: string[]
}

/** Opens the built app as an Android phone does. */
export async function openPhone(browser: Browser, origin: string): Promise<Phone> {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    isMobile: true,
    hasTouch: true,
    locale: 'zh-CN',
    reducedMotion: 'reduce',
  })
  const page = await context.newPage()
  page.setDefaultTimeout(20_000)
  const made: Call[] = []
  let listeners: Call[] = []
  const lacking: string[] = []

  const send = ({ callbackId, pluginId, methodName }: Call, result: object) =>
    page
      .evaluate(
        (text) =>
          (window as never as { androidBridge: { onmessage: (event: object) => void } }).androidBridge.onmessage({
            data: text,
          }),
        JSON.stringify({ callbackId, pluginId, methodName, ...result }),
      )
      // The page has been left; so has who asked.
      .catch(() => undefined)

  const tell: Phone['tell'] = (plugin, event, data = {}) => {
    for (const listener of listeners)
      if (listener.pluginId === plugin && listener.options.eventName === event)
        void send(listener, { success: true, save: true, data })
  }
  const answers = answersOf({ page, origin, tell })

  async function answer(call: Call) {
    const { pluginId, methodName, options } = call
    if (methodName === 'addListener') {
      if (!tellsOf(options.eventName)) lacking.push(`${pluginId} never tells of ${options.eventName}`)
      return void listeners.push(call)
    }
    if (methodName === 'removeListener') {
      listeners = listeners.filter(({ callbackId }) => callbackId !== options.callbackId)
      return
    }
    const method = `${pluginId}.${methodName}`
    made.push(call)
    try {
      if (!answers[method]) lacking.push(`${method} has no answer here`)
      await send(call, { success: true, data: await answers[method]?.(options as Options) })
    } catch (error) {
      const { message, code, data } = error as Refused
      await send(call, { success: false, error: { message, code, data } })
    }
  }

  await page.exposeFunction('callPhone', (text: string) => void answer(JSON.parse(text) as Call))
  await page.exposeFunction('lacks', (message: string) => void lacking.push(message))
  // A reload forgets who has listened.
  page.on('request', (request) => {
    if (request.isNavigationRequest() && request.frame() === page.mainFrame()) listeners = []
  })
  await page.addInitScript(script(origin))
  return {
    page,
    answers,
    lacking,
    tell,
    calls: (method) =>
      made.filter(({ pluginId, methodName }) => `${pluginId}.${methodName}` === method).map(({ options }) => options),
  }
}

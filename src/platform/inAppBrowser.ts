import type { PluginListenerHandle } from '@capacitor/core'

export interface WebPage {
  address: string
  title: string
  /** it may take a photo or a video of the user */
  camera?: boolean
  /** it has sent a message to what shows it */
  onMessage: () => unknown
  /** the user has closed it */
  onClose: () => unknown
  onFail: () => unknown
}

/** Only a page on which a contract is signed may film, as the frames in browsers. */
const noCamera = `
for (const way of ['mediaDevices', 'webkitGetUserMedia'])
  Object.defineProperty(Navigator.prototype, way, { value: undefined })`

/**
 * Runs before the scripts of the page. It was made for a frame, and tells its `parent` that it is done. Its own frames
 * have theirs.
 */
const parent = `
if (window === window.top) {
  const postMessage = () => window.mobileApp.postMessage({ detail: { toParent: true } })
  Object.defineProperty(window, 'parent', { value: { postMessage } })
}`

/** Lays a page of another host over the app, in a browser of its own. Gives what takes it away. */
export function openWebPage({ address, title, camera, onMessage, onClose, onFail }: WebPage) {
  let ownId: string | undefined
  let isLoaded = false
  let isOver = false
  const listeners: PluginListenerHandle[] = []
  const browser = import('@capgo/capacitor-inappbrowser')

  function end(tell?: () => unknown) {
    if (isOver) return
    isOver = true
    for (const listener of listeners) void listener.remove()
    tell?.()
  }

  async function open() {
    const { InAppBrowser } = await browser
    const own = (react: () => unknown) => (event: { id?: string }) => event.id === ownId && react()
    listeners.push(
      await InAppBrowser.addListener('browserPageLoadStart', ({ id }) => (ownId ??= id)),
      await InAppBrowser.addListener('browserPageLoaded', () => (isLoaded = true)),
      await InAppBrowser.addListener('pageLoadError', () => isLoaded || fail()),
      await InAppBrowser.addListener(
        'closeEvent',
        own(() => end(onClose)),
      ),
      await InAppBrowser.addListener('messageFromWebview', ({ id, detail }) => {
        if (id === ownId && detail?.toParent) onMessage()
      }),
    )
    if (isOver) return end()
    const { id } = await InAppBrowser.openWebView({
      url: new URL(address, location.href).href,
      title,
      toolbarColor: '#ffffff',
      showArrow: true,
      activeNativeNavigationForWebview: true,
      enabledSafeBottomMargin: true,
      enableZoom: true,
      // Nothing of an earlier signing is used again.
      clearCacheOnOpen: true,
      isPresentAfterPageLoad: true,
      preShowScript: camera ? parent : parent + noCamera,
      preShowScriptInjectionTime: 'documentStart',
    })
    ownId ??= id
    if (isOver) await InAppBrowser.close({ id })
  }

  async function close() {
    if (isOver) return
    end()
    const { InAppBrowser } = await browser
    if (ownId) await InAppBrowser.close({ id: ownId })
  }

  function fail() {
    if (isOver) return
    void close()
    onFail()
  }

  void open().catch(fail)
  return close
}

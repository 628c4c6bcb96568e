/*
 * Plays the native side of an Android phone: a table from `Plugin.method` to a function that
 * returns, promises or throws what the plugin would. phone.ts looks up each bridge call here,
 * sends back the result and turns a thrown error into a failed reply. Stored preferences and
 * secrets live in the closure of one `answersOf` call, so they outlast a reload of the page but
 * not a new phone. Progress and browser events go out through `tell` while a call is still being
 * answered.
 */
import { readFileSync } from 'node:fs'
import { basename } from 'node:path'
import type { Page } from 'playwright'

interface HttpRequest {
  url: string
  method: string
  data: { key: string; value: string; fileName?: string; contentType?: string }[]
}

/**
 * Typed as if always there, so the compiler doesn't point out a text that a call lacks.
 */
type Text =
  | 'data'
  | 'fileKey'
  | 'filePath'
  | 'id'
  | 'key'
  | 'mimeType'
  | 'path'
  | 'prefixedKey'
  | 'preShowScript'
  | 'url'
  | 'value'

/** All that the app gives to plugins, of which each call has some. */
export type Options = Record<Text, string> & {
  isPresentAfterPageLoad?: boolean
  notifications?: object[]
  permissions?: string[]
}

export type Answers = Record<string, (options: Options) => unknown>

/** As a plugin refuses a call: with the texts of its sources. */
export class Refused extends Error {
  /**
   * phone.ts copies `message`, `code` and `data` by these names into the failed reply; other
   * fields wouldn't reach the app.
   */
  constructor(
    message: string,
    readonly code?: string,
    readonly data?: object,
  ) {
    super(message)
  }
}

export const wechatCancelled = new Refused('User cancelled', '-2')
export const cameraCancelled = new Refused("Couldn't take photo because the process was canceled.", 'OS-PLUG-CAMR-0006')

const photo = readFileSync('tests/files/photo.jpg')
const clip = readFileSync('backend/sample/clip.mp4')

const cache = '/data/user/0/com.trelvo.app/cache'

/** A call without all of these is refused by the phone. */
function needs(options: object, ...names: string[]) {
  const given = new Map<string, unknown>(Object.entries(options))
  // An empty text counts as missing, and so does a number: a `timeStamp` of 1700000000 is refused,
  // '1700000000' passes.
  for (const name of names)
    if (typeof given.get(name) !== 'string' || !given.get(name)) throw new Refused('Invalid or missing arguments.')
}

interface Surroundings {
  page: Page
  origin: string
  tell: (plugin: string, event: string, data?: object) => void
}

/** An Android 12 phone on which the user allows and chooses all that he is asked for. */
export function answersOf({ page, origin, tell }: Surroundings): Answers {
  const preferences = new Map<string, string>()
  const secrets = new Map<string, string>()
  // `webPath` lies under the app's own origin, so that the page can load it and the route below
  // can catch it: 'photo.jpg' becomes
  // `<origin>/_capacitor_file_/data/user/0/com.trelvo.app/cache/photo.jpg`.
  const media = (type: number, name: string) => ({
    type,
    uri: `${cache}/${name}`,
    webPath: `${origin}/_capacitor_file_${cache}/${name}`,
    saved: false,
  })
  // No such file exists on a server; the ending alone decides, so 'old.jpg' gets the same picture
  // as 'photo.jpg'.
  void page.route('**/_capacitor_file_/**', (route) =>
    route.fulfill(
      route.request().url().endsWith('.mp4')
        ? { body: clip, contentType: 'video/mp4' }
        : { body: photo, contentType: 'image/jpeg' },
    ),
  )
  // Tests replace entries of this object, and phone.ts looks them up at each call. A key that
  // isn't stored yields null, because JSON would drop an undefined field on the way to the page.
  return {
    'App.minimizeApp': () => undefined,
    'CapacitorHttp.request': (request: object) => sendForm(request as HttpRequest),
    'Device.getInfo': () => ({ platform: 'android', manufacturer: 'Xiaomi', osVersion: '12', androidSDKVersion: 32 }),
    'TrelvoShell.installer': () => ({ packageName: 'com.xiaomi.market', zhuoyitongVersion: '' }),
    'ScreenOrientation.lock': () => undefined,
    'StatusBar.setStyle': () => undefined,

    'Preferences.get': ({ key }) => ({ value: preferences.get(key) ?? null }),
    'Preferences.set': ({ key, value }) => void preferences.set(key, value),
    'Preferences.remove': ({ key }) => void preferences.delete(key),
    'Preferences.keys': () => ({ keys: [...preferences.keys()] }),
    'SecureStorage.internalGetItem': ({ prefixedKey }) => ({ data: secrets.get(prefixedKey) ?? null }),
    'SecureStorage.internalSetItem': ({ prefixedKey, data }) => void secrets.set(prefixedKey, data),
    'SecureStorage.internalRemoveItem': ({ prefixedKey }) => ({ success: secrets.delete(prefixedKey) }),

    'LocalNotifications.requestPermissions': () => ({ display: 'granted' }),
    'LocalNotifications.schedule': ({ notifications }) => ({ notifications }),
    'JPush.startJPush': () => ({ success: false }),
    'JPush.getRegistrationID': () => ({ registrationId: '1a0018970a' }),

    'CapacitorWechat.initialize': (options) => needs(options, 'appId'),
    'CapacitorWechat.isInstalled': () => ({ installed: true }),
    'CapacitorWechat.share': (options) => needs(options, 'type'),
    'CapacitorWechat.openMiniProgram': (options) => (needs(options, 'username'), { extMsg: '' }),
    'CapacitorWechat.sendPaymentRequest': (options) =>
      needs(options, 'partnerId', 'prepayId', 'nonceStr', 'timeStamp', 'package', 'sign'),

    'Camera.requestPermissions': ({ permissions }) => {
      // Without a permission behind the name Android has nothing to ask for, and never answers.
      if (permissions?.includes('photos')) return new Promise(() => {})
      return { camera: 'granted', photos: 'granted', saveGallery: 'granted', readExternalStorage: 'granted' }
    },
    'Camera.takePhoto': () => media(0, 'photo.jpg'),
    'Camera.recordVideo': () => media(1, 'recorded.mp4'),
    'Camera.pickImages': () => ({ photos: [media(0, 'old.jpg')] }),
    'VideoEditor.edit': ({ path }) => {
      if (!path?.includes(cache)) throw new Refused(`Cannot read input file: ${path}`)
      // Nothing is really shrunk: the size is that of the whole clip, which is also what an upload
      // sends.
      return { file: { name: 'small.mp4', path: `file://${cache}/small.mp4`, type: 'video/mp4', size: clip.length } }
    },
    'CapacitorBarcodeScanner.scanBarcode': () => ({ ScanResult: '134567890123456789', format: 5 }),

    'Filesystem.getUri': ({ path }) => ({ uri: `file://${cache}/${path}` }),
    'FileTransfer.downloadFile': ({ url, path }) => {
      // Reports half of the file, 1 of 2 bytes, before the reply; nothing is fetched from `url`.
      tell('FileTransfer', 'progress', { type: 'download', url, bytes: 1, contentLength: 2, lengthComputable: true })
      return { path }
    },
    'FileTransfer.uploadFile': async ({ url, path, fileKey, mimeType }) => {
      // The video test waits for exactly this share, 45 of 100, as "45%".
      tell('FileTransfer', 'progress', { type: 'upload', url, bytes: 45, contentLength: 100, lengthComputable: true })
      // Long enough to be seen.
      await new Promise((resolve) => setTimeout(resolve, 500))
      const body = new FormData()
      body.append(fileKey, new File([clip], basename(path), { type: mimeType }))
      // Sent by Node, not by the page, so routes set on the page don't see it.
      const reply = await fetch(url, { method: 'POST', body })
      return { bytesSent: clip.length, responseCode: reply.status, response: await reply.text(), headers: {} }
    },
    'FileOpener.open': ({ filePath }) => {
      if (!filePath.startsWith(`file://${cache}/`)) throw new Refused('File not found', '9')
    },
    ...browserAnswers({ page, origin, tell }),
  }
}

/** A form that leaves the app goes over the bridge as text. */
async function sendForm({ url, method, data }: HttpRequest) {
  const body = new FormData()
  // An entry with a file name holds its bytes as base64, any other is plain text. `append` keeps
  // the order and repeated keys, so several files may share one key.
  for (const { key, value, fileName, contentType: type } of data)
    body.append(key, fileName ? new File([Buffer.from(value, 'base64')], fileName, { type }) : value)
  const reply = await fetch(url, { method, body })
  // An error status is passed on like any other, but a body that isn't JSON rejects, and the app
  // then gets a failed reply.
  return { url, status: reply.status, headers: Object.fromEntries(reply.headers), data: await reply.json() }
}

/** The browser for pages of others: each is a page of Chromium with what the plugin puts into it. */
function browserAnswers({ page, tell }: Surroundings): Answers {
  const plugin = 'CapgoInAppBrowser'
  // Closed views stay in the map, so its size gives ids that aren't used twice: after 'view 1' is
  // closed the next is 'view 2'.
  const shown = new Map<string, Page>()
  return {
    // The views share the context of the app's page, so this empties the cookies of both.
    [`${plugin}.clearAllCookies`]: () => page.context().clearCookies(),
    [`${plugin}.openWebView`]: async ({ url, preShowScript, isPresentAfterPageLoad }) => {
      if (preShowScript && !isPresentAfterPageLoad)
        throw new Refused('preShowScript requires isPresentAfterPageLoad to be true')
      const id = `view ${shown.size + 1}`
      const view = await page.context().newPage()
      shown.set(id, view)
      // Has to be there before `goto`, as scripts of the page may call it while loading. `id`
      // comes last so that a field of that name in the message can't replace it.
      await view.exposeFunction('toApp', (text: string) =>
        tell(plugin, 'messageFromWebview', { ...(JSON.parse(text) as object), id }),
      )
      await view.addInitScript(
        `window.mobileApp = { postMessage: (message) => window.toApp(JSON.stringify(message)) }\n${preShowScript}`,
      )
      tell(plugin, 'browserPageLoadStart', { id })
      // Resolves at the load event, so the app hears of the start before it and of the end after
      // it. If loading fails, the call is refused and the end isn't told.
      await view.goto(url)
      tell(plugin, 'browserPageLoaded', { id })
      return { id }
    },
    [`${plugin}.close`]: async ({ id }) => {
      await shown.get(id)?.close()
      tell(plugin, 'closeEvent', { id, url: '' })
    },
  }
}

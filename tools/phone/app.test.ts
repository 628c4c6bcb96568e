/*
 * Runs the built app in Chromium against the phone of phone.ts and the back end that the preview
 * server carries. The tests depend on their order: they share one phone, and with it the sign-in,
 * the stored values, changed answers and the growing list of calls, until the last one opens a new
 * phone. Most open a route, tap as a user would, and then wait for a text or for the options of a
 * plugin call. Replaced answers are put back where a later step relies on them.
 */
import { execFileSync } from 'node:child_process'
import { readdirSync, readFileSync, rmSync } from 'node:fs'
import { chromium, type Browser } from 'playwright'
import { preview, type PreviewServer } from 'vite'
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest'
import { findChromium } from '../chromium.mjs'
import { cameraCancelled, type Options, wechatCancelled } from './answers.ts'
import { openPhone, type Phone } from './phone.ts'

// Single waits may take 20 seconds, so a test with several of them needs more than that.
vi.setConfig({ testTimeout: 60_000 })

const outDir = 'node_modules/.vite/phone'
let server: PreviewServer
let browser: Browser
/**
 * The helpers below read this at each use, so they follow when the last test puts another phone
 * here.
 */
let phone: Phone
let origin: string

beforeAll(async () => {
  const keys = { VITE_WEIXIN_APP_ID: 'wx0000000000000000', VITE_PUSH_KEY: '000000000000000000000000' }
  const env = { ...process.env, ...keys, NODE_ENV: 'production' }
  // `NODE_ENV` makes this a production build, while mode `test` keeps the check in
  // safe-settings.ts, which applies to mode `production`, from stopping it.
  execFileSync('npx', ['vite', 'build', '--mode', 'test', '--outDir', outDir, '--logLevel', 'warn'], { env })
  server = await preview({ build: { outDir }, logLevel: 'error' })
  origin = server.resolvedUrls!.local[0]!.replace(/\/$/, '')
  browser = await chromium.launch({ executablePath: findChromium(), args: ['--no-sandbox'] })
  phone = await openPhone(browser, origin)
}, 120_000)

// A call that the sources don't know is a fault, also where the app goes on without an answer.
afterEach(() => expect(phone.lacking).toEqual([]))

// The build may have failed before browser or server were set, hence `?.`.
afterAll(async () => {
  await browser?.close()
  await server?.close()
  rmSync(outDir, { recursive: true, force: true })
})

/**
 * Loads the document anew: listeners are forgotten, but what the plugins have stored stays.
 */
const start = (route: string) => phone.page.goto(origin + route)
/**
 * Takes the last match, since Playwright refuses to click when a name fits several buttons.
 */
const tap = (name: string | RegExp) => phone.page.getByRole('button', { name }).last().click()
const says = (text: string | RegExp) => phone.page.getByText(text).last().waitFor()
const title = (text: string) => phone.page.getByRole('heading', { name: text }).waitFor()
/**
 * Looks at the latest call only, and calls of earlier tests count too: a method that was called
 * before can match at once.
 */
const called = (method: string) => expect.poll(() => phone.calls(method).at(-1), { timeout: 20_000 })

test('no script was copied unbuilt, as older iPhones could not read it', () => {
  const scripts = readdirSync(`${outDir}/assets`).filter((name) => /\.m?js$/.test(name))
  // Without this an empty list of scripts would pass the check below.
  expect(scripts).toContainEqual(expect.stringContaining('worker'))
  // Finds static blocks of classes, which Safari knows only from 16.4 on, while the build aims at
  // 15.4. Minified code writes `static{`, hence `\s*`.
  const isTooNew = (name: string) => /\bstatic\s*\{/.test(readFileSync(`${outDir}/assets/${name}`, 'utf8'))
  expect(scripts.filter(isTooNew)).toEqual([])
})

/**
 * Needs a phone on which nobody has signed in yet: the checks for no calls and for four stored
 * tokens count from its opening.
 */
async function signIn(number: string) {
  const { page } = phone
  await start('/pages/login/index')
  await page.getByText('密码登录').click()
  await page.getByPlaceholder('请输入手机号').fill(number)
  await page.getByPlaceholder('请输入您的密码').fill('Trelvo123')
  // Before he agrees nobody else may learn of the user.
  for (const method of ['JPush.startJPush', 'CapacitorWechat.initialize']) expect(phone.calls(method)).toEqual([])
  await page.getByText('我已阅读并同意').click()
  await tap(/^登\s+录$/)
  // Those of the reply, and again once they are for good.
  await expect.poll(tokens, { timeout: 20_000 }).toHaveLength(4)
}

/**
 * The values are stored as JSON, so the quotes must come off before the texts can be searched for
 * elsewhere.
 */
const tokens = () =>
  phone.calls('SecureStorage.internalSetItem').map(({ data }) => JSON.parse(data as string) as string)

test('signing in names the phone to the push service, and only its keychain knows the tokens', async () => {
  const { page, calls } = phone
  // Waiting begins before the sign-in, or the request could be over before anyone looks.
  const request = page.waitForRequest(/\/kvrs\/cus\/login/)
  await signIn('13800000001')
  expect((await request).postDataJSON()).toMatchObject({ cid: '1a0018970a' })
  await title('安行名车')
  // Puts all that lies outside the secure storage into one text: the web view's own storage and
  // each value ever given to `Preferences.set`.
  const kept = JSON.stringify([await page.evaluate(() => ({ ...localStorage })), calls('Preferences.set')])
  for (const token of tokens()) expect(kept).not.toContain(token)

  await start('/')
  await title('安行名车')
})

test('after a start the phone decides what was kept, however late its web view has written', async () => {
  const { page, answers } = phone
  // Calls the answer directly, so the value is stored on the phone without the app knowing and
  // without an entry in `calls`.
  answers['Preferences.set']!({ key: 'trelvo:sortBy', value: '"new"' } as Options)
  // One key for each case: the first is also on the phone, whose value wins; the second is missing
  // there and must vanish; the third lacks the app's prefix and is left alone.
  const late = { 'trelvo:sortBy': '"old"', 'trelvo:procurement-form': '{}', foreign: 'stays' }
  await page.evaluate((values) => Object.assign(localStorage, values), late)
  await start('/')
  await title('安行名车')
  const kept = await page.evaluate(() => ({ ...localStorage }))
  expect(kept).toMatchObject({ 'trelvo:sortBy': '"new"', foreign: 'stays' })
  expect(kept).not.toHaveProperty('trelvo:procurement-form')
})

test('photos and a file from a chat join a form', async () => {
  const { page, answers } = phone
  const { 'Camera.takePhoto': takePhoto } = answers
  await start('/pages/procurementPayment/comment/index?procInsId=1')
  await page.getByText('添加图片').click()
  // Two photos, then a refusal: `left` is 2, 1 and then 0, which throws. The app asks again after
  // each photo, so one tap adds two files.
  let left = 2
  answers['Camera.takePhoto'] = (options) => {
    if (left--) return takePhoto!(options)
    throw cameraCancelled
  }
  await tap('拍照上传')
  await says('文件列表(2)')
  await tap('相册选择')
  await says('文件列表(3)')

  const file = { fileType: '1583', fileUrl: `${origin}/documents/service.html`, filePath: 'from/chat.pdf' }
  answers['CapacitorWechat.openMiniProgram'] = () => ({ extMsg: JSON.stringify(file) })
  await tap('微信文件')
  await called('CapacitorWechat.openMiniProgram').toMatchObject({ path: '/pages/applet/fileUpload?fileType=1583' })
  // WeChat has opened the app again.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await says('文件列表(4)')
})

test('a video is made smaller and tells how much of it has gone', async () => {
  await start('/pages/carAssess/index')
  await phone.page.getByText('人工估值(完整版)').click()
  await tap('上传视频')
  await tap('录制')
  // Must come before the wait for success, as the upload shows this only for about half a second.
  await says('45%')
  await says('上传视频成功')
  // The name small.mp4 shows that the result of `VideoEditor.edit` was sent and not the recording
  // itself.
  await called('FileTransfer.uploadFile').toMatchObject({ path: expect.stringMatching(/^file:.*small\.mp4$/) })
})

test('an order is paid in WeChat, whatever the phone hears of it', async () => {
  const { answers } = phone
  const { 'CapacitorWechat.sendPaymentRequest': pay } = answers
  await start('/pages/cashierDesk/CashierDesk?carQryOrdNo=CX10802')
  await tap('立即支付')
  await title('安行名车')

  // The second order is cancelled on the phone, yet must end on the same page as the first.
  answers['CapacitorWechat.sendPaymentRequest'] = () => {
    throw wechatCancelled
  }
  await start('/pages/cashierDesk/CashierDesk?carQryOrdNo=CX1001')
  await tap('立即支付')
  await title('安行名车')
  // The phone is shared, so later tests would otherwise meet the refusal.
  answers['CapacitorWechat.sendPaymentRequest'] = pay!
})

test('the store is sent to a chat as a card', async () => {
  await start('/pages/common/shareStoreInfo')
  await tap('微信好友')
  await called('CapacitorWechat.share').toMatchObject({ type: 'miniprogram', scene: 0 })
})

test('a page of others has a browser of its own, which its message closes', async () => {
  const { page, calls } = phone
  await start(`/pages/sign/index?src=/documents/service.html&title=服务协议`)
  // The app's page is the first of the context and the view the second.
  await expect.poll(() => page.context().pages().length, { timeout: 20_000 }).toBe(2)
  const shown = page.context().pages()[1]!
  await shown.waitForURL('**/service.html')
  // Chromium offers this object to pages on localhost, so its absence shows that the app's script
  // ran before the page.
  expect(await shown.evaluate(() => typeof navigator.mediaDevices)).toBe('undefined')
  await shown.evaluate(() => postMessage('of its own', '*'))
  expect(calls('CapgoInAppBrowser.close')).toEqual([])
  // In a page without a frame `parent` is the window itself, so only a script put in beforehand
  // can tell this call from the one above.
  await shown.evaluate(() => parent.postMessage('', '*'))
  await called('CapgoInAppBrowser.close').toBeTruthy()
  await title('安行名车')
})

test('a tapped message opens its page, but none of a foreign host, and the back key leaves both', async () => {
  const { page, tell } = phone
  await start('/')
  await title('安行名车')
  const tapMessage = (extras: object) =>
    tell('TrelvoShell', 'messageTapped', { title: '审批', content: '', extras: JSON.stringify(extras) })
  // Together the two fields would make an address that leads a page of the app to a foreign host.
  // It goes first, so that a page opened by it would lie beneath the settings.
  tapMessage({ url: '/pages/pay/index?financeUrl=', jno: 'https://foreign.example' })
  tapMessage({ url: '/pages/user/set/set', jno: '' })
  await says('修改密码')
  tell('App', 'backButton', { canGoBack: true })
  // One step back from the settings is the home page, which shows that the foreign message opened
  // nothing in between.
  await title('安行名车')
  expect(page.url()).toMatch(/index\/index$/)
  tell('App', 'backButton', { canGoBack: true })
  await called('App.minimizeApp').toBeTruthy()
})

test('a message that arrives becomes a notification, for which Android asks nothing more', async () => {
  const extra = { url: '/pages/user/set/set', jno: '', sound: 'default' }
  // Nothing is opened here: the page left by the test before must still be listening, or `tell`
  // reaches nobody.
  phone.tell('JPush', 'notificationReceived', { title: '审批', content: '有新的待办', rawData: { extra } })
  await called('LocalNotifications.schedule').toMatchObject({
    notifications: [{ body: '有新的待办', isExactNotification: false }],
  })
})

test('only who has just refused notifications is told so', async () => {
  const { page, answers, calls } = phone
  const { 'LocalNotifications.requestPermissions': allow } = answers
  const refused = page.getByText('通知权限被拒绝')
  answers['LocalNotifications.requestPermissions'] = () => ({ display: 'denied' })
  // The table has no such answer by itself; without this line the call would land in `lacking`.
  answers['LocalNotifications.checkPermissions'] = () => ({ display: 'prompt-with-rationale' })
  await start('/')
  await refused.waitFor()
  answers['LocalNotifications.checkPermissions'] = () => ({ display: 'denied' })
  await start('/')
  // Counts from the opening of the phone: one check for each of the two starts. Only after the
  // second can the missing text mean anything.
  await expect.poll(() => calls('LocalNotifications.checkPermissions'), { timeout: 20_000 }).toHaveLength(2)
  await page.waitForTimeout(500)
  expect(await refused.count()).toBe(0)
  answers['LocalNotifications.requestPermissions'] = allow!
})

test('a forced update is fetched once and stays until Android has replaced the app', async () => {
  const { page, calls } = phone
  const version = { isUpdate: true, forceUpdate: true, verDesc: '新增批量出售', version: '3.6.0' }
  await page.route(/\/appVer\/uptQuery/, (route) =>
    route.fulfill({ json: { code: '000000', data: { ...version, verUrl: `${origin}/trelvo.apk` } } }),
  )
  await start('/')
  await says('新增批量出售')
  await tap('立即更新')
  await called('FileOpener.open').toMatchObject({ contentType: 'application/vnd.android.package-archive' })
  await tap('立即更新')
  await expect.poll(() => calls('FileOpener.open')).toHaveLength(2)
  // Checked after the second opening, so a repeated download would have been counted by now.
  expect(calls('FileTransfer.downloadFile')).toHaveLength(1)
  await says('新增批量出售')
  // Also removes the route that serves photos and clips, so later tests on this phone can't load
  // them.
  await page.unrouteAll({ behavior: 'ignoreErrors' })
})

test('who signs out is forgotten by the pages of others too', async () => {
  const context = phone.page.context()
  // A cookie of another host, as a page in the in-app browser would leave it in the shared
  // context.
  await context.addCookies([{ name: 'wallet', value: '安行名车', url: 'https://wallet.example' }])
  await start('/pages/user/set/set')
  await tap('安全退出')
  await tap('确定')
  await title('欢迎登录Trelvo')
  await expect.poll(() => context.cookies()).toEqual([])
})

test('the code of a payer is scanned', async () => {
  // The old phone is signed out and has its token calls on record; a new one starts with empty
  // storage and no calls.
  phone = await openPhone(browser, origin)
  await signIn('13800000003')
  await start('/pages/pagesStandard/collMent/collDetail/index?id=3012')
  await tap('去收款')
  await title('收款成功')
  await called('CapacitorBarcodeScanner.scanBarcode').toMatchObject({ android: { scanningLibrary: 'zxing' } })
})

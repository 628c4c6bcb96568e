/*
 * Runs `start()` inside the real app in a browser and checks what it sets going: push messages,
 * the update offer, the clearing of stored forms and the watch on the login in other tabs. Each
 * test opens the app or a bare view, prepares the state and then calls `start()`. The platform is
 * a field on the shared object from `sys()`, so tests that pose as a phone set it back to "web"
 * themselves.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openApp, openView } from '@tests/app'
import { versions } from '@backend/account'
import { sys } from './platform/device'
import { userBack } from './platform/pages'
import { deliverPush } from './platform/pushMessages'
import { reload } from './platform/reload'
import { getStorage, setStorage } from './platform/storage'
import { start } from './start'

vi.mock('./platform/reload', () => ({ reload: vi.fn() }))

test('messages open their pages, and arrive with a sound on Android', async () => {
  const played: string[] = []
  // A `function` and not an arrow, because `this` has to be the audio element whose `src` is
  // recorded.
  vi.spyOn(HTMLMediaElement.prototype, 'play').mockImplementation(async function (this: HTMLAudioElement) {
    played.push(this.src)
  })
  sys().platform = 'android'
  await openApp('/pages/index/index')
  start()
  sys().platform = 'web'

  const message = { title: '审批', content: '有新的待办' }
  deliverPush('receive', { ...message, payload: { url: '', sound: ' audit_done_20 ' } })
  deliverPush('receive', { ...message, payload: { url: '', sound: 'default' } })
  deliverPush('receive', { ...message, payload: { url: '', sound: '../../secret' } })
  // Exactly one entry is expected, so neither "default" nor the name with a path may add a sound.
  await vi.waitFor(() => expect(played).toEqual([expect.stringContaining('audit_done_20')]))

  const src = encodeURIComponent(`${location.origin}/documents/service.html`)
  // `jno` completes the address: "title=" and "合同" give the heading 合同. The next payload is JSON
  // text whose `jno` holds the whole query, and the third isn't valid JSON and lacks the leading
  // slash.
  deliverPush('tap', { ...message, payload: { url: '/pages/sign/index?title=', jno: '合同' } })
  await expect.element(page.getByRole('heading', { name: '合同' })).toBeVisible()
  deliverPush('tap', { ...message, payload: `{"url":"/pages/sign/index","jno":"src=${src}&title=二"}` })
  await expect.element(page.getByRole('heading', { name: '二' })).toBeVisible()
  deliverPush('tap', { ...message, title: 'offline', payload: '{url:pages/sign/index?title=,jno: 三 }' })
  await expect.element(page.getByRole('heading', { name: '三' })).toBeVisible()
  const foreign = { url: '/pages/pay/index?financeUrl=', jno: 'https://foreign.example/wallet' }
  for (const payload of ['javascript:alert(1)', foreign]) deliverPush('tap', { ...message, payload })
  // A page that must not open can't be awaited, so a wrong one gets 200 ms to replace 三.
  await new Promise((resolve) => setTimeout(resolve, 200))
  await expect.element(page.getByRole('heading', { name: '三' })).toBeVisible()
})

test.each(['/pages/index', '/pages/index/index'])(
  'a message that starts the app at %s opens above home',
  async (route) => {
    // Keeps the real `fetch`, as the mock would otherwise call itself. The delay makes the message
    // arrive while the app is still loading.
    const { fetch } = window
    vi.spyOn(window, 'fetch').mockImplementation(async (...call) => {
      await new Promise((resolve) => setTimeout(resolve, 300))
      return fetch(...call)
    })
    const opened = openApp(route)
    start()
    deliverPush('tap', { title: '审批', content: '', payload: { url: '/pages/sign/index?title=', jno: '合同' } })
    await opened
    await expect.element(page.getByRole('heading', { name: '合同' })).toBeVisible()
    await userBack()
    await expect.element(page.getByRole('heading', { name: '安行名车' })).toBeVisible()
  },
)

const newest = { isUpdate: true, verDesc: '新增批量出售', verUrl: 'https://store.example/trelvo', version: '3.6.0' }
const offer = page.getByText(newest.verDesc)

test('a newer version is offered on phones alone', async () => {
  await openApp('/', { as: null })
  versions.add({ ...newest, forceUpdate: false })
  start()
  // Waiting for "N" shows that the check is over; before that, a missing offer would prove
  // nothing.
  await vi.waitFor(() => expect(getStorage('IS_UPDATE')).toBe('N'))
  await expect.element(offer).not.toBeInTheDocument()
  sys().platform = 'android'
  start()
  await expect.element(offer).toBeVisible()
  sys().platform = 'web'
  expect(getStorage('IS_UPDATE')).toBe('Y')
  await userBack()
  await expect.element(offer).not.toBeVisible()
})

test('an iPhone gets an update from its store; one that is forced stays in the way', async () => {
  const open = vi.spyOn(window, 'open').mockReturnValue(null)
  await openApp('/', { as: null })
  versions.add({ ...newest, forceUpdate: true })
  sys().platform = 'ios'
  start()
  await page.getByRole('button', { name: '立即更新' }).click()
  sys().platform = 'web'
  expect(open.mock.lastCall![0]).toBe(newest.verUrl)
  await userBack()
  await expect.element(offer).toBeVisible()
})

test('of half filled forms only those of the last day outlive a start', async () => {
  await openView(() => '订单', { as: null })
  // 25 hours are 90,000,000 ms, past the 86,400,000 of a day; 23 hours are 82,800,000 and stay
  // within it.
  const hours = (count: number) => ({ data: { idNo: '310101198001011234' }, timestamp: Date.now() - count * 3600_000 })
  setStorage('procurement-form', hours(25))
  setStorage('carGroup-form', hours(23))
  start()
  expect(getStorage('procurement-form')).toBeUndefined()
  expect(getStorage('carGroup-form')).toBeDefined()
})

test('a session that ends in another tab ends here too; a new token does not', async () => {
  await openView(() => '订单', { as: null })
  setStorage('login_status', 'first')
  start()
  // Browsers send `storage` events only to other documents of the same origin, so the change has
  // to come from a frame. It bypasses `setStorage`, hence the written-out key prefix and the
  // quotes inside the value.
  const otherTab = document.body.appendChild(document.createElement('iframe'))
  const { localStorage: stored } = otherTab.contentWindow!
  stored.setItem('trelvo:login_status', '"renewed"')
  await new Promise((resolve) => setTimeout(resolve, 100))
  expect(reload).not.toHaveBeenCalled()
  stored.removeItem('trelvo:login_status')
  await vi.waitFor(() => expect(reload).toHaveBeenCalled())
  expect(location.pathname).toBe('/')
  otherTab.remove()
})

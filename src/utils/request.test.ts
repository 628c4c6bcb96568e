/*
 * Drives both request clients against a fake fetch, from the address and headers they send to the
 * result, refusal, message or page change that a reply causes. Each test queues replies first,
 * then calls a client and inspects the fetch, toast and page mocks. Tokens in storage and the page
 * on top are shared state that a call may read or change. Time is faked, so messages that appear
 * with a delay show only once a test moves the clock.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { getStorage, setStorage } from '@/platform/storage'
import { Refusal } from '@/api/refusal'
import { navigateTo, reLaunch, topPage as shownPage, type Page } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { encodeQuery } from './query'
import { request } from './request'
import { requestNotoken } from './requestNotoken'

vi.mock('@/platform/toast', () => ({ toast: vi.fn() }))
// Vitest lifts these mocks above the imports, so the clients get them too. The page on top is a
// plain object that tests can set.
vi.mock('@/platform/pages', () => ({ navigateTo: vi.fn(), reLaunch: vi.fn(), topPage: { value: undefined } }))

const topPage = shownPage as { value?: Page }
const merchant = 'http://localhost/merchant/test-api'
/**
 * Replies queue up here and are used in order, one for each fetch.
 */
const sent = vi.fn<typeof fetch>()

/** The next reply of either back end. */
const replyWith = (body: unknown, init?: ResponseInit) =>
  sent.mockResolvedValueOnce(new Response(typeof body === 'string' ? body : JSON.stringify(body), init))

const lastCall = () => {
  const [address, init] = sent.mock.lastCall!
  return { address: String(address), headers: init!.headers as Record<string, string>, body: init!.body as string }
}

beforeEach(() => {
  // The clock starts at 1000, which is the timestamp expected in bodies and queries below.
  vi.useFakeTimers({ now: 1000 })
  vi.stubGlobal('fetch', sent)
  setStorage('login_status', 'merchant-token')
  setStorage('login_token', 'management-token')
})
afterEach(() => {
  vi.useRealTimers()
  vi.clearAllMocks()
  // Clearing mocks forgets only their calls; the reset also drops queued replies that a test left
  // unused, which would otherwise answer the next one.
  sent.mockReset()
})

test('a call carries the common parameters and the token of its back end', async () => {
  replyWith({ code: '000000', data: 1 })
  // The caller's "ver" replaces the common one, as the body shows.
  await request('POST', '/x', { ver: '9', name: '安' })
  expect(lastCall().address).toBe(`${merchant}/x`)
  expect(JSON.parse(lastCall().body)).toEqual({ pm: 'other', plat: '2', ver: '9', timestamp: 1000, name: '安' })
  expect(lastCall().headers).toMatchObject({ Authorization: 'Bearer merchant-token', deviceId: '', timeout: '10000' })

  replyWith({ code: 200 })
  // A GET carries the common parameters in the address, joined to the query that is already there.
  await request('GET', '/x?a=1', { b: 2 }, { isPC: true })
  expect(lastCall().address).toBe('http://localhost/management/test-api/x?a=1&pm=other&ver=3.5.7&timestamp=1000&b=2')
  expect(lastCall().headers.Authorization).toBe('Bearer management-token')

  replyWith({ code: '000000' })
  await requestNotoken('POST', '/x')
  expect(lastCall().headers).toEqual({ deviceId: '', 'Content-Type': 'application/json' })
})

test('a foreign address learns nothing of the session', async () => {
  replyWith('<a/>', { headers: { 'Content-Type': 'text/xml' } })
  expect(await request('GET', 'https://files.example.com/a.xml')).toBe('<a/>')
  expect(lastCall()).toMatchObject({ address: 'https://files.example.com/a.xml', headers: {} })
  // An empty object in toMatchObject accepts any headers, so the missing token needs a check of
  // its own.
  expect(lastCall().headers).not.toHaveProperty('Authorization')
})

// The same code 401 that ends a session elsewhere only refuses this call: the token stays and no
// page opens.
test('a call without the session can’t end it', async () => {
  replyWith({ code: 401, msg: '失效' })
  await expect(request('GET', '/a.xml', {}, { login: false })).rejects.toThrow(Refusal)
  expect(lastCall().headers).toEqual({})
  expect(reLaunch).not.toHaveBeenCalled()
  expect(getStorage('login_status')).toBe('merchant-token')
})

test('a management call without its token is not sent', async () => {
  setStorage('login_token', '')
  await expect(request('GET', '/x', {}, { isPC: true })).rejects.toThrow(Refusal)
  expect(sent).not.toHaveBeenCalled()
})

// Success depends on the client: "200" satisfies request but not requestNotoken. A missing message
// or an empty body falls back to a general text.
test.each([
  // client, reply, [message, time] shown, succeeds
  [request, { code: '200' }, undefined, true],
  [requestNotoken, { code: '200', msg: 'a' }, ['a', 2000], false],
  [request, { code: 'ORD30055', msg: 'b' }, ['b', 5000], false],
  [requestNotoken, { code: '401', msg: '账号已停用' }, ['账号已停用', 2000], false],
  [request, { code: 0, msg: 'd' }, ['d', 2000], false],
  [request, { code: 'X1', msg: null }, ['系统繁忙，请稍后再试', 5000], false],
  [request, '', ['系统繁忙，请稍后再试', 5000], false],
])('case %#: a reply is taken or refused, with its message', async (client, reply, shown, succeeds) => {
  replyWith(reply)
  // Both outcomes are handled at once, so a refusal turns into false instead of failing the test.
  const settled = client('POST', '/x').then(
    () => true,
    () => false,
  )
  expect(await settled).toBe(succeeds)
  expect(toast).not.toHaveBeenCalled()
  // The message waits for the clock after the call has settled, which leaves the caller time to
  // change it.
  vi.advanceTimersByTime(200)
  if (shown) expect(toast).toHaveBeenCalledExactlyOnceWith(shown[0], { duration: shown[1] })
  else expect(toast).not.toHaveBeenCalled()
})

test('a code that the page answers itself is silent for its own call alone', async () => {
  // The first call lists the code and stays silent; the second lists another one, so the single
  // toast is its own.
  for (const answered of [['STD_PAY001'], ['OTHER']]) {
    replyWith({ code: 'STD_PAY001', msg: '请先开户' })
    await expect(request('POST', '/x', {}, { answered })).rejects.toMatchObject({ code: 'STD_PAY001' })
  }
  vi.advanceTimersByTime(200)
  expect(toast).toHaveBeenCalledOnce()
})

test('one code also opens the about page, once for all calls', async () => {
  const refused = () => {
    replyWith({ code: 'PUB30000', msg: '请升级' })
    return expect(request('POST', '/x')).rejects.toMatchObject({ message: '请升级', code: 'PUB30000' })
  }
  // The fake navigation puts the about page on top, as a real one would, so that later calls can
  // find it there.
  vi.mocked(navigateTo).mockImplementationOnce(async () => {
    topPage.value = { route: { route: 'pages/index/about/index' } } as Page
    return true
  })
  // Two calls refused together and a third afterwards must lead to one navigation between them.
  await Promise.all([refused(), refused()])
  await refused()
  // The clean-up after each test doesn't restore this value, so it would leak into the next one.
  topPage.value = undefined
  expect(navigateTo).toHaveBeenCalledExactlyOnceWith('/pages/index/about/index')
})

test('an ended session leads to the sign-in page without a message', async () => {
  replyWith({ code: 401, msg: '失效' })
  await expect(request('POST', '/x')).rejects.toMatchObject({ reason: { toLogin: true } })
  // Running every timer first proves that no message is merely delayed.
  vi.runAllTimers()
  expect(toast).not.toHaveBeenCalled()
  expect(reLaunch).toHaveBeenCalledWith('/pages/login/index')
  expect(getStorage('login_status')).toBeUndefined()
  expect(getStorage('login_token')).toBeUndefined()
})

test.each(['401', '000000'])('a late reply %s to an earlier session is nothing to the present one', async (code) => {
  replyWith({ code, data: {} })
  const call = request('POST', '/x')
  // The token changes while the call is under way. Even a successful reply is then refused, since
  // it belongs to the former session.
  setStorage('login_status', 'newer-token')
  await expect(call).rejects.toThrow(Refusal)
  expect(getStorage('login_status')).toBe('newer-token')
  expect(reLaunch).not.toHaveBeenCalled()
})

test('an ended session opens the sign-in page once, whatever comes late', async () => {
  // The session is over already and the sign-in page is on top, so another 401 must not open it
  // again.
  setStorage('login_status', undefined)
  topPage.value = { route: { route: 'pages/login/index' } } as Page
  replyWith({ code: '401' })
  await expect(request('POST', '/x')).rejects.toThrow(Refusal)
  topPage.value = undefined
  expect(reLaunch).not.toHaveBeenCalled()
})

// An HTML page with status 200 counts as a lost connection, unlike the empty body with status 200
// above, which gets the general message.
test.each([
  ['no reply', () => sent.mockRejectedValueOnce(new TypeError('Failed to fetch'))],
  ['a fault on the way', () => replyWith('', { status: 502 })],
  ["a hotel's sign-in page", () => replyWith('<html>')],
  ['a reply that takes too long', () => sent.mockReturnValueOnce(new Promise(() => undefined))],
])('%s is told, and never ends the session', async (_, prepare) => {
  prepare()
  // The expectation is attached before the clock moves, so that a rejection on the way is already
  // handled.
  const call = expect(request('POST', '/x')).rejects.toMatchObject({ reason: { lost: true } })
  // The last case never settles by itself; 31 seconds outlast the wait for it. The async variant
  // lets promises proceed between timers.
  await vi.advanceTimersByTimeAsync(31_000)
  await call
  expect(toast).toHaveBeenCalledWith('请检查您的手机网络连接是否正常', { duration: 2000 })
  expect(getStorage('login_status')).toBe('merchant-token')
})

test('a caller who knows more completes the message, which then stays longer', async () => {
  replyWith('', { status: 502 })
  // The refusal is changed in place. The delayed toast takes its text and time from that same
  // object, so it shows 5000 instead of the usual 2000.
  await request('POST', '/x').catch((refusal: Refusal) =>
    Object.assign(refusal, { message: `${refusal.message}，请先核对`, duration: 5000 }),
  )
  vi.runAllTimers()
  expect(toast).toHaveBeenCalledExactlyOnceWith('请检查您的手机网络连接是否正常，请先核对', { duration: 5000 })
})

// An HTTP status differs from a code 401 in the body: the reason is the same, but the token stays.
test('HTTP status 401 stays silent and ends nothing', async () => {
  replyWith('', { status: 401 })
  await expect(request('POST', '/x')).rejects.toMatchObject({ reason: { toLogin: true } })
  vi.runAllTimers()
  expect(toast).not.toHaveBeenCalled()
  expect(getStorage('login_status')).toBe('merchant-token')
})

// The XML type alone doesn't decide: a body that holds JSON is still parsed, while markup is
// returned as text.
test.each([
  ['text/xml', '<a/>', '<a/>'],
  ['application/xml; charset=utf-8', '<a/>', '<a/>'],
  ['text/xml; charset=utf-8', '{"code":"000000"}', { code: '000000' }],
])('%s with %s', async (type, body, taken) => {
  replyWith(body, { headers: { 'Content-Type': type } })
  expect(await request('GET', '/x')).toEqual(taken)
})

test('a query leaves out what is empty and spreads records', () => {
  // Zero and false are values and stay. The list gives g[0]=7 and g[1]=8 with encoded brackets,
  // and the lone surrogate becomes U+FFFD, encoded as %EF%BF%BD.
  const record = { a: null, b: '', c: 0, d: false, e: { x: '', y: 2 }, g: [7, 8], h: '安 &', i: '\ud83d' }
  expect(encodeQuery(record)).toBe('c=0&d=false&e%5By%5D=2&g%5B0%5D=7&g%5B1%5D=8&h=%E5%AE%89%20%26&i=%EF%BF%BD')
})

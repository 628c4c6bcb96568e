/*
 * Tests the home page: its menu, the services that need a certification, the unfinished orders or
 * cars below, and the count of unread messages. The menu comes from a variable each test fills
 * before the app opens, and the pages a tap may lead to are replaced by plain texts, so a test
 * just checks where it has landed. Several tests change the backend's data or its answers while
 * the page is open and look at what the home store keeps and what it loads anew.
 */
import { h } from 'vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { openSession } from '@backend/core/sessions'
import { messages } from '@backend/sample/messages'
import { companies, users } from '@backend/sample/people'
import { answerInstead, openApp, openView } from '@tests/app'
import { callsDone } from '@tests/browser'
import { loanApplyList } from '@/api/carOrder'
import { getRouters, type MenuEntry } from '@/api/company'
import { UsrInfoQry } from '@/api/qualification'
import { queryLoanCusFlag } from '@/api/loan'
import { navigateBack, navigateTo, topPage } from '@/platform/pages'
import { setView } from '@/platform/pages/views'
import { finishSession } from '@/store/session'
import { useUserStore } from '@/store/user'

/**
 * The answer set in beforeEach reads this at each request. A test can thus give it a new value and
 * refresh to get another menu.
 */
let menu: MenuEntry[]
const entry = (title: string, component: string, path: string, hidden = false) => ({
  path,
  component,
  hidden,
  meta: { title },
})
const open = (title: string) => page.getByRole('button', { name: title }).click()
/**
 * Runs the refresh hooks of the top page directly, in place of a gesture.
 */
const pullDown = () => topPage.value!.hooks.refresh.forEach((refresh) => refresh())
/**
 * Route and query in one flat object, so an expected place can be written as a single literal.
 */
const place = () => ({ route: topPage.value!.route.route, ...topPage.value!.query })

beforeEach(() => {
  for (const route of ['orderDetail/index', 'pay/index', 'qualityCer/index', 'perfectCompInfo/index'])
    setView(`pages/${route}`, () => h('p', '别的页面'))
  setView('pages/mercCollectionMent/collList/index', () => h('p', '收款页'))
  answerInstead(getRouters, () => [{ children: menu }])
})

test('the menu follows the server, and the newest orders stand below it', async () => {
  const picture = 'https://pictures.example/a.png'
  menu = [
    entry('藏起来', 'car-pay', '/pages/pay/index', true),
    entry('客户', 'car-ac', '/pages/acquisition/index'),
    entry('图片', picture, '/pages/pay/index?src=a'),
    entry('无图标', 'unknown', '/pages/pay/index'),
    entry('收款', 'car-coll', '/pages/pay/index'),
  ]
  await openApp('/pages/index/index')
  await expect.element(page.getByRole('button', { name: '客户' })).toHaveTextContent(/^8\s*客户$/)
  // Five entries were sent and the hidden one is left out. The entry with an unknown icon still
  // gets its button.
  expect(page.getByRole('navigation').getByRole('button').elements()).toHaveLength(4)
  expect(document.querySelector(`nav img[src="${picture}"]`)).not.toBeNull()
  // The store asks for ten orders at a time, so a full first page makes ten cards.
  await vi.waitFor(() => expect(document.querySelectorAll('.car-card')).toHaveLength(10))

  await page.getByRole('article').first().click()
  await expect.element(page.getByText('别的页面')).toBeVisible()
  expect(place()).toEqual({ route: 'pages/orderDetail/index', carOrderNo: expect.stringMatching(/^OD/) })
  history.back()
  await open('收款')
  // The entry's path was /pages/pay/index, yet the tap opens another page: the key car-coll
  // decides here.
  await expect.element(page.getByText('收款页')).toBeVisible()
})

test('whoever has no menu reads whom to ask for one', async () => {
  menu = []
  await openApp('/pages/index/index')
  await expect.element(page.getByText('您的角色还没有可用功能，请联系管理员授权')).toBeVisible()
})

const [wallet, certification] = [{ route: 'pages/pay/index', src: 'sign' }, { route: 'pages/qualityCer/index' }]
const approved = { authStatus: '2', incomeStatus: '01' }

// Each row gives the state of the dealer and what a tap must lead to. For example, authStatus 3
// first asks and then opens the certification, while authStatus 1 shows a message and stays. With
// type Z even authStatus 0 leads to the wallet.
test.each([
  { dealer: approved, path: 'sign', leads: wallet },
  { dealer: approved, path: 'finance', leads: { route: 'pages/pay/index', src: 'finance' } },
  { dealer: approved, path: 'finance', loanCusFlag: true, leads: { route: 'pages/perfectCompInfo/index' } },
  { dealer: approved, key: 'car-guakao', path: '/pages/pay/index?src=x', leads: { ...wallet, src: 'x' } },
  { dealer: { ...approved, incomeStatus: '02' }, path: 'finance', leads: wallet },
  { dealer: { ...approved, incomeStatus: '03', incomeFailedMsg: '开户失败' }, asks: '开户失败', leads: certification },
  { dealer: { ...approved, authStatus: '3' }, asks: /需要完成资质认证/, leads: certification },
  { dealer: { ...approved, authStatus: '1' }, says: '资质认证中，请等待审核结果' },
  { dealer: { ...approved, authStatus: '0' }, type: 'Z', path: 'sign', leads: wallet },
])('a guarded service: %j', async ({ dealer, path = 'sign', key = 'car-acc', loanCusFlag = false, ...expected }) => {
  menu = [entry('服务', key, path)]
  answerInstead(UsrInfoQry, () => dealer)
  answerInstead(queryLoanCusFlag, () => ({ loanCusFlag }))
  await openApp('/pages/index/index')
  await expect.element(page.getByRole('button', { name: '服务' })).toBeVisible()
  await callsDone()
  // The company is changed after the start, so the profile has to be fetched again before the tap.
  // Otherwise the store would still hold the old type.
  if (expected.type) {
    const user = useUserStore()
    companies.get(user.compId)!.type = expected.type
    await user.getUserInfo()
  }
  await open('服务')
  if (expected.asks) {
    await expect.element(page.getByText(expected.asks)).toBeVisible()
    await open('确定')
  }
  if (expected.says) await expect.element(page.getByText(expected.says)).toBeVisible()
  // A row without leads expects the user to be still on the home page, with an empty query.
  await vi.waitFor(() => expect(place()).toEqual(expected.leads ?? { route: 'pages/index/index' }))
})

test('pulling down brings the new menu; a refusal keeps the orders', async () => {
  menu = [entry('旧菜单', 'car-pay', '/pages/pay/index')]
  await openApp('/pages/index/index')
  await vi.waitFor(() => expect(document.querySelectorAll('.car-card')).toHaveLength(10))
  answerInstead(loanApplyList, () => refuse('查询失败'))
  menu = [entry('新菜单', 'car-pay', '/pages/pay/index')]
  const { id } = topPage.value!
  pullDown()
  await expect.element(page.getByRole('button', { name: '新菜单' })).toBeVisible()
  await expect.element(page.getByText('查询失败')).toBeVisible()
  // The refresh opens the page anew, which gives it another id.
  await vi.waitFor(() => expect(topPage.value!.id).not.toBe(id))
  // The orders live in the store and not in the page. A failed query leaves the loaded ones in
  // place, so the new page shows the same ten.
  expect(document.querySelectorAll('.car-card')).toHaveLength(10)
})

test('whoever goes on while the page refreshes is not called back', async () => {
  menu = []
  await openApp('/pages/index/index')
  await expect.element(page.getByText('我的未完成订单')).toBeVisible()
  await callsDone()
  const { fetch } = window
  let letPass = () => {}
  // Requests started from here on wait for letPass. That keeps the refresh unfinished while the
  // user goes to another page.
  const held = new Promise<void>((resolve) => (letPass = resolve))
  vi.spyOn(window, 'fetch').mockImplementation(async (...request) => {
    await held
    return fetch(...request)
  })
  pullDown()
  await navigateTo('/pages/qualityCer/index')
  letPass()
  await callsDone()
  // A late return to the home page would come after the calls have ended. The short pause gives it
  // time to show up before the place is checked.
  await new Promise((done) => setTimeout(done, 100))
  expect(place()).toEqual(certification)
})

test('without the profile no list is asked for, and a tap tries again', async () => {
  await openView(() => '登录', { as: null })
  const { fetch } = window
  const asked: string[] = []
  vi.spyOn(window, 'fetch').mockImplementation(async (input, init) => {
    // Noted before the error is thrown, so failed requests are in the list as well.
    asked.push(String(input))
    if (String(input).includes('userCompInfoQuery')) throw new TypeError('Failed to fetch')
    return fetch(input, init)
  })
  await finishSession(openSession(users.get('U3')!))
  const retry = page.getByRole('button', { name: '加载失败，点击重试' })
  await expect.element(retry).toBeVisible()
  // The store needs the profile to know whether to ask for orders or for stock. When the profile
  // fails it asks for neither.
  expect(asked.filter((address) => /loanApplyList|inventoryListQuery/.test(address))).toEqual([])
  vi.restoreAllMocks()
  await retry.click()
  await expect.element(page.getByRole('heading', { name: '顺驰二手车' })).toBeVisible()
  // The edition of this user's company isn't one of the two that get orders, so the store asks for
  // cars, five at a time.
  await vi.waitFor(() => expect(document.querySelectorAll('.car-ment article')).toHaveLength(5))
})

test('unread messages are counted anew whenever home is shown', async () => {
  menu = []
  await openApp('/pages/index/index')
  const tab = page.getByRole('button', { name: '消息' })
  await expect.element(tab).toHaveTextContent(/\d/)
  await navigateTo('/pages/qualityCer/index')
  // The messages are marked as read in the backend while another page is on top. The number can
  // vanish only if the home page asks again on coming back.
  for (const message of messages.values()) message.readFlag = '00'
  await navigateBack()
  await expect.element(tab).toHaveTextContent(/^\s*消息\s*$/)
})

test('a company that has changed its edition meanwhile sees the list of the new one', async () => {
  menu = []
  await openApp('/pages/index/index')
  await vi.waitFor(() => expect(document.querySelectorAll('.car-card')).toHaveLength(10))
  companies.get('C1001')!.productCode = 'STD'
  // The new edition changes the owner computed in the store. Its watcher then loads the list for
  // that edition, and the ten orders give way to five cars without a visit to another page.
  await useUserStore().getUserInfo()
  await vi.waitFor(() => expect(document.querySelectorAll('.car-ment article')).toHaveLength(5))
})

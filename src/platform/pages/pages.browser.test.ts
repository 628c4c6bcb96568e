import { defineComponent, h } from 'vue'
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openApp, tapsAtOnce } from '@tests/app'
import * as pages from '.'
import { historyAtRest } from './history'
import { backKey } from './phone'
import { closeAllPages } from './stack'
import { setView } from './views'

const log: string[] = []
const first = '/pages/uiDemo/uiDemo'
const second = '/pages/uiDemo/uiDemo2'

/** A long page with a field and a form that pages above may fill. */
const First = defineComponent(() => {
  const { query } = pages.usePage()
  pages.onShow(() => log.push('first shows'))
  pages.onHide(() => log.push('first hides'))
  return () =>
    h('div', [
      h('input', { placeholder: '备注' }),
      h('p', `第${query.no ?? 1}页`),
      h('div', { style: 'height: 3000px' }),
    ])
})

const Second = defineComponent(() => {
  const shown = pages.usePage()
  const { name = '' } = shown.handedOver as { name?: string }
  const answer = pages.useAnswer<never>() as (answer: unknown) => unknown
  // Back hooks are asked from the last added to the first, so `saves` has its turn before
  // `locked`.
  pages.onBack(() => shown.query.locked !== 'Y')
  pages.onBack(async () => {
    if (shown.query.saves) await pages.navigateBack()
    return true
  })
  return () => [
    h('p', `第二 ${shown.query.no ?? ''} ${name}`),
    h('button', { onClick: () => answer('李建国') }, '选择'),
  ]
})

beforeEach(async () => {
  log.length = 0
  // Set again for each test, because some tests put other views on these routes.
  setView('pages/uiDemo/uiDemo', First)
  setView('pages/uiDemo/uiDemo2', Second)
  await openApp(first)
})

/**
 * Several pages can live at once; only the shown one's scroller counts.
 */
const scroller = () => document.querySelector('.page.shown .scroll')!
const depth = () => pages.livingPages.length

test('a page below stays as it was left', async () => {
  await page.getByPlaceholder('备注').fill('左前门补漆')
  scroller().scrollTop = 700
  await pages.navigateTo(second, { no: 7 }, { name: '安行' })
  await expect.element(page.getByText('第二 7 安行')).toBeVisible()
  await expect.element(page.getByPlaceholder('备注')).not.toBeVisible()

  await page.getByRole('button', { name: '返回' }).click()
  await expect.element(page.getByPlaceholder('备注')).toHaveValue('左前门补漆')
  expect(scroller().scrollTop).toBe(700)
  expect(log).toEqual(['first shows', 'first hides', 'first shows'])
  expect(depth()).toBe(1)
})

test('one route can be open twice, and the way back counts pages', async () => {
  await pages.navigateTo(first, { no: 2 })
  await pages.openAddress(`${first}?no=2`)
  await pages.redirectTo(first, { no: 2 })
  expect(depth()).toBe(3)
  await pages.navigateBack(2)
  await expect.element(page.getByText('第1页')).toBeVisible()
  expect(depth()).toBe(1)
  // Going back two pages moves the history from depth 2 to 0. A step forward during that move
  // would be ignored; afterwards it finds depth 1 and opens `no=2` anew.
  await historyAtRest()
  history.forward()
  await expect.element(page.getByText('第2页')).toBeVisible()
  expect(depth()).toBe(2)
})

test('a page answers whoever has opened it, once; going back is no answer', async () => {
  const answer = pages.ask(second)
  // The second click finds the answer already set and returns, so one page is left, not two.
  await page.getByText('选择').dblClick()
  expect(await answer).toBe('李建国')
  expect(depth()).toBe(1)
  const none = pages.ask(second)
  // `ask` opens its page only after loading; going back earlier would ask the page below instead.
  await expect.element(page.getByText('选择')).toBeVisible()
  await pages.userBack()
  expect(await none).toBeUndefined()
})

test('an answer that comes while another page lies on top waits for its turn', async () => {
  const answer = pages.ask(second)
  const tap = await vi.waitUntil(() => page.getByText('选择').query() as HTMLElement | null)
  await pages.navigateTo(first, { no: 3 })
  // The element was fetched while visible, and its own `click()` works although another page now
  // covers it. The answer is stored at once, but leaving waits until its page is on top.
  tap.click()
  expect(depth()).toBe(3)
  await pages.navigateBack()
  expect(await answer).toBe('李建国')
  expect(depth()).toBe(1)
})

test('a page that refuses stays, until the app itself leaves it', async () => {
  await pages.navigateTo(second, { locked: 'Y', no: 1 })
  history.back()
  await new Promise((resolve) => setTimeout(resolve, 100))
  await expect.element(page.getByText('第二 1')).toBeVisible()
  // The browser had already gone to depth 0 when the page refused; the entry for depth 1 is then
  // pushed again, which restores the address.
  expect(location.pathname).toBe(second)
  await pages.navigateBack()
  await expect.element(page.getByText('第1页')).toBeVisible()
})

test('a relaunch leaves nothing to go back to', async () => {
  await pages.navigateTo(first, { no: 2 })
  await pages.navigateTo(first, { no: 3 })
  await pages.reLaunch(second, { no: 9 })
  await expect.element(page.getByText('第二 9')).toBeVisible()
  expect(depth()).toBe(1)
  // One showing from the setup and one for each of the two pages opened here. A fourth would mean
  // that a lower page came up while the others were closed.
  expect(log.filter((entry) => entry === 'first shows')).toHaveLength(3)
})

test('a page that goes back by itself when it is asked goes back once', async () => {
  await pages.navigateTo(first, { no: 2 })
  await pages.navigateTo(second, { saves: 'Y' })
  history.back()
  await expect.element(page.getByText('第2页')).toBeVisible()
  await new Promise((resolve) => setTimeout(resolve, 100))
  // The hook has already gone from three pages to two. `mayLeave` then sees another page on top
  // and returns false, so no second step follows.
  expect(depth()).toBe(2)
})

test('moves follow one another, and a page that still loads when the user goes back stays away', async () => {
  await pages.navigateTo(first, { no: 2 })
  // Needs no waiting: with the page below still alive, the move is done before the call returns
  // its promise.
  void pages.navigateBack()
  await pages.navigateTo(second, { no: 3 })
  expect(depth()).toBe(2)
  // Remembers its opener when called; once loaded it finds another page on top and gives up.
  const late = pages.navigateTo('/pages/user/logout/index')
  await pages.userBack()
  expect(await late).toBe(false)
  expect(depth()).toBe(1)
})

test("the phone's back key asks the page, goes back, and leaves the app from the lowest page", async () => {
  const leaveApp = vi.fn()
  await pages.navigateTo(second, { locked: 'Y' })
  await backKey(leaveApp)
  expect(depth()).toBe(2)
  await pages.redirectTo(second)
  await backKey(leaveApp)
  expect(depth()).toBe(1)
  expect(leaveApp).not.toHaveBeenCalled()
  await backKey(leaveApp)
  expect(leaveApp).toHaveBeenCalledOnce()
})

test('the shown page learns that the app was away', async () => {
  await pages.followPhone()
  const hidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
  document.dispatchEvent(new Event('visibilitychange'))
  hidden.mockReturnValue(false)
  document.dispatchEvent(new Event('visibilitychange'))
  expect(log).toEqual(['first shows', 'first hides', 'first shows'])
})

test('tab pages wait for each other', async () => {
  setView('pages/index/index', First)
  setView('pages/mine/mine', Second)
  await pages.reLaunch('/pages/index/index')
  await page.getByPlaceholder('备注').fill('在')
  await pages.switchTab('/pages/mine/mine')
  await expect.element(page.getByText('第二')).toBeVisible()
  await pages.navigateTo(first)
  // The waiting tab page is found by its route and shown again, with its field still filled.
  await pages.switchTab('/pages/index/index')
  await expect.element(page.getByPlaceholder('备注')).toHaveValue('在')
  expect(depth()).toBe(2)

  // The same route pushed on top has a page below it, so it is no tab page; going back closes it
  // and leaves the waiting one.
  await pages.navigateTo('/pages/mine/mine')
  await pages.navigateBack()
  expect(depth()).toBe(2)
})

test.each([
  ['an unknown page', '/pages/nowhere/index', false],
  ['a page that is not built', '/pages/posBalance/index', true],
  ['a foreign address', 'https://example.com/pages/login/index', false],
])('%s opens nothing', async (_, route, tells) => {
  expect(await pages.openAddress(route)).toBe(false)
  expect(depth()).toBe(1)
  if (tells) await expect.element(page.getByText('该功能即将开放')).toBeVisible()
})

test('two quick taps open one page', async () => {
  // Both calls note the same opener. The first to finish changes the top page, so the other
  // returns false.
  await Promise.all([pages.navigateTo(second), pages.navigateTo(second)])
  expect(depth()).toBe(2)
})

test('the second tap of a double tap is lost on the page that it meets', async () => {
  tapsAtOnce.disabled = true
  onTestFinished(() => void (tapsAtOnce.disabled = false))
  const tapped = vi.fn()
  setView('pages/uiDemo/uiDemo2', () => h('button', { onClick: tapped }, '提交'))
  await pages.navigateTo(second)
  const meet = (name: string) => page.getByText(name).element().getBoundingClientRect()
  const under = () => document.elementFromPoint(meet('提交').x + 1, meet('提交').y + 1)
  expect(under()?.textContent).not.toBe('提交')
  await page.getByText('提交').click()
  expect(tapped).toHaveBeenCalledOnce()
})

test('a page that fails to draw says so and can be opened again', async () => {
  let broken = true
  const fault = vi.spyOn(console, 'error').mockReturnValue()
  const Faulty = defineComponent(() => {
    if (broken) throw new Error('fault')
    return () => h('p', '好了')
  })
  setView('pages/uiDemo/uiDemo2', Faulty)
  await pages.navigateTo(second)
  await expect.element(page.getByText('页面出错了')).toBeVisible()
  expect(fault).toHaveBeenCalled()
  // Read during setup, so only a component created anew can succeed.
  broken = false
  await page.getByRole('button', { name: '重新打开' }).click()
  await expect.element(page.getByText('好了')).toBeVisible()
})

test('a page fifty pages deep can be left for good', async () => {
  for (let no = 1; no < 55; no++) await pages.navigateTo(first, { no })
  // Asks for 54 steps back, more than browsers usually keep. Nothing moves then, and after eight
  // tries the current entry is replaced instead.
  await pages.reLaunch(second, { no: 9 })
  await historyAtRest()
  expect(depth()).toBe(1)
  expect(location.search).toBe('?no=9')
  await pages.navigateTo(first)
  await historyAtRest()
  history.back()
  await expect.element(page.getByText('第二 9')).toBeVisible()
})

test('a browser that takes no more entries for a while holds nothing up', async () => {
  // Pushing does nothing here, so the attempts run out at their limit. The next move finds depth 0
  // under a page at depth 2 and adds both entries, `no=2` and then `no=3`.
  const refused = vi.spyOn(history, 'pushState').mockReturnValue()
  await pages.navigateTo(first, { no: 2 })
  expect(depth()).toBe(2)
  expect(location.search).toBe('')
  refused.mockRestore()
  await pages.navigateTo(first, { no: 3 })
  await historyAtRest()
  history.back()
  await expect.element(page.getByText('第2页')).toBeVisible()
})

test('after a reload pages that only answer give way to the one below', async () => {
  void pages.ask(second)
  await vi.waitUntil(() => depth() === 2)
  void pages.ask(second)
  await vi.waitUntil(() => depth() === 3)
  await historyAtRest()
  // Imitates a reload: the pages go, while the browser keeps its address and the list of those
  // below.
  closeAllPages()
  await pages.openFirstPage()
  await expect.element(page.getByText('第1页')).toBeVisible()
  expect(depth()).toBe(1)

  void pages.ask(second)
  await vi.waitUntil(() => depth() === 2)
  await pages.navigateTo(second, { no: 2 })
  await historyAtRest()
  closeAllPages()
  await pages.openFirstPage()
  await expect.element(page.getByText('第二 2')).toBeVisible()
  // The page between was opened for an answer, so the way back passes over it to the first.
  await pages.userBack()
  await expect.element(page.getByText('第1页')).toBeVisible()
})

test("the browser's forward button takes nobody out of a form that has asked for an answer", async () => {
  await pages.navigateTo(second, {}, { name: '安行' } as never)
  void pages.ask(second)
  await vi.waitUntil(() => depth() === 3)
  await pages.userBack()
  await historyAtRest()
  history.forward()
  await new Promise((resolve) => setTimeout(resolve, 300))
  // The name was handed over in memory and isn't in the address; seeing it proves that the form is
  // still the same page.
  await expect.element(page.getByText('安行')).toBeVisible()
  expect(depth()).toBe(2)
})

test('after a reload the way back opens the pages below anew', async () => {
  await pages.navigateTo(second, { no: 2 })
  await pages.navigateTo(first, { no: 3 })
  closeAllPages()
  await pages.openFirstPage()
  await expect.element(page.getByText('第3页')).toBeVisible()
  // The page below must be loaded first. The second call meets a page already being left and does
  // nothing, so only one step is taken.
  await Promise.all([pages.userBack(), pages.userBack()])
  await expect.element(page.getByText('第二 2')).toBeVisible()
  expect(depth()).toBe(1)
  await pages.userBack()
  await expect.element(page.getByText('第1页')).toBeVisible()
})

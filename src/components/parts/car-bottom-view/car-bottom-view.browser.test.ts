/*
 * Draws the bottom bar in a real browser and checks where a tap goes, which taps are dropped, what
 * a disabled bar still allows and where the bar sits. Most tests mount it through `openView`; the
 * scrolling one registers a page with `setView` before `openApp` shows it. `nextTap` stands
 * between taps that must both count.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { h } from 'vue'
import { openApp, openView } from '@tests/app'
import { nextTap } from '@tests/form'
import { setView } from '@/platform/pages/views'
import type { BottomAction } from '@/utils/bottomActions'
import CarBottomView from './car-bottom-view.vue'

const button = (name: string) => page.getByRole('button', { name })
/** Taps without the pause that a click of the test runner takes. */
const tapFast = (name: string) => (button(name).element() as HTMLElement).click()
/**
 * Looked up afresh on each call, and null when no bar is drawn.
 */
const bar = () => document.querySelector('.car-bottom-view')

test('a tap opens the route, else calls the handler, else tells the page', async () => {
  const chosen = vi.fn()
  const handler = vi.fn()
  const actions: BottomAction[] = [
    { name: '提交', id: 'submit' },
    { name: '预览', handleClick: handler },
    { name: '关于', url: '/pages/uiDemo/uiDemo2?a=1', handleClick: handler },
  ]
  setView('pages/uiDemo/uiDemo2', () => '关于我们')
  await openView(() => h(CarBottomView, { actions, onHandleClick: chosen }))
  await button('提交').click()
  expect(chosen.mock.calls).toEqual([[actions[0]]])
  await nextTap()
  await button('预览').click()
  await nextTap()
  await button('关于').click()
  await expect.element(page.getByText('关于我们')).toBeVisible()
  expect(location.search).toBe('?a=1')
  // 预览 made the one handler call and 提交 the one event. 关于 has a handler too, but its url wins, so
  // neither count rises.
  expect([handler.mock.calls.length, chosen.mock.calls.length]).toEqual([1, 1])
  // A covered page takes its bar along.
  await expect.element(page.getByText('预览')).not.toBeVisible()
})

test('all bars share one window for taps', async () => {
  const chosen = vi.fn()
  const single = (actionName: string) => h(CarBottomView, { actionName, onHandleClick: chosen })
  await openView(() => [single('保存'), single('提交')])
  await expect.element(button('提交')).toBeVisible()
  tapFast('保存')
  tapFast('提交')
  // The second tap is lost although it hits another bar. A bare `actionName` reaches the page as
  // an action with only a name.
  expect(chosen.mock.calls).toEqual([[{ name: '保存' }]])
  await nextTap()
  tapFast('提交')
  expect(chosen).toHaveBeenLastCalledWith({ name: '提交' })
})

test('a busy bar still shows what is behind 更多', async () => {
  const chosen = vi.fn()
  const actions: BottomAction[] = [{ name: '订单记录', icon: 'file-text', showInMore: true }]
  await openView(() => h(CarBottomView, { actions, disabled: true, onHandleClick: chosen }))
  const row = page.getByRole('menuitem', { name: '订单记录' })
  await page.getByText('更多').last().click()
  await row.click()
  await expect.element(row).not.toBeInTheDocument()
  // The row closes the menu even when disabled, but the page isn't told.
  expect(chosen).not.toHaveBeenCalled()

  await nextTap()
  await page.getByText('更多').last().click()
  await expect.element(row).toBeVisible()
  await page.getByText('UI模板').click({ force: true })
  await expect.element(row).not.toBeInTheDocument()
})

test('the end of the page scrolls above the bar, which stays while the page is pulled down', async () => {
  setView('pages/index/index', () => [
    h('p', { style: 'height: 2000px' }),
    h('p', '最后一行'),
    h(CarBottomView, { actionName: '提交' }),
  ])
  await openApp('/pages/index/index', { as: null })
  await expect.element(button('提交')).toBeVisible()
  // The browser clamps this to the furthest offset, so it means the end of the page.
  document.querySelector('.page.shown .scroll')!.scrollTop = 9999
  const { top, bottom } = bar()!.getBoundingClientRect()
  expect(bottom).toBe(innerHeight)
  expect(page.getByText('最后一行').element().getBoundingClientRect().bottom).toBeLessThanOrEqual(top)
  // A transformed ancestor carries fixed descendants along, so a bar inside the track would end 50
  // pixels lower.
  document.querySelector<HTMLElement>('.van-pull-refresh__track')!.style.transform = 'translateY(50px)'
  expect(bar()!.getBoundingClientRect().bottom).toBe(innerHeight)
})

// `undefined` stands for no bar at all, '' for a bar without text: hidden actions don't fall back
// to `actionName`.
test.each([
  ['nothing to show', {}, undefined],
  ['only a text', { leftText: '共找到3个' }, '共找到3个'],
  ['actions that are all hidden', { actions: [{ name: '保存', show: false }], actionName: '提交' }, ''],
])('%s', async (_, properties, text) => {
  await openView(() => [h('p', '内容'), h(CarBottomView, properties)], { as: null })
  // Waiting for the content keeps a missing bar from being mistaken for one not drawn yet.
  await expect.element(page.getByText('内容')).toBeVisible()
  expect(bar()?.textContent).toBe(text)
})

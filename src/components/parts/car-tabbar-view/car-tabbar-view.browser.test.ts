/*
 * Runs the tab bar on three stand-alone views of the app and checks its badges: the unread
 * messages at 消息 and a waiting update at 我的. The answers of countRead come from the shared
 * `unread` record, so a test changes a number there and then moves to another page to have it
 * counted again. The app is opened last in the setup, since its first page already counts.
 */
import { beforeEach, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { h } from 'vue'
import { refuse } from '@backend/core/answer'
import { answerInstead, openApp } from '@tests/app'
import { countRead } from '@/api/message'
import { reLaunch, switchTab } from '@/platform/pages'
import { setView } from '@/platform/pages/views'
import { setStorage } from '@/platform/storage'
import CarTabbarView from './car-tabbar-view.vue'

const unread: Record<string, number> = {}

beforeEach(async () => {
  // Earlier tests set these numbers to 0, so both are filled again: 3 + 4 gives the 7 that the
  // tests start from.
  Object.assign(unread, { '01': 3, '02': 4 })
  answerInstead(countRead, ({ tmplTyp }) => unread[tmplTyp]!)
  setView('pages/index/index', () => ['首页内容', h(CarTabbarView)])
  setView('pages/repayment/message', () => ['消息内容', h(CarTabbarView, { tabName: 'message' })])
  setView('pages/mine/mine', () => ['我的内容', h(CarTabbarView, { tabName: 'mine' })])
  await openApp('/pages/index/index')
})

const tab = (name: string) => page.getByRole('button', { name })

test('unread messages of both kinds are counted, except on the page of the messages', async () => {
  await expect.element(tab('消息')).toHaveTextContent('7')
  unread['01'] = 0
  await tab('消息').click()
  await expect.element(page.getByText('消息内容')).toBeVisible()
  // A new count would give 0 + 4 = 4; the 7 shows that the page of the messages doesn't count.
  await expect.element(tab('消息')).toHaveTextContent('7')
  unread['02'] = 0
  await reLaunch('/pages/mine/mine')
  // With both kinds at 0 the name stands alone, without a "0".
  await expect.element(tab('消息')).toHaveTextContent(/^\s*消息\s*$/)
})

test('an update that waits is told at 我的 as soon as a tab is shown again', async () => {
  await expect.element(tab('消息')).toHaveTextContent('7')
  await expect.element(tab('我的')).toHaveTextContent(/^\s*我的\s*$/)
  // Storing the flag changes nothing by itself here; the bar is read after the next switch of
  // tabs.
  setStorage('IS_UPDATE', 'Y')
  await switchTab('/pages/repayment/message')
  await expect.element(tab('我的')).toHaveTextContent('1')
  await switchTab('/pages/index/index')
  await expect.element(tab('我的')).toHaveTextContent('1')
})

test('a failed count leaves the badge as it was', async () => {
  await expect.element(tab('消息')).toHaveTextContent('7')
  // One kind is answered with 1 and the other refused. A sum of the half that succeeded would show
  // 1, but the badge keeps its 7.
  answerInstead(countRead, ({ tmplTyp }) => (tmplTyp === '01' ? 1 : refuse('统计失败')))
  await switchTab('/pages/mine/mine')
  await expect.element(page.getByText('统计失败')).toBeVisible()
  await expect.element(tab('消息')).toHaveTextContent('7')
})

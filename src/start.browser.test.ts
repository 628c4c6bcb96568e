import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '@tests/app'
import { versions } from '@backend/account'
import { sys } from './platform/device'
import { userBack } from './platform/pages'
import { deliverPush } from './platform/push'
import { getStorage } from './platform/storage'
import { start } from './start'

test('messages open their pages, and arrive with a sound on Android', async () => {
  const played: string[] = []
  vi.spyOn(HTMLMediaElement.prototype, 'play').mockImplementation(async function (this: HTMLAudioElement) {
    played.push(this.src)
  })
  sys().platform = 'android'
  await openApp('/pages/index/index')
  start()

  const message = { title: '审批', content: '有新的待办' }
  deliverPush('receive', { ...message, payload: { url: '', sound: ' audit_done_20 ' } })
  deliverPush('receive', { ...message, payload: { url: '', sound: 'default' } })
  deliverPush('receive', { ...message, payload: { url: '', sound: '../../secret' } })
  await vi.waitFor(() => expect(played).toEqual([expect.stringContaining('audit_done_20')]))

  const src = encodeURIComponent('https://example.com')
  deliverPush('tap', { ...message, payload: { url: '/pages/sign/index?title=', jno: '合同' } })
  await expect.element(page.getByRole('heading', { name: '合同' })).toBeVisible()
  deliverPush('tap', { ...message, payload: `{"url":"/pages/sign/index","jno":"src=${src}&title=二"}` })
  await expect.element(page.getByRole('heading', { name: '二' })).toBeVisible()
  deliverPush('tap', { ...message, title: 'offline', payload: '{url:pages/sign/index?title=,jno: 三 }' })
  await expect.element(page.getByRole('heading', { name: '三' })).toBeVisible()
  deliverPush('tap', { ...message, payload: 'javascript:alert(1)' })
  await new Promise((resolve) => setTimeout(resolve, 200))
  await expect.element(page.getByRole('heading', { name: '三' })).toBeVisible()
  sys().platform = 'web'
})

test('a message that starts the app opens above the home page', async () => {
  const { fetch } = window
  vi.spyOn(window, 'fetch').mockImplementation(async (...call) => {
    await new Promise((resolve) => setTimeout(resolve, 300))
    return fetch(...call)
  })
  await openApp('/pages/index')
  start()
  deliverPush('tap', { title: '审批', content: '', payload: { url: '/pages/sign/index?title=', jno: '合同' } })
  await expect.element(page.getByRole('heading', { name: '合同' })).toBeVisible()
  await userBack()
  await expect.element(page.getByRole('heading', { name: '安行名车' })).toBeVisible()
})

test('a newer version is offered; one that must be taken leaves no way out', async () => {
  await openApp('/', { as: null })
  const version = { isUpdate: true, forceUpdate: false, verDesc: '新增批量出售', verUrl: '', version: '3.6.0' }
  versions.add(version)
  start()
  await expect.element(page.getByText('新增批量出售')).toBeVisible()
  expect(getStorage('IS_UPDATE')).toBe('Y')
  await page.getByRole('button', { name: '稍后再说' }).click()
  await expect.element(page.getByText('新增批量出售')).not.toBeInTheDocument()

  versions.add({ ...version, forceUpdate: true, version: '3.6.1' })
  await page.getByText('版本号').click()
  await expect.element(page.getByRole('button', { name: '立即更新' })).toBeVisible()
  expect(page.getByRole('button', { name: '稍后再说' }).query()).toBeNull()
})

/*
 * Searches the help list by word, changes its group and opens an article, then asks the detail
 * page for an id without an article. The first test goes through one page in order, so each step
 * starts from the rows the last one left.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '@tests/app'
import { navigateTo, topPage } from '@/platform/pages'

const rows = () => [...document.querySelectorAll('.car-list button')].map((row) => row.textContent!.trim())

test('articles are found by group and word, and open under their title', async () => {
  await openApp('/pages/helpCenter/helpList')
  await expect.element(page.getByText('3、如何邀请员工')).toBeVisible()
  expect(rows()).toHaveLength(4)

  const calls = vi.spyOn(window, 'fetch')
  const word = page.getByPlaceholder('搜索')
  for (const text of ['如', '如何', '如何登']) await word.fill(text)
  await vi.waitFor(() => expect(rows()).toEqual(['1、如何登录和切换企业']))
  await word.clear()
  await vi.waitFor(() => expect(rows()).toHaveLength(4))
  // The first list came before the spy was set, so its request isn't among these. Three quick
  // fills end in one request, for 如何登, and clearing the field asks without a title, which reads as
  // null.
  const asked = calls.mock.calls.map(([address]) => new URL(String(address)).searchParams.get('title'))
  expect(asked).toEqual(['如何登', null])

  await page.getByRole('tab', { name: '车辆销售' }).click()
  await page.getByRole('button', { name: '如何出售一台库存车' }).click()
  await expect.element(page.getByRole('heading', { name: '如何出售一台库存车' })).toBeVisible()
  expect(document.querySelector('iframe')!.src).toBe(`${location.origin}/documents/help/H301`)
})

test('an unknown article can only be asked for again', async () => {
  await openApp('/pages/helpCenter/helpList')
  await navigateTo('/pages/helpCenter/helpDetail', { id: '../list' })
  await expect.element(page.getByText('文章不存在')).toBeVisible()
  await expect.element(page.getByRole('button', { name: '重新加载' })).toBeVisible()
  expect(topPage.value!.title).toBe('')
})

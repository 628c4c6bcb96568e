/*
 * Drives the toast and loading functions in a real browser and checks what can be seen and tapped
 * while messages, indicators and a question overlap. The tests share the one `loadings` list of
 * the module, so each has to leave it empty for the next.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '@tests/app'
import { opens } from '@tests/form'
import { showModal } from './dialog'
import { navigateTo } from './pages'
import { hideLoading, loadings, showLoading, toast, withLoading } from './toast'

/** Whether a tap in the middle of the page reaches it. */
const isFree = () => {
  // Elements without pointer events aren't listed, so a page that is covered or switched off both
  // give false.
  const [hit] = document.elementsFromPoint(195, 600)
  return Boolean(hit?.closest('.page'))
}

test('the page is free again when the last request has ended, whatever is said meanwhile', async () => {
  await openApp('/pages/mine/mine')
  const upload = showLoading('图片上传中')
  showLoading('识别中')
  await toast('识别失败')
  await expect.element(page.getByText('识别中')).toBeVisible()
  await expect.element(page.getByText('识别失败')).toBeVisible()
  // Without an argument the newest wait ends, here 识别中, and the older text shows again.
  hideLoading()
  await expect.element(page.getByText('图片上传中')).toBeVisible()
  expect(isFree()).toBe(false)
  hideLoading(upload)
  await expect.poll(isFree).toBe(true)
  await expect.element(page.getByText('识别失败')).toBeVisible()
})

test('a message that says more stays when several calls fail at once', async () => {
  await openApp('/pages/mine/mine')
  await toast('网络异常，可能已提交')
  // Dropped, since the shown text begins with 网络异常 and a comma.
  await toast('网络异常')
  await expect.element(page.getByText('网络异常，可能已提交')).toBeVisible()
})

test('a blocked page can be asked about and left', async () => {
  await openApp('/pages/mine/mine')
  await navigateTo('/pages/index/about/index')
  showLoading('加载中')
  await expect.element(page.getByText('加载中')).toBeVisible()
  const answer = showModal({ content: '继续吗？' })
  await page.getByRole('button', { name: '确定' }).click()
  expect((await answer).confirm).toBe(true)
  await expect.element(page.getByText('加载中')).toBeVisible()
  await page.getByRole('button', { name: '返回' }).click()
  await opens('pages/mine/mine')
  // The wait belongs to the page that was left, so it blocks nothing here although it hasn't
  // ended.
  await expect.poll(isFree).toBe(true)
  // The last test expects an empty list.
  hideLoading()
})

test('only what takes longer than a moment blocks the page', async () => {
  // The indicator itself goes by the frames of the screen.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  onTestFinished(() => void vi.useRealTimers())
  const ended = withLoading('加载中', new Promise((resolve) => setTimeout(resolve, 400)))
  // The limit is 300 ms and the work takes 400: nothing at 299, one wait at 301, none at 401.
  await vi.advanceTimersByTimeAsync(299)
  expect(loadings).toHaveLength(0)
  await vi.advanceTimersByTimeAsync(2)
  expect(loadings).toMatchObject([{ text: '加载中' }])
  await vi.advanceTimersByTimeAsync(100)
  await ended
  expect(loadings).toHaveLength(0)
})

/*
 * Tests the page that shows a document from an address: drawing it, refusing an address that is
 * not of the web, and passing it on. Whether a contract is drawn is read from the pixels of the
 * canvas. Sharing is tested with stubs for the clipboard, WeChat and the browser's own share
 * function, so nothing leaves the test.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '@tests/app'
import { shareBaseUrl } from '@/config'
import { navigateTo } from '@/platform/pages'
import { weixin } from '@/platform/weixin'
import { getPdf } from '@/utils/files/documents'
// The page fetches its large viewer itself; on a busy machine that takes longer than a test waits.
import './pdf'
import './pdfFiles'

/** Whether anything is written on the first page. */
function isWritten() {
  const canvas = document.querySelector('canvas')
  // A canvas of width 0 has no pixels to read, and getImageData would throw.
  if (!canvas?.width) return false
  const { data } = canvas.getContext('2d')!.getImageData(0, 0, canvas.width, canvas.height)
  // Four bytes make a pixel, the first being red and the fourth opacity. Opacity has to be checked
  // too, since an untouched pixel is all zeros and would pass for black.
  return data.some((value, at) => at % 4 === 0 && value < 100 && data[at + 3] === 255)
}

test('a contract without fonts of its own is drawn, after a failure at the second try', async () => {
  await openApp('/pages/mine/mine')
  const { fetch } = window
  vi.spyOn(window, 'fetch').mockImplementation(async (...call) =>
    String(call[0]).includes('contract/preview') ? new Response('', { status: 502 }) : fetch(...call),
  )
  await getPdf('HT2024001')
  await expect.element(page.getByText('加载失败')).toBeVisible()
  // Must come before the second try, which would get the 502 again.
  vi.restoreAllMocks()
  await page.getByRole('button', { name: '重新加载' }).click()
  await expect.poll(isWritten).toBe(true)
  await expect.element(page.getByText('加载失败')).not.toBeInTheDocument()
})

test('only web addresses open', async () => {
  await openApp('/pages/agreement/index?url=javascript:alert(1)')
  await expect.element(page.getByText('文件地址无效')).toBeVisible()
})

test.each(['微信好友', '企业微信'])('without %s the link is copied', async (way) => {
  const copied = vi.spyOn(navigator.clipboard, 'writeText').mockResolvedValue()
  const url = 'https://files.example/合同.pdf'
  await openApp('/pages/mine/mine')
  await navigateTo('/pages/agreement/index', { url })
  await page.getByRole('button', { name: way }).click()
  await expect.element(page.getByText('当前环境不支持微信分享，链接已复制')).toBeVisible()
  expect(copied).toHaveBeenLastCalledWith(url)
})

test('a report is shared as a card in WeChat and as a link elsewhere', async () => {
  // The address has a query of its own, which shows whether it survives being put into another
  // one.
  const url = 'https://files.example/报告.pdf?sign=a&b=1'
  await openApp('/pages/mine/mine')
  await navigateTo('/pages/agreement/index', { url, type: 'report' })
  await expect.element(page.getByRole('heading', { name: '查看报告' })).toBeVisible()
  vi.spyOn(weixin, 'isSetUp').mockReturnValue(true)
  // WeChat counts as set up but fails, so its message must reach the user; the card is recorded
  // all the same.
  const share = vi.spyOn(weixin, 'share').mockRejectedValue(new Error('微信未安装'))
  await page.getByRole('button', { name: '转发' }).click()
  await expect.element(page.getByText('微信未安装')).toBeVisible()
  const card = share.mock.lastCall![0].miniProgram!
  // Encoded, ? becomes %3F and & becomes %26, so b=1 stays part of fileUrl.
  expect(card.path).toBe(`pages/applet/pdfPreview?fileUrl=${encodeURIComponent(url)}`)
  expect(card.webUrl).toBe(`${shareBaseUrl()}/#/${card.path}`)

  const shareLink = vi.fn(async () => undefined)
  navigator.share = shareLink
  await page.getByText('企业微信').click()
  // lastCall is the list of arguments, hence the brackets around the single object.
  await expect.poll(() => shareLink.mock.lastCall).toMatchObject([{ url, text: '查看报告' }])
})

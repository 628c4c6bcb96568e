/*
 * Browser tests of the page that shows a given address in an iframe. They check that only a
 * message from that frame closes the page, that camera and microphone are granted for signing
 * alone, and that addresses of other kinds never reach the frame.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '@tests/app'
import { navigateTo } from '@/platform/pages'
import { signContract } from '@/utils/files/documents'

test('only the shown page can say that it is done', async () => {
  await openApp('/pages/index/index')
  await navigateTo('/pages/sign/index', { src: `${location.origin}/nothing.html`, title: '签署合同' })
  await expect.element(page.getByRole('heading', { name: '签署合同' })).toBeVisible()
  const frame = document.querySelector<HTMLIFrameElement>('.page.shown iframe')!
  // The test window posts this one itself, so its source is not the frame and the page has to
  // stay.
  window.postMessage('done', '*')
  // Messages are delivered later, so a check made at once would pass even if the page were about
  // to close.
  await new Promise((resolve) => setTimeout(resolve, 100))
  await expect.element(page.getByRole('heading', { name: '签署合同' })).toBeVisible()
  // A new frame starts on a blank document, and a script added before the address has loaded would
  // be lost with it.
  await expect.poll(() => frame.contentWindow!.location.pathname).toBe('/nothing.html')
  await expect.poll(() => frame.contentDocument!.body).toBeTruthy()
  // Its own links lie between this page and the one below in the browser's history.
  frame.contentWindow!.history.pushState(null, '', '?step=2')
  // The script runs inside the frame, which makes the frame's window the source of the message.
  const script = frame.contentDocument!.createElement('script')
  script.textContent = 'parent.postMessage("", "*")'
  frame.contentDocument!.body.append(script)
  await expect.element(page.getByRole('heading', { name: '安行名车' })).toBeVisible()
})

test('only a page on which a contract is signed may film the user', async () => {
  await openApp('/pages/index/index')
  const src = `${location.origin}/nothing.html`
  const allowed = () => document.querySelector<HTMLIFrameElement>('.page.shown iframe')?.allow
  await signContract(src)
  await expect.poll(allowed).toBe('camera; microphone')
  await navigateTo('/pages/sign/index', { src, title: '服务协议' })
  // The address is the same as before, so the right depends on how the page was opened and not on
  // what it shows.
  await expect.poll(allowed).toBe('')
})

test.each(['javascript:alert(1)', 'data:text/html,x', ''])('%s is not loaded', async (src) => {
  await openApp(`/pages/sign/index?src=${encodeURIComponent(src)}`)
  await expect.element(page.getByText('页面地址无效')).toBeVisible()
  expect(document.querySelector('.page.shown iframe')).toBeNull()
})

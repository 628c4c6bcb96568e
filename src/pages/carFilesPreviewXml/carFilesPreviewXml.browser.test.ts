/*
 * Checks the page that shows an XML file as text with its tags: the request to a foreign host must
 * go without the Authorization header, and an address without a host is turned down before
 * anything is fetched.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '@tests/app'
import { sampleFile } from '@tests/files'
import { openAddress } from '@/platform/pages'
import { openFile } from '@/utils/files/documents'

test('an invoice is shown with its tags, and its host learns nothing of the session', async () => {
  await openApp('/pages/mine/mine')
  const { fetch } = window
  const invoice = await sampleFile('invoice.xml')
  const asked = vi.spyOn(window, 'fetch').mockImplementation(async (...call) => {
    // Only the invoice's host gets the sample; other calls go on to the real `fetch`, kept before
    // the spy replaced it.
    if (!String(call[0]).startsWith('https://files.example')) return fetch(...call)
    return new Response(invoice, { headers: { 'Content-Type': 'application/xml; charset=utf-8' } })
  })
  const url = 'https://files.example/invoice.xml?sign=a'
  await openFile(url)
  await expect.element(page.getByText('<seller>安行名车（上海）有限公司</seller>')).toBeVisible()
  const [, init] = asked.mock.calls.find(([address]) => address === url)!
  expect(new Headers(init!.headers).has('Authorization')).toBe(false)
})

test('a link without a host asks the back end for nothing', async () => {
  await openApp('/pages/mine/mine')
  const asked = vi.spyOn(window, 'fetch')
  await openAddress('/pages/carFilesPreviewXml/carFilesPreviewXml?url=/system/user/delete')
  await expect.element(page.getByText('文件地址无效')).toBeVisible()
  expect(asked).not.toHaveBeenCalled()
})

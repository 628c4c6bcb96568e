/*
 * Tests the two preview pages of a finance application: pictures are handed to the viewer as a
 * set, and a video is saved as a file only if it could be fetched.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '@tests/app'
import { sampleFile } from '@tests/files'
import { viewImages } from '@/platform/imageViewer'
import { navigateTo } from '@/platform/pages'
import { loadings } from '@/platform/toast'

// Replaced so that the test can read what the viewer was called with.
vi.mock('@/platform/imageViewer', () => ({ viewImages: vi.fn() }))

beforeEach(() => openApp('/pages/mine/mine'))

test('pictures open in full size, among each other', async () => {
  // Small address first, then the full one; a picture with a single address uses it for both.
  const pictures = [['small/a.jpg', 'full/a.jpg'], ['small/b.jpg', 'full/b.jpg'], ['c.jpg']]
  await navigateTo('/pages/financeApply/carImg', {}, { pictures })
  await page.getByRole('button', { name: '图片' }).nth(2).click()
  expect(vi.mocked(viewImages).mock.lastCall).toEqual([['full/a.jpg', 'full/b.jpg', 'c.jpg'], 2])
})

test('a video is saved under its name, or not at all', async () => {
  const saved: string[] = []
  // Saving ends in a click on a link, which is caught here to note the file name instead of
  // downloading.
  vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function (this: HTMLAnchorElement) {
    saved.push(this.download)
  })
  const open = (address: string) => navigateTo('/pages/financeApply/carVideo', {}, { address })
  const save = () => page.getByRole('button', { name: '保存视频' }).click()

  await open('blob:lost.mp4')
  const asked = vi.spyOn(window, 'fetch').mockResolvedValueOnce(new Response('', { status: 404 }))
  await save()
  await vi.waitFor(() => expect(asked).toHaveBeenCalled())
  // Without waiting for the fetch and the end of the loading, the empty list would prove nothing.
  await expect.poll(() => loadings.length).toBe(0)
  expect(saved).toEqual([])

  // A blob address has no file name, so it follows behind the hash; its last part is the name to
  // save under. This fetch is real, as the 404 was given just once.
  await open(`${URL.createObjectURL(await sampleFile('clip.mp4'))}#upload/clip.mp4`)
  await save()
  await expect.element(page.getByText('保存成功')).toBeVisible()
  expect(saved).toEqual(['clip.mp4'])
})

/*
 * Lets a set of three photos be saved as on a phone, with one address that answers 404, and checks
 * that the others are still saved and the failure is counted.
 */
import { Media } from '@capacitor-community/media'
import { Capacitor } from '@capacitor/core'
import { h } from 'vue'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import { sampleFile } from '@tests/files'
import { tap } from '@tests/form'
import PhotoTabs from './photo-tabs.vue'

vi.mock('@capacitor-community/media', () => ({ Media: { savePhoto: vi.fn() } }))

test('photos that a phone can not save are counted at the end', async () => {
  const photo = URL.createObjectURL(await sampleFile('photo.jpg'))
  // The first address of the pair is good in all three; the second one, `gone`, fails for the
  // first photo.
  const filePathVoList = ['gone', photo, photo].map((address, index) => ({
    filePath: String(index),
    ossFilePathList: [photo, address],
  }))
  const { fetch } = window
  vi.spyOn(window, 'fetch').mockImplementation(async (input, init) =>
    input === 'gone' ? new Response('<h1>Not Found</h1>', { status: 404 }) : fetch(input, init),
  )
  await openView(() => h(PhotoTabs, { files: [{ fileType: 'OUT', filePathVoList }], papers: {}, choosing: true }))
  // Set after the view is drawn, so only what follows runs as on a phone.
  vi.spyOn(Capacitor, 'isNativePlatform').mockReturnValue(true)
  await tap('全选')
  await tap('下载选中')
  await expect.element(page.getByText('1张图片保存失败')).toBeVisible()
  expect(Media.savePhoto).toHaveBeenCalledTimes(2)
})

/*
 * Drives a tile that keeps one stored path as its value. A choice gives the page a local address
 * and, after the upload, the stored path; a refused replacement can be dropped; a locked tile
 * opens the viewer.
 */
import { h, ref } from 'vue'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import { chooseFiles, sampleFile } from '@tests/files'
import CarUploads from './car-uploads.vue'

const tile = () => document.querySelector<HTMLElement>('.car-uploads .face')!

test('the form gets the stored path, and the picture can be replaced', async () => {
  const path = ref('')
  const local = vi.fn<(path: string) => void>()
  await openView(() =>
    h(CarUploads, { value: path.value, 'onUpdate:value': (stored) => (path.value = stored), onInputs: local }),
  )
  await expect.element(page.getByRole('main')).toBeVisible()
  const photo = await sampleFile('photo.jpg')
  chooseFiles([photo], [await sampleFile('drawing.svg')])
  tile().click()
  tile().click()
  await vi.waitFor(() => expect(path.value).toMatch(/jpeg$/))
  // Two quick clicks must bring one report, with the address of the local picture.
  expect(local.mock.calls).toEqual([[expect.stringMatching(/^blob:/)]])
  const drawn = () => document.querySelector<HTMLImageElement>('.car-uploads img')!.src
  const first = drawn()

  await new Promise((resolve) => setTimeout(resolve, 2000))
  tile().click()
  await expect.element(page.getByText('点击重试')).toBeVisible()
  await page.getByRole('button', { name: '删除' }).click()
  // Giving up the refused drawing brings back the picture drawn before.
  expect(drawn()).toBe(first)
})

test('a locked tile shows its picture', async () => {
  // A file chooser would be opened by a click on an input, so the spy would notice it.
  const chooser = vi.spyOn(HTMLInputElement.prototype, 'click')
  await openView(() => h(CarUploads, { value: ['small.jpg', 'full.jpg'], disabled: true }))
  await expect.element(page.getByRole('main')).toBeVisible()
  tile().click()
  await expect.element(page.getByText('1 / 1')).toBeVisible()
  expect(chooser).not.toHaveBeenCalled()
})

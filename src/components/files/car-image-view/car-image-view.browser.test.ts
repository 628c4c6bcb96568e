/*
 * Mounts the picture view with the picker and the permission request mocked, and drives it by its
 * texts and buttons: once as a folder that may pick many pictures, once with a single picture that
 * can be removed.
 */
import { h } from 'vue'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import { pickImages } from '@/platform/media'
import { requestImagePermissions } from '@/utils/devicePermission'
import CarImageView from './car-image-view.vue'

vi.mock('@/platform/media', () => ({ pickImages: vi.fn(async () => ['data:,1', 'data:,2', 'data:,3']) }))
vi.mock('@/utils/devicePermission', () => ({ requestImagePermissions: vi.fn(async () => false) }))

test('a folder takes many pictures, once the user allows it', async () => {
  await openView(() => h(CarImageView, { folder: true, images: '' }))
  await page.getByText('添加图片').click()
  // The mocked request answers false until the next line, so this tap must stop before the picker.
  expect(pickImages).not.toHaveBeenCalled()
  vi.mocked(requestImagePermissions).mockResolvedValue(true)
  await page.getByText('添加图片').click()
  await expect.element(page.getByText('3张')).toBeVisible()
  expect(pickImages).toHaveBeenCalledWith({ count: 50 })
  expect(page.getByRole('button', { name: '删除' }).query()).toBeNull()
})

test('a single picture can be removed', async () => {
  await openView(() => h(CarImageView, { images: ['data:,1'] }))
  await page.getByRole('button', { name: '删除' }).click()
  await expect.element(page.getByText('添加图片')).toBeVisible()
})

/*
 * Draws a tile with different props, taps its picture and compares what the mocked viewer was last
 * called with. A second test swaps the source under a mounted tile.
 */
import { h, ref } from 'vue'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import { viewImages } from '@/platform/imageViewer'
import CarImage from './car-image.vue'

vi.mock('@/platform/imageViewer', () => ({ viewImages: vi.fn() }))

/**
 * A source may be a pair of small and full address; the viewer is to get the full one.
 */
const src = ['small/b', 'full/b']
const imgData = [['small/a', 'full/a'], src]

// The last column holds the viewer's arguments; undefined means that it stays closed. In the
// series `src` is the second pair, hence index 1.
test.each([
  ['a plain tile', { src, imgData }, undefined],
  ['an editable tile', { src, type: 'zhanshi' }, undefined],
  ['a read-only tile', { src, type: 'zhanshi', disabled: true }, [['full/b']]],
  ['a tile of a series', { src, imgData, preview: true }, [['full/a', 'full/b'], 1]],
  ['a tile of its own', { src: 'c', preview: true }, [['c']]],
])('%s opens its picture or not', async (_, props, opened) => {
  vi.mocked(viewImages).mockClear()
  await openView(() => h(CarImage, props))
  await page.getByRole('img', { name: '图片' }).click()
  expect(vi.mocked(viewImages).mock.lastCall).toEqual(opened)
})

test('the placeholder gives way to a picture that comes later', async () => {
  const picture = ref<string | null>(null)
  await openView(() => h(CarImage, { src: picture.value }))
  await expect.element(page.getByAltText('暂无图片')).toBeVisible()
  picture.value = 'later.jpg'
  await expect.element(page.getByRole('img', { name: '图片', exact: true })).toBeVisible()
  await expect.element(page.getByAltText('暂无图片')).not.toBeInTheDocument()
})

/*
 * Puts groups of photos into storage, opens the page that shows them and reads which picture
 * stands at which caption.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '@tests/app'
import { opens } from '@tests/form'
import { navigateTo } from '@/platform/pages'
import { setStorage } from '@/platform/storage'

/**
 * The small picture first, then the full one; the page is expected to show the first.
 */
const photo = (name: string) => [
  `data:image/svg+xml,<svg id="${name}"/>`,
  `data:image/svg+xml,<svg id="full-${name}"/>`,
]
/**
 * Finds the picture through the caption's parent, and gives undefined where there is none.
 */
const shown = (caption: string) =>
  page.getByText(caption, { exact: true }).element().parentElement!.querySelector('img')?.getAttribute('src')

test('photos are shown by their type, the last of each, a licence under either of its two', async () => {
  await openApp('/pages/mine/mine')
  // Stored before the page opens. Type 103 comes twice and one group has no files at all.
  setStorage('pre_img', [
    { fileType: '103', filePathList: [photo('old')] },
    { fileType: '142' },
    { fileType: '103', filePathList: [photo('new'), photo('second')] },
    { fileType: '114', filePathList: [photo('licence')] },
  ])
  await navigateTo('/pages/artificialAssess/complete')
  await opens('pages/artificialAssess/complete')
  await expect.poll(() => shown('车辆左前45度')).toBe(photo('new')[0])
  expect(shown('行驶证正面')).toBe(photo('licence')[0])
  expect(shown('车辆右后45度')).toBeUndefined()
  await expect.element(page.getByRole('button', { name: '删除' })).not.toBeInTheDocument()
})

/*
 * Drives the photo page of a car through its tabs: files are added, deleted and kept apart by
 * group, and a disabled page offers none of this. Both tests start with open, which hands the page
 * a ref of files and returns a function that reads the stored paths back from it.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { ref } from 'vue'
import { openApp } from '@tests/app'
import { chooseFiles, sampleFile } from '@tests/files'
import { navigateTo } from '@/platform/pages'
import { groupsFor } from '@/utils/files/fileGroups'

/** Opens the photos of a car with two for customers, and gives the stored paths of those that it has now. */
async function open(query: { type: string; disabled?: string }) {
  await openApp('/pages/mine/mine')
  const address = URL.createObjectURL(await sampleFile('photo.jpg'))
  const photo = (filePath: string) => ({ filePath, ossFilePathList: [address, address] })
  // The groups keep this order, so paths read back as OUT, INT, 186; at first only OUT has photos,
  // a and b.
  const files = ref(groupsFor(['OUT', 'INT', '186'], [{ fileType: 'OUT', filePathVoList: ['a', 'b'].map(photo) }]))
  await navigateTo('/pages/common/imageList', query, { files })
  return () => files.value.map((group) => group.filePathVoList.map(({ filePath }) => filePath))
}

/**
 * Counts what can be seen, since photos of a tab that isn't chosen may still be in the document.
 */
const photos = () => [...document.querySelectorAll('.photo')].filter((photo) => photo.checkVisibility()).length

test('each tab changes its photos of the car', async () => {
  const sent = await open({ type: 'INT' })
  await expect.element(page.getByText('车辆照片')).toBeVisible()
  expect(photos()).toBe(0)
  await expect.element(page.getByText('车辆视频')).not.toBeVisible()
  chooseFiles([await sampleFile('drawing.svg')])
  await page.getByRole('button', { name: '添加图片' }).click()
  await page.getByRole('button', { name: '从相册选择' }).click()
  await expect.element(page.getByText('点击重试')).toBeVisible()

  await page.getByRole('tab', { name: '对外照片' }).click()
  await vi.waitFor(() => expect(photos()).toBe(2))
  await page.getByRole('button', { name: '删除' }).first().click()
  // The second group is still empty: the drawing that failed isn't among the stored paths.
  expect(sent()).toEqual([['b'], [], []])

  chooseFiles([await sampleFile('clip.mp4')])
  await page.getByRole('button', { name: '上传视频' }).click()
  // The clip lands in the third group, although the tab of the first is open.
  await vi.waitFor(() => expect(sent()[2]).toHaveLength(1))

  // Going back shows that a failed upload outlasts a change of tab.
  await page.getByRole('tab', { name: '对内照片' }).click()
  await expect.element(page.getByText('点击重试')).toBeVisible()
})

test('the photos of a car in stock can only be looked at', async () => {
  await open({ type: 'OUT', disabled: 'true' })
  await vi.waitFor(() => expect(photos()).toBe(2))
  await expect.element(page.getByRole('button', { name: /上传视频|添加图片|删除/ })).not.toBeInTheDocument()
  await expect.element(page.getByText(/车辆视频|可上传/)).not.toBeInTheDocument()
})

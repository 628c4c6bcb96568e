/*
 * Opens the photo page of a car in a real browser and checks what can be done there in bulk. The
 * photos reach the page through a ref that the tests keep, so a deletion on the page shows in the
 * same list that the function returned by open reads. The query decides which groups of photos
 * appear and whether they can be changed, and the signed-in edition decides how many places there
 * are for papers.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { ref } from 'vue'
import { openView } from '@tests/app'
import { sampleFile } from '@tests/files'
import { tap } from '@tests/form'
import { navigateTo } from '@/platform/pages'
import { groupOf } from '@/utils/files/fileGroups'

const route = '/pages/pagesStandard/carInfoMent/common/imageList'
const visible = (selector: string) => [...document.querySelectorAll(selector)].filter((one) => one.checkVisibility())

/** Opens the page for a car with two photos for customers. */
async function open(query: { type?: string; disabled?: 'true' }, as: 'standard' | 'manager' = 'standard') {
  await openView(() => '车辆表单', { as })
  const address = URL.createObjectURL(await sampleFile('photo.jpg'))
  // Both photos share one image; the hash at the end of the second address, #a or #b, is what
  // tells them apart.
  const filePathVoList = ['a', 'b'].map((filePath) => ({
    filePath,
    ossFilePathList: [address, `${address}#${filePath}`],
  }))
  const files = ref([{ fileType: 'OUT', filePathVoList }])
  await navigateTo(route, query, { files })
  // Reads the ref anew at each call, so it also sees what was deleted after the page opened.
  return () => groupOf(files.value, 'OUT').filePathVoList.map(({ filePath }) => filePath)
}

test('photos are ticked and downloaded, each in full size', async () => {
  const saved: string[] = []
  // The click is replaced, so no file is saved. The hash recorded shows which address was taken:
  // the first one in ossFilePathList has none and would leave an empty string.
  vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function (this: HTMLAnchorElement) {
    saved.push(this.hash)
  })
  const photos = await open({})
  await tap('批量操作')
  await tap('下载选中')
  await expect.element(page.getByText('请选择需要下载图片')).toBeVisible()
  await tap('全选')
  await tap('下载选中')
  await expect.poll(() => saved).toEqual(['#a', '#b'])

  await page.getByRole('tab', { name: '证件照片' }).click()
  await expect.element(page.getByRole('button', { name: '全选' })).not.toBeInTheDocument()
  await page.getByRole('tab', { name: '对外照片' }).click()
  // Changing tabs has dropped the ticks made by 全选.
  await expect.element(page.getByRole('checkbox', { checked: true })).not.toBeInTheDocument()
  await tap('取消')
  await tap('删除')
  expect(photos()).toEqual(['a'])
})

test.each([
  ['standard', 3],
  ['manager', 11],
] as const)('the edition of the %s has %i places for papers', async (as, places) => {
  await open({ type: '142' }, as)
  await expect.poll(() => visible('.car-upload').length).toBe(places)
  expect(visible('.car-bottom-view')).toEqual([])
})

test('photos of a car that is only shown can be downloaded, and nothing else', async () => {
  await open({ type: 'OUT', disabled: 'true' })
  await expect.poll(() => visible('.photo').length).toBe(2)
  await tap('取消')
  await expect.element(page.getByRole('button', { name: '批量操作' })).toBeVisible()
  await expect.element(page.getByRole('button', { name: /添加图片|删除/ })).not.toBeInTheDocument()
})

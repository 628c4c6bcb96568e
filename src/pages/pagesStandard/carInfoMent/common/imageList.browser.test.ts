import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import { sampleFile } from '@tests/files'
import { tap } from '@tests/form'
import { useSlotLists } from '@/composables/useSlotLists'
import { navigateBack, navigateTo } from '@/platform/pages'
import { shownFiles, storedPaths } from '@/utils/files/slotLists'

const route = '/pages/pagesStandard/carInfoMent/common/imageList'
const visible = (selector: string) => [...document.querySelectorAll(selector)].filter((one) => one.checkVisibility())

/** Opens the page above a form with two photos of the car. */
async function open(query: { type?: string; disabled?: 'true' }, as: 'standard' | 'manager' = 'standard') {
  const address = URL.createObjectURL(await sampleFile('photo.jpg'))
  const filePathVoList = ['a', 'b'].map((filePath) => ({
    filePath,
    ossFilePathList: [address, `${address}#${filePath}`],
  }))
  await openView(
    {
      setup() {
        void useSlotLists(['OUT', 'INT', '186', '142']).load([{ fileType: 'OUT', filePathVoList }])
        return () => '车辆表单'
      },
    },
    { as },
  )
  const files = [{ fileType: 'INT', filePathList: [[address, address]] }]
  await navigateTo(route, query, { files })
}

test('photos are ticked and downloaded, each in full size', async () => {
  const saved: string[] = []
  vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function (this: HTMLAnchorElement) {
    saved.push(this.hash)
  })
  await open({})
  await tap('批量操作')
  await tap('下载选中')
  await expect.element(page.getByText('请选择需要下载图片')).toBeVisible()
  await tap('全选')
  await tap('下载选中')
  await expect.poll(() => saved).toEqual(['#a', '#b'])

  await page.getByRole('tab', { name: '证件照片' }).click()
  await expect.element(page.getByRole('button', { name: '全选' })).not.toBeInTheDocument()
  await page.getByRole('tab', { name: '对外照片' }).click()
  await expect.element(page.getByRole('checkbox', { checked: true })).not.toBeInTheDocument()
  await tap('取消')
  await tap('删除')
  expect([storedPaths('OUT'), shownFiles('OUT').length]).toEqual([['a'], 1])
})

test.each([
  ['standard', 3],
  ['manager', 11],
] as const)('the edition of the %s has %i places for papers', async (as, places) => {
  await open({ type: '142' }, as)
  await expect.poll(() => visible('.car-upload').length).toBe(places)
  expect(visible('.car-bottom-view')).toEqual([])
})

test('photos of a car that is only shown can be downloaded, and leave those of the form alone', async () => {
  await open({ type: 'INT', disabled: 'true' })
  await expect.poll(() => visible('.photo').length).toBe(1)
  await tap('取消')
  await expect.element(page.getByRole('button', { name: '批量操作' })).toBeVisible()
  await expect.element(page.getByRole('button', { name: /添加图片|删除/ })).not.toBeInTheDocument()
  await navigateBack()
  expect(storedPaths('OUT')).toEqual(['a', 'b'])
})

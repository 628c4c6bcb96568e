import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '@tests/app'
import { navigateTo } from '@/platform/pages'
import { getStorage, setStorage } from '@/platform/storage'

test('a group is handed over once, and nothing else is taken from storage', async () => {
  await openApp('/pages/mine/mine')
  setStorage('group', { fileType: '113', filePathVoList: [{ filePath: 'a.pdf', ossFilePathList: ['a.pdf'] }] })
  await navigateTo('/pages/carFilesPreview/carFilesPreview', { key: 'group' })
  await expect.element(page.getByRole('button', { name: '文件' })).toBeVisible()
  expect(getStorage('group')).toBeUndefined()

  await navigateTo('/pages/carFilesPreview/carFilesPreview', { key: 'login_status' })
  await expect.element(page.getByText('暂无文件')).toBeVisible()
  expect(getStorage('login_status')).toBeTruthy()
})

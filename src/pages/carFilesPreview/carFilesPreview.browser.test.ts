/*
 * Opens the file preview first with nothing handed over, where it says that there are no files,
 * then with a group whose one PDF has to appear as a button.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '@tests/app'
import { navigateTo } from '@/platform/pages'

test('the files that the opener hands over are shown', async () => {
  await openApp('/pages/carFilesPreview/carFilesPreview')
  await expect.element(page.getByText('暂无文件')).toBeVisible()
  const group = { fileType: '113', filePathVoList: [{ filePath: 'a.pdf', ossFilePathList: ['a.pdf'] }] }
  await navigateTo('/pages/carFilesPreview/carFilesPreview', {}, { group })
  await expect.element(page.getByRole('button', { name: '文件' })).toBeVisible()
})

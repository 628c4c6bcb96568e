/*
 * Runs the file tile through choosing, uploading, deleting and opening files. `open` plays the
 * owner: it keeps one group in `groups`, passes it to the tile and stores each update, so `paths`
 * shows what the owner would have. Viewer pages are replaced by a paragraph with the address they
 * were given, and files to be chosen are laid ready before the tap that asks for them.
 */
import { h, ref } from 'vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import { chooseFiles, sampleFile } from '@tests/files'
import { viewImages } from '@/platform/imageViewer'
import { navigateBack, navigateTo, topPage } from '@/platform/pages'
import { setView } from '@/platform/pages/views'
import { weixin } from '@/platform/weixin'
import type { FileRecord, StoredFile } from '@/api/files'
import CarFilesPreview from './car-files-preview.vue'

/**
 * Shared by all tests here; each `open` fills it anew before mounting.
 */
const groups = ref<FileRecord[]>([])
const paths = () => groups.value[0]?.filePathVoList.map(({ filePath }) => filePath)

/** A tile whose owner keeps the group. */
const open = (props: Partial<InstanceType<typeof CarFilesPreview>['$props']>, files: StoredFile[] = []) => {
  groups.value = [{ fileType: '113', filePathVoList: files }]
  return openView(() =>
    h(CarFilesPreview, {
      ...props,
      fileType: '113',
      files: groups.value,
      'onUpdate:files': (changed) => (groups.value = changed ?? []),
    }),
  )
}

/**
 * The small and the full path differ, so a test can tell which of the two was opened.
 */
const stored = (filePath: string) => ({ filePath, ossFilePathList: [`small/${filePath}`, `full/${filePath}`] })
const tap = (name: string) => page.getByRole('button', { name }).click()

beforeEach(() => {
  const shown = () => {
    // Read once in `setup`, so the paragraph keeps its own address when another page comes to the
    // top.
    const { query, handedOver } = topPage.value!
    return () => h('p', `${query.url ?? handedOver.address}`)
  }
  for (const route of ['agreement/index', 'carFilesPreviewXml/carFilesPreviewXml', 'financeApply/carVideo'])
    setView(`pages/${route}`, { setup: shown })
})

test('a tile for one file takes one, and gives it up without asking', async () => {
  await open({ max: 1 })
  chooseFiles([await sampleFile('photo.jpg')])
  await tap('添加图片')
  await tap('相册选择')
  // With room for one file the list doesn't stay open after the upload, so the tile is tapped
  // again below.
  await expect.element(page.getByText('文件列表(1)')).not.toBeVisible()
  expect(paths()).toHaveLength(1)

  await tap('图片')
  await tap('拍照上传')
  await expect.element(page.getByText('最多选择1个文件')).toBeVisible()
  await tap('关闭')
  await page.getByRole('button', { name: '删除' }).first().click()
  expect(paths()).toEqual([])
})

test('a tile for one file takes no second one from a chat', async () => {
  // Every feature of WeChat is reported as offered, so that the chat can serve as a source in this
  // browser.
  vi.spyOn(weixin, 'isOffered').mockReturnValue(true)
  await open({ max: 1, sourceType: 'wx-file' }, [stored('a.pdf')])
  await tap('PDF文件')
  await tap('微信文件')
  await expect.element(page.getByText('最多选择1个文件')).toBeVisible()
})

test('after a failure the stored pictures stay and the others can be sent again', async () => {
  await open({ max: 5, sourceType: 'album,video' }, [stored('a.jpg')])
  // One of these three gets through: with the stored picture that makes two paths, and two files
  // wait for another try.
  chooseFiles([await sampleFile('photo.jpg'), await sampleFile('drawing.svg'), await sampleFile('photo.jpg')])
  await tap('文件(1)')
  await tap('相册选择')
  await expect.element(page.getByText('2个文件未上传，重试')).toBeVisible()
  expect(paths()).toHaveLength(2)

  chooseFiles([await sampleFile('clip.mp4')])
  await tap('视频上传')
  // A later upload adds its own file and leaves the two waiting ones as they are.
  await expect.poll(paths).toHaveLength(3)
  await expect.element(page.getByText('2个文件未上传，重试')).toBeVisible()
  // Three stored files and two waiting ones make five, so those that failed count towards the
  // limit too.
  await tap('视频上传')
  await expect.element(page.getByText('最多选择5个文件')).toBeVisible()
})

test.each([
  ['contract.pdf', 'PDF文件', '/pages/agreement/index'],
  ['invoice.xml', 'XML文件', '/pages/carFilesPreviewXml/carFilesPreviewXml'],
  ['clip.mp4', '视频文件', '/pages/financeApply/carVideo'],
])('a locked tile opens its only file at once: %s', async (name, label, route) => {
  await open({ disabled: true }, [stored(name)])
  await tap(label)
  // The page is given the second path of the stored file, the full one, and no list of files comes
  // in between.
  await expect.element(page.getByText(`full/${name}`)).toBeVisible()
  expect(`/${topPage.value!.route.route}`).toBe(route)
})

test('a picture opens among the others in full size, and outside of the app what it can’t show', async () => {
  // Keeps the browser from opening a real window and records the address instead.
  const outside = vi.spyOn(window, 'open').mockReturnValue(null)
  await open({ disabled: true, max: 10 }, ['a.jpg', 'b.pdf', 'c.docx', 'd.jpg'].map(stored))
  await tap('文件(4)')
  const cards = document.querySelectorAll<HTMLElement>('.file .face')
  await page.elementLocator(cards[2]!).click()
  expect(outside.mock.lastCall![0]).toBe('https://full/c.docx')
  cards[3]!.click()
  // Only a.jpg and d.jpg are pictures, so the fourth file is the second of two in the viewer.
  await expect.element(page.getByText('2 / 2')).toBeVisible()
  const shown = () => [...document.querySelectorAll<HTMLImageElement>('.van-image-preview img')].map(({ src }) => src)
  await vi.waitFor(() => expect(shown().at(-1)).toMatch(/full\/d.jpg$/))
})

test('going back closes the pictures, not the page that showed them', async () => {
  await open({ disabled: true })
  await navigateTo('/pages/agreement/index', { url: '合同' })
  viewImages(['a.jpg'])
  await expect.element(page.getByText('1 / 1')).toBeVisible()
  // A step back in the browser's history has to be used up by the viewer: the page with 合同 stays,
  // and only `navigateBack` returns to the empty tile.
  history.back()
  await expect.element(page.getByText('1 / 1')).not.toBeInTheDocument()
  await expect.element(page.getByText('合同', { exact: true })).toBeVisible()
  await navigateBack()
  await expect.element(page.getByText('暂无图片')).toBeVisible()
})

/*
 * Sets four tiles on one form, for a picture, a list, a video and a document, which share the
 * array `files`: each gets it as a prop and hands changes back through the update event. The tests
 * feed chosen files, a WeChat answer and delayed uploads into the tiles, then compare the groups
 * in `files` with what is drawn. `stored` and `removed` catch the tiles' other events.
 */
import { h, ref } from 'vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import { opens } from '@tests/form'
import { chooseFiles, sampleFile } from '@tests/files'
import type { FileRecord } from '@/api/files'
import { fileTypes } from '@/dict/fileTypes'
import { navigateBack, topPage } from '@/platform/pages'
import { runHooks } from '@/platform/pages/stack'
import { setView } from '@/platform/pages/views'
import { weixin } from '@/platform/weixin'
import { groupOf, putFiles } from '@/utils/files/fileGroups'
import CarUpload from './car-upload.vue'

type Props = InstanceType<typeof CarUpload>['$props']

const { drivingLicence, drivingLicenceBack, carVideo, purchaseContract } = fileTypes

const files = ref<FileRecord[]>([])
const stored = vi.fn<(filePath: string) => void>()
const removed = vi.fn<() => void>()

/** A form with one tile of each kind, which holds these pictures of a licence's back. */
async function openForm(names: string[] = [], props: Partial<Props> = {}) {
  const address = URL.createObjectURL(await sampleFile('photo.jpg'))
  const pictures = names.map((filePath) => ({ filePath, ossFilePathList: [address, address] }))
  files.value = [{ fileType: drivingLicenceBack, filePathVoList: pictures }]
  const tile = (fileType: string, type?: Props['type']) =>
    h(CarUpload, {
      files: files.value,
      'onUpdate:files': (changed) => (files.value = changed),
      fileType,
      type,
      onStored: stored,
      onRemoved: removed,
      ...props,
    })
  await openView(() => [
    tile(drivingLicence),
    tile(drivingLicenceBack, 'list'),
    tile(carVideo, 'video'),
    tile(purchaseContract, 'file'),
  ])
}

const paths = (fileType: string) => groupOf(files.value, fileType).filePathVoList.map(({ filePath }) => filePath)
/**
 * Exact, because 图片 is also part of names such as 上传图片 and 添加图片; the first, because several tiles
 * may carry the same button.
 */
const tap = (name: string) => page.getByRole('button', { name, exact: true }).first().click()

// Spies such as `stored` are shared by the tests, so their calls must not carry over.
beforeEach(() => vi.clearAllMocks())

test('a picture takes its place in the form, is reported, and can be removed', async () => {
  await openForm()
  chooseFiles([await sampleFile('photo.jpg')])
  await tap('上传图片')
  await tap('从相册选择')
  await expect.poll(() => paths(drivingLicence)).toHaveLength(1)
  // One call with one argument equals the list of one path: for a path p both sides are [[p]].
  expect(stored.mock.calls).toEqual([paths(drivingLicence)])
  await tap('删除')
  expect(paths(drivingLicence)).toEqual([])
  expect(removed).toHaveBeenCalledOnce()
  await expect.element(page.getByText('上传图片').first()).toBeVisible()
})

test('a refused picture leaves the form as it was and can be given up', async () => {
  await openForm()
  chooseFiles([await sampleFile('drawing.svg')])
  await tap('上传图片')
  await tap('从相册选择')
  await expect.element(page.getByText('点击重试')).toBeVisible()
  expect(stored).not.toHaveBeenCalled()
  expect(paths(drivingLicence)).toEqual([])
  await tap('删除')
  await expect.element(page.getByText('上传图片').first()).toBeVisible()
})

test('a video is stored without being read', async () => {
  await openForm()
  chooseFiles([await sampleFile('clip.mp4')])
  await tap('上传视频')
  await expect.poll(() => paths(carVideo)).toHaveLength(1)
  // The path is in the form, but the event that a picture brings is not sent for a video.
  expect(stored).not.toHaveBeenCalled()
})

test('several pictures are edited on a page of their own, and the tile shows the first', async () => {
  await openForm(['old.jpg'])
  await tap('图片')
  await expect.element(page.getByText('添加图片')).toBeVisible()

  // The first to be taken is the last to arrive.
  const { fetch } = window
  let count = 0
  let arrive = () => {}
  const arrival = new Promise<void>((resolve) => (arrive = resolve))
  // Only uploads are held up; other requests pass through. The first POST finds `count` at 0 and
  // has to wait for `arrive`, which the second one calls 50 ms after its own reply, so the second
  // picture is finished first.
  vi.spyOn(window, 'fetch').mockImplementation(async (input, init) => {
    if (init?.method !== 'POST') return fetch(input, init)
    const isFirst = !count++
    const reply = await fetch(input, init)
    if (isFirst) await arrival
    else setTimeout(arrive, 50)
    return reply
  })
  chooseFiles([await sampleFile('photo.jpg'), await sampleFile('photo.jpg')])
  await tap('添加图片')
  await tap('从相册选择')
  await expect.poll(() => paths(drivingLicenceBack)).toHaveLength(3)
  // The first such button belongs to old.jpg, so three pictures become the two new ones.
  await tap('删除')
  await navigateBack()
  expect(paths(drivingLicenceBack)).toHaveLength(2)
  expect(paths(drivingLicenceBack)).not.toContain('old.jpg')
  const cover = groupOf(files.value, drivingLicenceBack).filePathVoList[0]!.ossFilePathList[0]!
  await vi.waitFor(() => expect(document.querySelector(`.car-upload img[src="${cover}"]`)).toBeTruthy())
})

test('a file comes from WeChat and opens in its viewer', async () => {
  // An empty page in place of the real viewer is enough, as only the address in its query is
  // looked at.
  setView('pages/agreement/index', () => null)
  vi.spyOn(weixin, 'isInstalled').mockResolvedValue(true)
  const wxFile = { fileType: purchaseContract, filePath: 'stored.pdf', fileUrl: 'https://files.test/stored.pdf' }
  const opened = vi.spyOn(weixin, 'openMiniProgram').mockResolvedValue(JSON.stringify(wxFile))
  await openForm()
  await tap('上传文档')
  await vi.waitFor(() => expect(opened.mock.lastCall![0].path).toMatch(/fileType=113$/))
  // The user comes back from WeChat.
  await runHooks(topPage.value!.hooks.show)
  await tap('点击预览')
  await vi.waitFor(() => expect(topPage.value!.query.url).toBe(wxFile.fileUrl))
  expect(paths(purchaseContract)).toEqual(['stored.pdf'])
  await navigateBack()
  // With a picture in place of the PDF the same button must lead to the image viewer, whose
  // counter is awaited below.
  files.value = putFiles(files.value, purchaseContract, [{ filePath: 'chat.jpg', ossFilePathList: ['chat'] }])
  await tap('点击预览')
  await expect.element(page.getByText('1 / 1')).toBeVisible()
})

test('a locked tile only shows what it holds', async () => {
  await openForm(['stored.jpg'], { disabled: true })
  await tap('暂无图片')
  await expect.element(page.getByText('从相册选择')).not.toBeInTheDocument()
  await expect.element(page.getByRole('button', { name: '删除' })).not.toBeInTheDocument()
  // The tile of the licence's back holds stored.jpg; its own page still opens, although the tile
  // is locked.
  await tap('图片')
  await opens('pages/financeApply/carImg')
})

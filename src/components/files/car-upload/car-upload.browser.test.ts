import { h } from 'vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import { callsDone } from '@tests/browser'
import { opens } from '@tests/form'
import { chooseFiles, sampleFile } from '@tests/files'
import { useSlotLists } from '@/composables/useSlotLists'
import { navigateBack, navigateTo, topPage } from '@/platform/pages'
import { runHooks } from '@/platform/pages/stack'
import { setView } from '@/platform/pages/views'
import { weixin } from '@/platform/weixin'
import { setSlot } from '@/utils/files/slotLists'
import CarUpload from './car-upload.vue'

type Props = InstanceType<typeof CarUpload>['$props']

let lists: ReturnType<typeof useSlotLists>
const events = vi.fn<(name: string, ...args: unknown[]) => void>()
const report = (name: string) => events.bind(null, name)

/** A form with one tile of each kind, as a page builds it. */
async function openForm(props: Partial<Props> = {}) {
  await openView({
    setup() {
      lists = useSlotLists(['142', '178', '186', '113'])
      const { files } = lists
      const tile = (flag: string, type: Props['type']) =>
        h(CarUpload, {
          flag,
          type,
          value: type === 'list' || type === 'file' ? files.value[flag] : files.value[flag]?.[0],
          onInput: report('input'),
          onInputs: report('inputs'),
          onCardOcr: report('cardOcr'),
          onCloseClick: report('closeClick'),
          ...props,
        })
      return () => [tile('142', ''), tile('178', 'list'), tile('186', 'video'), tile('113', 'file')]
    },
  })
}

const sent = (type: string) => lists.sentFiles().find(({ fileType }) => fileType === type)!.filePathList
const tap = (name: string) => page.getByRole('button', { name, exact: true }).first().click()

async function storedPhoto() {
  const address = URL.createObjectURL(await sampleFile('photo.jpg'))
  return { filePath: 'stored.jpg', picPaths: [address, address] }
}

beforeEach(() => events.mockClear())

test('a picture takes its place in the form, is reported, and can be removed', async () => {
  await openForm()
  chooseFiles([await sampleFile('photo.jpg')])
  await tap('上传图片')
  await tap('从相册选择')
  await vi.waitFor(() => expect(sent('142')).toHaveLength(1))
  const [path] = sent('142')
  expect(events.mock.calls).toEqual([
    ['input', lists.files.value['142']![0]],
    ['inputs', [expect.stringMatching(/^blob:/)], path],
    ['cardOcr', path],
  ])
  await tap('删除')
  expect(sent('142')).toEqual([])
  expect(events.mock.lastCall).toEqual(['closeClick', '142'])
  await expect.element(page.getByText('上传图片').first()).toBeVisible()
})

test('a refused picture leaves the form as it was and can be given up', async () => {
  await openForm()
  chooseFiles([await sampleFile('drawing.svg')])
  await tap('上传图片')
  await tap('从相册选择')
  await expect.element(page.getByText('点击重试')).toBeVisible()
  expect(events).not.toHaveBeenCalled()
  expect(sent('142')).toEqual([])
  await tap('删除')
  await expect.element(page.getByText('上传图片').first()).toBeVisible()
})

test('a video is stored without being read', async () => {
  await openForm()
  chooseFiles([await sampleFile('clip.mp4')])
  await tap('上传视频')
  await vi.waitFor(() => expect(sent('186')).toHaveLength(1))
  expect(events.mock.calls).toEqual([['input', lists.files.value['186']![0]]])
})

test('several pictures are edited on a page of their own, and the tile shows the first', async () => {
  await openForm()
  setSlot('178', [await storedPhoto()])
  await tap('图片')
  await expect.element(page.getByText('添加图片')).toBeVisible()
  chooseFiles([await sampleFile('photo.jpg'), await sampleFile('photo.jpg')])
  await tap('添加图片')
  await tap('从相册选择')
  await vi.waitFor(() => expect(sent('178')).toHaveLength(3))
  await tap('删除')
  await navigateBack()
  expect(sent('178')).toHaveLength(2)
  const cover = lists.files.value['178']![0]![0]!
  await vi.waitFor(() => expect(document.querySelector(`.car-upload img[src="${cover}"]`)).toBeTruthy())
})

test('a document comes from WeChat and opens in its viewer', async () => {
  setView('pages/agreement/index', () => null)
  vi.spyOn(weixin, 'isInstalled').mockResolvedValue(true)
  const wxFile = { fileType: '113', filePath: 'stored.pdf', fileUrl: 'https://files.test/stored.pdf' }
  const opened = vi.spyOn(weixin, 'openMiniProgram').mockResolvedValue(JSON.stringify(wxFile))
  await openForm()
  await tap('上传文档')
  await vi.waitFor(() => expect(opened.mock.lastCall![0].path).toMatch(/fileType=113$/))
  // The user comes back from WeChat.
  await runHooks(topPage.value!.hooks.show)
  await tap('点击预览')
  await vi.waitFor(() => expect(topPage.value!.query.url).toBe(wxFile.fileUrl))
  expect(sent('113')).toEqual(['stored.pdf'])
})

test('a locked tile only shows what it holds', async () => {
  await openForm({ disabled: true })
  setSlot('178', [await storedPhoto()])
  await tap('暂无图片')
  await expect.element(page.getByText('从相册选择')).not.toBeInTheDocument()
  await expect.element(page.getByRole('button', { name: '删除' })).not.toBeInTheDocument()
  await tap('图片')
  await opens('pages/financeApply/carImg')
})

test('a file that no list has a place for is shown all the same', async () => {
  await openForm({ flag: 'pos', value: undefined })
  chooseFiles([await sampleFile('photo.jpg')])
  await tap('上传图片')
  await tap('从相册选择')
  await vi.waitFor(() => expect(events).toHaveBeenCalledTimes(3))
  await tap('删除')
  expect(events.mock.lastCall).toEqual(['closeClick', 'pos'])
  expect(document.querySelector('.car-upload img')).toBeTruthy()
})

test('a picture that arrives after its form was left touches no other form', async () => {
  const photo = await sampleFile('photo.jpg')
  await openForm()
  const below = lists
  await navigateTo('/pages/uiDemo/uiDemo')
  await vi.waitFor(() => expect(lists).not.toBe(below))
  const { fetch } = window
  let arrive = () => {}
  const arrival = new Promise<void>((resolve) => (arrive = resolve))
  vi.spyOn(window, 'fetch').mockImplementation(async (input, init) => {
    if (init?.method === 'POST') await arrival
    return fetch(input, init)
  })
  chooseFiles([photo])
  await tap('上传图片')
  await tap('从相册选择')
  await expect.element(page.getByText('图片上传中 45%')).toBeVisible()
  await navigateBack()
  arrive()
  await callsDone()
  await new Promise((resolve) => setTimeout(resolve, 50))
  expect(below.sentFiles().flatMap(({ filePathList }) => filePathList)).toEqual([])
})

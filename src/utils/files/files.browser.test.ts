/*
 * Runs the upload, viewing, download and WeChat helpers in a real browser page, where images truly
 * decode and messages can be looked for on screen. Spies on fetch and weixin supply answers from
 * outside. The WeChat test depends on the order of its steps, since chooseMsgFile and
 * getFileFromWX share module state.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '@tests/app'
import { chooseFiles, sampleFile } from '@tests/files'
import { opens } from '@tests/form'
import { weixin } from '@/platform/weixin'
import { downloadFile, getImage } from './documents'
import { openVoucher } from './openVoucher'
import { chooseImage, uploadVideo, type UploadReply } from './upload'
import { chooseMsgFile, getFileFromWX } from './weixinFile'

beforeEach(() => openApp('/pages/index/index'))

/** A photo as a phone would take it: too large to be sent as it is. */
async function photo() {
  const canvas = new OffscreenCanvas(3000, 1500)
  canvas.getContext('2d')!.fillRect(500, 500, 900, 400)
  return new File([await canvas.convertToBlob({ type: 'image/jpeg' })], 'car.jpg', { type: 'image/jpeg' })
}

test('a chosen picture is made smaller, uploaded and can be shown', async () => {
  const received = vi.fn<(reply: { data: UploadReply }) => void>()
  chooseFiles([await photo()])
  await chooseImage(received)
  // The callback runs only when a reply came, so after a failed sending there is no last call and
  // this line throws.
  const { filePath, picPaths } = received.mock.lastCall![0].data
  const image = new Image()
  image.src = picPaths[0]!
  await image.decode()
  expect(image.naturalWidth).toBe(2000)

  const shown = vi.fn()
  await getImage(filePath, shown)
  await getImage('unknown', shown)
  expect(shown.mock.calls.map(([address]) => address.slice(0, 15))).toEqual(['data:image/png;', expect.any(String)])
  expect(shown.mock.calls[1]![0]).toMatch(/svg/)
})

test('a video that the back end refuses is not reported as uploaded', async () => {
  const path = URL.createObjectURL(await sampleFile('clip.mp4'))
  // Kept before the spy replaces it: a mock that called window.fetch itself would recurse without
  // end.
  const { fetch } = window
  vi.spyOn(window, 'fetch').mockImplementation((input, init) =>
    init?.method === 'POST' ? Promise.resolve(Response.json({ code: 'FILE0001' })) : fetch(input, init),
  )
  await uploadVideo(path, vi.fn())
  await expect.element(page.getByText('上传视频失败')).toBeVisible()
})

test('a failed download says why', async () => {
  await expect(downloadFile('/documents/none.html')).rejects.toThrow('文件下载失败，状态码：404')
})

test('a proof that its address alone tells to be a document opens as one', async () => {
  // Without a filePath the choice rests on isPDF, which must see past the query; otherwise the
  // address would go to the image viewer.
  await openVoucher({ fileUrl: '/documents/proof/electronic-receipt.pdf?Expires=1798560000' })
  await opens('pages/agreement/index')
})

test('what the user fetches from a WeChat chat is handed over once, and nothing else is', async () => {
  await chooseMsgFile('113')
  await expect.element(page.getByText('当前环境不支持微信操作!')).toBeVisible()

  vi.spyOn(weixin, 'isInstalled').mockResolvedValue(true)
  const program = vi.spyOn(weixin, 'openMiniProgram')
  const nothing = '未获得有效的文件信息'
  for (const [given, refusal] of [
    ['', nothing],
    ['{bad', expect.stringMatching('JSON 解析失败: ')],
    ['{}', '文件类型未提供'],
    ['{"fileType":"158","filePath":"foreign"}', nothing],
  ] as const) {
    // Nobody awaits the mini program, so its text arrives during the 500 ms that getFileFromWX
    // waits. The last pair is refused because 158 is not the wanted 113.
    program.mockResolvedValueOnce(given)
    await chooseMsgFile('113')
    await expect(getFileFromWX()).rejects.toEqual(refusal)
  }
  program.mockResolvedValueOnce('{"fileType":"113","fileUrl":"u","filePath":"p"}')
  await chooseMsgFile('113')
  // Both calls wait side by side; the first to wake takes the text and empties it, so the second
  // finds nothing.
  const [first, second] = await Promise.allSettled([getFileFromWX(), getFileFromWX()])
  expect(first).toMatchObject({ value: { filePath: 'p' } })
  expect(second).toMatchObject({ reason: nothing })
})

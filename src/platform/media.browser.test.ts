import { Camera, CameraErrorCode } from '@capacitor/camera'
import { Media } from '@capacitor-community/media'
import { Capacitor } from '@capacitor/core'
import { Directory, Filesystem } from '@capacitor/filesystem'
import { VideoEditor } from '@whiteguru/capacitor-plugin-video-editor'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '@tests/app'
import { chooseFiles, sampleFile } from '@tests/files'
import { saveToAlbum } from './album'
import { pickImages, pickVideo, smallPicture } from './media'
import { topPage, userBack } from './pages'

vi.mock('@capacitor/camera', async (original) => ({
  ...(await original<typeof import('@capacitor/camera')>()),
  Camera: { chooseFromGallery: vi.fn(), takePhoto: vi.fn(), recordVideo: vi.fn() },
}))
vi.mock('@whiteguru/capacitor-plugin-video-editor', () => ({ VideoEditor: { edit: vi.fn() } }))
vi.mock('@capacitor-community/media', () => ({ Media: { saveVideo: vi.fn() } }))

const onPhone = () => vi.spyOn(Capacitor, 'isNativePlatform').mockReturnValue(true)
const results = (...paths: string[]) => paths.map((webPath) => ({ type: 0, saved: false, webPath }))

test('a phone gives as many pictures as were asked for, also when it knows no limit', async () => {
  onPhone()
  vi.mocked(Camera.chooseFromGallery).mockResolvedValue({ results: results('a', 'b', 'c') })
  vi.mocked(Camera.takePhoto).mockResolvedValue(results('d')[0]!)
  expect(await pickImages({ source: 'album', count: 2 })).toEqual(['a', 'b'])
  expect(await Promise.all([pickImages({ source: 'camera' }), pickImages({ source: 'camera' })])).toEqual([['d'], []])
})

test('a picture that a phone cannot read is told, a choice that was cancelled is not', async () => {
  await openApp('/pages/mine/mine')
  onPhone()
  const cancelled = new Error("Couldn't take photo because the process was canceled.")
  vi.mocked(Camera.takePhoto).mockRejectedValueOnce(cancelled).mockRejectedValueOnce(new Error('Out of memory'))
  expect(await pickImages({ source: 'camera' })).toEqual([])
  await expect.element(page.getByText('获取图片信息失败')).not.toBeInTheDocument()

  const picked = pickImages()
  await page.getByText('拍摄').click()
  expect(await picked).toEqual([])
  await expect.element(page.getByText('获取图片信息失败')).toBeVisible()

  // The sheet of the first choice is still closing.
  await expect.element(page.getByText('从相册选择')).not.toBeInTheDocument()
  const left = pickImages()
  await expect.element(page.getByText('从相册选择')).toBeVisible()
  await userBack()
  expect(await left).toEqual([])
  await expect.element(page.getByText('从相册选择')).not.toBeInTheDocument()
  expect(topPage.value!.route.route).toBe('pages/mine/mine')
})

test('a photo is taken without a copy in the album where that is refused', async () => {
  onPhone()
  const refused = Object.assign(new Error('denied'), { code: CameraErrorCode.GalleryPermissionDenied })
  vi.mocked(Camera.takePhoto).mockRejectedValueOnce(refused).mockResolvedValueOnce(results('a')[0]!)
  expect(await pickImages({ source: 'camera' })).toEqual(['a'])
  expect(vi.mocked(Camera.takePhoto).mock.lastCall![0].saveToGallery).toBeFalsy()
})

test('of a recording that is too long the beginning is taken, a video from the album stays as it is', async () => {
  await openApp('/pages/mine/mine')
  onPhone()
  vi.spyOn(HTMLMediaElement.prototype, 'duration', 'get').mockReturnValue(70)
  const long = `${URL.createObjectURL(await sampleFile('clip.mp4'))}#/_capacitor_file_/clip.mp4`
  vi.mocked(Camera.recordVideo).mockResolvedValue(results(long)[0]!)
  vi.mocked(Camera.chooseFromGallery).mockResolvedValue({ results: results(long) })
  const file = { name: '', path: 'file:///short.mp4', type: '', size: 1 }
  vi.mocked(VideoEditor.edit).mockResolvedValueOnce({ file }).mockRejectedValueOnce(new Error('failed'))
  const pick = async (source: string) => {
    const picked = pickVideo()
    await page.getByText(source).click()
    const path = await picked
    await expect.element(page.getByText(source)).not.toBeInTheDocument()
    return path
  }
  expect(await pick('录制')).toMatch('short.mp4')
  expect(vi.mocked(VideoEditor.edit).mock.lastCall![0]).toMatchObject({
    path: 'file:///clip.mp4',
    trim: { endsAt: 60_000 },
  })
  expect([await pick('录制'), await pick('从相册选择')]).toEqual([long, long])
  expect(VideoEditor.edit).toHaveBeenCalledTimes(2)
})

/** A photo of 3000 × 1500 pixels that a phone took while it was held upright. */
async function uprightPhoto() {
  const canvas = new OffscreenCanvas(3000, 1500)
  canvas.getContext('2d')!.fillRect(0, 0, 3000, 1500)
  const jpeg = await (await canvas.convertToBlob({ type: 'image/jpeg' })).arrayBuffer()
  const exif = '45786966 0000 4d4d002a00000008 0001 0112 0003 00000001 0006 0000 00000000'.replaceAll(' ', '')
  const header = `ffe1${(exif.length / 2 + 2).toString(16).padStart(4, '0')}${exif}`
  const bytes = Uint8Array.from(header.match(/../g)!, (byte) => parseInt(byte, 16))
  return new File([jpeg.slice(0, 2), bytes, jpeg.slice(2)], 'upright.jpg', { type: 'image/jpeg' })
}

test('a large photo stays upright when it is made smaller', async () => {
  chooseFiles([await uprightPhoto()])
  const [path] = await pickImages()
  const { width, height } = await createImageBitmap(await smallPicture(path!))
  expect([width, height]).toEqual([1000, 2000])
})

test("a small photo in the iPhones' format is sent in one that all can read", async () => {
  const photo = await sampleFile('photo.jpg')
  const sent = await smallPicture(URL.createObjectURL(new Blob([photo], { type: 'image/heic' })))
  expect(sent.type).toBe('image/jpeg')
})

test('a long video reaches the album whole', async () => {
  onPhone()
  const video = crypto.getRandomValues(new Uint8Array(50_000))
  const long = new Blob(Array(100).fill(video))
  let saved = ''
  vi.mocked(Media.saveVideo).mockImplementation(async () => {
    const { data } = await Filesystem.readFile({ path: 'clip.mp4', directory: Directory.Cache })
    saved = data as string
    return {}
  })
  await saveToAlbum(URL.createObjectURL(long), 'clip.mp4')
  const bytes = await (await fetch(`data:;base64,${saved}`)).arrayBuffer()
  expect(await sha(bytes)).toBe(await sha(await long.arrayBuffer()))
  await expect(Filesystem.stat({ path: 'clip.mp4', directory: Directory.Cache })).rejects.toThrow()
})

const sha = async (bytes: ArrayBuffer) => new Uint8Array(await crypto.subtle.digest('SHA-256', bytes)).join()

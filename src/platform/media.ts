import { Capacitor } from '@capacitor/core'
import { hideLoading, showLoading, toast } from './toast'

/** Picked pictures and videos are paths that the app can load, draw and send. */
export type LocalPath = string

/** The phone's own address of a file that the app draws by its path; nothing for what a page has made. */
export function phoneFile(path: LocalPath) {
  const [, file] = path.split('/_capacitor_file_')
  return file && `file://${file}`
}

/** "both" leaves the choice to the user */
export type PictureSource = 'album' | 'camera' | 'both'

interface ImagePick {
  source?: PictureSource
  /** the most pictures to take from the album */
  count?: number
  /** a picture from the camera doesn't stay in the album, since it is only read */
  passing?: boolean
}

const longestSide = 2000
const quality = 0.8
/** seconds */
const longestVideo = 60
const longestVideoSide = 1280

/** Lets the user take or choose pictures. Nothing when the user cancels. */
export async function pickImages({ source = 'both', count = 1, passing }: ImagePick = {}): Promise<LocalPath[]> {
  if (Capacitor.isNativePlatform()) return pickPhotos(source, count, passing)
  const files = await askForFiles('image/*', { multiple: count > 1, camera: source === 'camera' })
  return atMost(count, files).map((file) => URL.createObjectURL(file))
}

/** File choosers and older phones know no limit. */
function atMost<T>(count: number, files: T[]) {
  if (files.length > count) void toast(`最多选择${count}个文件`)
  return files.slice(0, count)
}

/** Lets the user choose files whose names end so. Nothing when the user cancels. */
export const pickFiles = async (endings: string[], count: number) =>
  atMost(count, await askForFiles(endings.map((ending) => `.${ending}`).join(), { multiple: count > 1 }))

type CameraPackage = typeof import('@capacitor/camera')

let isPicking = false

/** What the phone's plugins answer when the user has changed his mind. */
export const isCancelled = (error: unknown) => /cancel/i.test((error as Error).message)

/** Has the phone's camera or album give something. Nothing when the user cancels, or when that fails. */
async function pickOnPhone(pick: (camera: CameraPackage) => Promise<{ webPath?: string }[]>) {
  // A second quick tap would open the camera twice, and the first picture would be lost.
  if (isPicking) return []
  isPicking = true
  // The phone goes on working on the pictures when the app is in front again.
  const loading = showLoading('加载中')
  try {
    return (await pick(await import('@capacitor/camera'))).flatMap(({ webPath }) => webPath ?? [])
  } catch (error) {
    if (!isCancelled(error)) void toast('获取图片信息失败')
    return []
  } finally {
    isPicking = false
    hideLoading(loading)
  }
}

const size = { quality: quality * 100, targetWidth: longestSide, targetHeight: longestSide }

/** The sheet loads with the first question; browsers ask by themselves. */
const askForSource = async (camera: string) => (await import('./sourceSheet')).askForSource(camera)

/** In the numbers of the album. */
const kinds = { picture: 0, video: 1 }

async function pickPhotos(source: PictureSource, count: number, passing?: boolean) {
  const chosen = source === 'both' ? await askForSource('拍摄') : source
  if (chosen === 'camera') return pickOnPhone(async (camera) => [await takePhoto(camera, !passing)])
  if (chosen !== 'album') return []
  return atMost(count, await pickOnPhone((camera) => choosePhotos(camera, count)))
}

/** Where the album may not be written to, older Androids refuse the photo for its copy there. */
const takePhoto = ({ Camera, CameraErrorCode }: CameraPackage, saveToGallery: boolean) =>
  Camera.takePhoto({ ...size, saveToGallery }).catch((error: { code?: string }) => {
    if (error.code !== CameraErrorCode.GalleryPermissionDenied) throw error
    return Camera.takePhoto(size)
  })

async function choosePhotos({ Camera, CameraResultType, CameraSource }: CameraPackage, count: number) {
  if (Capacitor.getPlatform() !== 'android') {
    const options = { ...size, mediaType: kinds.picture, allowMultipleSelection: count > 1, limit: count }
    return (await Camera.chooseFromGallery(options)).results
  }
  // Android's web view can't read the format in which many phones save photos, and only these older calls convert it.
  const older = { quality: size.quality, width: longestSide, height: longestSide }
  if (count > 1) return (await Camera.pickImages({ ...older, limit: count })).photos
  return [await Camera.getPhoto({ ...older, resultType: CameraResultType.Uri, source: CameraSource.Photos })]
}

/** Lets the user record or choose one video. Nothing when the user cancels. */
export async function pickVideo(): Promise<LocalPath | undefined> {
  if (!Capacitor.isNativePlatform()) {
    const [file] = await askForFiles('video/*')
    return file && URL.createObjectURL(file)
  }
  const source = await askForSource('录制')
  if (!source) return
  const [path] = await pickOnPhone(async ({ Camera }) => {
    if (source === 'album') return (await Camera.chooseFromGallery({ mediaType: kinds.video })).results
    const { webPath } = await Camera.recordVideo({ isPersistent: false })
    return [{ webPath: webPath && (await beginningOf(webPath)) }]
  })
  return path
}

/** A recording that was ended at the limit is a little longer. */
export const isTooLong = ({ duration }: { duration: number }) => Math.floor(duration) > longestVideo

/** Phones don't end a recording at the limit, so the rest is cut off. */
async function beginningOf(path: LocalPath) {
  const info = await getVideoInfo(path).catch(() => undefined)
  return info && isTooLong(info) ? compressVideo(path, { endsAt: longestVideo * 1000 }) : path
}

/**
 * A video in a size that sends quickly, or as it is where the phone can't make it smaller.
 * @param trim the part to keep, in milliseconds
 */
export async function compressVideo(path: LocalPath, trim?: { endsAt: number }): Promise<LocalPath> {
  const file = phoneFile(path)
  if (!file) return path
  const { VideoEditor } = await import('@whiteguru/capacitor-plugin-video-editor')
  return VideoEditor.edit({ path: file, trim, transcode: { width: longestVideoSide, height: longestVideoSide } }).then(
    (smaller) => Capacitor.convertFileSrc(smaller.file.path),
    () => path,
  )
}

/** A browser opens its file chooser only right after a tap, so not for long. */
export const canPickAgain = () => Capacitor.isNativePlatform() || navigator.userActivation?.isActive !== false

function askForFiles(accept: string, { multiple = false, camera = false } = {}) {
  const input = Object.assign(document.createElement('input'), { type: 'file', accept, multiple, hidden: true })
  if (camera) input.capture = 'environment'
  document.body.append(input)
  return new Promise<File[]>((resolve) => {
    input.onchange = () => resolve([...(input.files ?? [])])
    input.oncancel = () => resolve([])
    input.click()
  }).finally(() => input.remove())
}

/** A file as a text that holds its content. */
export function dataAddress(file: Blob) {
  const reader = new FileReader()
  return new Promise<string>((resolve, reject) => {
    reader.onload = () => resolve(reader.result as string)
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(file)
  })
}

/** iPhones save photos in a format that few others can show. */
const ofIPhones = /^image\/hei[cf]/

/** A picture as a file that sends quickly. Rejects when the path leads to no picture. */
async function shrink(path: LocalPath) {
  const image = new Image()
  image.src = path
  await image.decode()
  const { naturalWidth: width, naturalHeight: height } = image
  const file = await (await fetch(path)).blob()
  const scale = Math.min(1, longestSide / Math.max(width, height))
  if (scale === 1 && !ofIPhones.test(file.type)) return file
  const canvas = Object.assign(document.createElement('canvas'), { width: width * scale, height: height * scale })
  canvas.getContext('2d')!.drawImage(image, 0, 0, canvas.width, canvas.height)
  const smaller = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', quality))
  return smaller ?? file
}

let lastShrunk: Promise<unknown> = Promise.resolve()

/** As `shrink`, one picture after the other: the memory of a phone doesn't hold many at full size. */
export function smallPicture(path: LocalPath): Promise<Blob> {
  const smaller = lastShrunk.then(() => shrink(path))
  lastShrunk = smaller.catch(() => undefined)
  return smaller
}

/** Size and length in seconds of a video; rejects when the file can't be played. */
export function getVideoInfo(path: LocalPath) {
  const video = document.createElement('video')
  video.preload = 'metadata'
  return new Promise<{ width: number; height: number; duration: number }>((resolve, reject) => {
    video.onloadedmetadata = () =>
      resolve({ width: video.videoWidth, height: video.videoHeight, duration: video.duration })
    video.onerror = () => reject(video.error)
    video.src = path
  })
}

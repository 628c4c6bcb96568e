import { Capacitor } from '@capacitor/core'
import { shell } from './shell'
import { toast } from './toast'

/** Picked pictures and videos are paths that the app can load, draw and send. */
export type LocalPath = string

/** "both" leaves the choice to the user */
export type PictureSource = 'album' | 'camera' | 'both'

interface ImagePick {
  source?: PictureSource
  /** the most pictures to take from the album */
  count?: number
}

const longestSide = 2000
const quality = 0.8
/** seconds */
export const longestVideo = 60

/** Lets the user take or choose pictures, in a size that sends quickly. Nothing when the user cancels. */
export async function pickImages({ source = 'both', count = 1 }: ImagePick = {}): Promise<LocalPath[]> {
  if (Capacitor.isNativePlatform()) return pickOnPhone(source, count)
  const files = await askForFiles('image/*', { multiple: count > 1, camera: source === 'camera' })
  return Promise.all(files.slice(0, count).map(shrink))
}

let isPicking = false

async function pickOnPhone(source: PictureSource, count: number) {
  // A second quick tap would open the camera twice, and the first picture would be lost.
  if (isPicking) return []
  isPicking = true
  try {
    return await (source === 'album' && count > 1 ? pickSeveral(count) : pickOne(source))
  } catch (error) {
    if (!/cancel/i.test((error as Error).message)) void toast('获取图片信息失败')
    return []
  } finally {
    isPicking = false
  }
}

const size = { quality: quality * 100, width: longestSide, height: longestSide }

async function pickSeveral(count: number) {
  const { Camera } = await import('@capacitor/camera')
  const { photos } = await Camera.pickImages({ ...size, limit: count })
  // Older phones know no limit.
  return photos.slice(0, count).map((photo) => photo.webPath)
}

async function pickOne(source: PictureSource) {
  const { Camera, CameraResultType, CameraSource } = await import('@capacitor/camera')
  const sources = { album: CameraSource.Photos, camera: CameraSource.Camera, both: CameraSource.Prompt }
  const { webPath } = await Camera.getPhoto({
    ...size,
    resultType: CameraResultType.Uri,
    source: sources[source],
    saveToGallery: source === 'camera',
    promptLabelHeader: '选择图片',
    promptLabelPhoto: '从相册选择',
    promptLabelPicture: '拍摄',
    promptLabelCancel: '取消',
  })
  return webPath ? [webPath] : []
}

/** Lets the user record or choose one video. Nothing when the user cancels. */
export async function pickVideo(): Promise<LocalPath | undefined> {
  const chosen = await shell.chooseVideo({ seconds: longestVideo }).catch(() => undefined)
  if (chosen) return chosen.path
  const [file] = await askForFiles('video/*')
  return file && URL.createObjectURL(file)
}

/** A video in a size that sends quickly, or as it is where the phone can't make it smaller. */
export const compressVideo = (path: LocalPath): Promise<LocalPath> =>
  shell.compressVideo({ path }).then(
    (smaller) => smaller.path,
    () => path,
  )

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

async function shrink(file: File) {
  const image = await createImageBitmap(file).catch(() => undefined)
  const scale = image && longestSide / Math.max(image.width, image.height)
  if (!image || !scale || scale >= 1) return URL.createObjectURL(file)
  const canvas = document.createElement('canvas')
  canvas.width = image.width * scale
  canvas.height = image.height * scale
  canvas.getContext('2d')!.drawImage(image, 0, 0, canvas.width, canvas.height)
  const smaller = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', quality))
  return URL.createObjectURL(smaller ?? file)
}

/** Width and height of a picture; rejects when the file is no picture. */
export async function getImageInfo(path: LocalPath) {
  const image = new Image()
  image.src = path
  await image.decode()
  return { width: image.naturalWidth, height: image.naturalHeight }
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

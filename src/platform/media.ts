import { Capacitor } from '@capacitor/core'

/** Picked pictures and videos are paths that the app can load, draw and send. */
export type LocalPath = string

export interface ImagePick {
  /** "both" leaves the choice to the user */
  source?: 'album' | 'camera' | 'both'
  /** the most pictures to take from the album */
  count?: number
}

const longestSide = 2000
const quality = 0.8

/** Lets the user take or choose pictures, in a size that sends quickly. Nothing when the user cancels. */
export async function pickImages({ source = 'both', count = 1 }: ImagePick = {}): Promise<LocalPath[]> {
  if (Capacitor.isNativePlatform()) return pickOnPhone(source, count)
  const files = await askForFiles('image/*', { multiple: count > 1, camera: source === 'camera' })
  return Promise.all(files.slice(0, count).map(shrink))
}

async function pickOnPhone(source: ImagePick['source'], count: number) {
  const { Camera, CameraResultType, CameraSource } = await import('@capacitor/camera')
  const size = { quality: quality * 100, width: longestSide, height: longestSide }
  try {
    if (source === 'album') {
      const { photos } = await Camera.pickImages({ ...size, limit: count })
      return photos.map((photo) => photo.webPath)
    }
    const photo = await Camera.getPhoto({
      ...size,
      resultType: CameraResultType.Uri,
      source: source === 'camera' ? CameraSource.Camera : CameraSource.Prompt,
    })
    return photo.webPath ? [photo.webPath] : []
  } catch {
    return []
  }
}

/** Lets the user record or choose one video. Nothing when the user cancels. */
export async function pickVideo({ camera = false } = {}): Promise<LocalPath | undefined> {
  const [file] = await askForFiles('video/*', { camera })
  return file && URL.createObjectURL(file)
}

function askForFiles(accept: string, { multiple = false, camera = false }) {
  const input = Object.assign(document.createElement('input'), { type: 'file', accept, multiple, hidden: true })
  if (camera) input.capture = 'environment'
  document.body.append(input)
  return new Promise<File[]>((resolve) => {
    input.onchange = () => resolve([...(input.files ?? [])])
    input.oncancel = () => resolve([])
    input.click()
  }).finally(() => input.remove())
}

async function shrink(file: File) {
  const image = await createImageBitmap(file).catch(() => undefined)
  const scale = image && longestSide / Math.max(image.width, image.height)
  if (!image || !scale || scale >= 1) return URL.createObjectURL(file)
  const canvas = new OffscreenCanvas(image.width * scale, image.height * scale)
  canvas.getContext('2d')!.drawImage(image, 0, 0, canvas.width, canvas.height)
  return URL.createObjectURL(await canvas.convertToBlob({ type: 'image/jpeg', quality }))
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

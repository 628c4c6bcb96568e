import {
  canPickAgain,
  compressVideo,
  getVideoInfo,
  isTooLong,
  pickImages,
  pickVideo,
  type PictureSource,
} from '@/platform/media'
import { hideLoading, showLoading, toast } from '@/platform/toast'
import {
  requestCameraPermission,
  requestImagePermissions,
  requestStoragePermission,
  requestVideoPermissions,
} from '@/utils/devicePermission'
import { useCaptureUploads, type Upload, type UploadOptions } from './useCaptureUploads'

interface Take {
  /** the most pictures to take */
  count?: number
  /** the camera opens again after each picture, until the user cancels it */
  series?: boolean
}

const permissions = {
  camera: requestCameraPermission,
  album: requestStoragePermission,
  both: requestImagePermissions,
}

/** Lets the user shoot or choose pictures and videos, and uploads them. */
export function useCapture(options: UploadOptions) {
  const { add, send, ...uploading } = useCaptureUploads(options)

  async function take(source: PictureSource, { count = 1, series = false }: Take = {}) {
    if (!(await permissions[source]())) return
    if (series) return takeSeries(count)
    const paths = await pickImages({ source, count })
    if (paths.length) await send(add(paths, 'image'))
  }

  /** Not every browser tells that the user wants no further picture. Those before it have their place by then. */
  async function takeSeries(count: number) {
    const taken: Upload[] = []
    do {
      const shot = await pickImages({ source: 'camera' })
      if (!shot.length) break
      taken.push(...add(shot, 'image'))
    } while (taken.length < count && canPickAgain())
    await send(taken)
  }

  async function film() {
    if (!(await requestVideoPermissions())) return
    const path = await pickVideo()
    if (!path) return
    const info = await getVideoInfo(path).catch(() => undefined)
    if (info && isTooLong(info)) return toast('视频时长需小于60秒')
    const loading = showLoading('视频上传中...')
    const smaller = await compressVideo(path)
    hideLoading(loading)
    await send(add([smaller], 'video'))
  }

  return { ...uploading, take, film }
}

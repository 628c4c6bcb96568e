import {
  canPickAgain,
  compressVideo,
  getVideoInfo,
  longestVideo,
  pickImages,
  pickVideo,
  type LocalPath,
  type PictureSource,
} from '@/platform/media'
import { hideLoading, showLoading, toast } from '@/platform/toast'
import {
  requestCameraPermission,
  requestImagePermissions,
  requestStoragePermission,
  requestVideoPermissions,
} from '@/utils/devicePermission'
import { useCaptureUploads, type UploadOptions } from './useCaptureUploads'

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
  const { upload, ...uploading } = useCaptureUploads(options)

  async function take(source: PictureSource, { count = 1, series = false }: Take = {}) {
    if (!(await permissions[source]())) return
    const paths = series ? await takeSeries(count) : await pickImages({ source, count })
    if (paths.length) await upload(paths, 'image')
  }

  async function film() {
    if (!(await requestVideoPermissions())) return
    const path = await pickVideo()
    if (!path) return
    const info = await getVideoInfo(path).catch(() => undefined)
    // A recording that the phone ended at the limit is a little longer.
    if (info && Math.floor(info.duration) > longestVideo) return toast('视频时长需小于60秒')
    const loading = showLoading('视频上传中...')
    const smaller = await compressVideo(path)
    hideLoading(loading)
    await upload([smaller], 'video')
  }

  return { ...uploading, take, film }
}

async function takeSeries(count: number) {
  const shots: LocalPath[] = []
  do {
    const [shot] = await pickImages({ source: 'camera' })
    if (!shot) break
    shots.push(shot)
  } while (shots.length < count && canPickAgain())
  return shots
}

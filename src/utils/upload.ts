import type { ResponseEnvelope } from '@/api/endpoint'
import { uploadBaseUrl } from '@/config'
import { getImageInfo, getVideoInfo, pickImages, type LocalPath } from '@/platform/media'
import { hideLoading, showLoading, toast } from '@/platform/toast'
import { requestStoragePermission } from './devicePermission'

export interface UploadReply {
  filePath: string
  /** viewable addresses */
  picPaths: string[]
}

type Receive = (reply: ResponseEnvelope<UploadReply>) => unknown

const uploadTimeout = 2_000_000

/** Sends one local file to the merchant back end. */
export async function sendFile(path: LocalPath): Promise<ResponseEnvelope<UploadReply>> {
  const file = await (await fetch(path)).blob()
  const body = new FormData()
  body.append('file', file, `file.${file.type.split('/')[1] ?? 'bin'}`)
  const signal = AbortSignal.timeout(uploadTimeout)
  const reply = await fetch(`${uploadBaseUrl()}kvrs/pubbase/file/upload`, { method: 'POST', body, signal })
  return reply.json()
}

/** Uploads a picture and hands over the reply, whatever its code. */
export async function uploadImg(path: LocalPath, receive: Receive) {
  if (!(await getImageInfo(path).catch(() => undefined))) return toast('获取图片信息失败')
  showLoading('图片上传中')
  const reply = await sendFile(path).catch(() => undefined)
  hideLoading()
  if (!reply) return toast('上传图片失败')
  receive(reply)
}

/** Uploads a video and hands over the reply, whatever its code. */
export async function uploadVideo(path: LocalPath, receive: Receive) {
  if (!(await getVideoInfo(path).catch(() => undefined))) return
  showLoading('视频上传中')
  const reply = await sendFile(path).catch(() => undefined)
  hideLoading()
  toast(reply?.code === '000000' ? '上传视频成功' : '上传视频失败')
  if (reply) receive(reply)
}

/** Lets the user choose one picture from the album and uploads it. */
export async function chooseImage(receive: Receive) {
  if (!(await requestStoragePermission())) return
  const [path] = await pickImages({ source: 'album' })
  if (path) await uploadImg(path, receive)
}

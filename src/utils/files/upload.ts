import type { ResponseEnvelope } from '@/api/endpoint'
import { uploadBaseUrl } from '@/config'
import { getVideoInfo, phoneFile, pickImages, smallPicture, type LocalPath } from '@/platform/media'
import { toast } from '@/platform/toast'
import { requestStoragePermission } from '../devicePermission'
import { postFile, postForm, whileSending, type Transfer } from './transfer'

export interface UploadReply {
  filePath: string
  /** viewable addresses */
  picPaths: string[]
}

export type MediaKind = 'image' | 'video'

type Receive = (reply: ResponseEnvelope<UploadReply>) => unknown

export const uploadWords = {
  image: { busy: '图片上传中', unreadable: '获取图片信息失败', failed: '上传图片失败' },
  video: { busy: '视频上传中', unreadable: '上传视频失败', failed: '上传视频失败' },
}

/** Stored files are told apart by the end of their name, so it must be one that all sides know. */
const extensions: Record<string, string> = {
  'video/quicktime': 'mov',
  'video/x-msvideo': 'avi',
  'video/x-flv': 'flv',
  'video/x-ms-wmv': 'wmv',
}

function nameOf({ type }: Blob) {
  const [kind, format] = type.split('/')
  return `file.${extensions[type] ?? (kind === 'video' ? 'mp4' : (format ?? 'bin'))}`
}

const uploadAddress = () => `${uploadBaseUrl()}kvrs/pubbase/file/upload`
const readReply = (reply: string) => JSON.parse(reply) as ResponseEnvelope<UploadReply>

function sendFile(file: Blob, transfer: Transfer, name = nameOf(file)) {
  const body = new FormData()
  body.append('file', file, name)
  return postForm(uploadAddress(), body, transfer).then(readReply)
}

/** What the phone holds is told by its address there. */
const send = (file: Blob | string, transfer: Transfer) =>
  typeof file === 'string' ? postFile(uploadAddress(), file, transfer).then(readReply) : sendFile(file, transfer)

/** A video is too long to pass through the page where the phone itself can send it. */
async function playableVideo(path: LocalPath) {
  await getVideoInfo(path)
  return phoneFile(path) ?? (await fetch(path)).blob()
}

/** Rejects with the message for the user, which is empty after he has stopped it himself. */
function sendMedia(path: LocalPath, kind: MediaKind, transfer: Transfer) {
  const { unreadable, failed } = uploadWords[kind]
  return (kind === 'image' ? smallPicture(path) : playableVideo(path)).then(
    (file) => send(file, transfer).catch(() => Promise.reject(new Error(transfer.signal.aborted ? '' : failed))),
    () => Promise.reject(new Error(unreadable)),
  )
}

/** Stores a local file on the back end. Rejects with the message for the user when that fails. */
export async function storeMedia(path: LocalPath, kind: MediaKind, transfer: Transfer) {
  const { code, data, msg } = await sendMedia(path, kind, transfer)
  if (code !== '000000' || !data) throw new Error(msg || uploadWords[kind].failed)
  return data
}

/** Stores a document under its own name. Rejects with the message for the user when that fails. */
export async function storeDocument(file: File, transfer: Transfer) {
  const reply = await sendFile(file, transfer, file.name.toLowerCase()).catch(() => undefined)
  if (!reply?.data) throw new Error(transfer.signal.aborted ? '' : reply?.msg || '上传失败')
  return reply.data
}

/** Uploads one file behind a loading indicator and hands over the reply, whatever its code. */
async function upload(path: LocalPath, kind: MediaKind, receive: Receive) {
  const sending = new AbortController()
  const send = (onProgress: Transfer['onProgress']) => sendMedia(path, kind, { signal: sending.signal, onProgress })
  const reply = await whileSending(uploadWords[kind].busy, sending, send).catch((error: Error) => error)
  if (reply instanceof Error) return toast(reply.message)
  if (reply.code !== '000000') toast(reply.msg || uploadWords[kind].failed)
  else if (kind === 'video') toast('上传视频成功')
  receive(reply)
}

export const uploadImg = (path: LocalPath, receive: Receive) => upload(path, 'image', receive)
export const uploadVideo = (path: LocalPath, receive: Receive) => upload(path, 'video', receive)

/** Lets the user choose one picture from the album and uploads it. */
export async function chooseImage(receive: Receive) {
  if (!(await requestStoragePermission())) return
  const [path] = await pickImages({ source: 'album' })
  if (path) await uploadImg(path, receive)
}

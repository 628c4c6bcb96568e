import { computed, onScopeDispose, ref } from 'vue'
import type { LocalPath } from '@/platform/media'
import { toast } from '@/platform/toast'
import { whileSending } from '@/utils/files/transfer'
import { storeMedia, uploadWords, type MediaKind, type UploadReply } from '@/utils/files/upload'
import { keepUnsentFiles } from './useUnsentFiles'

/** A picked file on its way to the back end. */
export interface Upload {
  path: LocalPath
  kind: MediaKind
  /** its upload failed, or that of one before it */
  failed?: boolean
  /** stored, but not handed over yet: those that were taken before it come first */
  reply?: UploadReply
}

export interface UploadOptions {
  /** gets each stored file, in the order in which they were taken */
  onStored: (file: UploadReply, path: LocalPath) => unknown
  /** sends all at once; else one after the other, and the first failure keeps back the rest */
  together?: boolean
  /** how many files may wait here: the oldest gives way to a new one */
  most?: () => number
}

/** Uploads files behind a loading indicator. What fails stays in `uploads`, to be sent again or discarded. */
export function useCaptureUploads({ onStored, together, most = () => Infinity }: UploadOptions) {
  const uploads = ref<Upload[]>([])
  const failed = computed(() => uploads.value.filter((upload) => upload.failed))
  keepUnsentFiles(uploads)

  let sending = new AbortController()
  let closed = false
  // What arrives later must not reach the files of the page below.
  onScopeDispose(() => {
    closed = true
    uploads.value = []
    sending.abort()
  })

  async function send(batch: Upload[], pastFailures = false) {
    if (!batch.length) return
    const { kind } = batch[0]!
    const total = batch.length
    let settled = 0
    let message = ''
    sending = new AbortController()
    const { signal } = sending
    for (const upload of batch) upload.failed = false

    await whileSending(uploadWords[kind].busy, sending, async (tell) => {
      const single = total === 1
      const count = () => !single && settled < total && tell(`${settled + 1}/${total}`)

      async function sendOne(upload: Upload) {
        try {
          upload.reply = await storeMedia(upload.path, upload.kind, { signal, onProgress: single ? tell : undefined })
        } catch (error) {
          upload.failed = true
          message ||= (error as Error).message
        }
        handOver()
        settled++
        count()
      }

      count()
      if (together) await Promise.all(batch.map(sendOne))
      else
        for (const upload of batch)
          if (signal.aborted || (message && !pastFailures)) upload.failed = true
          else await sendOne(upload)
    })
    if (kind === 'video' && !batch.some((upload) => upload.failed)) message = '上传视频成功'
    toast(message)
  }

  /** A file waits for those that were taken before it and are still on their way. */
  function handOver() {
    const ready: Upload[] = []
    for (const upload of uploads.value) {
      if (upload.reply) ready.push(upload)
      else if (!upload.failed) break
    }
    uploads.value = uploads.value.filter((upload) => !ready.includes(upload))
    for (const { reply, path } of ready) onStored(reply!, path)
  }

  /** Puts files in their place. Until they are sent they count as failed, so that nobody forgets them. */
  function add(paths: LocalPath[], kind: MediaKind) {
    if (closed) return []
    uploads.value = [...uploads.value, ...paths.map((path) => ({ path, kind, failed: true }))].slice(-most())
    return uploads.value.slice(-paths.length)
  }

  /** One that is refused each time must not keep back the others. */
  const retry = (batch = failed.value) => send(batch, true)

  function discard(upload: Upload) {
    uploads.value = uploads.value.filter((other) => other !== upload)
  }

  return { uploads, failed, add, send, retry, discard }
}

import { computed, onScopeDispose, ref } from 'vue'
import type { LocalPath } from '@/platform/media'
import { onBack } from '@/platform/pages'
import { hideLoading, showLoading, toast } from '@/platform/toast'
import { storeMedia, uploadWords, type MediaKind, type UploadReply } from '@/utils/files/upload'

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
}

/** Uploads files behind a loading indicator. What fails stays in `uploads`, to be sent again or discarded. */
export function useCaptureUploads({ onStored, together }: UploadOptions) {
  const uploads = ref<Upload[]>([])
  const failed = computed(() => uploads.value.filter((upload) => upload.failed))
  let sending = false
  // The page must not be left without files that are still on their way.
  onBack(() => !sending)
  // If it was closed all the same, what arrives later must not reach the files of the page below.
  onScopeDispose(() => (uploads.value = []))

  async function send(batch: Upload[], pastFailures = false) {
    if (!batch.length) return
    const { busy } = uploadWords[batch[0]!.kind]
    const total = batch.length
    const show = (current: number) => showLoading(total > 1 ? `${busy}\n${current}/${total}` : busy)
    let message = ''
    let settled = 0

    async function sendOne(upload: Upload) {
      try {
        upload.reply = await storeMedia(upload.path, upload.kind)
      } catch (error) {
        upload.failed = true
        message ||= (error as Error).message
      }
      handOver()
      if (++settled < total) show(settled + 1)
    }

    sending = true
    show(1)
    for (const upload of batch) upload.failed = false
    try {
      if (together) await Promise.all(batch.map(sendOne))
      else
        for (const upload of batch)
          if (message && !pastFailures) upload.failed = true
          else await sendOne(upload)
    } finally {
      sending = false
      hideLoading()
    }
    if (!message && batch[0]!.kind === 'video') message = '上传视频成功'
    if (message) toast(message)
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

  /** Uploads files. Failed ones stay beside them as far as there is room for both. */
  function upload(paths: LocalPath[], kind: MediaKind, room: number) {
    uploads.value = [...uploads.value, ...paths.map((path) => ({ path, kind }))].slice(-room)
    return send(uploads.value.slice(-paths.length))
  }

  /** One that is refused each time must not keep back the others. */
  const retry = (batch = failed.value) => send(batch, true)

  function discard(upload: Upload) {
    uploads.value = uploads.value.filter((other) => other !== upload)
  }

  return { uploads, failed, upload, retry, discard }
}

import { computed, ref } from 'vue'
import type { LocalPath } from '@/platform/media'
import { hideLoading, showLoading, toast } from '@/platform/toast'
import { storeMedia, uploadWords, type MediaKind, type UploadReply } from '@/utils/upload'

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
  /** which of how many is on its way */
  const progress = ref<{ current: number; total: number }>()

  async function send(batch: Upload[]) {
    if (!batch.length) return
    const { busy } = uploadWords[batch[0]!.kind]
    const total = batch.length
    let message = ''

    function show(current: number) {
      progress.value = { current, total }
      showLoading(total > 1 ? `${busy}\n${current}/${total}` : busy)
    }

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

    show(1)
    for (const upload of batch) upload.failed = false
    if (together) await Promise.all(batch.map(sendOne))
    else
      for (const upload of batch)
        if (message) upload.failed = true
        else await sendOne(upload)

    progress.value = undefined
    hideLoading()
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

  const retry = (batch = failed.value) => send(batch)

  function discard(upload: Upload) {
    uploads.value = uploads.value.filter((other) => other !== upload)
  }

  return { uploads, failed, progress, upload, retry, discard }
}

import { onScopeDispose } from 'vue'
import { onShow } from '@/platform/pages'
import type { UploadReply } from '@/utils/files/upload'
import { chooseMsgFile, getFileFromWX } from '@/utils/files/weixinFile'

type Take = (file: UploadReply) => unknown

/** Who asked last for a file gets it. */
let asker: Take | undefined

/**
 * Lets the user fetch a document of a type from a WeChat chat. `take` gets it when he comes back with it, as if it had
 * been uploaded here.
 */
export function useWeixinFile(take: Take) {
  onShow(async () => {
    if (asker !== take) return
    const file = await getFileFromWX().catch(() => undefined)
    if (!file || asker !== take) return
    asker = undefined
    take({ filePath: file.filePath, picPaths: [file.fileUrl] })
  })
  onScopeDispose(() => {
    if (asker === take) asker = undefined
  })

  return function fetchFile(fileType: string) {
    asker = take
    return chooseMsgFile(fileType)
  }
}

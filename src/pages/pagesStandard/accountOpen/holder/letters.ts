/*
 * Makes the record rows that open the letters of a holder. A tap hands a document path or lists of
 * photo paths to openLetter, which chooses between the agreement page, the picture page and a
 * message.
 */
import type { RecordRow } from '@/components/shapes/car-record-rows/recordRows'
import { navigateTo } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { groupOf } from '@/utils/files/fileGroups'
import type { Holder } from './holderRecord'

/** A letter is a document, or photos of it. */
function openLetter(letter?: string | string[][]) {
  // Covers undefined, an empty text and an empty list alike.
  if (!letter?.length) return toast('暂无操作授权函')
  if (typeof letter === 'string' && letter.includes('pdf')) return navigateTo('/pages/agreement/index', { url: letter })
  const pictures = typeof letter === 'string' ? [[letter]] : letter
  return navigateTo('/pages/financeApply/carImg', {}, { pictures })
}

/** @param photos file type of its photos */
export const letterRows = (photos: string): RecordRow<Holder>[] => [
  {
    label: '操作授权函',
    link: true,
    // The contract path wins; the photos count only if it is empty. Each photo gives its own list
    // of paths.
    tap: ({ authContractPath, kvrsFileDtoList: files }) =>
      openLetter(authContractPath || groupOf(files, photos).filePathVoList.map((photo) => photo.ossFilePathList)),
  },
  {
    label: '自动落章协议',
    link: true,
    // The path itself serves as the condition, so the row disappears without one.
    shown: ({ autoSealContractPath }) => autoSealContractPath,
    tap: ({ autoSealContractPath }) => openLetter(autoSealContractPath),
  },
]

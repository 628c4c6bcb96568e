import type { StoredFile } from '@/api/files'
import { viewImages } from '@/platform/imageViewer'
import { navigateTo } from '@/platform/pages'
import { openFile } from './documents'
import { fileKind, fullSize } from './fileGroups'

/** Opens a stored file as its kind asks for: a picture among the other pictures of its group. */
export function viewFile(file: StoredFile, group: StoredFile[] = [file]) {
  const address = fullSize(file.ossFilePathList)
  switch (fileKind(file.filePath)) {
    case 'document':
      return openFile(address)
    case 'video':
      return navigateTo('/pages/financeApply/carVideo', {}, { address })
    case 'image': {
      const images = group.filter(({ filePath }) => fileKind(filePath) === 'image')
      return viewImages(
        images.map(({ ossFilePathList }) => fullSize(ossFilePathList)),
        images.indexOf(file),
      )
    }
  }
}

import { type FileRecord, filesOf } from '@/api/files'
import { groupOf } from '@/utils/files/fileGroups'
import { readSlots, shownFiles } from '@/utils/files/slotLists'

/** The sides of a seller's identity card, as the purchase keeps them and as a payee has them. */
const sides = { 143: 'pos', 144: 'opp' }

/** The seller's identity card, for a payee who is the seller himself: from the purchase that is filled in. */
export const identityPhotos = (): FileRecord[] =>
  Object.entries(sides).map(([own, fileType]) => {
    const paths = readSlots('img_enter')?.find((slot) => slot.fileType === own)?.filePathList ?? []
    return {
      fileType,
      filePathVoList: paths.map((filePath, index) => ({ filePath, ossFilePathList: shownFiles(own)[index] ?? [] })),
    }
  })

/** The same from a stored record. */
export const identityPhotosOf = (groups: FileRecord[] | undefined): FileRecord[] =>
  Object.entries(sides).map(([own, fileType]) => ({ fileType, filePathVoList: filesOf(groupOf(groups, own)) }))

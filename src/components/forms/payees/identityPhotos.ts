import type { FileRecord } from '@/api/files'
import { fileTypes } from '@/dict/fileTypes'
import { groupOf } from '@/utils/files/fileGroups'

/** The identity card of a seller, for a payee who is the seller himself. */
export const identityPhotosOf = (groups: FileRecord[] | undefined): FileRecord[] => [
  { ...groupOf(groups, fileTypes.sellerIdFront), fileType: fileTypes.payeeIdFront },
  { ...groupOf(groups, fileTypes.sellerIdBack), fileType: fileTypes.payeeIdBack },
]

import type { FileRecord } from '@/api/files'
import { fileTypes } from '@/dict/fileTypes'
import { groupOf, isFileTypeWithPath, putFiles } from '@/utils/files/fileGroups'

const { drivingLicence, drivingLicenceBought } = fileTypes

/** Some orders keep the driving licence as that of a title. */
export const withLicence = (groups: FileRecord[] | undefined) =>
  isFileTypeWithPath(groups, drivingLicence)
    ? groups
    : putFiles(groups, drivingLicence, groupOf(groups, drivingLicenceBought).filePathVoList)

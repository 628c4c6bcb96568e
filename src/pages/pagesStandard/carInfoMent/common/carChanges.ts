import type { SentCarRecord, StdCarRecord } from '@/api/carInfo'
import { changesSince } from '@/utils/changes'
import type { FileRecord } from '@/api/files'
import { sentGroups } from '@/utils/files/fileGroups'

const byType = (groups: FileRecord[]) =>
  Object.fromEntries(groups.map(({ fileType, filePathList }) => [fileType, filePathList]))

/**
 * A car as it is stored now, with what the user has changed since he found it. Others may have sold it or marked its
 * price meanwhile.
 */
export function withChanges(
  { kvrsFileDtoList, ...now }: StdCarRecord,
  { kvrsFileDtoList: foundFiles, ...found }: SentCarRecord,
  { kvrsFileDtoList: editedFiles, ...edited }: SentCarRecord,
): SentCarRecord {
  const places = byType(editedFiles)
  const storedFiles = byType(sentGroups(kvrsFileDtoList))
  const files = Object.assign({ ...places }, storedFiles, changesSince(byType(foundFiles), places))
  return {
    ...now,
    ...changesSince(found, edited),
    kvrsFileDtoList: Object.entries(files).map(([fileType, filePathList]) => ({ fileType, filePathList })),
  }
}

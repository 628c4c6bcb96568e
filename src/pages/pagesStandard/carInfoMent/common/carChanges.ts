import type { StdCarRecord } from '@/api/carInfo'
import { type FileRecord, filesOf } from '@/api/files'
import { changesSince } from '@/utils/changes'
import { groupOf } from '@/utils/files/fileGroups'

const pathsByType = (groups: FileRecord[] | null | undefined) =>
  Object.fromEntries((groups ?? []).map((group) => [group.fileType, filesOf(group).map(({ filePath }) => filePath)]))

/**
 * A car as it is stored now, with what the user has changed since he found it. Others may have sold it or marked its
 * price meanwhile.
 */
export function withChanges(
  { kvrsFileDtoList: storedFiles, ...now }: StdCarRecord,
  { kvrsFileDtoList: foundFiles, ...found }: StdCarRecord,
  { kvrsFileDtoList: editedFiles, ...edited }: StdCarRecord,
): StdCarRecord {
  const places = pathsByType(editedFiles)
  const changed = changesSince(pathsByType(foundFiles), places)
  const types = Object.keys({ ...places, ...pathsByType(storedFiles) })
  return {
    ...now,
    ...changesSince(found, edited),
    kvrsFileDtoList: types.map((type) => groupOf(type in changed ? editedFiles : storedFiles, type)),
  }
}

import { type FileRecord, filesOf } from '@/api/files'
import { samplePhotos } from '../sample/photos'
import { Records } from './records'

interface StoredFile {
  path: string
  type: string
  bytes: ArrayBuffer
  picPaths: string[]
}

export const files = new Records<StoredFile>('path', samplePhotos)

/** The picture by which a car is known: the first of its photos for customers. */
export const coverOf = (groups: FileRecord[]) =>
  groups.find(({ fileType }) => fileType === 'OUT')?.filePathVoList[0]?.ossFilePathList[0]

/** The files of a request, which carries their stored paths alone, as replies have them; `fileType` gives them another type. */
export const readGroups = (sent: FileRecord[] = [], fileType?: string): FileRecord[] =>
  sent
    .filter((group) => filesOf(group).length)
    .map((group) => ({
      fileType: fileType ?? group.fileType,
      filePathVoList: filesOf(group).map(({ filePath }) => ({
        filePath,
        ossFilePathList: files.get(filePath)?.picPaths ?? [],
      })),
    }))

/** Files that are named by their stored paths alone, by type; commas part several. */
export const storedGroups = (paths: Record<string, string | undefined>): FileRecord[] =>
  readGroups(
    Object.entries(paths).map(([fileType, named]) => ({
      fileType,
      filePathVoList: named ? named.split(',').map((filePath) => ({ filePath, ossFilePathList: [] })) : [],
    })),
  )

import type { FileRecord, SentFileRecord } from '@/utils/files/fileGroups'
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

/** File groups as a record sends them, turned into what replies carry; `fileType` gives them another type. */
export const readGroups = (sent: SentFileRecord[] = [], fileType?: string): FileRecord[] =>
  sent
    .filter(({ filePathList }) => filePathList.length)
    .map((group) => ({
      fileType: fileType ?? group.fileType,
      filePathVoList: group.filePathList.map((filePath) => ({
        filePath,
        ossFilePathList: files.get(filePath)?.picPaths ?? [],
      })),
    }))

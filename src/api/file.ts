import { endpoint } from './endpoint'

/** Where a stored file can be viewed now. */
export interface FileAddresses {
  picPaths: string[]
}

export const getOssPath = endpoint<{ filePath: string }, FileAddresses>('POST /mercApp/file/getOssPath')
/** Answers by stored path; a path without a file is missing. */
export const getOssPaths = endpoint<{ filePaths: string[] }, Record<string, FileAddresses>>(
  'POST /mercApp/file/getOssPaths',
)

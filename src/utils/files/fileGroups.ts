import { type FileRecord, filesOf, type StoredFile } from '@/api/files'

type Groups = FileRecord[] | null | undefined

// Addresses of a file

type Addresses = string[] | null | undefined

/** What a tile draws: the thumbnail, or the cover of a video. */
export const thumbnail = (addresses: Addresses) => addresses?.[0] ?? ''

/** What a viewer opens. A file from a WeChat chat has one address for both. */
export const fullSize = (addresses: Addresses) => addresses?.[1] ?? thumbnail(addresses)

// Kinds of files by their path

const hasEnding = (path: string, endings: string) =>
  new RegExp(`\\.(${endings})$|.\\.(${endings})\\?`, 'i').test(path ?? '')

/** A document, to be opened rather than shown as a picture. */
export const isFile = (path: string) => hasEnding(path, 'pdf|xml|xlsx?|docx?')
export const isPDF = (path: string) => hasEnding(path, 'pdf')
export const isXML = (path: string) => hasEnding(path, 'xml')

export function fileKind(path: string): 'document' | 'video' | 'image' {
  if (isFile(path)) return 'document'
  return /\.(mp4|mov|avi|flv|wmv)$/i.test(path ?? '') ? 'video' : 'image'
}

// Groups of a record. None of these changes what it is given.

/** Some back ends answer the code of a type as a number. */
const isOf = (fileType: string | number) => (group: FileRecord) => group.fileType == fileType

/** The record's files of a type, or an empty group of that type. */
export const groupOf = (groups: Groups, fileType: string): FileRecord => ({
  fileType,
  filePathVoList: filesOf(groups?.find(isOf(fileType))),
})

/** A file as the upload answered it, as records keep it. */
export const uploadedFile = ({ filePath, picPaths }: { filePath: string; picPaths: string[] }): StoredFile => ({
  filePath,
  ossFilePathList: picPaths,
})

/** The groups that a form begins with: one for each type, with the record's files. Other types are left out. */
export const groupsFor = (fileTypes: string[], groups: Groups): FileRecord[] =>
  fileTypes.map((fileType) => groupOf(groups, fileType))

/** Stored paths of the files of a type in one text, as some requests name them. */
export const pathsOf = (groups: Groups, fileType: string) =>
  groupOf(groups, fileType)
    .filePathVoList.map(({ filePath }) => filePath)
    .join()

/** With these files in the place of those that a type had. */
export function putFiles(groups: Groups, fileType: string, filePathVoList: StoredFile[]): FileRecord[] {
  const after = { fileType, filePathVoList }
  const isOwn = isOf(fileType)
  if (!groups?.some(isOwn)) return [...(groups ?? []), after]
  return groups.map((group) => (isOwn(group) ? after : group))
}

/** With the file at the end of its group, which is added when the record has none. */
export const addFile = (groups: Groups, fileType: string, file: StoredFile) =>
  putFiles(groups, fileType, [...groupOf(groups, fileType).filePathVoList, file])

/** All files of both, each once. */
export function joinGroups(groups: Groups, more: Groups) {
  let all = groups ?? []
  for (const group of more ?? [])
    for (const file of filesOf(group)) {
      const isThere = groupOf(all, group.fileType).filePathVoList.some(({ filePath }) => filePath === file.filePath)
      if (!isThere) all = addFile(all, group.fileType, file)
    }
  return all
}

/** Without the file. Its group stays, empty when this was the last. */
export const removeFile = (groups: Groups, fileType: string, { filePath }: StoredFile): FileRecord[] =>
  (groups ?? []).map((group) => {
    if (!isOf(fileType)(group)) return group
    const others = filesOf(group).filter((file) => String(file.filePath) !== String(filePath))
    return { ...group, filePathVoList: others }
  })

/** Stored paths of the files that nobody can view yet: a draft doesn't keep their addresses. */
export const unlocatedFiles = (groups: Groups) =>
  (groups ?? [])
    .flatMap(filesOf)
    .filter((file) => !file.ossFilePathList?.length)
    .map((file) => file.filePath)

/** With the addresses of those files, by their paths. */
export const locateFiles = (groups: Groups, addresses: Record<string, { picPaths: string[] }>): FileRecord[] =>
  (groups ?? []).map((group) => ({
    ...group,
    filePathVoList: filesOf(group).map((file) => ({
      ...file,
      ossFilePathList: addresses[file.filePath]?.picPaths ?? file.ossFilePathList,
    })),
  }))

export const isFileTypeWithPath = (groups: Groups, fileType: string | number) =>
  (groups ?? []).filter(isOf(fileType)).some((group) => filesOf(group).length > 0)

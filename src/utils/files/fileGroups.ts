import { type FileRecord, filesOf, type StoredFile } from '@/api/files'

export { type FileRecord, filesOf, type StoredFile }

/** Files of one kind as requests carry them. */
export interface SentFileRecord<Path = string> {
  fileType: string
  filePathList: Path[]
}

/** A record with its files as requests carry them. */
export type WithSentFiles<Record extends object> = Omit<Record, 'kvrsFileDtoList'> & {
  kvrsFileDtoList: SentFileRecord[]
}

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
export const isFile = (path: string) => hasEnding(path, 'pdf|xml|excel|doc|docx')
export const isPDF = (path: string) => hasEnding(path, 'pdf')
export const isXML = (path: string) => hasEnding(path, 'xml')

export function fileKind(path: string): 'document' | 'video' | 'image' {
  if (isFile(path)) return 'document'
  return /\.(mp4|mov|avi|flv|wmv)$/i.test(path ?? '') ? 'video' : 'image'
}

// Groups of a record. None of these changes what it is given.

/** The record's files of a type, or an empty group of that type. */
export const groupOf = (groups: Groups, fileType: string): FileRecord =>
  groups?.find((group) => group.fileType === fileType) ?? { fileType, filePathVoList: [] }

/** A file as the upload answered it, as records keep it. */
export const uploadedFile = <Reply extends { filePath: string; picPaths: string[] }>(reply: Reply) => ({
  ...reply,
  ossFilePathList: reply.picPaths,
})

/** A file from a WeChat chat, as records keep it. */
export const weixinFile = ({ filePath, fileUrl }: { filePath: string; fileUrl: string }): StoredFile => ({
  filePath,
  ossFilePathList: [fileUrl],
})

/** With the file at the end of its group, which is added when the record has none. */
export function addFile(groups: Groups, fileType: string, file: StoredFile): FileRecord[] {
  const before = groupOf(groups, fileType)
  const after = { ...before, filePathVoList: [...filesOf(before), file] }
  if (!groups?.includes(before)) return [...(groups ?? []), after]
  return groups.map((group) => (group === before ? after : group))
}

/** All files of both, each once. */
export function joinGroups(groups: Groups, more: Groups) {
  let all = groups ?? []
  for (const group of more ?? [])
    for (const file of filesOf(group)) {
      const isThere = filesOf(groupOf(all, group.fileType)).some(({ filePath }) => filePath === file.filePath)
      if (!isThere) all = addFile(all, group.fileType, file)
    }
  return all
}

/** Without the file. Its group stays, empty when this was the last. */
export const removeFile = (groups: Groups, fileType: string, { filePath }: StoredFile): FileRecord[] =>
  (groups ?? []).map((group) => {
    if (group.fileType !== fileType) return group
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

/** The groups as requests carry them. */
export const sentGroups = (groups: Groups): SentFileRecord[] =>
  (groups ?? []).map((group) => ({
    fileType: group.fileType,
    filePathList: filesOf(group).map((file) => file.filePath),
  }))

/** The viewable addresses of every group that holds a file. */
export const previewImage = (groups: Groups): SentFileRecord<string[]>[] =>
  (groups ?? [])
    .filter((group) => filesOf(group).length)
    .map((group) => ({
      fileType: group.fileType,
      filePathList: filesOf(group).map((file) => file.ossFilePathList),
    }))

/** Adds the viewable addresses of the groups to the slots of the same type. */
export const previewImg = (groups: Groups, slots: SentFileRecord<string[]>[]) =>
  fill(groups, slots, (file) => file.ossFilePathList)

/** Adds the stored paths of the groups to the slots of the same type, ready to be sent again. */
export const previewSub = (groups: Groups, slots: SentFileRecord[]) => fill(groups, slots, (file) => file.filePath)

function fill<Path>(groups: Groups, slots: SentFileRecord<Path>[], pathOf: (file: StoredFile) => Path) {
  for (const slot of slots)
    for (const group of groups ?? [])
      if (group.fileType == slot.fileType) slot.filePathList.push(...filesOf(group).map(pathOf))
  return slots
}

export const isFileTypeWithPath = (groups: Groups, fileType: string | number) =>
  (groups ?? []).some((group) => group.fileType == fileType && filesOf(group).length > 0)

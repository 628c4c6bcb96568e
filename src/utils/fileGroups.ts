/** One stored file of a record. */
export interface StoredFile {
  /** what the upload answered and what is sent back */
  filePath: string
  /** viewable addresses: the first for tiles, the second, where there is one, in full size */
  ossFilePathList: string[]
}

/** Files of one kind as replies carry them. */
export interface FileRecord {
  fileType: string
  filePathVoList: StoredFile[]
}

/** Files of one kind as requests carry them. */
export interface SentFileRecord<Path = string> {
  fileType: string
  filePathList: Path[]
}

const filesOf = (group: FileRecord) => group.filePathVoList ?? []

/** The viewable addresses of every group that holds a file. */
export const previewImage = (groups: FileRecord[] | undefined): SentFileRecord<string[]>[] =>
  (groups ?? [])
    .filter((group) => filesOf(group).length)
    .map((group) => ({
      fileType: group.fileType,
      filePathList: filesOf(group).map((file) => file.ossFilePathList),
    }))

/** Adds the viewable addresses of the groups to the slots of the same type. */
export const previewImg = (groups: FileRecord[] | undefined, slots: SentFileRecord<string[]>[]) =>
  fill(groups, slots, (file) => file.ossFilePathList)

/** Adds the stored paths of the groups to the slots of the same type, ready to be sent again. */
export const previewSub = (groups: FileRecord[] | undefined, slots: SentFileRecord[]) =>
  fill(groups, slots, (file) => file.filePath)

function fill<Path>(groups: FileRecord[] = [], slots: SentFileRecord<Path>[], pathOf: (file: StoredFile) => Path) {
  for (const slot of slots)
    for (const group of groups ?? [])
      if (group.fileType == slot.fileType) slot.filePathList.push(...filesOf(group).map(pathOf))
  return slots
}

export const isFileTypeWithPath = (groups: FileRecord[] | undefined, fileType: string | number) =>
  (groups ?? []).some((group) => group.fileType == fileType && filesOf(group).length > 0)

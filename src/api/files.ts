/** One stored file of a record. */
export interface StoredFile {
  /** what the upload answered and what is sent back */
  filePath: string
  /** viewable addresses */
  ossFilePathList: string[]
}

/** Files of one kind. The app keeps them as replies carry them; requests take the stored paths alone. */
export interface FileRecord {
  fileType: string
  filePathVoList: StoredFile[]
  /** in place of the files when a draft holds the group as it was sent once */
  filePathList?: string[]
}

export const filesOf = (group: Partial<FileRecord> | undefined): StoredFile[] =>
  group?.filePathVoList ?? group?.filePathList?.map((filePath) => ({ filePath, ossFilePathList: [] })) ?? []

const isPlain = (value: unknown): value is object =>
  Array.isArray(value) || Object.prototype.toString.call(value) === '[object Object]'

/** Where requests take files. Under other names files go back as a reply has brought them. */
const takesFiles = (name: string) => /FileDtoList$|^(cancelFileList|images|mercFiles|submitName)$/.test(name)

/** A group as requests and drafts hold it. */
export const sentGroup = (group: FileRecord) => ({
  fileType: group.fileType,
  filePathList: filesOf(group).map(({ filePath }) => filePath),
})

/** What leaves with a request, its files by their stored paths. */
export function asSent<Body>(body: Body): Body
export function asSent(body: unknown): unknown {
  if (!isPlain(body)) return body
  if (Array.isArray(body)) return body.map(asSent)
  const sent = ([name, value]: [string, unknown]) => [
    name,
    takesFiles(name) && Array.isArray(value) ? value.map(sentGroup) : asSent(value),
  ]
  return Object.fromEntries(Object.entries(body).map(sent))
}

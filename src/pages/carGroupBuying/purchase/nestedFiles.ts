import { type FileRecord, filesOf } from '@/api/files'
import { sentGroups } from '@/utils/files/fileGroups'

/** Where a record has its files as they are read, and where as they are sent. */
const fileKeys = [
  ['kvrsFileRespVos', 'kvrsFileDtoList'],
  ['formFileRespVoList', 'formFileDtoList'],
] as const

type WithFiles = { [key in (typeof fileKeys)[number][0]]?: FileRecord[] | null } & {
  [key in (typeof fileKeys)[number][1]]?: FileRecord[] | null
}

/** A copy in which every record, however deep it lies, has been completed. */
function completed<T>(value: T, complete: (record: WithFiles) => void): T {
  if (Array.isArray(value)) return value.map((entry) => completed(entry, complete)) as T
  if (!value || typeof value !== 'object') return value
  const record = Object.fromEntries(Object.entries(value).map(([name, part]) => [name, completed(part, complete)]))
  complete(record)
  return record as T
}

/** Sends the files also of those parts of a stored purchase that nobody has opened. */
export const withSentFiles = <T>(purchase: T) =>
  completed(purchase, (record) => {
    for (const [read, sent] of fileKeys) if (record[read]) record[sent] ??= sentGroups(record[read])
  })

/** Older drafts hold their files only as they are sent. Where they can be viewed is asked for when they are shown. */
export const withReadFiles = <T>(draft: T) =>
  completed(draft, (record) => {
    for (const [read, sent] of fileKeys)
      if (record[sent]?.length && !record[read]?.length)
        record[read] = record[sent].map((group) => ({ fileType: group.fileType, filePathVoList: filesOf(group) }))
  })

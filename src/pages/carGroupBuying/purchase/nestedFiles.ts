import type { FileRecord } from '@/api/files'

interface WithFiles {
  kvrsFileDtoList?: FileRecord[]
  kvrsFileRespVos?: FileRecord[]
  /** those of a remark, which its form reads and leaves under two names */
  formFileDtoList?: FileRecord[]
  formFileRespVoList?: FileRecord[]
}

/**
 * A stored purchase or a draft with the files of all its records, however deep they lie, where forms edit them: parts
 * that nobody opens are sent with them too.
 */
export function withOwnFiles<T>(value: T): T {
  if (Array.isArray(value)) return value.map(withOwnFiles) as T
  if (!value || typeof value !== 'object') return value
  const parts = Object.entries(value).map(([name, part]) => [name, withOwnFiles(part)])
  const { kvrsFileRespVos, ...record }: WithFiles = Object.fromEntries(parts)
  if (kvrsFileRespVos) record.kvrsFileDtoList ??= kvrsFileRespVos
  if (record.formFileRespVoList) record.formFileDtoList ??= record.formFileRespVoList
  if (!record.formFileRespVoList?.length && record.formFileDtoList) record.formFileRespVoList = record.formFileDtoList
  return record as T
}

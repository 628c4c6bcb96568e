import type { FileRecord } from '@/api/files'
import { readGroups } from '../core/files'

/** Where records have their files as they are sent, and as they are read. */
const fileKeys: Record<string, string> = {
  kvrsFileDtoList: 'kvrsFileRespVos',
  formFileDtoList: 'formFileRespVoList',
}

/** A form with all records in it as they are read again. */
export function withReadFiles<T>(sent: T): T {
  if (Array.isArray(sent)) return sent.map(withReadFiles) as T
  if (!sent || typeof sent !== 'object') return sent
  const fields = Object.entries(sent)
  const read = fields.filter(([name]) => !(name in fileKeys)).map(([name, value]) => [name, withReadFiles(value)])
  const files = fields
    .filter(([name, value]) => name in fileKeys && value)
    .map(([name, value]) => [fileKeys[name], readGroups(value as FileRecord[])])
  return Object.fromEntries([...read, ...files]) as T
}

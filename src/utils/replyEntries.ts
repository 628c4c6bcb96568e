import { isIOS } from './devicePermission'

type Entry<T> = [name: string, value: T]

/** The entries of a record in a reply. iPhones hand them over in any order, so there the app sorts them itself. */
export function replyEntries<T>(record: Record<string, T> = {}, compare: (a: Entry<T>, b: Entry<T>) => number) {
  const entries = Object.entries(record)
  if (isIOS()) entries.sort(compare)
  return entries
}

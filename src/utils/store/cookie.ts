import { getStorage, removeStorage, setStorage } from '@/platform/storage'

/** Storage in which an empty value counts as no value: 0, false and '' all read as ''. */
export const get = <T = string>(key: string): T | '' => (key && getStorage<T>(key)) || ''

export const has = (key: string) => Boolean(get(key))

export function set(key: string, value: unknown) {
  if (key) setStorage(key, value)
}

export function remove(key: string) {
  if (has(key)) removeStorage(key)
}

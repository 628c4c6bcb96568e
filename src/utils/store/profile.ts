import { getStorage, setStorage } from '@/platform/storage'

/** Profile fields outlive a restart, so that the app shows the last known company before any reply. */
export const get = <T>(field: string) => (getStorage(`profile:${field}`) ?? '') as T | ''

export const set = (field: string, value: unknown) => setStorage(`profile:${field}`, value)

import { getStorage, removeStorage, setStorage } from '@/platform/storage'

/** Profile fields that outlive a restart, so that the app shows the last known company before any reply. */
const keys = [
  'avatar',
  'name',
  'permissions',
  'menuList',
  'phone',
  'compId',
  'imgUrl',
  'compShortName',
  'compName',
  'carMercType',
  'productCode',
  'roleList',
  'mngFlg',
  'carUserId',
  'compConfig',
  'deptId',
  'mobileNo',
] as const

export type ProfileKey = (typeof keys)[number]

const place = (key: ProfileKey) => `profile:${key}`

export const get = <T>(key: ProfileKey): T | '' => getStorage<T>(place(key)) ?? ''

export const set = (key: ProfileKey, value: unknown) => setStorage(place(key), value)

export const clean = () => keys.forEach((key) => removeStorage(place(key)))

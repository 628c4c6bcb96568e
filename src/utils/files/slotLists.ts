import { shallowReactive } from 'vue'
import type { SentFileRecord, StoredFile } from './fileGroups'
import type { UploadReply } from './upload'

/**
 * The files of a form lie here while it is filled in, so that pages above it can change them: one list holds what is
 * sent, another the viewable addresses, with the same groups and files in the same order.
 */
const pathKeys = ['img_list', 'img_list1', 'img_sale', 'app', 'img_enter', 'img_assess'] as const
const addressKeys = ['ossimg_list', 'oss_sign'] as const
const keys = [...pathKeys, ...addressKeys]

export type PathKey = (typeof pathKeys)[number]
export type AddressKey = (typeof addressKeys)[number]
type Key = PathKey | AddressKey

type Slot<K extends Key> = SentFileRecord<K extends PathKey ? string : string[]>

const lists = shallowReactive<{ [K in Key]?: Slot<K>[] }>({})

/** Said where the form of a photo page has gone, as after a reload. */
export const formHasGone = '表单已关闭，照片不会保存，请返回后重新上传'

export const readSlots = <K extends Key>(key: K) => lists[key] as Slot<K>[] | undefined

export const writeSlots = <K extends Key>(key: K, slots: Slot<K>[] | undefined) =>
  void Object.assign(lists, { [key]: slots })

const slotIn = <K extends Key>(keys: readonly K[], fileType: string): Slot<K> | undefined =>
  keys.flatMap((key) => readSlots(key)?.find((slot) => slot.fileType === fileType) ?? [])[0]

export const hasSlot = (fileType: string) => Boolean(slotIn(addressKeys, fileType))

/** Viewable addresses of the files of a type. */
export const shownFiles = (fileType: string) => slotIn(addressKeys, fileType)?.filePathList ?? []

/** Stored paths of the same files. */
export const storedPaths = (fileType: string) => slotIn(pathKeys, fileType)?.filePathList ?? []

/** Takes all lists away; the answer puts them back in place of what is there then. */
export function putSlotsAside() {
  const found = { ...lists }
  for (const key of keys) writeSlots(key, undefined)
  return () => keys.forEach((key) => writeSlots(key, found[key] as never))
}

type Entry = string | string[]
type Field = 'filePath' | 'picPaths'

/** Changes the files of a type in every list that has a place for them. False when none has. */
function changeSlot(fileType: string, change: (files: Entry[], field: Field) => Entry[]) {
  const holders = keys.filter((key) => readSlots(key)?.some((slot) => slot.fileType === fileType))
  for (const key of holders) {
    const field = (addressKeys as readonly string[]).includes(key) ? 'picPaths' : 'filePath'
    const slots = (readSlots(key) as SentFileRecord<Entry>[]).map((slot) =>
      slot.fileType === fileType ? { fileType, filePathList: change(slot.filePathList, field) } : slot,
    )
    writeSlots(key, slots as Slot<typeof key>[])
  }
  return holders.length > 0
}

/** Puts these files in the place of those that a type had. */
export const setSlot = (fileType: string, files: UploadReply[]) =>
  changeSlot(fileType, (_, field) => files.map((file) => file[field]))

/** The same with files as a record holds them. */
export const putStored = (fileType: string, files: StoredFile[]) =>
  setSlot(
    fileType,
    files.map(({ filePath, ossFilePathList }) => ({ filePath, picPaths: ossFilePathList })),
  )

/** Puts the files of one type in the place of those of another. */
export const copySlot = (from: string, to: string) =>
  setSlot(
    to,
    storedPaths(from).map((filePath, index) => ({ filePath, picPaths: shownFiles(from)[index] ?? [] })),
  )

export const addToSlot = (fileType: string, file: UploadReply) =>
  changeSlot(fileType, (files, field) => [...files, file[field]])

export const removeFromSlot = (fileType: string, index: number) =>
  changeSlot(fileType, (files) => files.filter((_, place) => place !== index))

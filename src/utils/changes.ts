import { type FileRecord, filesOf } from '@/api/files'
import { plainText } from './plainText'

type Values = Record<string, unknown>

const isRecord = (value: unknown): value is Values =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** Files of one kind, as they are read or as a draft keeps them. */
const isGroup = (value: unknown): value is FileRecord =>
  isRecord(value) && 'fileType' in value && ('filePathVoList' in value || 'filePathList' in value)

/**
 * What a value says, however it is written: an amount as a number or as a text with cents, nothing as null, "" or an
 * empty list, files by their stored paths. Nothing at all is undefined.
 */
function meaningOf(value: unknown): unknown {
  if (isGroup(value)) {
    const paths = filesOf(value).map(({ filePath }) => filePath)
    return paths.length ? { [value.fileType]: paths } : undefined
  }
  if (Array.isArray(value)) {
    const entries = value.map(meaningOf).filter((entry) => entry !== undefined)
    if (!entries.length) return undefined
    if (value.some((entry) => isRecord(entry) && !isGroup(entry))) return entries
    const texts = entries.map(textOf)
    texts.sort()
    return texts
  }
  if (isRecord(value)) {
    const names = Object.keys(value)
    names.sort()
    const fields = names.flatMap((name) => {
      const meaning = meaningOf(value[name])
      return meaning === undefined ? [] : [[name, meaning]]
    })
    return fields.length ? Object.fromEntries(fields) : undefined
  }
  return plainText(value) || undefined
}

const textOf = (meaning: unknown) => JSON.stringify(meaning)

export const isSame = (one: unknown, other: unknown) => textOf(meaningOf(one)) === textOf(meaningOf(other))

/** Values that one answer gives together, by name. Of two people's answers one holds whole. */
export interface Choice {
  names: readonly string[]
  /** under which names a record has the bank of an account and its number: a number belongs to its bank */
  account?: { bank: string; number: string }
}

/** What a form knows of the values in its record. */
export interface Kinds {
  choices?: Choice[]
  /** lists whose records keep a number, with the name of that: they are compared one by one */
  numbered?: Record<string, string>
}

type Entries = Map<unknown, unknown>

/** The entries by what tells them apart: records by their number, files by type and path, texts by themselves. */
function byKey(list: unknown[], number: string | undefined) {
  const entries: Entries = new Map()
  for (const entry of list)
    if (isGroup(entry))
      entries.set(String(entry.fileType), { fileType: entry.fileType, filePathVoList: filesOf(entry) })
    else if (isRecord(entry)) entries.set(entry.filePath ?? (number && entry[number]), entry)
    else entries.set(entry, entry)
  return entries.size === list.length && !entries.has(undefined) ? entries : undefined
}

/** Whether entries stand elsewhere than they did, or new ones not at the end. */
function isRearranged(before: Entries, now: Entries) {
  const grown = new Set([...before.keys(), ...now.keys()])
  return [...grown].filter((key) => now.has(key)).join() !== [...now.keys()].join()
}

/** The values of a record as they are stored now, with what the user has changed since he began with `base`. */
export function withOwnChanges<R extends object>(
  base: R,
  own: R,
  latest: R,
  { choices = [], numbered = {} }: Kinds = {},
) {
  function mergedLists(base: unknown[], own: unknown[], latest: unknown[], number?: string) {
    const [before, edited, stored] = [base, own, latest].map((list) => byKey(list, number))
    // Entries that can't be told apart: the list is one value, and what is stored stands.
    if (!before || !edited || !stored) return latest
    // Both have put another entry in the place of the only one, as the photo of an identity card.
    const all = [before, edited, stored]
    if (all.every(({ size }) => size === 1) && new Set(all.flatMap((list) => [...list.keys()])).size === 3) return own
    // The first photo is the cover: another order stands, unless the user has made one of his own.
    const [first, last] =
      isRearranged(before, stored) && !isRearranged(before, edited) ? [stored, edited] : [edited, stored]
    return [...new Set([...first.keys(), ...last.keys()])]
      .map((key) => merged(before.get(key), edited.get(key), stored.get(key)))
      .filter((entry) => entry !== undefined)
  }

  function mergedRecords(base: Values, own: Values, latest: Values): Values {
    const isOwn = (name: string) => !isSame(base[name], own[name])
    const isNew = (name: string) => !isSame(base[name], latest[name])
    const sides = new Map<string, Values>()
    for (const { names, account } of choices) {
      // At another bank the number is another one, too, and a branch alone says nothing.
      const moved = account && (isOwn(account.bank) || isNew(account.bank)) ? account : undefined
      const isUsers = (moved ? [moved.bank, moved.number] : names).some(isOwn)
      if (moved || isUsers)
        for (const name of moved ? [...names, moved.number] : names) sides.set(name, isUsers ? own : latest)
    }
    return Object.fromEntries(
      Object.keys({ ...latest, ...own }).map((name) => [
        name,
        sides.has(name) ? sides.get(name)![name] : merged(base[name], own[name], latest[name], numbered[name]),
      ]),
    )
  }

  function merged(base: unknown, own: unknown, latest: unknown, number?: string): unknown {
    // Without files a kind may be missing.
    if (isGroup(own) && !(base && latest)) {
      const none = { fileType: own.fileType, filePathVoList: [] }
      return merged(base ?? none, own, latest ?? none)
    }
    if (isSame(base, latest)) return own
    if (isSame(base, own)) return latest
    if (isRecord(base) && isRecord(own) && isRecord(latest)) return mergedRecords(base, own, latest)
    // An empty list may be missing.
    const [before, edited, stored] = [base, own, latest].map((value) => value ?? [])
    const areLists = Array.isArray(before) && Array.isArray(edited) && Array.isArray(stored)
    return areLists ? mergedLists(before, edited, stored, number) : own
  }

  return mergedRecords(base as Values, own as Values, latest as Values) as R
}

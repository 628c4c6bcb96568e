import { type FileRecord, filesOf } from '@/api/files'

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
  const text = String(value ?? '')
  return (/^-?\d+\.\d+$/.test(text) ? text.replace(/\.?0+$/, '') : text) || undefined
}

const textOf = (meaning: unknown) => JSON.stringify(meaning)

export const isSame = (one: unknown, other: unknown) => textOf(meaningOf(one)) === textOf(meaningOf(other))

interface Choice {
  names: [string, ...string[]]
  /** that of the account which is there */
  number?: string
}

/** Values that one choice gives together. Of two people's choices one holds whole. */
const chosenTogether: Choice[] = [
  { names: ['traderId', 'traderName', 'traderTyp'] },
  { names: ['serviceTraderId', 'serviceTraderName', 'serviceTraderTyp'] },
  { names: ['carBrand', 'carModelId', 'carGuidePrice', 'carBodyType'] },
  { names: ['kind', 'level', 'companyChoice'] },
  {
    names: ['acctBnk', 'accountProvince', 'accountCity', 'selectBankProCity', 'acctBrBnk', 'acctBrBnkNo'],
    number: 'acctNo',
  },
  { names: ['bank', 'province', 'city', 'selectBankProCity', 'branch', 'branchNo'], number: 'accountNo' },
]

/** Tells the entries of a list apart: files by type and path, cars and fees by their numbers, lines by their forms, texts by themselves. */
const keyOf = (entry: unknown) =>
  isRecord(entry)
    ? (entry.fileType ?? entry.filePath ?? entry.uuid ?? entry.feeId ?? entry.id ?? entry.carOrderNo ?? entry.formId)
    : entry

/** The entries by their keys; nothing for a list whose entries can't be told apart. */
function byKey(list: unknown[]) {
  const entries = new Map(
    list.map((entry) => [
      keyOf(entry),
      isGroup(entry) ? { fileType: entry.fileType, filePathVoList: filesOf(entry) } : entry,
    ]),
  )
  return entries.size === list.length && !entries.has(undefined) ? entries : undefined
}

function mergedLists(found: unknown[], edited: unknown[], now: unknown[]) {
  const [before, own, stored] = [byKey(found), byKey(edited), byKey(now)]
  if (!before || !own || !stored) return edited
  // Both have put another entry in the place of the only one, as the photo of an identity card.
  const all = [before, own, stored]
  if (all.every(({ size }) => size === 1) && new Set(all.flatMap((list) => [...list.keys()])).size === 3) return edited
  const keys = [...own.keys(), ...[...stored.keys()].filter((key) => !own.has(key))]
  return keys
    .map((key) => merged(before.get(key), own.get(key), stored.get(key)))
    .filter((entry) => entry !== undefined)
}

function mergedRecords(found: Values, edited: Values, now: Values) {
  const isOwn = (name: string) => !isSame(found[name], edited[name])
  const isNew = (name: string) => !isSame(found[name], now[name])
  const all = { ...now, ...edited }
  const chosen = chosenTogether.flatMap(({ names, number = '' }) => {
    const [first] = names
    if (!(first in all)) return []
    // The number of an account belongs to its bank.
    if (isNew(number) && isNew(first)) return [{ names, from: isOwn(number) ? edited : now }]
    return names.some(isOwn) ? [{ names, from: edited }] : []
  })
  return Object.fromEntries(
    Object.keys(all).map((name) => {
      const choice = chosen.find(({ names }) => names.includes(name))
      return [name, choice ? choice.from[name] : merged(found[name], edited[name], now[name])]
    }),
  )
}

function merged(found: unknown, edited: unknown, now: unknown): unknown {
  if (isSame(found, now)) return edited
  if (isSame(found, edited)) return now
  if (isRecord(found) && isRecord(edited) && isRecord(now)) return mergedRecords(found, edited, now)
  if (Array.isArray(found) && Array.isArray(edited) && Array.isArray(now)) return mergedLists(found, edited, now)
  return edited
}

/** A record as it is stored now, with what the user has changed since he found it. */
export const withOwnChanges = <R extends object>(found: R, edited: R, now: R) =>
  mergedRecords(found as Values, edited as Values, now as Values) as R

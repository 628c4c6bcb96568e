import type { Amount } from '@/api/amount'

/** One page of a list, as list endpoints answer it. */
export function pageOf<T>(rows: T[], { pageNum = 1, pageSize = 10 }: { pageNum?: number; pageSize?: number }) {
  const from = (pageNum - 1) * pageSize
  return { content: rows.slice(from, from + pageSize), totalElements: rows.length }
}

/** Sorts by a moment. Of the same second, what was added last comes first. */
export const newestFirst = <F extends string, T extends { [field in F]?: string | null }>(rows: T[], field: F) =>
  rows.toReversed().toSorted((a, b) => (b[field] ?? '').localeCompare(a[field] ?? ''))

// What follows are the conditions that a list can be filtered by. One that is empty asks nothing.

/** Whether a code is the chosen one, or one of them. */
export const isChosen = (chosen: unknown, code: unknown) =>
  Array.isArray(chosen) ? !chosen.length || chosen.includes(code) : !chosen || chosen === code

/** Tells the records whose codes are the chosen ones. */
export const hasValues =
  <C extends object>(chosen: C) =>
  (record: { [field in keyof C]?: unknown }) =>
    Object.entries(chosen).every(([field, value]) => isChosen(value, record[field as keyof C]))

/** Whether all words of a search stand in these texts. */
export function holds(words = '', ...texts: (string | undefined)[]) {
  const text = texts.join(' ').toLowerCase()
  const isThere = (word: string) => text.includes(word)
  return words.toLowerCase().split(/\s+/).every(isThere)
}

/** Whether a moment lies within these days. One that isn't known lies in none. */
export const isInDays = (moment = '', from = '', to = '') =>
  (!from && !to) || (moment !== '' && moment >= from && (!to || moment.slice(0, 10) <= to))

/** Whether an amount lies between these. One that isn't known doesn't. */
export function isInRange(amount: Amount | undefined, from?: string, to?: string) {
  const value = amount === '' ? NaN : Number(amount)
  return (!from && !to) || (value >= Number(from || -Infinity) && value <= Number(to || Infinity))
}

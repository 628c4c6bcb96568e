import type { OptionItem } from '@/dict/types'

/** the first and the last day offered, YYYY-MM-DD, or moment, YYYY-MM-DD HH:MM:SS */
export type DateLimits = [first: string, last: string]

const twoDigits = (value: number) => String(value).padStart(2, '0')

function numbers(from: number, to: number, unit: string): OptionItem[] {
  return Array.from({ length: to - from + 1 }, (_, index) => {
    const value = twoDigits(from + index)
    return { value, label: value + unit }
  })
}

// Long enough for dates of birth and for documents that are valid for good.
const allDays: DateLimits = ['1900-01-01', '2099-12-31']

/** The limits as moments: a day counts from its beginning to its end. */
const momentsOf = ([first, last]: DateLimits) =>
  [`${first} 00:00:00`.slice(0, 19), `${last} 23:59:59`.slice(0, 19)] as const

const daysOf = (year: string, month: string) => new Date(Number(year), Number(month), 0).getDate()

/** The columns of a date wheel that stands at these parts. */
export function dateColumns(parts: string[], withTime?: boolean, limits = allDays) {
  const [first, last] = momentsOf(limits).map((moment) => moment.split(/\D/)) as [string[], string[]]
  const [year = '', month = ''] = parts
  /** A part is limited only while those before it stand at the limit. */
  const end = (limit: string[], place: number, free: number) =>
    parts.slice(0, place).every((part, index) => part === limit[index]) ? Number(limit[place]) : free
  const free: [from: number, to: number, unit: string][] = [
    [0, 0, '年'],
    [1, 12, '月'],
    [1, daysOf(year, month), '日'],
    [0, 23, '时'],
    [0, 59, '分'],
    [0, 59, '秒'],
  ]
  return free
    .slice(0, withTime ? 6 : 3)
    .map(([from, to, unit], place) => numbers(end(first, place, from), end(last, place, to), unit))
}

/** Year, month, day, hour, minute and second of a text; nothing when it holds no date. */
export function dateParts(text: string) {
  const parts = text.match(/\d+/g)?.map((part) => part.padStart(2, '0')) ?? []
  return parts.length < 3 ? undefined : [...parts, '00', '00', '00'].slice(0, 6)
}

/** Turning to a shorter month or past a limit moves the day to the nearest one offered. */
export function nearestOffered(parts: string[], limits = allDays) {
  const [year = '', month = ''] = parts
  const inMonth = (day: string) => twoDigits(Math.min(Number(day), daysOf(year, month)))
  const date = dateText(parts.map((part, place) => (place === 2 ? inMonth(part) : part)))
  const [first, last] = momentsOf(limits).map((moment) => moment.slice(0, date.length)) as DateLimits
  const offered = date < first ? first : date > last ? last : date
  return offered.split(/\D/)
}

export const dateText = (parts: string[]) =>
  [parts.slice(0, 3).join('-'), parts.slice(3).join(':')].filter(Boolean).join(' ')

import type { OptionItem } from '@/dict/types'

const twoDigits = (value: number) => String(value).padStart(2, '0')

function numbers(from: number, to: number, unit: string): OptionItem[] {
  return Array.from({ length: to - from + 1 }, (_, index) => {
    const value = twoDigits(from + index)
    return { value, label: value + unit }
  })
}

// Long enough for dates of birth and for documents that are valid for good.
const years = numbers(1900, 2099, '年')
const months = numbers(1, 12, '月')
const time = [numbers(0, 23, '时'), numbers(0, 59, '分'), numbers(0, 59, '秒')]

const daysOf = (year: string, month: string) => new Date(Number(year), Number(month), 0).getDate()

/** The columns of a date wheel that stands at these parts. */
export const dateColumns = ([year = '', month = '']: string[], withTime: boolean) => [
  years,
  months,
  numbers(1, daysOf(year, month) || 31, '日'),
  ...(withTime ? time : []),
]

/** Year, month, day, hour, minute and second of a text; nothing when it holds no date. */
export function dateParts(text: string) {
  const parts = text.match(/\d+/g)?.map((part) => part.padStart(2, '0')) ?? []
  return parts.length < 3 ? undefined : [...parts, '00', '00', '00'].slice(0, 6)
}

/** Turning to a shorter month keeps the day within it. */
export function withinMonth([year = '', month = '', day = '', ...time]: string[]) {
  return [year, month, twoDigits(Math.min(Number(day), daysOf(year, month))), ...time]
}

export const dateText = (parts: string[]) =>
  [parts.slice(0, 3).join('-'), parts.slice(3).join(':')].filter(Boolean).join(' ')

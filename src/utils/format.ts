import type { Amount } from '@/api/amount'
import { formatMoment } from './moment'

export { formatMoment }

const pad = (value: number, length = 2) => String(value).padStart(length, '0')

/** Sets the thousands of a number apart. Its decimals stay as they are. */
export const grouped = (number: string) => number.replace(/^-?\d+/, (whole) => whole.replace(/\B(?=(\d{3})+$)/g, ','))

/**
 * An amount with thousands separators and two decimals, cut, not rounded: 1234567.891 gives 1,234,567.89.
 * A number is first rounded to 8 decimals, since 8.2 - 0.2 is 7.999999999999999 for the machine.
 */
export function money(value?: Amount) {
  const text = typeof value === 'number' ? String(Number(value.toFixed(8))) : String(value)
  const digits = text.replaceAll('-', '')
  if (/[^\d.]/.test(digits)) return '0.00'
  const [whole = '', decimals = ''] = digits.split('.')
  const amount = `${grouped(whole || '0')}.${`${decimals}00`.slice(0, 2)}`
  return text.includes('-') ? `-${amount}` : amount
}

/** As `money`, for what may be missing or no plain number: that stays as it came. */
export const moneyText = (value?: unknown) =>
  /^-?\d+\.?\d*$/.test(String(value)) ? money(value as Amount) : String(value ?? '')

const rounded = new Intl.NumberFormat('en-US', { minimumFractionDigits: 2, maximumFractionDigits: 2 })

/** As `money`, but rounded: 1234.567 gives 1,234.57. */
export const roundedMoney = (value?: Amount) => rounded.format(amountOf(value))

/** An amount with its sign; "-" for none. */
export const yuan = (value?: Amount) => (Number(value) ? `￥ ${money(value)}` : '-')

/** An amount as a number; what is none counts 0. */
export const amountOf = (value: unknown) => Number.parseFloat(String(value)) || 0

/** Adds amounts in cents, so that no fraction of one gets lost. */
export const sumOf = (amounts: unknown[]) =>
  amounts.reduce<number>((cents, amount) => cents + Math.round(amountOf(amount) * 100), 0) / 100

/** A range in words, of which one end may be open: "5-8万公里", "8万公里以内", "5万公里以上". */
export function rangeText(from?: unknown, to?: unknown, unit = '') {
  if (from && to) return `${from}-${to}${unit}`
  if (to) return `${to}${unit}以内`
  return from ? `${from}${unit}以上` : ''
}

const weekdays = ['日', '一', '二', '三', '四', '五', '六']

function toDate(time: Date | number | string) {
  if (time instanceof Date) return time
  const text = formatMoment(String(time))
  if (/^\d+$/.test(text)) return new Date(text.length === 10 ? Number(text) * 1000 : Number(text))
  return new Date(
    text
      .replaceAll('-', '/')
      .replace('T', ' ')
      .replace(/\.\d{3}/g, ''),
  )
}

/**
 * A moment in a pattern of {y} {m} {d} {h} {i} {s} and the weekday {a}, also one as back ends send it. Ten digits are
 * seconds.
 */
export function parseTime(time?: Date | number | string | null, pattern = '{y}-{m}-{d} {h}:{i}:{s}') {
  if (!time) return null
  const date = toDate(time)
  const fields: Record<string, string> = {
    y: String(date.getFullYear()),
    m: pad(date.getMonth() + 1),
    d: pad(date.getDate()),
    h: pad(date.getHours()),
    i: pad(date.getMinutes()),
    s: pad(date.getSeconds()),
    a: weekdays[date.getDay()]!,
  }
  return pattern.replace(/\{([ymdhisa])\}/g, (_, key: string) => fields[key]!)
}

/** A date as back ends send it, YYYYMMDD…, with dashes. */
export function formatTime<T extends string | null | undefined>(text: T) {
  if (!text) return text
  if (text === '无') return ''
  return `${text.slice(0, 4)}-${text.slice(4, 6)}-${text.slice(6, 8)}`
}

/** A day that travels as YYYYMMDD, with dashes. What has no day stays as it is: "长期" has no end. */
export const dayWithDashes = (text?: string | null) =>
  !text || text === '无' ? '' : text.replace(/^(\d{4})(\d\d)(\d\d)$/, '$1-$2-$3')
export const dayInDigits = (text = '') => text.replaceAll('-', '')

/** Now, with the time unless only the day is wanted. */
export const dateTime = (format?: 'yyyyMMdd') =>
  parseTime(new Date(), format === 'yyyyMMdd' ? '{y}-{m}-{d}' : undefined)!

/** How long ago a Unix time in seconds was; from two days on the moment itself, or nothing with the flag. */
export function dataFormat(seconds: number | string, flag = false) {
  const age = Date.now() / 1000 - Number(seconds)
  if (age < 30) return '刚刚'
  if (age < 3600) return `${Math.ceil(age / 60)}分钟前`
  if (age < 86_400) return `${Math.ceil(age / 3600)}小时前`
  if (age < 172_800) return '1天前'
  if (flag) return undefined
  const date = new Date(Number(seconds) * 1000)
  const day = `${date.getFullYear()}年${date.getMonth() + 1}月${date.getDate()}日`
  return `${day}${date.getHours()}时${date.getMinutes()}分`
}

/** Fills the first run of each of Y m d H M S in the pattern, padded to the length of the run. */
export function dateFormatL(pattern: string, date: Date) {
  const fields: [string, number][] = [
    ['Y', date.getFullYear()],
    ['m', date.getMonth() + 1],
    ['d', date.getDate()],
    ['H', date.getHours()],
    ['M', date.getMinutes()],
    ['S', date.getSeconds()],
  ]
  return fields.reduce(
    (text, [letter, value]) => text.replace(new RegExp(`${letter}+`), (run) => pad(value, run.length)),
    pattern,
  )
}

import { parseTime } from '@/utils/format'

/** The form designer writes the day in small letters. */
const tokens = /yyyy|([MDdHhms])\1?/g
const places = 'yMDHms'
const datePlaces = 3
/** Weeks, and AM or PM: such a date is kept as the picker gives it. */
const isForeign = (format: string) => /[WAa]/.test(format)

const placeOf = (token: string) => places.indexOf(token[0]!.replace('d', 'D').replace('h', 'H'))

const partsOf = (date: Date) => [
  date.getFullYear(),
  date.getMonth() + 1,
  date.getDate(),
  date.getHours(),
  date.getMinutes(),
  date.getSeconds(),
]

/**
 * Reads a text by a format such as "yyyy年MM月dd日" into YYYY-MM-DD HH:MM:SS; null when it holds no date.
 * Only the order of the numbers counts. A format without a date means today.
 */
export function readMoment(text: string, format: string) {
  if (isForeign(format)) return null
  const parts = [...partsOf(new Date()).slice(0, datePlaces), 0, 0, 0]
  // Not every month has a day like today's.
  if (/yyyy|M/.test(format)) parts[datePlaces - 1] = 1
  let rest = text
  for (const [token] of format.matchAll(tokens)) {
    const place = placeOf(token)
    const number = rest.match(`\\d{1,${Math.max(token.length, 2)}}`)
    if (!number && (place < datePlaces || rest === text)) return null
    parts[place] = Number(number?.[0] ?? 0)
    rest = rest.slice((number?.index ?? 0) + (number?.[0].length ?? 0))
  }
  const [year, month, ...others] = parts as [number, number, number, number, number, number]
  const date = new Date(year, month - 1, ...others)
  return partsOf(date).every((part, place) => part === parts[place]) ? parseTime(date) : null
}

/** Writes YYYY-MM-DD HH:MM:SS, or the date alone, in the format. Any other text stays as it is. */
export function writeMoment(text: string, format: string) {
  if (isForeign(format) || !/^\d{4}-\d\d-\d\d/.test(text)) return text
  const parts = text.match(/\d+/g) ?? []
  return format.replace(tokens, (token) => String(Number(parts[placeOf(token)] ?? 0)).padStart(token.length, '0'))
}

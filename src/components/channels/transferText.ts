import { parseTime } from '@/utils/format'

/** An account number in groups of four. */
export const accountText = (number = '') => number.replaceAll(/\s/g, '').replaceAll(/\d{4}(?=\d)/g, '$& ')

/** What is left until a moment, as hours:minutes:seconds. */
export function timeLeft(end: string | undefined, now: number) {
  const moment = Date.parse(parseTime(end, '{y}-{m}-{d}T{h}:{i}:{s}') ?? '')
  const seconds = Math.floor((moment - now) / 1000)
  if (Number.isNaN(seconds)) return ''
  if (seconds < 0) return '已过期'
  return [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60].join(':')
}

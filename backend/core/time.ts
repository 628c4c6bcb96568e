const pad = (value: number) => String(value).padStart(2, '0')

/** A moment as the back ends write it: 2026-03-05 08:07:09 */
export const stamp = (time: number | Date) => {
  const date = new Date(time)
  const day = [date.getFullYear(), pad(date.getMonth() + 1), pad(date.getDate())].join('-')
  return `${day} ${[date.getHours(), date.getMinutes(), date.getSeconds()].map(pad).join(':')}`
}

/** A moment so many days from now, or before it. */
export const inDays = (days: number) => stamp(Date.now() + days * 86_400_000)
export const dayIn = (days: number) => inDays(days).slice(0, 10)

/** A day as it travels: 2026-03-05 becomes 20260305. */
export const inDigits = (day?: string) => day?.replaceAll('-', '')

/** The day of a moment that is written in digits: 20260305080709 becomes 2026-03-05. */
export const dayOf = (digits: string) => digits.replace(/^(....)(..)(..).*/, '$1-$2-$3')

/** A moment that is written in digits, as the back ends write all others. */
export const momentOf = (digits: string) => digits.replace(/^(....)(..)(..)(..)(..)(..).*/, '$1-$2-$3 $4:$5:$6')

let clockBack = 0

export const now = () => stamp(Date.now() - clockBack)

/** Whether a sample's past is being made. What happened there has left its marks on the samples already. */
export const inPast = () => clockBack > 0

/** Does something as if it had happened some hours ago, for samples that have a past. */
export function hoursAgo(hours: number, happen: () => void) {
  clockBack = hours * 3_600_000
  happen()
  clockBack = 0
}

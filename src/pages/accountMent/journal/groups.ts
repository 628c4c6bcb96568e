import type { JournalFilter, JournalLine, JournalView } from '@/api/bookkeeping'

export interface JournalGroup {
  /** a month, YYYY-MM, or the period of the whole journal */
  label: string
  lines: JournalLine[]
  /** what its sums are asked for with */
  filter: JournalFilter
}

const presets: Record<string, string> = { D: '今日', M: '本月', Y: '本年' }

/** What is chosen as a whole: today, this month, this year or another month. */
export const periodOf = ({ typ, yearInfo, dateInfo }: JournalFilter) =>
  presets[typ] ?? ([yearInfo, dateInfo].filter(Boolean).join('-') || '时间')

function labelOf(filter: JournalFilter) {
  const { typ, startDealTime, endDealTime } = filter
  if (presets[typ] || !(startDealTime || endDealTime)) return periodOf(filter)
  return startDealTime === endDealTime ? startDealTime : `${startDealTime}~${endDealTime}`
}

/** The entries under their headers, both in the order in which they come. */
export function groupsOf(lines: JournalLine[], { byMonth, ...filter }: JournalView): JournalGroup[] {
  if (!byMonth) return lines.length ? [{ label: labelOf(filter), lines, filter }] : []
  const months: Record<string, JournalLine[]> = {}
  for (const line of lines) (months[line.dealTime?.slice(0, 7) ?? ''] ??= []).push(line)
  return Object.entries(months).map(([label, lines]) => {
    const [yearInfo = '', dateInfo = ''] = label.split('-')
    return { label, lines, filter: { ...filter, yearInfo, dateInfo, typ: '' } }
  })
}

export const isSameDay = (line: JournalLine, before?: JournalLine) =>
  line.dealTime?.slice(0, 10) === before?.dealTime?.slice(0, 10)

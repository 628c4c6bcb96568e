import type { BusinessLicense } from '@/api/recognition'
import { formatTime } from '@/utils/format'

/** A day as licences write it, with dashes. */
function dayOf(text: string) {
  if (/^\d{8}$/.test(text)) return formatTime(text)
  const [, year, month = '', day = ''] = /(\d{4})年(\d{1,2})月(\d{1,2})/.exec(text) ?? []
  return year ? `${year}-${month.padStart(2, '0')}-${day.padStart(2, '0')}` : text.replaceAll('/', '-')
}

/** For how long a company may do business, from a licence that tells both ends in one text or each on its own. */
export function businessTerm({ validityStartDate, validity }: Partial<BusinessLicense>) {
  const texts = validity?.includes('至') ? validity.split('至') : [validityStartDate ?? '', validity ?? '']
  const [start, end, ...more] = texts.map((text) => text.trim())
  if (!start || !end || more.length) return {}
  return { businessTermStart: dayOf(start), businessTermEnd: end === '永久' ? '长期' : dayOf(end) }
}

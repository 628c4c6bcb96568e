import type { JournalFilter, JournalLine } from '@/api/bookkeeping'
import { orders } from '../cars/store'
import { holds, isChosen, isInDays } from '../core/lists'
import { now } from '../core/time'
import type { Entry } from './entries'
import { itemIdOf } from './feeItems'

/** How much of a moment tells today, this month and this year. */
const lengths: Record<string, number> = { D: 10, M: 7, Y: 4 }

/** Whether a moment lies in today, this month or this year. */
export const isInPeriod = (moment: string, typ = '') => {
  const period = now().slice(0, lengths[typ] ?? 0)
  return moment.startsWith(period)
}

/** The beginning of all moments of a month, or of a year alone. */
export const monthOf = (year: number | string, month: number | string = '') =>
  [year, month && String(month).padStart(2, '0')].filter(Boolean).join('-')

/** An export sends null for a list that chooses nothing. */
type Filter = { [Field in keyof JournalFilter]?: JournalFilter[Field] | null }

export function matches(entry: Entry, filter: Filter) {
  const { carInfo = '', yearInfo, dateInfo } = filter
  const lists = [filter.carIncomeList, filter.carPayList, filter.dailyIncomeList, filter.dailyPayList]
  const items = lists.flatMap((list) => list ?? [])
  return (
    isChosen(filter.feeTyp, entry.feeTyp) &&
    isChosen(filter.feeTypList, entry.feeTyp) &&
    isChosen(filter.catalogTyp, entry.catalogId) &&
    isChosen(filter.catalogTypList, entry.catalogId) &&
    isChosen(filter.costAttributeList, entry.feeAttribute) &&
    isChosen(filter.applyId, entry.applyId) &&
    isChosen(items, itemIdOf(entry)) &&
    holds(filter.remarks ?? '', entry.remarks) &&
    (Number(carInfo?.replaceAll(',', '') || NaN) === entry.feeAmt || holds(carInfo ?? '', entry.remarks)) &&
    isInDays(entry.dealTime, filter.startDealTime ?? '', filter.endDealTime ?? '') &&
    isInPeriod(entry.dealTime, filter.typ ?? '') &&
    entry.dealTime.startsWith(monthOf(yearInfo ?? '', dateInfo ?? ''))
  )
}

const weekday = new Intl.DateTimeFormat('zh-CN', { weekday: 'short' })

/** An entry as the journal lists it. */
export function lineOf({
  id,
  feeTyp,
  catalogId,
  feeNm,
  feeAmt,
  dealTime,
  payMod,
  remarks,
  carOrderNo,
}: Entry): JournalLine {
  const [day = '', time = ''] = dealTime.split(' ')
  return {
    id,
    feeTyp,
    catalogTyp: catalogId,
    feeNm,
    feeAmt,
    dealTime,
    day: day.slice(8),
    week: weekday.format(new Date(day)),
    minute: time.slice(0, 5),
    payMod,
    remarks,
    vinNo: orders.get(carOrderNo ?? '')?.vinNo,
  }
}

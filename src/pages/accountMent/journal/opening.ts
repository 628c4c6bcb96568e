import type { JournalExport, JournalView } from '@/api/bookkeeping'
import type { QueryOf } from '@/routes'
import { emptyView } from './filter'

type Opening = Partial<QueryOf<'pages/accountMent/runningWater'>>

/** Charts of expenses, and those of income. */
const directions: Record<string, string[]> = { '01': ['PAY'], '06': ['PAY'], '02': ['INCOME'], '07': ['INCOME'] }

/** A single fee, in the list that holds those of its kind. */
function feeOf({ custFeeId, cateType, type = '' }: Opening): Partial<JournalView> {
  if (!custFeeId) return {}
  const kind = cateType === 'DAILY_FEE' ? 'daily' : 'car'
  return { [`${kind}${directions[type]?.includes('INCOME') ? 'Income' : 'Pay'}List`]: [custFeeId] }
}

/** What the journal shows for the page that has opened it. */
export function viewOf(query: Opening): JournalView {
  const { typ = '', startDate = '', endDate = '', year = '', month = '', type = '', feeType, body } = query
  return {
    ...emptyView(),
    typ,
    startDealTime: startDate,
    endDealTime: endDate,
    yearInfo: year,
    dateInfo: month,
    feeTypList: directions[type] ?? [],
    catalogTypList: feeType ? [feeType] : [],
    costAttributeList: body ? [body] : [],
    ...feeOf(query),
    byMonth: !startDate && !year && typ !== 'D' && typ !== 'M',
  }
}

/** Another month, YYYY-MM, takes the place of any other period. */
export function inMonth(view: JournalView, month: string): JournalView {
  const [yearInfo = '', dateInfo = ''] = month.split('-')
  return { ...view, yearInfo, dateInfo, typ: '', startDealTime: '', endDealTime: '' }
}

const listOf = (codes: string[]) => (codes.length ? codes : null)

/** What an export takes over. */
export const exportOf = (view: JournalView): JournalExport => ({
  startDealTime: view.startDealTime,
  endDealTime: view.endDealTime,
  catalogTypList: listOf(view.catalogTypList),
  remarks: view.remarks,
  carIncomeList: listOf(view.carIncomeList),
  carPayList: listOf(view.carPayList),
  dailyIncomeList: listOf(view.dailyIncomeList),
  dailyPayList: listOf(view.dailyPayList),
})

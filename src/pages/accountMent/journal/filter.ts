/*
 * Describes the controls that narrow the journal and turns what they set into one view object.
 * sectionsOf lays out the filter page, and emptyView derives the blank view from those same
 * sections, so both follow one list of fields. The menus above the list keep their quick choices
 * in separate fields. asFilter translates these, and a period chosen as a whole, into the fields
 * of the filter page.
 */
import type {
  BookkeepingFeeItem,
  FeeAttributionBody,
  JournalChoices,
  JournalFilter,
  JournalView,
} from '@/api/bookkeeping'
import type { FilterOption } from '@/components/shapes/car-filter-page/filterOptions'
import { emptyFilterOf, type FilterSection } from '@/components/shapes/car-filter-page/filterSections'
import type { ListMenu } from '@/components/shapes/car-list-head/listMenus'
import { incomeTypes } from '@/dict/collection'
import { incomeFirst } from '@/dict/fees'
import type { Codes, OptionItem } from '@/dict/types'
import { parseTime } from '@/utils/format'

/**
 * All parts are optional because emptyView builds the sections with none of them.
 */
interface Offered {
  people?: OptionItem[]
  choices?: JournalChoices
  pickPerson?: (filter: JournalView) => unknown
}

const bodies = (offered: FeeAttributionBody[] = []) =>
  offered.map(({ bodyId: value, bodyName: label }): FilterOption => ({ value, label }))

type ItemList = 'carIncomeList' | 'carPayList' | 'dailyIncomeList' | 'dailyPayList'
/**
 * The menu text breaks before "费用项", so "车辆收入费用项" takes two lines there.
 */
const feeItems = (
  title: string,
  field: ItemList,
  offered: BookkeepingFeeItem[] = [],
): FilterSection<JournalFilter> => ({
  title,
  menu: title.replace('费用项', '\n费用项'),
  kind: 'checkbox',
  field,
  options: offered.map(({ id: value, feeNm: label }): FilterOption => ({ value, label })),
})

export const sectionsOf = ({ people = [], choices, pickPerson = () => {} }: Offered): FilterSection<JournalView>[] => [
  { title: '费用发生时间', kind: 'dateRange', field: ['startDealTime', 'endDealTime'] },
  {
    title: '费用项类型',
    kind: 'checkbox',
    field: 'catalogTypList',
    options: { CAR_FEE: '单车费用', DAILY_FEE: '日常费用', MULTI_CAR_FEE: '多车收款' },
  },
  { title: '收支', kind: 'checkbox', field: 'feeTypList', options: incomeFirst },
  {
    title: '费用发起人',
    kind: 'page',
    field: 'applyId',
    options: people,
    placeholder: '请选择',
    open: pickPerson,
  },
  { title: '费用归属', kind: 'checkbox', field: 'costAttributeList', options: bodies(choices?.costAttribute) },
  { title: '费用备注', kind: 'text', field: 'remarks', placeholder: '请输入费用备注' },
  feeItems('车辆收入费用项', 'carIncomeList', choices?.carFeeIncome),
  feeItems('车辆支出费用项', 'carPayList', choices?.carFeePay),
  feeItems('日常收入费用项', 'dailyIncomeList', choices?.dailyFeeIncome),
  feeItems('日常支出费用项', 'dailyPayList', choices?.dailyFeePay),
]

/** What is chosen above the list itself. */
export const noQuickChoice = { feeTyp: '', catalogTyp: '', typ: '', yearInfo: '', dateInfo: '' }

/**
 * No offers are needed here, since only the fields of the sections matter. The quick choices,
 * carInfo and byMonth have no section and are added by hand.
 */
export const emptyView = (): JournalView => ({
  ...emptyFilterOf<JournalView>(sectionsOf({})),
  ...noQuickChoice,
  carInfo: '',
  byMonth: true,
})

/**
 * Months count from 0, and day 0 of the next month is the last of this one: (2026, 1) gives 1 and
 * 28 February. Month 12 rolls over into the next year, so December works too.
 */
const monthOf = (year: number, month: number) => [new Date(year, month, 1), new Date(year, month + 1, 0)]

/** The first and last day of the period that is chosen as a whole, or else of the last twelve months. */
function daysOf({ typ, yearInfo, dateInfo }: JournalFilter, today: Date) {
  const [year, month] = [today.getFullYear(), today.getMonth()]
  if (typ === 'D') return [today, today]
  if (typ === 'M') return monthOf(year, month)
  if (typ === 'Y') return [new Date(year, 0, 1), new Date(year, 11, 31)]
  // dateInfo counts months from 1 but Date from 0, so "2026" and "2" become monthOf(2026, 1).
  if (yearInfo) return monthOf(Number(yearInfo), Number(dateInfo) - 1)
  // Starts one day after the same date last year, so that this date isn't covered twice: 15 March
  // 2026 gives 16 March 2025 to 15 March 2026.
  return [new Date(year - 1, month, today.getDate() + 1), today]
}

/** What the journal shows, in the fields of the filter page. */
export function asFilter(view: JournalView, today = new Date()): JournalView {
  const { feeTyp, catalogTyp, feeTypList, catalogTypList, startDealTime, endDealTime } = view
  const [first, last] = daysOf(view, today).map((day) => parseTime(day, '{y}-{m}-{d}')!)
  // A quick choice wins over the list of the filter page. The days are put in only if neither end
  // is set, so a period with one end stays open at the other.
  return {
    ...view,
    feeTypList: feeTyp ? [feeTyp] : feeTypList,
    catalogTypList: catalogTyp ? [catalogTyp] : catalogTypList,
    ...(!startDealTime && !endDealTime && { startDealTime: first, endDealTime: last }),
  }
}

/**
 * Both menus spread these same arrays into the view, so they must be replaced there, not changed
 * in place.
 */
const noFees: Record<ItemList, string[]> = { carIncomeList: [], carPayList: [], dailyIncomeList: [], dailyPayList: [] }
const feesIn = ({ carIncomeList, carPayList, dailyIncomeList, dailyPayList }: JournalView) =>
  [carIncomeList, carPayList, dailyIncomeList, dailyPayList].flat()

/**
 * A quick choice takes the place of those on the filter page, which would contradict it. While several kinds or single
 * fees are chosen there, none of its options is marked, so that "全部" can lift them.
 */
const menu = (
  title: string,
  field: 'feeTyp' | 'catalogTyp',
  list: 'feeTypList' | 'catalogTypList',
  options: Codes,
): ListMenu<JournalView> => ({
  title,
  field,
  options: { '': '全部', ...options },
  // Single fees go as well, since a fee of one direction would leave nothing to show under the
  // other.
  also: () => ({ [list]: [], ...noFees }),
  // A single kind from the filter page is marked like a quick choice: ["PAY"] gives "PAY". Two
  // give "CAR_FEE,DAILY_FEE", which is no option's code, and with nothing chosen the empty text
  // marks "全部".
  codeOf: (filter) => filter[field] || filter[list].join() || feesIn(filter).join(),
})

export const menus = [
  menu('收支', 'feeTyp', 'feeTypList', incomeFirst),
  menu('费用类型', 'catalogTyp', 'catalogTypList', incomeTypes),
]

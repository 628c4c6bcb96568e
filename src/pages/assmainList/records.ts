import type { CarQueryOrder } from '@/api/queryOrder'
import type { FilterSection } from '@/components/shapes/car-filter-page/filterSections'
import { queryAt, queryProducts, queryStates, statesNamed, type QueryStatus } from '@/dict/queryOrder'
import type { Statuses } from '@/dict/statuses'
import type { Route } from '@/routes'

/** The pages that show the report of a product. */
const reports: Record<string, Route> = {
  '01': 'pages/preciseAssess/index',
  '02': 'pages/conditionAssess/index',
  '03': 'pages/mainQuery/index',
  '04': 'pages/accidentAssess/index',
  '05': 'pages/artificialAssess/index',
  '06': 'pages/artificialAssess/index',
}

/** An order that was never placed reads like one that failed. */
export const recordStates: Statuses = { ...queryStates, '00': queryStates['05']! }

export const noFilter: { qryTyp: string; ordSts: QueryStatus | '' } = { qryTyp: '', ordSts: '' }

const products: FilterSection = {
  title: '产品',
  kind: 'radio',
  field: 'qryTyp',
  options: Object.keys(reports).map((value) => ({ value, label: queryProducts[value]! })),
}

const codes = Array.from({ length: 12 }, (_, place) => String(place + 1).padStart(2, '0'))
const states: FilterSection = {
  title: '状态',
  kind: 'radio',
  field: 'ordSts',
  options: statesNamed(codes, queryStates),
}

/** What the records can be narrowed by, unless they are those of one product already. */
export const sectionsOf = (qryTyp?: string) => (qryTyp ? [states] : [products, states])

/** What a tap on an order opens, if anything. */
export function pageOf({ qryTyp, ordSts }: Pick<CarQueryOrder, 'qryTyp' | 'ordSts'>): Route | undefined {
  if (ordSts === queryAt.paying) return 'pages/cashierDesk/CashierDesk'
  if (ordSts === queryAt.returned) return 'pages/rollBack/index'
  return ordSts === queryAt.succeeded ? reports[qryTyp] : undefined
}

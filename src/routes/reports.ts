import type { AiValuationFilter, CarToValue } from '@/api/aiValuation'
import type { Outlet } from '@/api/detection'
import type { ValuationInfo } from '@/api/valuation'
import { filterPage, page } from './page'

interface QueryOrder {
  carQryOrdNo: string
}

/** A valuation that the appraiser sent back, to be sent once more; nothing for a new one. */
interface ReturnedValuation extends Partial<QueryOrder> {
  roll?: '1'
  /** "03" lite, "04" full */
  Inv?: string
}

/** Reports and valuation of a car. */
export const reports = {
  'pages/carAssess/index': page<ReturnedValuation>({ title: '车况估值', button: { text: '查询记录' } }),
  /** Changes the texts that it is handed over. */
  'pages/carAssess/replenishInfo': page<{}, never, { info: ValuationInfo }>({ title: '补充信息' }),
  'pages/conditionAssess/index': page<QueryOrder>({ title: 'AI估值' }),
  'pages/artificialAssessNew/index': page<{}, never, { car: CarToValue }>({ title: 'AI估值' }),
  'pages/artificialAssessNew/list': page<{}>({ title: '估值记录', refresh: true }),
  'pages/artificialAssessNew/queryPages': filterPage<AiValuationFilter>({
    title: '筛选',
  }),
  'pages/artificialAssessNew/detail': page<QueryOrder>({ title: '估值详情', refresh: true }),
  /** Nothing in the app opens it. */
  'pages/artificialAssess/complete': page<{}>({ title: '人工估值(完整版)' }),
  /** Nothing in the app opens it. */
  'pages/artificialAssess/simplify': page<{}>({ title: '人工估值(精简版)' }),
  'pages/preciseAssess/index': page<QueryOrder>({ title: '基础估值' }),
  'pages/artificialAssess/index': page<QueryOrder>({ title: '人工估值' }),
  'pages/accidentAssess/index': page<QueryOrder>({ title: '出险查询' }),
  'pages/rollBack/index': page<QueryOrder>({ title: '查询退回' }),
  'pages/maintenance/index': page<{ /** "ins" opens the claims */ type?: string; carId?: string; vinNo?: string }>({
    title: '维保出险',
    refresh: true,
  }),
  'pages/maintenance/awaitPayment': page<QueryOrder>({ title: '订单详情' }),
  'pages/mainQuery/index': page<QueryOrder>({ title: '维保查询' }),
  /** Nothing in the app opens it. */
  'pages/viewSample/index': page<{}>({ title: '查看样例' }),
  'pages/ckSample/index': page<{}>({ title: '查看样例' }),
  'pages/mainSample/index': page<{}>({ title: '查看样例' }),
  'pages/accidentSample/index': page<{}>({ title: '查看样例' }),
  'pages/assmainList/index': page<{ /** orders of this product only */ qryTyp?: string }>({
    title: '查询记录',
    button: { icon: 'more' },
    refresh: 'circle',
  }),
  /** Nothing in the app opens it. */
  'pages/detection/index': page<{}>({ title: '线下检测' }),
  'pages/detection/networdPage': page<{}, Outlet>({ title: '线下检测' }),
  'pages/detection/subForm': page<{ /** "1" for accidents, "2" in depth */ type: '1' | '2' }>({}),
}

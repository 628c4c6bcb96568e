import { page } from './page'

/** Reports and valuation of a car. */
export const reports = {
  'pages/carAssess/index': page({ title: '车辆评估', customBar: true }),
  'pages/carAssess/replenishInfo': page({ title: '补充信息' }),
  'pages/conditionAssess/index': page({ title: 'AI估值' }),
  'pages/artificialAssessNew/index': page({ title: 'AI估值' }),
  'pages/artificialAssessNew/list': page({ title: '估值记录', refresh: true }),
  'pages/artificialAssessNew/queryPages': page({ title: '筛选' }),
  'pages/artificialAssessNew/detail': page({ title: '估值详情', refresh: true }),
  'pages/artificialAssess/complete': page({ title: '人工估值(完整版)' }),
  'pages/artificialAssess/simplify': page({ title: '人工估值(精简版)' }),
  'pages/accidentAssess/index': page({ title: '出险查询' }),
  'pages/rollBack/index': page({ title: '查询退回' }),
  'pages/maintenance/index': page({ title: '维保出险' }),
  'pages/maintenance/awaitPayment': page({ title: '订单详情' }),
  'pages/mainQuery/index': page({ title: '维保查询' }),
  'pages/viewSample/index': page({ title: '查看样例' }),
  'pages/ckSample/index': page({ title: '查看样例' }),
  'pages/mainSample/index': page({ title: '查看样例' }),
  'pages/accidentSample/index': page({ title: '查看样例' }),
  'pages/assmainList/index': page({ title: '查询记录', customBar: true, refresh: 'circle' }),
  'pages/detection/index': page({ title: '线下检测' }),
  'pages/detection/networdPage': page({ title: '线下检测' }),
  'pages/detection/subForm': page({}),
}

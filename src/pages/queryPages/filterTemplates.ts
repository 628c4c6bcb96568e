import { fuelTypClass } from '@/dict/general'
import type { FilterField } from './filterFields'

const reports = { Y: '有', N: '不限' }
const feeTypes = { DAILY_EXPENSES: '日常费用', CAR_EXPENSES: '车辆费用' }
const settlements = { CASH_SETTLE: '现结', MONTH_SETTLE: '月结' }
const audits = { TO_AUDIT: '待审核', S: '审核通过', C: '审核撤销', F: '审核拒绝' }
const payments = { TO_PAY: '待付款', PAYING: '付款中', PAY_SUCC: '付款成功', PAY_REFUSE: '付款拒绝' }

const carSourceQuery: FilterField[] = [
  { label: '是否有检测报告', type: 'radio', field: 'offlineDetectFlag', options: reports },
  { label: '是否有维保报告', type: 'radio', field: 'mntFlag', options: reports },
  { label: '价格', type: 'range', field: 'price', fieldMin: 'priceBegin', fieldMax: 'priceEnd' },
  {
    label: '首次上牌',
    type: 'dateRange',
    field: 'applyTime',
    fieldStart: 'firstLicDtBegin',
    fieldEnd: 'firstLicDtEnd',
  },
  {
    label: '过户次数',
    type: 'range',
    field: 'carTransNum',
    fieldMin: 'carTransNumBegin',
    fieldMax: 'carTransNumEnd',
  },
  { label: '燃料类型', type: 'select', field: 'fuelTyp', options: fuelTypClass },
  { label: '车辆颜色', type: 'car-color', field: 'appeColor' },
]

const feeMentQuery: FilterField[] = [
  { label: '费用类型', type: 'radio', field: 'feeTyp', options: feeTypes },
  { label: '结算类型', type: 'radio', field: 'settleType', options: settlements },
  { label: '申请人姓名', type: 'input', field: 'applyUserNm', placeholder: '请输入申请人姓名' },
  { label: '申请时间', type: 'dateRange', fieldStart: 'applyStartTime', fieldEnd: 'applyEndTime' },
  { label: '审核完成时间', type: 'dateRange', fieldStart: 'auditStartTime', fieldEnd: 'auditEndTime' },
  { label: '审核状态', type: 'select', field: 'auditStatus', options: audits },
  { label: '付款状态', type: 'select', field: 'payStatus', options: payments },
]

const batchSell: FilterField[] = [
  { label: '品牌车型', type: 'input', field: 'carBrand' },
  { label: 'VIN码', type: 'input', field: 'vinNo' },
]

/** What the filter page shows, by the list that opens it. */
export const filterTemplates: Record<string, FilterField[]> = { carSourceQuery, feeMentQuery, batchSell }

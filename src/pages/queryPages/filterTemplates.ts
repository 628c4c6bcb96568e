/*
 * Holds the rows of the filter page for three lists, ready as sections that the page can draw.
 * `numbers` and `days` build the sections with two ends, so that their hints and joint text are
 * alike. The name in `filterTemplates` is what the opening list passes as `queyType`; a name that
 * isn't there yields undefined, which its type doesn't tell.
 */
import type { FilterSection } from '@/components/shapes/car-filter-page/filterSections'
import { fuelTypClass } from '@/dict/general'

/**
 * '不限' has the value 'N', so choosing it is not the same as leaving the field empty, which is what
 * a reset does.
 */
const reports = { Y: '有', N: '不限' }
const feeTypes = { DAILY_EXPENSES: '日常费用', CAR_EXPENSES: '车辆费用' }
const settlements = { CASH_SETTLE: '现结', MONTH_SETTLE: '月结' }
const audits = { TO_AUDIT: '待审核', S: '审核通过', C: '审核撤销', F: '审核拒绝' }
const payments = { TO_PAY: '待付款', PAYING: '付款中', PAY_SUCC: '付款成功', PAY_REFUSE: '付款拒绝' }

/**
 * The rest parameter is a pair, so the compiler insists on exactly two keys, the lower end first:
 * `numbers('过户次数', 'carTransNumBegin', 'carTransNumEnd')` keeps them in that order in `field`.
 */
const numbers = (title: string, ...field: [from: string, to: string]): FilterSection => ({
  title,
  kind: 'range',
  field,
  placeholder: ['最小值', '最大值'],
  joint: '至',
})

/**
 * The limits are fixed days, the same for each date row here.
 */
const days = (title: string, ...field: [from: string, to: string]): FilterSection => ({
  title,
  kind: 'dateRange',
  field,
  placeholder: ['开始日期', '结束日期'],
  limits: ['2000-01-01', '2030-12-31'],
  joint: '至',
})

const carSourceQuery: FilterSection[] = [
  { title: '是否有检测报告', kind: 'radio', field: 'offlineDetectFlag', options: reports },
  { title: '是否有维保报告', kind: 'radio', field: 'mntFlag', options: reports },
  numbers('价格(万元)', 'priceBegin', 'priceEnd'),
  days('首次上牌', 'firstLicDtBegin', 'firstLicDtEnd'),
  numbers('过户次数', 'carTransNumBegin', 'carTransNumEnd'),
  { title: '燃料类型', kind: 'select', field: 'fuelTyp', options: fuelTypClass },
  { title: '车辆颜色', kind: 'color', field: 'appeColor' },
]

const feeMentQuery: FilterSection[] = [
  { title: '费用类型', kind: 'radio', field: 'feeTyp', options: feeTypes },
  { title: '结算类型', kind: 'radio', field: 'settleType', options: settlements },
  { title: '申请人姓名', kind: 'text', field: 'applyUserNm', placeholder: '请输入申请人姓名' },
  days('申请时间', 'applyStartTime', 'applyEndTime'),
  days('审核完成时间', 'auditStartTime', 'auditEndTime'),
  { title: '审核状态', kind: 'select', field: 'auditStatus', options: audits },
  { title: '付款状态', kind: 'select', field: 'payStatus', options: payments },
]

const batchSell: FilterSection[] = [
  { title: '品牌车型', kind: 'text', field: 'carBrand', placeholder: '请输入' },
  { title: 'VIN码', kind: 'text', field: 'vinNo', placeholder: '请输入' },
]

/** What the filter page shows, by the list that opens it. */
export const filterTemplates: Record<string, FilterSection[]> = { carSourceQuery, feeMentQuery, batchSell }

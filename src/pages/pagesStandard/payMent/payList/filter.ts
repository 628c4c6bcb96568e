/*
 * Describes the payment list's filter as data: each section names the fields of StdPaymentFilter
 * it fills, and ranges fill two, the start before the end. The empty filter is derived from the
 * same sections, so a section added here gets its empty value too.
 */
import type { StdPaymentFilter } from '@/api/standardPayment'
import { emptyFilterOf, type FilterSection } from '@/components/shapes/car-filter-page/filterSections'
import { paymentProgress } from '@/dict/standardMoney'

export const sections: FilterSection<StdPaymentFilter>[] = [
  { title: '付款状态', kind: 'checkbox', field: 'stsList', options: paymentProgress },
  { title: '付款金额', kind: 'range', field: ['startTotalAmount', 'endTotalAmount'] },
  {
    title: '关联车辆车型',
    menu: '品牌车型',
    kind: 'text',
    field: 'carBrand',
    placeholder: '请输入品牌车型关键字',
  },
  { title: '关联车辆VIN码', menu: 'VIN码', kind: 'text', field: 'vinNo', placeholder: '请输入VIN码后四位' },
  { title: '创建时间', kind: 'dateRange', field: ['beginCreateDate', 'endCreateDate'] },
  { title: '完成时间', kind: 'dateRange', field: ['startPaymentTime', 'endPaymentTime'] },
]

export const emptyFilter = () => emptyFilterOf(sections)

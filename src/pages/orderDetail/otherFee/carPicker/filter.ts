/*
 * Describes the filter of the car picker as sections and derives the empty filter from them, so
 * that a new section needs no second entry there. firstFilter lays the order statuses to begin
 * with over the empty filter.
 */
import type { FeeCarFilter } from '@/api/feeApplication'
import { emptyFilterOf, type FilterSection } from '@/components/shapes/car-filter-page/filterSections'
import { searchedStatuses } from '@/dict/orderStatus'
import { carStatuses } from '@/dict/stock'

/**
 * The radio options keep this order. Each value needs a label in carStatuses, because the ! below
 * checks nothing at run time.
 */
const offeredStatuses = ['PURCHASING', 'TO_SALE', 'IN_SALE', 'SOLD', 'ENTER', 'ABANDON']

export const sections: FilterSection<FeeCarFilter>[] = [
  { title: '采购时间', kind: 'dateRange', field: ['purcCompleteBeginTime', 'purcCompleteEndTime'] },
  { title: '销售时间', kind: 'dateRange', field: ['sellCompleteBeginTime', 'sellCompleteEndTime'] },
  { title: '采购员', kind: 'text', field: 'purcerNickNm', placeholder: '请输入采购员' },
  { title: '销售员', kind: 'text', field: 'sellerNickNm', placeholder: '请输入销售员' },
  {
    title: '车辆状态',
    kind: 'radio',
    field: 'carStatus',
    options: offeredStatuses.map((value) => ({ value, label: carStatuses[value]! })),
  },
  { title: '订单状态', kind: 'checkbox', field: 'ordStsList', options: searchedStatuses },
]

export const emptyFilter = () => emptyFilterOf(sections)

/**
 * Split at the commas without trimming, so a space would become part of a status.
 */
const usualStatuses = '00,01,041,042,061,07,09,091,092,10,101,14'

/** @param statuses of the orders to begin with, with commas */
export const firstFilter = (statuses = usualStatuses): FeeCarFilter => ({
  ...emptyFilter(),
  ordStsList: statuses.split(','),
})

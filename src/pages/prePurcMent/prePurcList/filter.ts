/*
 * Sets out the filter of the pre-purchase list and derives the emptied filter from the same
 * sections, whose fields override the current ones while others stay.
 */
import type { PrePurchaseFilter } from '@/api/prePurchase'
import { emptyFilterOf, type FilterSection } from '@/components/shapes/car-filter-page/filterSections'

/**
 * A date range fills two fields, hence the pair in `field`.
 */
export const sections: FilterSection<PrePurchaseFilter>[] = [
  { title: '品牌车型', kind: 'text', field: 'carBrand', placeholder: '请输入品牌车型关键字' },
  { title: '预采时间', kind: 'dateRange', field: ['prePurcTimeStart', 'prePurcTimeEnd'] },
  { title: '预采人', kind: 'text', field: 'prePurcUsrName', placeholder: '请输入预采人姓名' },
  { title: '取消车辆展示', kind: 'radio', field: 'cancelCarShow', options: { Y: '展示', N: '不展示' } },
]

/** The status is chosen on the list itself. */
export const emptyFilter = (current: PrePurchaseFilter = {}) => ({ ...current, ...emptyFilterOf(sections) })

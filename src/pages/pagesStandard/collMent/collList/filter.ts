/*
 * Defines the filter page of the collections as data: each section names its heading, its kind of
 * input and the fields of the filter it fills. Ranges of amounts, dates and mileage fill a pair of
 * fields, first the start and then the end.
 */
import type { StdCollectionFilter } from '@/api/standardCollection'
import { emptyFilterOf, type FilterSection } from '@/components/shapes/car-filter-page/filterSections'
import { collectionKinds } from '@/dict/standardMoney'
import type { Codes } from '@/dict/types'

/**
 * OC and PR, which the page of a collection also has titles for, can't be chosen here.
 */
export const states: Codes = { OU: '收款中', OS: '收款成功', N: '收款取消' }

export const sections: FilterSection<StdCollectionFilter>[] = [
  { title: '收款类型', kind: 'checkbox', field: 'modTypList', options: collectionKinds },
  { title: '收款状态', kind: 'checkbox', field: 'stsList', options: states },
  { title: '收款金额', kind: 'range', field: ['startTotalAmount', 'endTotalAmount'] },
  { title: '品牌车型', kind: 'text', field: 'carBrand', placeholder: '请输入品牌车型关键字' },
  { title: 'VIN码', kind: 'text', field: 'vinNo', placeholder: '请输入VIN码后四位' },
  { title: '创建时间', kind: 'dateRange', field: ['startCrateTime', 'endCreateTime'] },
  { title: '完成时间', kind: 'dateRange', field: ['startFinTime', 'endFinTime'] },
  { title: '公里数(万公里)', menu: '公里数', kind: 'range', field: ['startMileage', 'endMileage'] },
  {
    title: '补录情况',
    kind: 'checkbox',
    field: 'supplyStatusList',
    options: { '01': '可补录', '03': '无需补录' },
  },
  { title: '是否关联协议', kind: 'checkbox', field: 'relatedContractFlgList', options: { '01': '是', '02': '否' } },
]

/**
 * Built from the sections, so a field needs to be named in just one place.
 */
export const emptyFilter = () => emptyFilterOf(sections)

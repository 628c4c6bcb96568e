/*
 * Describes how the list of car profits is narrowed: the sections of its filter page, the two
 * period menus above the list and the filter that both start from. Page and menus write into the
 * same CarProfitFilter, so a choice in one has to leave the fields of the other alone.
 */
import type { CarProfitFilter } from '@/api/bookkeeping'
import { emptyFilterOf, type FilterSection } from '@/components/shapes/car-filter-page/filterSections'
import type { ListMenu } from '@/components/shapes/car-list-head/listMenus'
import { colorOptions } from '@/dict/colors'

export const sections: FilterSection<CarProfitFilter>[] = [
  { title: '创建日期', kind: 'dateRange', field: ['beginCreateTime', 'endCreateTime'] },
  { title: '销售日期', kind: 'dateRange', field: ['beginSellTimeDay', 'endSellTimeDay'] },
  { title: '品牌车型', kind: 'text', field: 'carBrand', placeholder: '请输入品牌车型关键字' },
  { title: '车架号', kind: 'text', field: 'vinNo', placeholder: '请输入车架号后四位' },
  { title: '车辆颜色', kind: 'checkbox', field: 'colorList', options: colorOptions },
  { title: '公里数(万公里)', menu: '公里数', kind: 'range', field: ['mileageBegin', 'mileageEnd'] },
  { title: '首次上牌日期', kind: 'dateRange', field: ['firstLicStartDt', 'firstLicEndDt'] },
]

/** A reset keeps the periods, which are chosen above the list. */
export const emptyFilter = ({
  createSearch = 'ALL',
  sellSearch = 'ALL',
  typList,
  stsList,
}: Partial<CarProfitFilter> = {}): CarProfitFilter => ({
  ...emptyFilterOf(sections),
  ownerAccPropertyList: [],
  createSearch,
  sellSearch,
  typList,
  stsList,
})

/**
 * The empty code is the choice of no period; in the filter itself that is "ALL".
 */
const periods = { '': '全部', YEAR: '本年', MONTH: '本月', PAST_YEAR: '近一年', PAST_MONTH: '近一月' }

/** The back end gets the period twice, and "ALL" for none. */
const periodMenu = (
  title: string,
  field: 'createSearch' | 'sellSearch',
  list: 'typList' | 'stsList',
): ListMenu<CarProfitFilter> => ({
  title,
  field,
  options: periods,
  // Turns "ALL" into the empty code, so that the menu finds its option; PAST_YEAR passes
  // unchanged.
  codeOf: (filter) => filter[field].replace('ALL', ''),
  // Field and list must change together: YEAR in the first menu gives createSearch "YEAR" and
  // typList ["YEAR"].
  also: (period) => ({ [field]: period || 'ALL', [list]: [period || 'ALL'] }),
})

export const menus = [
  periodMenu('创建时间', 'createSearch', 'typList'),
  periodMenu('销售时间', 'sellSearch', 'stsList'),
]

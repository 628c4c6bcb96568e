/*
 * Defines filter sections for cars in stock, each tying a title and a kind of input to fields of
 * StdCarFilter. The sections in looks come as one list, the others singly, so that a filter page
 * can place them where it wants.
 */
import type { StdCarFilter } from '@/api/inventory'
import type { FilterSection } from '@/components/shapes/car-filter-page/filterSections'
import { colorOptions } from '@/dict/colors'

type Section = FilterSection<StdCarFilter>

/** What the filters of both editions ask of a car itself. */
export const looks: Section[] = [
  { title: '品牌车型', kind: 'text', field: 'carBrandInputBox', placeholder: '请输入品牌车型关键字' },
  { title: '车架号', kind: 'text', field: 'vinNo', placeholder: '请输入车架号后六位' },
  { title: '车辆颜色', kind: 'checkbox', field: 'appeColorList', options: colorOptions },
  { title: '公里数(万公里)', menu: '公里数', kind: 'range', field: ['mileageStart', 'mileageEnd'] },
]

export const registration: Section = {
  title: '首次上牌日期',
  kind: 'dateRange',
  field: ['firstLicDtStart', 'firstLicDtEnd'],
}

/**
 * Checked with satisfies instead of being declared a Section, so its type still tells that this is
 * a range with a menu.
 */
export const listPrice = {
  title: '网络标价(万元)',
  menu: '网络标价',
  kind: 'range',
  field: ['networkPriceStart', 'networkPriceEnd'],
} satisfies Section

/**
 * The age menu of the stock list writes these same two fields.
 */
export const stockDays: Section = {
  title: '库存天数',
  kind: 'range',
  field: ['inventoryDaysStart', 'inventoryDaysEnd'],
}

export const inspection: Section = {
  title: '车辆检测',
  kind: 'radio',
  field: 'carDetectionSts',
  options: { Y: '已检测', N: '未检测' },
}

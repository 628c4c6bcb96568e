/*
 * Defines how the list of work orders can be narrowed: short menus above the list and a fuller
 * filter page. Both write to fields of the same ReconditioningFilter, and status and fee state
 * appear in both with the same options, so a choice made in one place fits the other. The empty
 * filter is derived from the sections.
 */
import { getMaintainCompList } from '@/api/fee'
import { wholeList } from '@/api/paging'
import type { ReconditioningFilter } from '@/api/recondition'
import { staff } from '@/components/shapes/car-filter-page/companyOptions'
import type { OptionsLoader } from '@/components/shapes/car-filter-page/filterOptions'
import { emptyFilterOf, type FilterSection } from '@/components/shapes/car-filter-page/filterSections'
import type { ListMenu } from '@/components/shapes/car-list-head/listMenus'
import { maintainAuditStatuses, maintainFeeStatuses, maintainStatuses } from '@/dict/reconditioning'
import { labelsOf } from '@/dict/statuses'

/**
 * Takes NOT_INIT out by destructuring, so that neither the menu nor the filter page offers it; the
 * next line does the same with C for audits.
 */
const { NOT_INIT: _, ...states } = labelsOf(maintainStatuses)
const { C: __, ...audits } = labelsOf(maintainAuditStatuses)
const fees = labelsOf(maintainFeeStatuses)

/**
 * A loader rather than a list: the companies are requested when it is called, and each id and text
 * become the value and label of an option.
 */
const companies: OptionsLoader = async () =>
  (await getMaintainCompList(wholeList)).map(({ id: value, text: label }) => ({ value, label }))

export const menus: ListMenu<ReconditioningFilter>[] = [
  { title: '整备状态', field: 'status', options: states },
  { title: '整备审核', field: 'auditStatus', options: audits },
  { title: '费用状态', field: 'feeStsCategory', options: fees },
]

/**
 * A range or a span of dates names two fields, lower bound first; the other kinds name one. The
 * audit status is offered by its menu alone.
 */
export const sections: FilterSection<ReconditioningFilter>[] = [
  { title: '整备专员', kind: 'select', field: 'mtPersonId', options: staff, placeholder: '请选择整备专员' },
  { title: '总计金额(元)', menu: '总计金额', kind: 'range', field: ['totalAmountMin', 'totalAmountMax'] },
  { title: '整备单位', kind: 'select', field: 'mtCompId', options: companies, placeholder: '请选择整备单位' },
  { title: '创建时间', kind: 'dateRange', field: ['mtStartTime', 'mtEndTime'] },
  { title: '预计完成', kind: 'dateRange', field: ['exceptStartDt', 'exceptEndDt'] },
  { title: '实际完成', kind: 'dateRange', field: ['actualStartDt', 'actualEndDt'] },
  { title: '整备状态', kind: 'radio', field: 'status', options: states },
  { title: '费用状态', kind: 'radio', field: 'feeStsCategory', options: fees },
  { title: '删除状态', kind: 'radio', field: 'mtDeleteSts', options: { Y: '已删除', N: '未删除' } },
  { title: '车牌号码', kind: 'text', field: 'carNo', placeholder: '请输入车牌号码' },
]

export const emptyFilter = () => emptyFilterOf<ReconditioningFilter>(sections)

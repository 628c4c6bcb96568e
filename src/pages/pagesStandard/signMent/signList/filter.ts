/*
 * Declares the filter page of the signing list as data, and derives the empty filter from it.
 */
import type { SigningFilter } from '@/api/signing'
import { emptyFilterOf, type FilterSection } from '@/components/shapes/car-filter-page/filterSections'
import { signingMethods, signingStatuses, supplyStatuses } from '@/dict/signing'
import { labelsOf } from '@/dict/statuses'

/**
 * A range names two fields, its beginning and its end; the other kinds fill one. The field names
 * are those of the request's filter, so the type check catches a wrong one.
 */
export const sections: FilterSection<SigningFilter>[] = [
  { title: '签约类型', kind: 'checkbox', field: 'modTypList', options: signingMethods },
  { title: '签约状态', kind: 'checkbox', field: 'stsList', options: labelsOf(signingStatuses) },
  { title: '签约金额', kind: 'range', field: ['conAmtBegin', 'conAmtEnd'] },
  { title: '品牌车型', kind: 'text', field: 'carBrand', placeholder: '请输入品牌车型关键字' },
  { title: 'VIN码', kind: 'text', field: 'vinNo', placeholder: '请输入VIN码后四位' },
  { title: '创建时间', kind: 'dateRange', field: ['createDtBegin', 'createDtEnd'] },
  { title: '完成时间', kind: 'dateRange', field: ['finDtBegin', 'finDtEnd'] },
  { title: '补录情况', kind: 'checkbox', field: 'supplyStatusList', options: supplyStatuses },
]

/**
 * Taken from the sections, so a field added there needs no second entry here.
 */
export const emptyFilter = () => emptyFilterOf(sections)

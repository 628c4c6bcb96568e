import type { Options } from '@/components/shapes/car-filter-page/filterOptions'
import type { FilterRecord, FilterSection } from '@/components/shapes/car-filter-page/filterSections'

/** One row of a filter template: a label and the control below it. */
export interface FilterField {
  label: string
  type: 'radio' | 'checkbox' | 'input' | 'range' | 'dateRange' | 'select' | 'car-city' | 'car-color'
  /** key of the value; a range has two of its own, and a reset clears this one too */
  field?: string
  options?: Options
  placeholder?: string
  fieldMin?: string
  fieldMax?: string
  placeholderMin?: string
  placeholderMax?: string
  fieldStart?: string
  fieldEnd?: string
  /** earliest and latest day offered */
  startDate?: string
  endDate?: string
  /** a further key that a reset clears */
  name?: string
}

export function sectionOf(row: FilterField): FilterSection {
  const { label: title, type, field = '', options = [], placeholder = '请输入' } = row
  const { fieldMin = '', fieldMax = '', placeholderMin = '最小值', placeholderMax = '最大值' } = row
  const { fieldStart = '', fieldEnd = '', startDate = '2000-01-01', endDate = '2030-12-31' } = row
  const joint = '至'
  switch (type) {
    case 'input':
      return { title, kind: 'text', field, placeholder }
    case 'range':
      return { title, kind: type, field: [fieldMin, fieldMax], placeholder: [placeholderMin, placeholderMax], joint }
    case 'dateRange': {
      const limits: [string, string] = [startDate, endDate]
      return { title, kind: type, field: [fieldStart, fieldEnd], placeholder: ['开始日期', '结束日期'], limits, joint }
    }
    case 'car-city':
      return { title, kind: 'city', field }
    case 'car-color':
      return { title, kind: 'color', field }
    default:
      return { title, kind: type, field, options }
  }
}

/** Empties what the rows name; other values stay. */
export function cleared(values: FilterRecord, rows: FilterField[]): FilterRecord {
  const keys = rows.flatMap((row) => [row.field, row.fieldMin, row.fieldMax, row.fieldStart, row.fieldEnd, row.name])
  return { ...values, ...Object.fromEntries(keys.filter(Boolean).map((key) => [key, ''])) }
}

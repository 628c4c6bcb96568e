import type { OptionItem } from '@/dict/types'
import type { CodeMap } from '@/utils/options'

/** A choice over one field of a list's filter. */
export interface ListMenu<F = Record<string, unknown>> {
  /** stands in the bar until something is chosen */
  title: string
  /** takes the chosen code; a field that holds a list takes it as the only one. The code '' chooses nothing. */
  field: Extract<keyof F, string>
  options: OptionItem[] | CodeMap
  /** further fields that a choice sets */
  also?: (code: string | number) => Partial<F>
  /** tells the chosen code where the field alone doesn't */
  codeOf?: (filter: F) => string
}

/** What a list can be sorted by. */
export interface ListSorts {
  fields: { name: string; value: string }[]
  directions?: { name: string; value: string }[]
}

/** The code that is chosen; several at once, as the filter page allows them, are none of a menu. */
export function codeIn<F extends object>(filter: F, { field, codeOf }: ListMenu<F>) {
  if (codeOf) return codeOf(filter)
  const codes = [filter[field]].flat()
  return ((codes.length === 1 && codes[0]) || '') as string | number
}

export function withCode<F extends object>(filter: F, { field, also }: ListMenu<F>, code: string | number): F {
  const list = code === '' ? [] : [code]
  return { ...filter, [field]: Array.isArray(filter[field]) ? list : code, ...also?.(code) }
}

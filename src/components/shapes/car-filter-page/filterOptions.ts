import { colorClass } from '@/dict/colors'
import type { Codes } from '@/dict/types'
import { type CodeMap, optionsOfCodes } from '@/utils/options'

/** An option; one with a colour has a dot of it before its label. */
export type FilterOption = { label: string; value: string | number; color?: string }
export type Options = CodeMap | FilterOption[]
/** Asks the back end for options. Sections with the same loader share one call, so it stands outside of the table. */
export type OptionsLoader = () => Promise<Options>

export const optionList = (options: Options): FilterOption[] =>
  Array.isArray(options) ? options : optionsOfCodes(options)

/** Some codes of a table in the order given. The table itself would offer "10" before "01". */
export const optionsFor = (labels: Codes, codes: string[]): FilterOption[] =>
  codes.map((value) => ({ value, label: labels[value] ?? '' }))

export const colorOptions: FilterOption[] = colorClass.map(({ val, ...shown }) => ({ value: val, ...shown }))

import type { OptionItem } from '@/dict/types'
import type { CodeMap } from '@/utils/options'

/** An option; one with a colour has a dot of it before its label. */
export type FilterOption = OptionItem & { color?: string }
export type Options = CodeMap | FilterOption[]
/** Asks the back end for options. Sections with the same loader share one call, so it stands outside of the table. */
export type OptionsLoader = () => Promise<Options>

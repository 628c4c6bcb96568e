import type { OptionItem } from '@/dict/types'

type Values = OptionItem['value'][]

const holds = (values: Values, option: OptionItem) => values.some((value) => value == option.value)

/** The options that a field allows. Without a list of allowed ones these are all but the excluded ones. */
export const offeredOptions = (options: OptionItem[], allowed: Values = [], excluded: Values = []) =>
  options.filter((option) => (!allowed.length || holds(allowed, option)) && !holds(excluded, option))

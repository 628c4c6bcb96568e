import type { Codes, OptionItem } from '@/dict/types'

/** Codes with their labels, in the order in which they are offered. */
export type CodeMap = Codes | Map<string, string>

/** The options of a code map. A list is no code map and gives none. */
export function optionsOfCodes(codes?: CodeMap | null): OptionItem[] {
  if (!codes || Array.isArray(codes)) return []
  const entries = codes instanceof Map ? [...codes] : Object.entries(codes)
  return entries.map(([value, label]) => ({ value, label }))
}

/** What a control can offer: options, texts that stand for themselves, or a code map. */
export type Choices = OptionItem[] | string[] | CodeMap

export const optionsOf = (choices?: Choices | null): OptionItem[] =>
  Array.isArray(choices)
    ? choices.map((choice) => (typeof choice === 'string' ? { label: choice, value: choice } : choice))
    : optionsOfCodes(choices)

/** What a table holds for a code, compared as a whole text. */
export function codeEntry<T>(table: Record<string, T> | Map<string, T> | undefined, code: unknown): T | undefined {
  const key = String(code ?? '')
  if (table instanceof Map) return table.get(key)
  return table && Object.hasOwn(table, key) ? table[key] : undefined
}

/** The option of a stored value. Back ends send the same code as number or text, so both find it. */
export const optionOf = (options: OptionItem[], value: unknown) => options.find((option) => option.value == value)

/** The options whose label holds the text, in upper or lower case. */
export function searchOptions(options: OptionItem[], text: string) {
  const wanted = text.trim().toLowerCase()
  return options.filter((option) => String(option.label).toLowerCase().includes(wanted))
}

/** Some labels in short: 白、黑等3项. */
export function summary(labels: string[], count = labels.length) {
  const first = labels.slice(0, 2).join('、')
  return count > 2 && first ? `${first}等${count}项` : first
}

type Values = OptionItem['value'][]

const holds = (values: Values, option: OptionItem) => values.some((value) => value == option.value)

/** The options that a field allows. Without a list of allowed ones these are all but the excluded ones. */
export const offeredOptions = (options: OptionItem[], allowed: Values = [], excluded: Values = []) =>
  options.filter((option) => (!allowed.length || holds(allowed, option)) && !holds(excluded, option))

import { parseTime } from '@/utils/format'
import type { DateLimits } from '@/components/controls/car-date-sheet/dateWheel'
import type { FilterOption, Options, OptionsLoader } from './filterOptions'

type Field<F> = Extract<keyof F, string>

interface Heading<F> {
  title: string
  /** its name in the menu, where that isn't the title; an empty one leaves it out of the menu */
  menu?: string
  shown?: (filter: F) => boolean
}

interface Choice<F> {
  /** Chips for one code or for several, or a sheet. One code can only be replaced, any of several taken away. */
  kind: 'radio' | 'checkbox' | 'select'
  /** the sheet gives several codes */
  multiple?: boolean
  field: Field<F>
  options: Options | OptionsLoader
  placeholder?: string
  /** further fields that a choice on a sheet sets */
  also?: (code: FilterOption['value']) => Partial<F>
}

interface Text<F> {
  kind: 'text'
  field: Field<F>
  placeholder?: string
}

interface Ends<F> {
  field: [from: Field<F>, to: Field<F>]
  placeholder?: [from: string, to: string]
  /** stands between them, a dash unless told otherwise */
  joint?: string
}

interface Range<F> extends Ends<F> {
  /** two numbers, kept as typed */
  kind: 'range'
  /** chips that fill in both */
  presets?: [label: string, from: string, to: string][]
}

interface DateRange<F> extends Ends<F> {
  /** two days as YYYY-MM-DD */
  kind: 'dateRange'
  /** two moments as YYYY-MM-DD HH:MM:SS, one below the other */
  withTime?: boolean
  limits?: DateLimits
}

interface Special<F> {
  /** the code of a colour, or the name of a city */
  kind: 'color' | 'city'
  field: Field<F>
}

interface PageChoice<F> {
  /** a tap lets the user choose on another page; `open` puts the choice into the filter */
  kind: 'page'
  /** what is shown: a text, or a code of the options */
  field: Field<F>
  open: (filter: F) => unknown
  options?: Options | OptionsLoader
  placeholder?: string
}

/** Drawn by the slot of its field, as any other section can be. */
interface Custom<F> {
  kind?: undefined
  field: Field<F>
}

export type FilterRecord = Record<string, unknown>
export type FilterSection<F = FilterRecord> = Heading<F> &
  (Choice<F> | Text<F> | Range<F> | DateRange<F> | Special<F> | PageChoice<F> | Custom<F>)

export const shownSections = <F>(sections: FilterSection<F>[], filter: F) =>
  sections.filter(({ shown }) => !shown || shown(filter))

/** A filter of these sections without any condition. */
export const emptyFilterOf = <F>(sections: FilterSection<F>[]) =>
  Object.fromEntries(
    sections.flatMap((section) => {
      const holdsList = section.kind === 'checkbox' || ('multiple' in section && section.multiple)
      return [section.field].flat().map((field) => [field, holdsList ? [] : ''])
    }),
  ) as F

/** A list of codes after a tap on one of them. Lists may hold "ALL" for no choice; a real one takes its place. */
export function toggled(codes: unknown, code: unknown) {
  const chosen = Array.isArray(codes) ? codes.filter((other) => other !== 'ALL') : []
  return chosen.includes(code) ? chosen.filter((other) => other !== code) : [...chosen, code]
}

const lead = 20

/** Which section is in view, by the tops of all: it counts from shortly before it reaches the upper edge. */
export const sectionInView = (tops: number[], position: number) =>
  Math.max(0, tops.filter((top) => top <= position + lead).length - 1)

/** The days that filters offer, where they don't set limits of their own. */
export function usualLimits(today = new Date()): DateLimits {
  const inYears = (years: number) => new Date(today.getFullYear() + years, today.getMonth(), today.getDate())
  return [parseTime(inYears(-60), '{y}-{m}-{d}')!, parseTime(inYears(2), '{y}-{m}-{d}')!]
}

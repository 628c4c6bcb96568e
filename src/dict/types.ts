/** One option of a picker. */
export interface OptionItem {
  label: string
  value: string | number
}

/** Labels, colours or pictures by code. A code that isn't listed has none. */
export type Codes = Record<string, string>

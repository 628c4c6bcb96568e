/** One option of a picker. */
export interface OptionItem {
  label: string
  value: string | number
}

/** Labels, colours or pictures by code. A code that isn't listed has none. */
export type Codes = Record<string, string>

/** The five colours of status tags. */
export type StatusClass = `status-${'primary' | 'success' | 'warning' | 'error' | 'canceled'}`

/** The same as small bordered tags beside a value. */
export type BorderedStatusClass = `${Exclude<StatusClass, 'status-canceled'>}-border`

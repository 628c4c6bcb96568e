import type { Codes } from './types'

/** The colours of status tags; a bordered one is a small tag beside a value. */
export type Tone = `${'primary' | 'processing' | 'success' | 'warning' | 'error' | 'canceled'}${'' | '-border'}`

/** Codes with their labels and colours, for example `{ '07': ['经销商打款中', 'primary'] }`. */
export type Statuses<Colour = Tone> = Record<string, [label: string, colour?: Colour]>

/** The labels by code. */
export const labelsOf = (statuses: Statuses<unknown>): Codes =>
  Object.fromEntries(Object.entries(statuses).map(([code, [label]]) => [code, label]))

/** The colours by code; a code may have none. */
export const coloursOf = (statuses: Statuses<string>): Codes =>
  Object.fromEntries(Object.entries(statuses).flatMap(([code, [, colour]]) => (colour ? [[code, colour]] : [])))

/** The style classes of the colours. */
export const classesOf = (statuses: Statuses): Codes =>
  Object.fromEntries(Object.entries(coloursOf(statuses)).map(([code, tone]) => [code, `status-${tone}`]))

/** Statuses that all look alike. */
export const inOneColour = (labels: Codes): Statuses =>
  Object.fromEntries(Object.entries(labels).map(([code, label]) => [code, [label, 'primary']]))

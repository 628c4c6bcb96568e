import type { Codes } from './types'

/** The colours of status tags; a bordered one is a small tag beside a value. */
export type Tone = `${'primary' | 'processing' | 'success' | 'warning' | 'error' | 'canceled'}${'' | '-border'}`

/** Codes with their labels and colours, for example `{ '07': ['经销商打款中', 'primary'] }`. */
export type Statuses<Colour = Tone> = Record<string, [label: string, colour?: Colour]>

/** Codes by the names that the code has for them: `{ selling: ['10', '车辆销售中', 'primary'] }`. */
type Named = Record<string, readonly [code: string, label: string, colour?: Tone]>

/** `at.selling` in place of '10'. */
export const codesOf = <const N extends Named>(named: N) =>
  Object.fromEntries(Object.entries(named).map(([name, [code]]) => [name, code])) as { [Name in keyof N]: N[Name][0] }

/** Any of the codes that names stand for: `CodeOf<typeof at>`. */
export type CodeOf<Names> = Names[keyof Names]

/** Whether a code is one of these. */
export const isOneOf = <C extends string>(code: C | undefined, ...codes: NoInfer<C>[]) => codes.includes(code!)

/** Their labels and colours by code. */
export const statusesOf = (named: Named): Statuses =>
  Object.fromEntries(Object.values(named).map(([code, ...shown]) => [code, shown]))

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

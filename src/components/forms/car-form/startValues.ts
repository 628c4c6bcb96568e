import { optionOf } from '@/utils/options'
import type { FormValues } from '../car-form-dynamic/formDynamicUtils'
import { readMoment, writeMoment } from './moments'
import type { FormField } from './serverForm'

function designedValue({ control, defaultValue, format, options, disabled }: FormField) {
  // Ticks that the company has made for everybody.
  const offered = () => [defaultValue ?? []].flat().flatMap((answer) => optionOf(options, answer)?.value ?? [])
  if (control === 'checkbox') return disabled ? offered() : []
  if (!defaultValue || control === 'upload' || control === 'dates') return undefined
  if (control === 'date') return readMoment(String(defaultValue), format)
  // The company may have renamed the option since.
  if (options.length && !optionOf(options, defaultValue)) return undefined
  return control === 'radio' ? [defaultValue] : defaultValue
}

/** What the fields of a new form hold. */
export const designedValues = (fields: FormField[]): FormValues =>
  Object.fromEntries(
    fields.map((field) => [field.key, designedValue(field)]).filter(([, value]) => value !== undefined),
  )

/** Back ends may keep a list as one text: [备胎, 千斤顶] */
function listOf(value: unknown) {
  const items = typeof value === 'string' ? value.match(/^\[(.*)\]$/s)?.[1] : undefined
  if (items === undefined) return value
  return items ? items.split(',').map((item) => item.trim()) : []
}

function recordedValue({ control, format, options }: FormField, value: unknown) {
  const list = listOf(value)
  if (control === 'dates') return list
  if (control === 'date') {
    // What was answered while the company asked for something else, as for two dates, stays as it is.
    if (Array.isArray(list) && list.length > 1) return list
    const moment = readMoment(String(value), format)
    return moment && writeMoment(moment, format) === value ? moment : value
  }
  if (control !== 'radio' && control !== 'checkbox') return value
  return Array.isArray(list) ? list.map((item) => optionOf(options, item)?.value ?? item) : list
}

/** A record that was entered before, as the fields edit it. */
export function recordedValues(fields: FormField[], record?: FormValues | null): FormValues {
  const values = { ...record }
  for (const field of fields) if (field.key in values) values[field.key] = recordedValue(field, values[field.key])
  return values
}

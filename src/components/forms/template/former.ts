/*
 * Turns fields whose conditions, parameters and recognition settings are plain data into fields
 * that carry functions. `presentFields` hands each row of a template to `presentField`, which puts
 * closures over those settings in place of them and goes through the items of a group in the same
 * way. The closures look at the form's values only when they are called, so one conversion serves
 * however the values change. Results are kept by field object, so the same object comes back as
 * the same converted field.
 */
import { endpoint, type Method } from '@/api/endpoint'
import type { PhotoSlot } from '@/components/files/photo-slots/photoSlot'
import type { Reading } from '@/composables/useRecognition'
import { fits } from '@/utils/pattern'
import type { AnyField, FormValues } from '../car-form-dynamic/formDynamicUtils'
import type { FieldSettings, FormerPhotoSlot, FormTemplateField, ParamBinding } from './formTemplate'
import { tradeParty } from './trade'

// Reads the former way to write fields, until the last form has left it. Nothing new is to be written like that.

const isPattern = (value: unknown): value is string =>
  typeof value === 'string' && value.startsWith('/') && value.endsWith('/')

/**
 * An absent or empty list holds. A value "/^[12]$/" is matched as the pattern ^[12]$; others are
 * compared loosely, so that 1 equals "1".
 */
const listHolds = (conditions: FieldSettings['showList'] = [], values: FormValues) =>
  conditions.every(({ key, value }) => {
    if (!key || value === undefined) return true
    return isPattern(value) ? fits(values[key], value.slice(1, -1)) : values[key] == value
  })

function showWhenOf({ showWhen, showBy, showAtValue, showList }: FieldSettings) {
  // An own `showWhen` goes before `showBy`, and that before `showList`.
  if (showWhen || (!showBy && !showList)) return showWhen
  return (values: FormValues) => {
    if (!showBy) return listHolds(showList, values)
    const value = values[showBy]
    // An empty value never fits, even where the pattern would match empty text. Without
    // `showAtValue`, or with false, the field shows while the other value is empty.
    return showAtValue ? Boolean(value) && fits(value, String(showAtValue)) : !value
  }
}

const requiredOf = ({ required, requiredBy, requiredAtValue }: FieldSettings) =>
  required || !requiredBy
    ? required
    : (values: FormValues) => (requiredAtValue ? fits(values[requiredBy], requiredAtValue) : !values[requiredBy])

function readingOf({ ocrType, ocrData, orcMap = [], mayRead }: FieldSettings): Reading | undefined {
  if (!ocrType) return undefined
  // One read value may fill several keys: two entries for "name" that lead to "a" and "b" give {
  // name: ["a", "b"] }.
  const places = (only: boolean) => {
    const map: Record<string, string[]> = {}
    for (const { ocrValueKey, valueKey, ifEmpty = false } of orcMap)
      if (ifEmpty === only) (map[ocrValueKey] ??= []).push(valueKey)
    return map
  }
  return { document: ocrType, kindKey: ocrData, fills: places(false), fillsEmpty: places(true), mayRead } as Reading
}

const holds = ({ name, type }: FormTemplateField, key: string) =>
  name === key || (type === 'select-city' && key === 'selectBankProCity')

function bind(bindings: ParamBinding[], all: FormTemplateField[], standard: (label: string) => string) {
  // 0, false and empty text give way to the default too.
  const valueOf = ({ valueKey, defaultValue }: ParamBinding, values: FormValues) => values[valueKey] || defaultValue
  const records = (json: boolean) => (values: FormValues) =>
    Object.fromEntries(
      bindings.filter(({ toJSON = false }) => toJSON === json).map((one) => [one.name, valueOf(one, values)]),
    )
  return {
    query(values: FormValues) {
      // Of several missing values the last in the list is named. The answer is then a text instead
      // of the parameters.
      const missing = bindings.findLast((one) => one.required && !valueOf(one, values))
      if (!missing) return records(false)(values)
      const label = all.find((field) => holds(field, missing.valueKey))?.label ?? missing.valueKey
      return missing.missing ?? standard(label)
    },
    handOver: records(true),
  }
}

export const presentSlot = (slot: FormerPhotoSlot): PhotoSlot =>
  ({ ...slot, reads: slot.reads ?? readingOf(slot as FieldSettings) }) as PhotoSlot

/**
 * A field that is changed in place after its first conversion keeps the old result; a change needs
 * a new object.
 */
const known = new WeakMap<object, AnyField>()

/** A field in the present way; one that is written like that stays as it is. */
function presentField(field: FormTemplateField, all: FormTemplateField[]): AnyField {
  if (field.type === 'to-trade-page') return { ...field, ...tradeParty } as AnyField
  const { isRequestData, requestInfo, valueKey, name } = field
  const asked = isRequestData &&
    requestInfo && {
      endpoint: endpoint<object>(`${requestInfo.method.toUpperCase() as Method} ${requestInfo.requestUrl}`, {
        isPC: requestInfo.isPC,
      }),
      keys: [valueKey!.label, valueKey!.value],
      query: bind(
        (requestInfo.params ?? []).filter((one) => one.valueKey !== name),
        all,
        (label) => `${label} 不能为空`,
      ).query,
    }
  return {
    ...field,
    showWhen: showWhenOf(field),
    required: requiredOf(field),
    ...(asked && { options: asked }),
    ...(field.params && bind(field.params, all, (label) => `[${label}] 不能为空`)),
    ...(field.ocrType && { reads: readingOf(field) }),
    ...(field.tiles && { tiles: field.tiles.map(presentSlot) }),
    ...(field.items && { items: presentFields(field.items) }),
  } as unknown as AnyField
}

export function presentFields(template: FormTemplateField[]): AnyField[] {
  // The items of a group stand in for it here, so that messages can find their labels.
  const all = template.flatMap((field) => field.items ?? [field])
  return template.map((field) => {
    const made = known.get(field) ?? presentField(field, all)
    known.set(field, made)
    return made
  })
}

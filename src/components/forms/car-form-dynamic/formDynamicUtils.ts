import type {
  FieldSettings,
  FormTemplateField,
  InputType,
  ParamBinding,
} from '@/components/forms/template/formTemplate'
import { opens } from '@/components/forms/template/templateFields'
import { partyValues } from '@/components/forms/template/tradeFields'
import { fits } from '@/utils/pattern'

/**
 * The values of a form by their keys. A value counts as empty when it is falsy: the number 0 does, the text "0" and an
 * empty list don't.
 */
export type FormValues = Record<string, unknown>

/** How the text of an input is spelt, whatever was typed. */
export const spelling: Partial<Record<InputType, (text: string) => string>> = {
  vinNo: (text) => text.toUpperCase(),
  capitals: (text) => text.toUpperCase(),
  code: (text) => text.toUpperCase().replace(/[^A-Z0-9]/g, ''),
}

// Which fields there are

/** The field that opens the picker of trade parties. */
export const tradeParty: FormTemplateField = opens('traderId', '交易方', '/pages/carProcurement/selectDeal', {
  showValueKey: 'traderName',
  takes: partyValues,
  required: true,
  params: [
    { name: 'type', valueKey: 'ownerAccProperty', required: true },
    { name: 'brokerId', valueKey: 'brokerId' },
  ],
})

/** The template with its shorthands written out. */
export const getFullFormTemplate = (template: FormTemplateField[]) =>
  template.map((field) => (field.type === 'to-trade-page' ? { ...field, ...tradeParty } : field))

const withItems = (field: FormTemplateField) => (field.type === 'group' ? (field.items ?? []) : [field])

/** All fields one after the other, those of groups in the place of their group. */
export const converFormTemplate = (template: FormTemplateField[]) => getFullFormTemplate(template).flatMap(withItems)

/** The fields that can be seen now. Those of a group go with it, and each by its own rules. */
export const shownFields = (template: FormTemplateField[], values: FormValues) =>
  getFullFormTemplate(template)
    .filter((field) => getShowStatus(field, values))
    .flatMap(withItems)
    .filter((field) => getShowStatus(field, values))

/** The fields of each card: a title begins a new one. */
export function sectionsOf(fields: FormTemplateField[]) {
  const sections: FormTemplateField[][] = []
  for (const field of fields)
    if (field.type === 'title' || !sections.length) sections.push([field])
    else sections.at(-1)!.push(field)
  return sections
}

/** Tells the fields of a card apart, also when the page hands over a new copy of its template. */
export const generateStableKey = ({ name, type }: FormTemplateField, index: number) => `${name ?? ''}_${type}_${index}`

/** Under which its row is found: many fields of files share a name. */
export const placeOf = ({ fileType, name, frontName }: FormTemplateField) => fileType ?? name ?? frontName

// What a field is now

const isPattern = (value: unknown): value is string =>
  typeof value === 'string' && value.startsWith('/') && value.endsWith('/')

/** Whether all conditions hold. One without a key or a value asks for nothing. */
const checkShowList = (conditions: FieldSettings['showList'] = [], values: FormValues) =>
  conditions.every(({ key, value }) => {
    if (!key || value === undefined) return true
    return isPattern(value) ? fits(values[key], value.slice(1, -1)) : values[key] == value
  })

export function getShowStatus({ showWhen, showBy, showAtValue, showList }: FieldSettings, values: FormValues) {
  if (showWhen) return showWhen(values)
  if (!showBy) return checkShowList(showList, values)
  const value = values[showBy]
  return showAtValue ? Boolean(value) && fits(value, String(showAtValue)) : !value
}

/** Whether the field is marked as required. */
export function getRequiredStatus({ required, rule, requiredBy, requiredAtValue }: FieldSettings, values: FormValues) {
  if (required || rule?.rules[0].required) return true
  if (!requiredBy) return false
  return requiredAtValue ? fits(values[requiredBy], requiredAtValue) : !values[requiredBy]
}

// What a field does to others

/** The defaults of the fields that are still empty. */
export const defaultValues = (fields: FormTemplateField[], values: FormValues): FormValues =>
  Object.fromEntries(
    fields.flatMap(({ name, defaultValue }) => (name && defaultValue && !values[name] ? [[name, defaultValue]] : [])),
  )

/** The values that no longer hold once the field has a new one. */
export const clearedValues = ({ clearValueKey = [] }: FormTemplateField): FormValues =>
  Object.fromEntries(clearValueKey.map((key) => [key, null]))

/** A city is stored under keys of its own beside its name. */
const holds = ({ name, type }: FormTemplateField, key: string) =>
  name === key || (type === 'select-city' && key === 'selectBankProCity')

/**
 * The parameters that have a value, records among them, and the label of a required one that has none, with what its
 * binding says then.
 */
export function boundParameters(bindings: ParamBinding[] = [], fields: FormTemplateField[], values: FormValues) {
  const parameters: FormValues = {}
  const records: FormValues = {}
  let missing: string | undefined
  let message: string | undefined
  for (const { name, valueKey, required, defaultValue, toJSON, missing: ownMessage } of bindings) {
    const value = values[valueKey] || defaultValue
    if (value) (toJSON ? records : parameters)[name] = value
    else if (required) {
      missing = fields.find((field) => holds(field, valueKey))?.label ?? valueKey
      message = ownMessage
    }
  }
  return { parameters, records, missing, message }
}

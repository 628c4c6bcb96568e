import type { Field, FileField, InputType } from '@/components/forms/template/fieldTypes'
import type { AnyRecord } from '@/utils/keys'

/**
 * The values of a form by their keys. A value counts as empty when it is falsy: the number 0 does, the text "0" and an
 * empty list don't.
 */
export type FormValues = Record<string, unknown>

/** A field as the form itself sees it, whatever record it fills in. */
export type AnyField = Field<AnyRecord>

const inCapitals = (text: string) => text.toUpperCase()

/** How the text of an input is spelt, wherever it comes from. */
export const spelling: Partial<Record<InputType, (text: string) => string>> = {
  vinNo: inCapitals,
  capitals: inCapitals,
  code: inCapitals,
}

// Which fields there are

const withItems = <R>(field: Field<R>): Field<R>[] => (field.type === 'group' ? field.items : [field])

/** All fields one after the other, those of groups in the place of their group. */
export const converFormTemplate = <R>(template: Field<R>[]) => template.flatMap((field) => withItems(field))

/** The fields that can be seen now. Those of a group go with it, and each by its own rules. */
export const shownFields = <R>(template: Field<R>[], values: object) =>
  template
    .filter((field) => getShowStatus(field, values))
    .flatMap((field) => withItems(field))
    .filter((field) => getShowStatus(field, values))

/** The fields of each card: a title begins a new one. */
export function sectionsOf(fields: AnyField[]) {
  const sections: AnyField[][] = []
  for (const field of fields)
    if (field.type === 'title' || !sections.length) sections.push([field])
    else sections.at(-1)!.push(field)
  return sections
}

export const nameOf = <R>(field: Field<R>): string | undefined => ('name' in field ? field.name : undefined)

export const isOfFiles = <R>(field: Field<R>): field is FileField<R> =>
  field.type === 'file' || field.type === 'aloneFile'

/** What the user sees of a record in the rows of its form. */
export const valuesIn = <R extends object>(rows: Field<R>[], record: R) =>
  Object.fromEntries(
    shownFields(rows, record)
      .flatMap((row) => (row.type === 'section' ? [row.frontName, row.queenName] : (nameOf(row) ?? [])))
      .map((name) => [name, record[name as keyof R]]),
  )

/** Tells the fields of a card apart, also when the page hands over a new copy of its template. */
export const generateStableKey = (field: AnyField, index: number) => `${nameOf(field) ?? ''}_${field.type}_${index}`

/** Under which its row is found: many fields of files share a name. */
export function placeOf<R>(field: Field<R>): string | undefined {
  if (isOfFiles(field)) return field.fileType
  return field.type === 'section' ? field.frontName : nameOf(field)
}

// What a field is now

export const getShowStatus = <R>({ showWhen }: Pick<Field<R>, 'showWhen'>, values: object) =>
  showWhen?.(values as R) ?? true

/** Whether the field is marked as required. */
export function getRequiredStatus<R>(field: Field<R>, values: object) {
  if (!('required' in field || 'rule' in field)) return false
  const { required, mayRequire, rule } = field
  const isRequired =
    typeof required === 'function' ? required(values as R) : required && (!mayRequire || mayRequire(values as R))
  return Boolean(isRequired || rule?.rules[0].required)
}

// What a field does to others

/** The defaults of the fields that are still empty. */
export const defaultValues = <R>(fields: Field<R>[], values: object): FormValues =>
  Object.fromEntries(
    fields.flatMap((field) =>
      'defaultValue' in field && field.defaultValue && !(values as FormValues)[field.name]
        ? [[field.name, field.defaultValue]]
        : [],
    ),
  )

/** The values that no longer hold once the field has a new one. */
export const clearedValues = (field: AnyField): FormValues =>
  Object.fromEntries((('clearValueKey' in field && field.clearValueKey) || []).map((key) => [key, null]))

/** What is asked for these values, or a text that says what must be given first. */
export function questionOf(query: ((values: AnyRecord) => object | string) | undefined, values: FormValues) {
  const asked = query?.(values as AnyRecord) ?? {}
  return typeof asked === 'string' ? asked : Object.fromEntries(Object.entries(asked).filter(([, value]) => value))
}

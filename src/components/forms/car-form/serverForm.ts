import type { DesignedForm } from '@/api/appForm'
import { asRead } from '@/api/asRead'
import type { OptionItem } from '@/dict/types'
import { fits } from '@/utils/pattern'
import type { FormValues } from '../car-form-dynamic/formDynamicUtils'

/** What the designer decides about every field. */
interface FieldConfig {
  tag: string
  label: string
  /** the whole row is shown only while this is true */
  showLabel?: boolean
  required?: boolean
  /** a pattern may stand between slashes */
  regList?: { pattern: string; message?: string }[]
  defaultValue?: unknown
}

/** What depends on the kind of the field. */
interface FieldSettings {
  type?: string
  placeholder?: string | null
  disabled?: boolean
  /** how a date is written in the record */
  format?: string
  /** fewest and most choices */
  min?: number | string
  max?: number | string
  /** said in place of the messages about choices and files */
  errorMsg?: string
  /** key of another value that shows an upload: when it fits `showAtValue`, or is empty without one */
  showBy?: string
  showAtValue?: string
}

/** One field as the form designer of the back end writes it. */
export interface ServerFormField extends FieldSettings {
  /** key of the value; of an upload also the type of its files */
  __vModel__: string
  __config__: FieldConfig
  __slot__?: { options?: OptionItem[] }
  'is-range'?: boolean
}

/** A form that a company designed on the back end. */
export interface ServerForm {
  fields?: ServerFormField[]
}

/** Reads what a company has designed: a form without fields where that is nothing. */
export const designedForm = (designed?: DesignedForm | null): ServerForm =>
  asRead(JSON.parse(designed?.formContent || '{}') ?? {})

type Control =
  | 'text'
  | 'textarea'
  | 'staff'
  | 'select'
  | 'radio'
  | 'checkbox'
  | 'date'
  /** from one date to another */
  | 'dates'
  | 'upload'

export interface FormField extends FieldConfig, FieldSettings {
  key: string
  options: OptionItem[]
  /** what it is entered with; a field of an unknown kind shows its label only */
  control?: Control
  withTime: boolean
  format: string
}

const controls: Record<string, Control> = {
  'el-input': 'text',
  'el-input-number': 'text',
  'el-select': 'select',
  'el-radio-group': 'radio',
  'el-checkbox-group': 'checkbox',
  'el-date-picker': 'date',
  'el-time-picker': 'date',
  'el-upload': 'upload',
}

/** It stands where a pattern would, but asks for a member of the staff. */
export const isStaffMark = (pattern = '') => pattern.toLowerCase() === 'select-user'

function readField({
  __vModel__: key,
  __config__: config,
  __slot__: slot,
  'is-range': isRange,
  ...settings
}: ServerFormField): FormField {
  const { tag, regList } = config
  const { type = '' } = settings
  const options = slot?.options ?? []
  const isTime = tag === 'el-time-picker'

  function controlOf(): Control | undefined {
    if (type === 'textarea') return 'textarea'
    if (tag === 'el-input' && isStaffMark(regList?.[0]?.pattern)) return 'staff'
    if (controls[tag] === 'date' && (isRange || type.endsWith('range'))) return 'dates'
    return controls[tag]
  }
  const control = controlOf()

  return {
    ...config,
    ...settings,
    key,
    options,
    control,
    // Nobody could enter it.
    required: config.required && Boolean(control),
    withTime: isTime || type.startsWith('datetime'),
    format: settings.format || (isTime ? 'yyyy年MM月DD日 HH时mm分ss秒' : 'yyyy年MM月DD日'),
  }
}

export const fieldsOf = (form?: ServerForm | null) => (form?.fields ?? []).map(readField)

/** Whether the form can't be left out. */
export const asksForSomething = (form: ServerForm) => fieldsOf(form).some(({ required }) => required)

/** Whether the value on which an upload depends lets it be shown. */
export function isWanted({ showBy, showAtValue }: FormField, values: FormValues) {
  if (!showBy) return true
  const value = values[showBy]
  return showAtValue ? Boolean(value) && fits(value, showAtValue) : !value
}

export const isShown = (field: FormField, values: FormValues) => Boolean(field.showLabel) && isWanted(field, values)

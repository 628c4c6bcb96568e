import type { FieldType, FormTemplateField } from '@/components/forms/template/formTemplate'
import { modelClass } from '@/dict/colors'
import type { OptionItem } from '@/dict/types'
import { formatMoment, money } from '@/utils/format'
import { optionOf } from '@/utils/options'
import type { FormValues } from './formDynamicUtils'

/** What a page field shows: the text that came with the answer, or that there is one. */
export function pageText({ name, showValueKey, filledText = '已完善' }: FormTemplateField, values: FormValues) {
  const value = values[name ?? '']
  const filled = value && typeof value === 'object' ? Object.keys(value).length > 0 : Boolean(value)
  return String(values[showValueKey ?? ''] || (filled ? filledText : ''))
}

type TextOf = (field: FormTemplateField, values: FormValues, options: OptionItem[]) => string

const choices: TextOf = ({ name = '' }, values, options) =>
  [values[name] ?? []]
    .flat()
    .flatMap((value) => optionOf(options, value)?.label ?? [])
    .join('、')

const dates: TextOf = ({ name = '' }, values) =>
  [values[name] ?? []]
    .flat()
    .map((date) => formatMoment(String(date)))
    .join(' 至 ')

const texts: Partial<Record<FieldType, TextOf>> = {
  select: choices,
  'select-search': choices,
  'select-multiple': choices,
  switch: ({ name = '' }, values) => (values[name] === 'Y' ? '是' : '否'),
  'to-page': pageText,
  'date-picker': dates,
  'time-picker': dates,
  section: ({ frontName = '', queenName = '' }, values) => `${values[frontName] ?? ''}-${values[queenName] ?? ''}`,
  'car-color': ({ name = '' }, values) => modelClass[String(values[name])] ?? '',
  customSign: ({ name = '' }, values) =>
    ((values[name] ?? []) as { name?: string }[]).flatMap((signer) => signer.name || []).join('、'),
}

/** The value of a field in words, to be read only. */
export function fieldText(field: FormTemplateField, values: FormValues, options: OptionItem[]) {
  const value = values[field.name ?? '']
  // A missing amount isn't nothing.
  if (field.inputType === 'money') return /\d/.test(String(value)) ? money(value as string) : ''
  return texts[field.type]?.(field, values, options) ?? String(value ?? '')
}

/** What is wrong with a range after one of its ends was changed. */
export function handleSectionChange(field: FormTemplateField, values: FormValues, changed: 'frontName' | 'queenName') {
  const [front, queen] = [values[field.frontName!], values[field.queenName!]]
  const [entered, other] = changed === 'frontName' ? [front, queen] : [queen, front]
  if (!entered || !Number(other) || !(Number(queen) <= Number(front))) return undefined
  return changed === 'frontName' ? '开始值必须小于结束值' : '结束值必须大于开始值'
}

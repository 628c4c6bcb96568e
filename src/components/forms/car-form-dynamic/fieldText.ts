/*
 * Turns the values of a form into words and judges the ends of a range. `fieldText` chooses the
 * wording by the type of the field and hands page fields on to `pageText`, which can also be
 * called by itself. `handleSectionChange` stands apart: it answers with a message, or undefined
 * when there is nothing to tell. All three read the values without writing to them.
 */
import type { PageField, RangeField } from '@/components/forms/template/fieldTypes'
import { modelClass } from '@/dict/colors'
import type { OptionItem } from '@/dict/types'
import { dayInDigits, formatMoment, moneyText, rangeText } from '@/utils/format'
import type { AnyRecord } from '@/utils/keys'
import { optionOf } from '@/utils/options'
import { type AnyField, type FormValues, nameOf } from './formDynamicUtils'

/** What a page field shows: the text that came with the answer, or that there is one. */
export function pageText(
  { name, showValueKey, isAmount, filledText = '已完善' }: PageField<AnyRecord>,
  values: FormValues,
) {
  const shown = values[showValueKey ?? '']
  const value = values[name]
  // An empty object or list is truthy, so its keys are counted: `{}` is not filled, `{ id: 1 }`
  // is.
  const filled = value && typeof value === 'object' ? Object.keys(value).length > 0 : Boolean(value)
  return String((isAmount ? moneyText(shown) : shown) || (filled ? filledText : ''))
}

/**
 * Null and undefined become an empty list and a single value a list of one, so one choice and
 * several take the same path.
 */
const listOf = (value: unknown) => [value ?? []].flat()

/** The value of a field in words, to be read only. */
export function fieldText(field: AnyField, values: FormValues, options: OptionItem[]) {
  const value = values[nameOf(field) ?? '']
  switch (field.type) {
    case 'select':
    case 'select-search':
    case 'select-multiple':
      // A choice without an option adds nothing, not even a separator.
      return listOf(value)
        .flatMap((choice) => optionOf(options, choice)?.label ?? [])
        .join('、')
    case 'switch':
      return value === 'Y' ? '是' : '否'
    case 'to-page':
      return pageText(field, values)
    case 'date-picker':
    case 'time-picker':
      return listOf(value)
        .map((date) => formatMoment(String(date)))
        .join(' 至 ')
    case 'section': {
      const ends = [values[field.frontName], values[field.queenName]]
      return rangeText(...(field.inputType === 'money' ? ends.map(moneyText) : ends))
    }
    case 'car-color':
      return modelClass[String(value)] ?? ''
    case 'customSign':
      return (listOf(value) as { name?: string }[]).flatMap(({ name }) => name || []).join('、')
    default:
      // `??` keeps the number 0, which reads "0".
      return field.type === 'text' && field.inputType === 'money' ? moneyText(value) : String(value ?? '')
  }
}

const numberOf = (end: unknown) => Number(dayInDigits(String(end)))

/** What is wrong with a range of numbers or days after one of its ends was changed. */
export function handleSectionChange<R>(
  { frontName, queenName }: RangeField<R>,
  values: FormValues,
  changed: 'frontName' | 'queenName',
) {
  const [front, queen] = [values[frontName], values[queenName]]
  // The ends are compared as numbers because as text "9" would come after "12". While an end is
  // empty there is nothing to judge, and an end that isn't a number makes the comparison false, so
  // neither gives a message.
  if (!front || !queen || !(numberOf(queen) < numberOf(front))) return undefined
  return changed === 'frontName' ? '开始值必须小于结束值' : '结束值必须大于开始值'
}

import { computed, type Ref } from 'vue'
import type { MultipleField, SelectField } from '@/components/forms/template/fieldTypes'
import type { OptionItem } from '@/dict/types'
import type { AnyRecord } from '@/utils/keys'
import { optionOf } from '@/utils/options'
import { type AnyField, clearedValues, type FormValues } from './formDynamicUtils'

export type ChoiceField = SelectField<AnyRecord> | MultipleField<AnyRecord>

export const isChoice = (field: AnyField): field is ChoiceField =>
  field.type === 'select' || field.type === 'select-search' || field.type === 'select-multiple'

interface Choices {
  fields: Ref<AnyField[]>
  formData: FormValues
  /** what the field's options come from; nothing while they aren't known */
  sourceOf: (field: ChoiceField) => unknown
  optionsOf: (field: ChoiceField) => OptionItem[]
}

/** A choice, or several, without what the earlier options held and these don't. */
export function remaining(value: unknown, before: OptionItem[], now: OptionItem[]) {
  const hasGone = (choice: unknown) => optionOf(before, choice) && !optionOf(now, choice)
  if (!Array.isArray(value)) return hasGone(value) ? '' : value
  return value.some(hasGone) ? value.filter((choice) => !hasGone(choice)) : value
}

/** A choice goes with its option. A stored one that was never among the options stays as it came. */
export function useChoices({ fields, formData, sourceOf, optionsOf }: Choices) {
  /** Several fields, of which one is shown, may hold the same value. */
  const holders = computed(() => {
    const choices = fields.value.filter(isChoice)
    return [...new Set(choices.map(({ name }) => name))].map((name) => ({
      name,
      choices: choices.filter((field) => field.name === name),
    }))
  })
  const known = new Map<string, { sources: unknown[]; options: OptionItem[] }>()

  return function dropGone() {
    for (const { name, choices } of holders.value) {
      const sources = choices.map(sourceOf)
      const before = known.get(name)
      if (!sources.every(Boolean) || sources.every((source, place) => source === before?.sources[place])) continue
      const options = choices.flatMap(optionsOf)
      known.set(name, { sources, options })
      const kept = before ? remaining(formData[name], before.options, options) : formData[name]
      if (kept !== formData[name]) Object.assign(formData, clearedValues(choices[0]!), { [name]: kept })
    }
  }
}

/*
 * Chooses the component that a field is entered with, from the field's type and, for texts, its
 * input type.
 */
import type { Component } from 'vue'
import FieldAmount from './field-amount.vue'
import FieldBank from './field-bank.vue'
import FieldChoice from './field-choice.vue'
import FieldCity from './field-city.vue'
import FieldColor from './field-color.vue'
import FieldDate from './field-date.vue'
import FieldFiles from './field-files.vue'
import FieldInput from './field-input.vue'
import FieldPage from './field-page.vue'
import FieldRange from './field-range.vue'
import FieldRegion from './field-region.vue'
import FieldSwitch from './field-switch.vue'
import type { AnyField } from './formDynamicUtils'

/** What the fields of a labelled row are entered with. */
const controls: Partial<Record<AnyField['type'], Component>> = {
  text: FieldInput,
  select: FieldChoice,
  'select-search': FieldChoice,
  'select-multiple': FieldChoice,
  switch: FieldSwitch,
  'to-page': FieldPage,
  'date-picker': FieldDate,
  'time-picker': FieldDate,
  section: FieldRange,
  'car-color': FieldColor,
  'select-bank': FieldBank,
  'select-city': FieldCity,
  'select-region': FieldRegion,
  file: FieldFiles,
}

/**
 * The input type has to be looked at before the table, which knows types alone: a `text` with
 * `money` gets `FieldAmount`, one with `digit` gets `FieldInput`. A type without an entry, such as
 * `title` or `customSign`, gives undefined, so callers must expect no component.
 */
export const controlOf = (field: AnyField) =>
  field.type === 'text' && (field.inputType === 'money' || field.inputType === 'figure')
    ? FieldAmount
    : controls[field.type]

/*
 * Mounts the app with one generated form as its first page, so that typing can be timed in forms
 * of different length. The number of fields comes from the address.
 */
import { type Component, h } from 'vue'
import { createTrelvo } from '../../../src/app'
import CarFormDynamic from '@/components/forms/car-form-dynamic/car-form-dynamic.vue'
import type { AnyField } from '@/components/forms/car-form-dynamic/formDynamicUtils'
import { openFirstPage } from '../../../src/platform/pages'
import { setView } from '../../../src/platform/pages/views'

const options = ['是', '否'].map((label) => ({ label, value: label }))

/** The kinds of fields that long forms are made of. */
const kinds: Partial<AnyField>[] = [
  { type: 'text' },
  { type: 'select', options },
  { type: 'text', inputType: 'money' },
  { type: 'text', showWhen: ({ field1 }) => field1 === '否', required: ({ field1 }) => !field1 },
  { type: 'date-picker' },
  { type: 'to-page' },
]

/** A form with as many fields as the address says. */
const count = Number(location.hash.slice(1))
/**
 * The kinds repeat in turn: of 90 fields each kind gets 15, and field3, field9 and so on show
 * because field1 starts as '否'.
 */
const formTemplate = Array.from({ length: count }, (_, index) => ({
  ...kinds[index % kinds.length]!,
  name: `field${index}`,
  label: `字段${index}`,
}))

const route = 'pages/uiDemo/uiDemo'
setView(route, () => h(CarFormDynamic as Component, { formTemplate, defaultFormData: { field1: '否' } }))
// This drops the hash, so the count must have been read before.
history.replaceState(null, '', `/${route}`)
createTrelvo().mount('#app')
void openFirstPage()

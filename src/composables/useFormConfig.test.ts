import { presentFields } from '@/components/forms/template/former'
import { reactive } from 'vue'
import { expect, test } from 'vitest'
import { sendWith } from '@/api/endpoint'
import { converFormTemplate, getRequiredStatus, nameOf } from '@/components/forms/car-form-dynamic/formDynamicUtils'
import { optional, required } from '@/components/forms/rules/rules'
import { configuredRules, configuredTemplate, type Reading } from '@/components/forms/template/formConfig'
import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import { photo } from '@/components/forms/template/templateFields'
import { useFormConfig } from './useFormConfig'

const answerWith = (data: unknown) => sendWith(async () => ({ code: '000000', msg: '', data }))

const template: FormTemplateField[] = [
  { type: 'title', label: '基本信息' },
  { type: 'text', name: 'mileage', required: true },
  { type: 'text', name: 'address', label: '购车人住址' },
  { type: 'text', name: 'address', label: '联系住址' },
  { type: 'text', name: 'saleInvoicePrice', defaultShow: false },
  { type: 'text', name: 'bookSellerNm', defaultShow: false },
  { type: 'select', name: 'ownerFlg', defaultValue: 'Y' },
]

const names = (fields: FormTemplateField[]) => fields.map(({ name }) => name)

test('the company hides, shows, requires and presets the fields of a template', async () => {
  const fields = [
    { name: 'mileage', isRequired: false },
    { name: 'address', isRequired: true, isShow: true },
    { name: 'bookSellerNm', isShow: true },
    { name: 'ownerFlg', defaultValue: 'N' },
  ]
  answerWith({ formJson: JSON.stringify(fields) })
  const { configs, loaded } = useFormConfig('carSell')
  await loaded
  const company = configuredTemplate(template, configs.value)
  expect(names(company)).toEqual([undefined, 'mileage', 'address', 'address', 'bookSellerNm', 'ownerFlg'])
  expect(company.map(({ required }) => Boolean(required))).toEqual([false, false, true, true, false, false])
  expect(company.at(-1)!.defaultValue).toBe('N')

  answerWith({ formJson: JSON.stringify([{ name: 'address', isShow: false }]) })
  const other = useFormConfig('carSell')
  await other.loaded
  expect(names(configuredTemplate(template, other.configs.value))).toEqual([undefined, 'mileage', 'ownerFlg'])
})

const mixed: FormTemplateField[] = [
  { type: 'group', items: ['license', 'register'].map((name) => photo(name, name, '', { required: true })) },
  { type: 'group', items: [photo('vinPhoto', 'VIN码', '115')] },
  { type: 'to-trade-page' },
  { type: 'text', name: 'remark', defaultShow: false },
]
const entries = [
  { name: 'license', isRequired: false, isShow: true },
  { name: 'register' },
  { name: 'vinPhoto', isShow: false },
  { name: 'traderId', isRequired: false },
  { name: 'remark', isRequired: true, isShow: true },
]

test.each<[Reading, string[]]>([
  ['asGiven', ['license', 'register*', 'traderId', 'remark*']],
  ['missingIsNo', ['license', 'remark*']],
  ['onlyYes', ['license*', 'register*', 'vinPhoto', 'traderId*', 'remark*']],
])('read %s, flags reach groups and the trade party too', (reading, shown) => {
  const company = converFormTemplate(presentFields(configuredTemplate(mixed, entries, reading)))
  expect(company.map((row) => `${nameOf(row)}${getRequiredStatus(row, {}) ? '*' : ''}`)).toEqual(shown)
})

test.each<[Reading, string[]]>([
  ['asGiven', ['vinNo', 'brokerId']],
  ['missingIsNo', ['mileage']],
  ['onlyYes', ['vinNo', 'brokerId', 'mileage']],
])('read %s, they require %o', (reading, names) => {
  const table = { vinNo: required(), brokerId: required(), mileage: optional() }
  const configs = [
    { name: 'vinNo' },
    { name: 'brokerId', isRequired: false, defaultValue: 'T102' },
    { name: 'mileage', isRequired: reading !== 'asGiven' },
  ]
  const company = Object.entries(configuredRules(table, configs, reading))
  expect(company.flatMap(([name, { rules }]) => (rules[0].required ? name : []))).toEqual(names)
})

test.each([
  ['no configuration', () => answerWith(null), template.length - 2],
  ['an empty one', () => answerWith({ formJson: 'null' }), template.length - 2],
  ['a failed call', () => sendWith(() => Promise.reject(new Error('offline'))), template.length],
  ['a broken text', () => answerWith({ formJson: '[{' }), template.length],
])('after %s the form starts all the same', async (_, prepare, count) => {
  prepare()
  const { configs, ready, loaded } = useFormConfig('carSell')
  await loaded
  expect(ready.value).toBe(true)
  expect(configuredTemplate(template, configs.value)).toHaveLength(count)
})

test('a default fills only a field that is still untouched', async () => {
  const fields = ['carReplaceFlg', 'purcTyp', 'brokerId'].map((name) => ({ name, defaultValue: `company ${name}` }))
  answerWith({ formJson: JSON.stringify([...fields, { name: 'mileage', defaultValue: '' }]) })
  const form = reactive<Record<string, unknown>>({ carReplaceFlg: 'N', purcTyp: '01', mileage: 0 })
  const { loaded } = useFormConfig('carPurc', form)
  form.purcTyp = '02'
  await loaded
  expect(form).toEqual({
    carReplaceFlg: 'company carReplaceFlg',
    purcTyp: '02',
    brokerId: 'company brokerId',
    mileage: 0,
  })
})

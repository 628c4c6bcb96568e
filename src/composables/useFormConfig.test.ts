/*
 * Checks what `useFormConfig` makes of each kind of answer and how it lays defaults over a form.
 * It asks as soon as it is called, so the answer has to be set up first, and `loaded` awaited
 * before anything is compared.
 */
import { reactive } from 'vue'
import { expect, test } from 'vitest'
import { sendWith } from '@/api/endpoint'
import { useFormConfig } from './useFormConfig'

const answerWith = (data: unknown) => sendWith(async () => ({ code: '000000', msg: '', data }))

// An empty list means that nothing is configured, `undefined` that the configuration isn't known;
// `ready` turns true either way.
test.each([
  ['a configuration', () => answerWith({ formJson: '[{"name":"mileage"}]' }), [{ name: 'mileage' }]],
  ['no configuration', () => answerWith(null), []],
  ['an empty one', () => answerWith({ formJson: 'null' }), []],
  ['a failed call', () => sendWith(() => Promise.reject(new Error('offline'))), undefined],
  ['a broken text', () => answerWith({ formJson: '[{' }), undefined],
])('after %s the form starts', async (_, prepare, known) => {
  prepare()
  const { configs, ready, loaded } = useFormConfig('carSell')
  await loaded
  expect(ready.value).toBe(true)
  expect(configs.value).toEqual(known)
})

test('a default fills only a field that is still untouched', async () => {
  const fields = ['carReplaceFlg', 'purcTyp', 'brokerId'].map((name) => ({ name, defaultValue: `company ${name}` }))
  answerWith({ formJson: JSON.stringify([...fields, { name: 'mileage', defaultValue: '' }]) })
  const form = reactive<Record<string, unknown>>({ carReplaceFlg: 'N', purcTyp: '01', mileage: 0 })
  const { loaded } = useFormConfig('carPurc', form)
  // Changed before the answer is in: '02' no longer equals the '01' noted at the call, so it
  // stays, while the untouched 'N' gives way.
  form.purcTyp = '02'
  await loaded
  expect(form).toEqual({
    carReplaceFlg: 'company carReplaceFlg',
    purcTyp: '02',
    brokerId: 'company brokerId',
    mileage: 0,
  })
})

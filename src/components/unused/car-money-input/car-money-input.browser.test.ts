/*
 * Checks that the field cuts an amount to two decimals and does not round it: 12345.678 becomes
 * 12345.67, both on the screen and in the bound form. Emptying the field gives an empty string,
 * not a zero.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { h, reactive } from 'vue'
import { openView } from '@tests/app'
import CarMoneyInput from './car-money-input.vue'

test('the field keeps an amount with two decimals', async () => {
  const form = reactive({ price: '' })
  await openView(() => h(CarMoneyInput, { value: form.price, 'onUpdate:value': (text: string) => (form.price = text) }))
  const field = page.getByPlaceholder('请输入')
  await field.fill('12345.678')
  await expect.element(field).toHaveValue('12345.67')
  expect(form.price).toBe('12345.67')
  await expect.element(page.getByText('万', { exact: true })).toBeVisible()
  await field.fill('')
  expect(form.price).toBe('')
})

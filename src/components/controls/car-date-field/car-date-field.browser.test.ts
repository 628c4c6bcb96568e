import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { h, ref } from 'vue'
import { openView } from '@tests/app'
import CarDateField from './car-date-field.vue'

test('A range is chosen end by end and kept in order', async () => {
  const value = ref<string | string[] | null>(['2024-06-12', '2024-06-10'])
  await openView(() =>
    h(CarDateField, {
      range: true,
      clear: true,
      modelValue: value.value,
      'onUpdate:modelValue': (dates?: string | string[] | null) => (value.value = dates!),
    }),
  )
  await page.getByText('2024-06-12 至 2024-06-10').click()
  await expect.element(page.getByText('开始日期')).toBeVisible()
  await page.getByText('确定').click()
  expect(value.value).toEqual(['2024-06-12', '2024-06-10'])
  await expect.element(page.getByText('开始日期')).not.toBeVisible()
  await page.getByText('确定').last().click()
  await expect.element(page.getByText('2024-06-10 至 2024-06-12')).toBeVisible()
  await page.getByRole('button', { name: '清除' }).click()
  expect(value.value).toEqual([])
})

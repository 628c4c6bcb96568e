/*
 * Checks how the date field shows its value and how a range is picked, put in order and cleared.
 * In the first test the field writes to a ref that is passed back to it, so each step can be read
 * both from the ref and from the page.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { h, ref } from 'vue'
import { openView } from '@tests/app'
import CarDateField from './car-date-field.vue'

test('A range is chosen end by end and kept in order', async () => {
  // The ends start in the wrong order. The first 确定 only moves on from the start date and leaves
  // the value alone; the second one puts 06-10 before 06-12.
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
  // More than one 确定 may be in the page by now, so the last is taken.
  await page.getByText('确定').last().click()
  await expect.element(page.getByText('2024-06-10 至 2024-06-12')).toBeVisible()
  await page.getByRole('button', { name: '清除' }).click()
  expect(value.value).toEqual([])
})

test('An answer in words is shown as it is written, on several lines if need be', async () => {
  // The first text begins with a date and must still be shown whole, whereas a text that is
  // nothing but a moment is cut to its day.
  const words = ['2026-12-20前付5万，余款过户后当天付清', '定金 500000']
  const moments = ['2026-12-20', '20261220103000', '2026-12-20T10:30:00.000+08:00']
  await openView(() =>
    h(
      'div',
      { style: 'width: 120px' },
      [...words, ...moments].map((modelValue) => h(CarDateField, { modelValue })),
    ),
  )
  const fields = [...document.querySelectorAll('.car-choice .value')]
  expect(fields.map(({ textContent }) => textContent)).toEqual([...words, ...moments.map(() => '2026-12-20')])
  // Lists the fields whose content is wider than their box, so in 120px the long text has to wrap.
  expect(fields.filter(({ scrollWidth, clientWidth }) => scrollWidth > clientWidth)).toEqual([])
})

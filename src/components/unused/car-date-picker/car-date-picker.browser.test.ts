/*
 * Turns the last day of March to February, which has no such day, and checks the value that comes
 * out. 2024 is a leap year, so the 31st falls back to the 29th, and a time of day stays as it was.
 * The picker is cancelled once before that, which must send no input event.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { h } from 'vue'
import { openView } from '@tests/app'
import CarDatePicker from './car-date-picker.vue'

test.each([
  ['date', '2024-03-31', '2024-02-29'],
  ['datetime', '2024-03-31 09:05:00', '2024-02-29 09:05:00'],
] as const)('A %s turned from %s to February reads %s', async (type, value, result) => {
  const input = vi.fn()
  const cancel = vi.fn()
  await openView(() => h(CarDatePicker, { type, value, onInput: input, onCancel: cancel }))
  await page.getByText(value).click()
  await page.getByText('取消').click()
  expect(cancel).toHaveBeenCalledOnce()
  await page.getByText(value).click()
  await page.getByText('02月').click()
  await page.getByText('确定').click()
  await expect.element(page.getByText(result)).toBeVisible()
  expect(input.mock.calls).toEqual([[result]])
})

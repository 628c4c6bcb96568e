/*
 * Mounts two colour fields side by side, one free and one locked on code 20, and checks what they
 * show and which code the free one sends.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { h } from 'vue'
import { openView } from '@tests/app'
import CarColor from './car-color.vue'

test('A tap on a colour shows it at once and sends its code; 多色 has no dot', async () => {
  const change = vi.fn()
  await openView(() => [h(CarColor, { onChange: change }), h(CarColor, { defaultVal: '20', disabled: true })])
  const [field, locked] = document.querySelectorAll('.car-choice')
  expect(locked!.textContent).toContain('多色')
  expect(locked!.querySelector('.dot')).toBeNull()
  // `force` skips the check that the button is enabled, so the tap is tried on the locked field
  // and must open no sheet.
  await page.getByRole('button', { name: '多色' }).click({ force: true })
  await expect.element(page.getByText('车身颜色')).not.toBeInTheDocument()

  await page.getByRole('button', { name: '请选择' }).click()
  await page.getByRole('button', { name: '红色', exact: true }).click()
  await expect.element(page.getByText('车身颜色')).not.toBeVisible()
  expect(field!.querySelector('.value')!.textContent).toContain('红色')
  // The whole list of calls is compared, so a second event for the same tap would fail too.
  expect(change.mock.calls).toEqual([['05']])
})

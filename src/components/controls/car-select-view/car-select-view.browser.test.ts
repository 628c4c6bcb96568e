/*
 * Checks that the row of chips takes texts and objects alike and hands out the index with the
 * item.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { h } from 'vue'
import { openView } from '@tests/app'
import CarSelectView from './car-select-view.vue'

test('A second tap within half a second is dropped', async () => {
  // The clock stands still, so both taps fall into the same moment however slowly the browser
  // runs.
  vi.spyOn(Date, 'now').mockReturnValue(10_000)
  const change = vi.fn()
  const chip = { name: '付款记录' }
  await openView(() => h(CarSelectView<string | typeof chip>, { list: ['收款记录', chip], onChange: change }))
  await page.getByText('付款记录').click()
  await page.getByText('收款记录').click()
  await expect.element(page.getByText('请勿频繁操作')).toBeVisible()
  await expect.element(page.getByRole('radio', { checked: true })).toHaveTextContent('付款记录')
  expect(change.mock.calls).toEqual([[1, chip]])
})

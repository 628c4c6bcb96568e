/*
 * Opens the picker with an empty list and a code map, and checks that the label comes from the map
 * and that the choice can be confirmed and cleared.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { h } from 'vue'
import { openView } from '@tests/app'
import CarPickerSearch from './car-picker-search.vue'

test('The code map serves while the list is empty; three events tell the choice', async () => {
  const told = vi.fn()
  const events = { onInput: told, 'onUpdate:value': told, onChange: told }
  await openView(() => h(CarPickerSearch, { optionsArray: [], options: { a: '工商银行' }, value: 'a', ...events }))
  await page.getByText('工商银行').click()
  await expect.element(page.getByPlaceholder('请输入搜索的关键词')).toBeVisible()
  await page.getByText('确定').click()
  // One mock listens to three events, so a single confirmation makes three calls with the same
  // code.
  await vi.waitFor(() => expect(told.mock.calls).toEqual([['a'], ['a'], ['a']]))
  await page.getByRole('button', { name: '清除' }).click()
  expect(told).toHaveBeenLastCalledWith('')
})

/*
 * Checks that a tap hands out one value or, with `isMultiple`, a list.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { h } from 'vue'
import { openView } from '@tests/app'
import CarSelectGroup from './car-select-group.vue'

const items = [
  { name: '原路退回', value: 'a' },
  { name: '线下退款', value: 'b' },
]

// With `isMultiple` a lone value counts as a list of one, so a tap on b gives a and b. A tap on a
// chosen item takes it out.
test.each([
  ['a', false, '线下退款', 'b'],
  ['a', true, '线下退款', ['a', 'b']],
  [['a', 'b'], true, '原路退回', ['b']],
])('From %j (multiple: %s) a tap on %s gives %j', async (value, isMultiple, name, result) => {
  const input = vi.fn()
  await openView(() => h(CarSelectGroup, { items, value, isMultiple, onInput: input }))
  await page.getByText(name).click()
  expect(input.mock.calls).toEqual([[result]])
})

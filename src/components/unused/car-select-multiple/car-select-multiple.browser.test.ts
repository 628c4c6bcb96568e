/*
 * Checks that the picker reads labels and values from whichever fields of a record the props name.
 * The ids are the positions 0 to 2, so a value of 0 has to count as a real choice.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { h } from 'vue'
import { openView } from '@tests/app'
import CarSelectMultiple from './car-select-multiple.vue'

test('Records of any kind are shown and stored by the fields that are named', async () => {
  const tags = ['白', '黑', '红'].map((tagName, tagId) => ({ tagName, tagId }))
  const change = vi.fn()
  await openView(() =>
    h(CarSelectMultiple, { options: tags, labelKey: 'tagName', valueKey: 'tagId', value: [2], onChange: change }),
  )
  await page.getByRole('button', { name: '红' }).click()
  await page.getByRole('checkbox', { name: '白' }).click()
  await page.getByText('确定').click()
  // The values come in the order of choosing, with the preset 2 before the added 0, whereas the
  // records come in the order of the options.
  expect(change).toHaveBeenCalledExactlyOnceWith([2, 0], [tags[0], tags[2]])
})

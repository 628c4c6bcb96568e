/*
 * Binds CarTabBtn to a ref in both directions and checks that the selection follows the value and
 * that a change is told once, with the tab and its index.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { h, ref } from 'vue'
import { openView } from '@tests/app'
import CarTabBtn from './car-tab-btn.vue'

const tabs = [{ name: '万元' }, { name: '元' }]
const selected = () => page.getByRole('tab', { selected: true })

test('the selected tab follows the value, also as a text, and a tap on it tells nothing', async () => {
  // The text "1" has to select the tab with index 1, just as the number does.
  const value = ref<string | number>('1')
  const change = vi.fn()
  await openView(() =>
    h(CarTabBtn<{ name: string }>, {
      tabs,
      value: value.value,
      onChange: change,
      'onUpdate:value': (index: number) => (value.value = index),
    }),
  )
  await expect.element(selected()).toHaveTextContent('元')
  await selected().click()
  expect(change).not.toHaveBeenCalled()
  await page.getByRole('tab', { name: '万元' }).click()
  expect([value.value, change.mock.calls]).toEqual([0, [[tabs[0], 0]]])
  value.value = 1
  // The anchors are needed because 万元 also contains 元.
  await expect.element(selected()).toHaveTextContent(/^\s*元\s*$/)
})

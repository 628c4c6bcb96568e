/*
 * Checks who decides on the selected tab: a tap selects at once, even though the parent leaves
 * `current` at 1, and a later change of `current` takes over again.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { h, ref } from 'vue'
import { openView } from '@tests/app'
import CarNavTab from './car-nav-tab.vue'

test('a tapped tab is selected at once, and later the one that the page names', async () => {
  const current = ref(1)
  const tapped: number[] = []
  const tabs = [{ name: '待确认', count: 0 }, { name: '已确认', count: 120 }, { name: '退款' }]
  await openView(() =>
    h(CarNavTab<number>, { tabs, current: current.value, onClick: (index: number) => tapped.push(index) }),
  )
  const selected = page.getByRole('tab', { selected: true })
  await expect.element(selected).toHaveTextContent(/已确认\s*120/)
  await page.getByText('待确认').click()
  // The anchors prove that a count of 0 is not drawn beside the name.
  await expect.element(selected).toHaveTextContent(/^\s*待确认\s*$/)
  current.value = 2
  await expect.element(selected).toHaveTextContent('退款')
  // Only the tap was reported; the change made through `current` calls no handler.
  expect(tapped).toEqual([0])
})

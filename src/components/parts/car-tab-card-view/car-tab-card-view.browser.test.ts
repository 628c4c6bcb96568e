/*
 * Checks that CarTabCardView reports a tap on the tab that is already selected, unlike CarTabBtn,
 * and moves its selection by itself: the parent passes just a starting index and never changes it.
 * The arguments come as index first, then tab.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { h } from 'vue'
import { openView } from '@tests/app'
import CarTabCardView from './car-tab-card-view.vue'

test('every tap is told, also one on the selected tab', async () => {
  const tabs = [{ label: 'POS刷卡' }, { label: '现金' }]
  const tabChange = vi.fn()
  await openView(() =>
    h(CarTabCardView<{ label: string }>, { tabs, keyName: 'label', defaultSelectedIndex: 1, onTabChange: tabChange }),
  )
  const selected = page.getByRole('tab', { selected: true })
  await expect.element(selected).toHaveTextContent('现金')
  await selected.click()
  await page.getByText('POS刷卡').click()
  await expect.element(selected).toHaveTextContent('POS刷卡')
  expect(tabChange.mock.calls).toEqual([
    [1, tabs[1]],
    [0, tabs[0]],
  ])
})

/*
 * Checks that the sort menu sends a choice without closing and closes at a touch elsewhere.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { h } from 'vue'
import { openView } from '@tests/app'
import CarSortDropDown from './car-sort-drop-down.vue'

const created = { name: '订单创建时间', value: 'ORD_CREATE' }

test('A choice leaves the menu open, a touch beside it closes it once', async () => {
  const select = vi.fn()
  const close = vi.fn()
  await openView(() =>
    h(CarSortDropDown, {
      isOpen: true,
      sortByClass: [created, { name: '入库时间', value: 'IN' }],
      sortOrderClass: [{ name: '降序', value: 'DESC' }],
      selectedSortBy: 'ORD_CREATE',
      onSelectsortBy: select,
      onClose: close,
    }),
  )
  await expect.element(page.getByRole('menuitemradio', { checked: true })).toHaveTextContent('订单创建时间')
  // This option is already the selected one, and a tap still sends it.
  await page.getByText('订单创建时间').click()
  expect(select.mock.calls).toEqual([[created]])
  // The touch is made by hand on whatever lies at that point; it has to bubble to reach a listener
  // further up.
  document.elementFromPoint(200, 800)!.dispatchEvent(new TouchEvent('touchend', { bubbles: true, cancelable: true }))
  // `isOpen` stays true in this view, so the menu has to go without its owner's help.
  await expect.element(page.getByRole('menu')).not.toBeInTheDocument()
  expect(close).toHaveBeenCalledOnce()
})

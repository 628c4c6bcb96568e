/*
 * Follows the ticks of a cost list while its amounts change, by the record it reports in each
 * change event.
 */
import { h, ref } from 'vue'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import CarSelectItems from './car-select-items.vue'

test('costs that there are can be ticked for outsiders', async () => {
  const items = ref<Record<string, number | undefined>>({
    inventMtFee: 1200,
    inventServFee: 800,
    inventTaxFee: undefined,
  })
  const list = ref<InstanceType<typeof CarSelectItems>>()
  const change = vi.fn()
  await openView(() =>
    h(CarSelectItems, { ref: list, items: items.value, value: { inventMtFee: 1 }, onChange: change }),
  )
  // The value passed in only says which keys are ticked: 1200 comes from the items, not the 1
  // given.
  expect(change).toHaveBeenLastCalledWith({ inventMtFee: 1200 })
  await expect.element(page.getByText('1,200.00')).toBeVisible()
  expect(page.getByText('税费(元)').query()).toBeNull()

  const ticks = page.getByRole('checkbox')
  await ticks.last().click()
  expect(change).toHaveBeenLastCalledWith({ inventMtFee: 1200, inventServFee: 800 })
  items.value = { inventServFee: 900 }
  await expect.element(ticks).toBeChecked()
  list.value!.setSelection(['inventMtFee', 'inventServFee'])
  // inventMtFee has no amount any more, so ticking it adds nothing.
  expect(change).toHaveBeenLastCalledWith({ inventServFee: 900 })

  // Without any cost the heading goes too.
  items.value = {}
  await expect.element(page.getByText('车辆费用')).not.toBeInTheDocument()
})

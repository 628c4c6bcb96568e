/*
 * Takes a flow of type 140 that is still to be audited from the backend's store, opens its page
 * and withdraws it. Afterwards both the page and the stored flow are checked, since either could
 * change without the other.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { flows } from '@backend/core/workflow'
import { openApp } from '@tests/app'
import type { PriceMarkChange } from '@/api/priceMark'
import { navigateTo } from '@/platform/pages'

test('a change of price marks shows both values of each and can be withdrawn', async () => {
  await openApp('/pages/mine/mine')
  const { procInsId, ordTaskId, record } = flows.find(({ type, state }) => type === '140' && state === 'TO_AUDIT')!
  await navigateTo('/pages/common/auditDetail/index', { procInsId, ordTaskId, carId: 'CAR1' })
  const { oldNetworkPrice, networkPrice } = record as PriceMarkChange
  await expect.element(page.getByText(String(oldNetworkPrice))).toBeVisible()
  await expect.element(page.getByText(String(networkPrice))).toBeInTheDocument()

  await page.getByRole('button', { name: '撤销申请' }).click()
  await expect.element(page.getByText('撤销成功')).toBeVisible()
  // Read from the store again by its id, so this sees what the backend holds.
  expect(flows.get(procInsId)!.state).toBe('C')
  await expect.element(page.getByText('变更前标价信息')).not.toBeInTheDocument()
})

/*
 * Opens a purchase from the list and has it approved behind the app's back, then checks that both
 * the purchase page and the list show the new state.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '@tests/app'
import { decideAll } from '@tests/approvals'
import { opens } from '@tests/form'
import { approvals } from '@/dict/approval'
import { navigateBack, navigateTo } from '@/platform/pages'

const waiting = 'JC1013'

test('the list shows what has become of a purchase while it was open', async () => {
  await openApp('/pages/carGroupBuying/list')
  const card = page.getByRole('article').filter({ hasText: waiting })
  await card.click()
  await opens('pages/carGroupBuying/index')
  await expect.element(page.getByRole('button', { name: '取消集采' })).toBeVisible()
  decideAll(approvals.groupPurchase, waiting, 'S')
  // Leaving the purchase page and coming back gives it the occasion to read the purchase again.
  await navigateTo('/pages/mine/mine')
  await navigateBack()
  await expect.element(page.getByRole('button', { name: '去签约' })).toBeVisible()
  await navigateBack()
  await expect.element(card).toHaveTextContent('采购签约中')
})

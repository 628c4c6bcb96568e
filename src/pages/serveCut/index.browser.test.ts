/*
 * Switches the user to another company and checks that the page, the user store and the local
 * storage follow.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '@tests/app'
import { getStorage, setStorage } from '@/platform/storage'
import { useUserStore } from '@/store/user'

test('another company brings its own profile, and no draft of the former', async () => {
  await openApp('/pages/serveCut/index')
  // The draft is planted before the switch; its content doesn't matter, only that it is gone
  // afterwards.
  setStorage('procurement-form', { data: {}, timestamp: 0 })
  const company = (name: RegExp) => page.getByRole('button', { name })
  await expect.element(company(/安行名车/)).toHaveAttribute('aria-current', 'true')
  await company(/顺驰二手车/).click()
  await expect.element(page.getByText('切换成功')).toBeVisible()
  await expect.element(page.getByText('顺驰二手车', { exact: true })).toBeVisible()
  expect(useUserStore()).toMatchObject({ compId: 'C1002', productCode: 'STD' })
  expect(getStorage('procurement-form')).toBeUndefined()
})

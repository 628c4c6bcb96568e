import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { users } from '@backend/sample/people'
import { openApp } from '@tests/app'
import { navigateTo } from '@/platform/pages'

test('the switch shows what the back end keeps and saves a change', async () => {
  await openApp('/pages/user/notifySetting/notifySetting')
  const spoken = page.getByRole('switch', { name: '语音播报通知' })
  await expect.element(spoken).toBeChecked()
  await spoken.click()
  await vi.waitFor(() => expect(users.get('U1')!.ringSwitch?.configValue).toBe('N'))
  await navigateTo('/pages/user/notifySetting/notifySetting')
  await expect.element(spoken).not.toBeChecked()
})

/*
 * Browser tests of the switch for spoken notifications, checked both on the page and in the sample
 * back end. The second test slows down the calls to show that the order of the taps decides, not
 * the order in which requests get through.
 */
import { nextTick } from 'vue'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { users } from '@backend/sample/people'
import { openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { navigateTo } from '@/platform/pages'

test('the switch shows what the back end keeps and saves a change', async () => {
  await openApp('/pages/user/notifySetting/notifySetting')
  const spoken = page.getByRole('switch', { name: '语音播报通知' })
  await expect.element(spoken).toBeChecked()
  await spoken.click()
  // The click returns before the change is saved, and the page opened next must find the saved
  // value.
  await vi.waitFor(() => expect(users.get('U1')!.ringSwitch?.configValue).toBe('N'))
  await navigateTo('/pages/user/notifySetting/notifySetting')
  await expect.element(spoken).not.toBeChecked()
})

test('of quick taps the last one counts, however slow the first is', async () => {
  await openApp('/pages/user/notifySetting/notifySetting')
  const spoken = page.getByRole('switch', { name: '语音播报通知' })
  await expect.element(spoken).toBeChecked()
  // Calls left from the opening would otherwise use up the delays meant for the two taps.
  await callsDone()
  const { fetch } = window
  let delay = 200
  vi.spyOn(window, 'fetch').mockImplementation(async (...request) => {
    // The first call waits 100 ms and the second 0 ms, so if both were sent at once the earlier
    // "off" would arrive last and win.
    await new Promise((resolve) => setTimeout(resolve, (delay -= 100)))
    return fetch(...request)
  })
  for (const _ of ['off', 'on']) {
    ;(spoken.element() as HTMLElement).click()
    // Lets Vue apply the first tap before the second one toggles the switch again.
    await nextTick()
  }
  // Outlasts the 100 ms of the slower call, so a late "off" would have shown by now.
  await new Promise((resolve) => setTimeout(resolve, 300))
  await expect.element(spoken).toBeChecked()
  expect(users.get('U1')!.ringSwitch?.configValue).toBe('Y')
})

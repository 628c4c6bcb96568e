/*
 * Starts the app while the request for the profile fails, then lets it pass and tries again.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '@tests/app'

test('a start without a network says so and can be tried again', async () => {
  const { fetch } = window
  let online = false
  // Other requests go through. The real fetch was taken before the spy, or the mock would call
  // itself.
  vi.spyOn(window, 'fetch').mockImplementation((input, init) =>
    online || !String(input).includes('userCompInfoQuery')
      ? fetch(input, init)
      : Promise.reject(new TypeError('offline')),
  )
  await openApp('/pages/index')
  await expect.element(page.getByText('加载失败')).toBeVisible()
  online = true
  await page.getByRole('button', { name: '重新加载' }).click()
  await expect.element(page.getByRole('heading', { name: '安行名车' })).toBeVisible()
})

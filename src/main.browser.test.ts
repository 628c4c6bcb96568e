/*
 * Runs the real entry module in a browser, with a session stored beforehand.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openSession } from '@backend/core/sessions'
import { users } from '@backend/sample/people'
import { setStorage } from './platform/storage'

test('whoever opens the app at a page above home is known there', async () => {
  const { token, mngToken } = openSession(users.get('U2')!)
  setStorage('login_status', token)
  setStorage('login_token', mngToken)
  history.pushState(null, '', '/pages/mine/mine')
  document.body.append(Object.assign(document.createElement('div'), { id: 'app' }))
  // `main` opens the app as soon as it is imported, so session, address and `#app` must be in
  // place first.
  await import('./main')
  await expect.element(page.getByRole('heading', { name: '王一帆' })).toBeVisible()
})

/*
 * Browser test of the request to delete an account: a reason is required, the back end keeps it,
 * and the session goes on.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { users } from '@backend/sample/people'
import { openApp } from '@tests/app'
import { hasSession } from '@/store/session'

test('deletion is asked for with a reason, and the user stays signed in', async () => {
  await openApp('/pages/user/logout/index')
  const send = page.getByRole('button', { name: '提交' })
  // Sent with nothing typed yet, which must bring up the message instead of a request.
  await send.click()
  await expect.element(page.getByText('请输入账号注销原因')).toBeVisible()
  await page.getByRole('textbox').fill('公司停业')
  await send.click()
  await expect.element(page.getByText('注销申请已提交')).toBeVisible()
  await expect.element(page.getByRole('heading', { name: '安行名车' })).toBeVisible()
  expect(users.get('U1')!.leaving).toBe('公司停业')
  expect(hasSession()).toBe(true)
})

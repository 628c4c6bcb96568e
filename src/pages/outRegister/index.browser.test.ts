/*
 * Follows an invited user through registration, from the inviter's name in the query to the offer
 * of the app. The first tap on the button must be refused because the agreement isn't ticked yet;
 * the second goes through.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { users } from '@backend/sample/people'
import { openApp } from '@tests/app'

test('an invited user registers and is offered the app', async () => {
  await openApp('/pages/outRegister/index?userId=U3&nickName=沈佳', { as: null })
  await expect.element(page.getByText('【沈佳】邀请您注册Trelvo')).toBeVisible()
  await page.getByPlaceholder('请输入手机号码').fill('13800000009')
  await page.getByPlaceholder('请输入验证码').fill('123456')
  const register = page.getByRole('button', { name: '立即注册' })
  await register.click()
  await expect.element(page.getByText('请阅读并勾选协议')).toBeVisible()
  await page.getByText('我已阅读并同意').click()
  await register.click()
  await expect.element(page.getByRole('button', { name: '立刻下载' })).toBeVisible()
  await expect.element(page.getByPlaceholder('请输入手机号码')).toHaveValue('')
  // The new user is looked up as the last of users, so nothing else may add one after the
  // registration.
  expect([...users.values()].at(-1)).toMatchObject({ phone: '13800000009', compIds: ['C1002'] })
})

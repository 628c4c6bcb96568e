import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '@tests/app'

const signIn = () => page.getByRole('button', { name: /^登\s+录$/ })

test('a user signs in by password and lands on the home page', async () => {
  await openApp('/', { as: null })
  await page.getByText('密码登录').click()
  await page.getByPlaceholder('请输入手机号').fill('13800000001')
  await page.getByPlaceholder('请输入您的密码').fill('Trelvo123')
  await signIn().click()
  await expect.element(page.getByText('请阅读并勾选协议')).toBeVisible()
  await page.getByText('我已阅读并同意').click()
  await signIn().click()
  await expect.element(page.getByText('安行名车')).toBeVisible()
  await expect.element(page.getByRole('button', { name: '车辆采购' })).toBeVisible()
})

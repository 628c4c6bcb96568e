import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { users } from '@backend/sample/people'
import { openApp } from '@tests/app'
import { getStorage } from '@/platform/storage'
import { setView } from '@/platform/pages/views'
import { topPage } from '@/platform/pages'

const signIn = () => page.getByRole('button', { name: /^登\s+录$/ }).click()

async function fillIn(phone: string, code: string) {
  await page.getByPlaceholder('请输入手机号').fill(phone)
  await page.getByPlaceholder('请输入验证码').fill(code)
}

test('a user signs in by password and lands on the home page', async () => {
  await openApp('/', { as: null })
  await page.getByText('密码登录').click()
  await page.getByPlaceholder('请输入手机号').fill('13800000001')
  await page.getByPlaceholder('请输入您的密码').fill('trelvo')
  await page.getByText('我已阅读并同意').click()
  await signIn()
  await expect.element(page.getByText('手机号或密码错误')).toBeVisible()
  await page.getByPlaceholder('请输入您的密码').fill('Trelvo123')
  await signIn()
  await expect.element(page.getByText('安行名车')).toBeVisible()
  await expect.element(page.getByRole('button', { name: '车辆采购' })).toBeVisible()
})

test('what is missing is told in order, before anything is sent', async () => {
  await openApp('/pages/login/index', { as: null })
  const sent = vi.spyOn(window, 'fetch')
  await fillIn('12800000001', '12345')
  await signIn()
  await expect.element(page.getByText('请阅读并勾选协议')).toBeVisible()
  await page.getByText('我已阅读并同意').click()
  await signIn()
  await expect.element(page.getByText('请输入6位验证码')).toBeVisible()
  await fillIn('12800000001', '123456')
  await signIn()
  await expect.element(page.getByText('请输入正确手机号码')).toBeVisible()
  expect(sent).not.toHaveBeenCalled()
})

test('an SMS code is requested once a minute', async () => {
  await openApp('/pages/login/index', { as: null })
  await page.getByPlaceholder('请输入手机号').fill('13800000001')
  await page.getByRole('button', { name: '获取验证码' }).click()
  await expect.element(page.getByRole('button', { name: /^\d\ds$/ })).toBeDisabled()
})

test.each([
  ['a first password', { password: undefined, risky: true }, 'pages/user/register/register', { phone: '13800000002' }],
  ['a second proof', { risky: true }, 'pages/login/verifyLogin', { phone: '13800000002', riskType: 'PW' }],
])('a sign-in that needs %s goes there, and is no session yet', async (_, user, route, query) => {
  setView(route, { render: () => '下一步' })
  await openApp('/', { as: null })
  Object.assign(users.get('U2')!, user)
  await fillIn('13800000002', '123456')
  await page.getByText('我已阅读并同意').click()
  await signIn()
  await expect.element(page.getByText('下一步')).toBeVisible()
  expect(topPage.value).toMatchObject({ route: { route }, query })
  expect(getStorage('login_unfinished')).toBe(true)
})

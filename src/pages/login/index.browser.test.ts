/*
 * Drives the login page in a real browser, by password, by SMS code and by WeChat, and checks both
 * what the user reads and what is left in the session, the storage and the sample users. Each test
 * opens the app signed out. signInAs alters the sample buyer before signing in, so that the extra
 * steps after a login, setting a password or proving it again, can be reached.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { samplePassword, users, type User } from '@backend/sample/people'
import { openApp } from '@tests/app'
import { weixin } from '@/platform/weixin'
import { getStorage, setStorage } from '@/platform/storage'
import { hasSession } from '@/store/session'

/**
 * The pattern demands white space between the two characters, so it does not match the button
 * named plainly '登录' that the risky sign-in shows.
 */
const signIn = () => page.getByRole('button', { name: /^登\s+录$/ }).click()

async function fillIn(phone: string, code: string) {
  await page.getByPlaceholder('请输入手机号').fill(phone)
  await page.getByPlaceholder('请输入验证码').fill(code)
}

test('a user signs in by password and lands on the home page', async () => {
  await openApp('/', { as: null })
  await page.getByText('密码登录').click()
  await page.getByPlaceholder('请输入手机号').fill('13800000001')
  // The first password is wrong, so the same form has to recover from a refusal: correcting that
  // one field and pressing again is enough.
  await page.getByPlaceholder('请输入您的密码').fill('trelvo')
  await page.getByText('我已阅读并同意').click()
  await signIn()
  await expect.element(page.getByText('手机号或密码错误')).toBeVisible()
  await page.getByPlaceholder('请输入您的密码').fill('Trelvo123')
  await signIn()
  await expect.element(page.getByRole('heading', { name: '安行名车' })).toBeVisible()
  await expect.element(page.getByRole('button', { name: '车辆采购' })).toBeVisible()
})

test('what is missing is told in order, before anything is sent', async () => {
  await openApp('/pages/login/index', { as: null })
  // The spy lets requests through and just records them, so the page works as usual while the last
  // line can prove that no login was sent.
  const sent = vi.spyOn(window, 'fetch')
  // Two things are wrong at once, a phone that starts with 128 and a code of five digits, besides
  // the unticked agreement. Mending one fault per round shows the order: agreement, then code,
  // then phone.
  await fillIn('12800000001', '12345')
  await signIn()
  await expect.element(page.getByText('请阅读并勾选协议')).toBeVisible()
  await page.getByText('我已阅读并同意').click()
  await signIn()
  await expect.element(page.getByText('请输入6位验证码')).toBeVisible()
  await fillIn('12800000001', '123456')
  await signIn()
  await expect.element(page.getByText('请输入正确手机号码')).toBeVisible()
  expect(sent).not.toHaveBeenCalledWith(expect.stringContaining('/cus/login'), expect.anything())
})

test('an SMS code is requested once a minute', async () => {
  await openApp('/pages/login/index', { as: null })
  await page.getByPlaceholder('请输入手机号').fill('13800000001')
  await page.getByRole('button', { name: '获取验证码' }).click()
  // Two digits before the 's' match a countdown such as 59s, and the button stays disabled while
  // it runs.
  await expect.element(page.getByRole('button', { name: /^\d\ds$/ })).toBeDisabled()
})

/** Signs in by SMS code as the buyer, whose record has been changed. */
async function signInAs(changes: Partial<User>) {
  await openApp('/', { as: null })
  // The record is changed before the code is sent, so that the login already meets the changed
  // user.
  Object.assign(users.get('U2')!, changes)
  await fillIn('13800000002', '123456')
  await page.getByText('我已阅读并同意').click()
  await signIn()
}

const home = () => expect.element(page.getByRole('button', { name: '车辆采购' })).toBeVisible()

test('a user without a password sets one before anything else', async () => {
  // The user is both without a password and risky. Setting the password leads straight home, with
  // no second proof asked for.
  await signInAs({ password: undefined, risky: true })
  await expect.element(page.getByText('请您在首次登录后设置密码')).toBeVisible()
  // The login has been accepted but no session may exist yet, or the user could skip this step.
  expect(hasSession()).toBe(false)
  const enter = async (first: string, second: string) => {
    await page.getByPlaceholder('请输入8-16位字母和数字').fill(first)
    await page.getByPlaceholder('请再次输入密码').fill(second)
    await page.getByRole('button', { name: /^确\s+定$/ }).click()
  }
  // Eight characters satisfy the length, but digits alone are refused for want of a letter.
  await enter('12345678', '12345678')
  await expect.element(page.getByText('请输入8-16位包含数字字母密码')).toBeVisible()
  await enter('Trelvo123', 'Trelvo124')
  await expect.element(page.getByText('两次密码不一致')).toBeVisible()
  await enter('Trelvo123', 'Trelvo123')
  await home()
  expect(users.get('U2')!.password).toBe(samplePassword)
})

test('a risky sign-in is proved once more, and only then the former drafts go', async () => {
  await signInAs({ risky: true })
  // The draft is stored between the login and its proof, so it stands for work left by whoever
  // used the device before.
  setStorage('procurement-form', { data: {}, timestamp: 0 })
  const prove = page.getByRole('button', { name: '登录', exact: true })
  await prove.click()
  await expect.element(page.getByText('请输入密码')).toBeVisible()
  await page.getByPlaceholder('请输入用户登录密码').fill('Trelvo124')
  await prove.click()
  await expect.element(page.getByText('手机号或密码错误')).toBeVisible()
  expect(hasSession()).toBe(false)
  // A failed proof must leave the draft alone; it goes once the right password has been given.
  expect(getStorage('procurement-form')).toBeDefined()
  await page.getByPlaceholder('请输入用户登录密码').fill('Trelvo123')
  await prove.click()
  await home()
  expect(hasSession()).toBe(true)
  expect(getStorage('procurement-form')).toBeUndefined()
})

test('a WeChat account is bound to a phone, which may be new', async () => {
  // Both calls to WeChat are replaced, since the test browser has no such app; the code that is
  // returned also serves as the account's identity in the last check.
  vi.spyOn(weixin, 'isInstalled').mockResolvedValue(true)
  vi.spyOn(weixin, 'code').mockResolvedValue('一帆的微信')
  await openApp('/', { as: null })
  await page.getByText('我已阅读并同意').click()
  await page.getByRole('button', { name: '微信登录' }).click()
  const field = (name: string) => page.getByRole('textbox', { name })
  await expect.element(page.getByText('绑定已注册的手机号')).toBeVisible()
  // A code typed without having been requested is turned down, even though it has six digits.
  await field('请输入验证码').fill('123456')
  await field('请输入手机号').fill('13800000009')
  await page.getByRole('button', { name: '绑定微信并登录' }).click()
  await expect.element(page.getByText('请获取验证码')).toBeVisible()

  await page.getByRole('button', { name: '获取验证码' }).click()
  await field('请输入8-16位字母和数字').fill('Trelvo123')
  await page.getByRole('button', { name: '注册并绑定微信' }).click()
  await home()
  // The new user is expected as the last of the sample users, with phone, WeChat account and
  // password together in one record.
  expect([...users.values()].at(-1)).toMatchObject({
    phone: '13800000009',
    weixin: '一帆的微信',
    password: samplePassword,
  })
})

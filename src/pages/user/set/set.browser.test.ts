/*
 * Browser tests of the account settings: phone, password, WeChat binding and signing out. Each
 * test works through the forms as a user would, then compares the sample back end or the storage
 * with what the page said. Most run as the buyer, whose record in the back end is U2.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { samplePassword, users } from '@backend/sample/people'
import { openApp } from '@tests/app'
import { nextTap, opens } from '@tests/form'
import { weixin } from '@/platform/weixin'
import { getStorage, setStorage } from '@/platform/storage'
import { topPage } from '@/platform/pages'
import { request } from '@/utils/request'

/**
 * The exact name keeps out buttons that merely contain the word.
 */
const tap = (name: string) => page.getByRole('button', { name, exact: true }).click()
const fill = (placeholder: string, text: string) => page.getByPlaceholder(placeholder, { exact: true }).fill(text)
const says = (text: string) => expect.element(page.getByText(text)).toBeVisible()
/** A page's file is fetched when it is first opened. */
const home = () => opens('pages/index/index')

test('the phone changes in two steps, and the way back skips the first', async () => {
  await openApp('/pages/user/set/set', { as: 'buyer' })
  await page.getByText('更换手机号').click()
  await fill('请输入手机号', '13800000001')
  await tap('确认')
  await says('请输入正确的手机号和验证码')
  // The field left empty is marked by the colour of its placeholder, which only the computed style
  // of the pseudo-element reveals.
  const missing = page.getByPlaceholder('请输入验证码').element()
  expect(getComputedStyle(missing, '::placeholder').color).toBe('rgb(255, 77, 79)')
  await fill('请输入验证码', '123456')
  await tap('确认')
  await says('手机号与当前账户不一致')
  // The code typed before is still in its field, so correcting the number is enough to go on.
  await fill('请输入手机号', '13800000002')
  await tap('确认')
  await fill('请输入新手机号', '13800000099')
  // Two pages came before this one, but only one lies below: the first step gave up its place, so
  // going back leads past it.
  expect(topPage.value?.below.length).toBe(1)
  await fill('请输入验证码', '123456')
  await tap('确认')
  await says('重置成功')
  await home()
  expect(users.get('U2')!.phone).toBe('13800000099')
})

test('a changed password keeps the user signed in, with his drafts', async () => {
  await openApp('/pages/user/set/password', { as: 'buyer' })
  // A draft to be found again at the end, as proof that changing the password does not clear the
  // storage.
  setStorage('procurement-form', { data: {}, timestamp: 0 })
  const change = async (current: string, next: string, again = next) => {
    // All three fields share one placeholder, so they are told apart by position: current, new,
    // repeated.
    const fields = page.getByPlaceholder('请输入8-16位字母和数字')
    for (const [row, text] of [current, next, again].entries()) await fields.nth(row).fill(text)
    await tap('确认')
  }
  // "12345678" has no letters and also differs from its repetition; the message about the format
  // comes first.
  await change('Trelvo123', '12345678', '1234')
  await says('请输入正确格式的密码')
  // "Chuxing88" meets the format, which leaves the differing repetition as the only fault.
  await change('Trelvo123', 'Chuxing88', 'Chuxing89')
  await says('两次密码输入不一致')
  await change('', 'Chuxing88')
  await says('旧密码错误')
  await change('Trelvo123', 'Chuxing88')
  await says('修改成功')
  await home()
  expect(users.get('U2')!.password).not.toBe(samplePassword)
  expect(getStorage('procurement-form')).toBeDefined()
  // The storage alone would not show it, so a real request proves that the back end still accepts
  // the session.
  await expect(request('POST', '/kvrs/cus/userCompInfoQuery')).resolves.toMatchObject({ code: '000000' })
})

test('a forgotten password is set anew by a code', async () => {
  await openApp('/pages/user/set/forgetPassword', { as: 'buyer' })
  // Moves the stored password away from the sample one, or the last check would hold without any
  // change.
  users.get('U2')!.password = 'forgotten'
  await fill('请输入手机号', '13800000002')
  await fill('8-16位字母和数字', 'Trelvo123')
  await tap('确认')
  await says('请输入正确的手机号,密码和验证码')
  await fill('请输入验证码', '123456')
  await tap('确认')
  await home()
  expect(users.get('U2')!.password).toBe(samplePassword)
})

test('a WeChat account is bound and released', async () => {
  // Both stubs are set before the app opens, so the settings page finds WeChat installed from the
  // start.
  vi.spyOn(weixin, 'isInstalled').mockResolvedValue(true)
  // The sample back end gives this code back as the name of the bound account.
  vi.spyOn(weixin, 'code').mockResolvedValue('一帆')
  await openApp('/pages/user/set/set')
  await says('微信绑定(未绑定)')
  await tap('绑定')
  await says('微信绑定(已绑定:一帆)')
  await nextTap()
  await tap('解绑')
  await tap('确定')
  await says('微信绑定(未绑定)')
})

test('signing out asks first', async () => {
  await openApp('/pages/user/set/set')
  await tap('安全退出')
  await tap('取消')
  // Cancelling must leave the login in place; the same dialog is then confirmed.
  expect(getStorage('login_status')).toBeDefined()
  await tap('安全退出')
  await tap('确定')
  await says('欢迎登录Trelvo')
})

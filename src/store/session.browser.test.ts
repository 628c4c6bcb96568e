/*
 * Drives the opened app against the sample back end and checks what the session and the user store
 * keep or drop when a profile loads, a user signs out, a session expires or a sign-in is only half
 * done. The tests replace single answers or the whole `fetch`, act, and then look at the stores,
 * the storage and the page. Many checks poll, because menu, further permissions and configuration
 * arrive after `getUserInfo` has resolved.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { answerInstead, changeUser, openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { users } from '@backend/sample/people'
import { getInfoMngApp, queryConfigList } from '@/api/company'
import { orNothing } from '@/api/refusal'
import { getStorage, setStorage } from '@/platform/storage'
import { beginSession, CarLogout, finishSession, hasSession } from './session'
import { useMsgCountStore } from './msgCount'
import { useUserStore } from './user'

test('the profile brings menu, both permission lists and the configuration', async () => {
  await openApp('/pages/index/index', { as: 'buyer' })
  const user = useUserStore()
  // This code comes with the later answer of `getInfoMngApp`, the one below with the profile
  // itself, so waiting for this one covers both.
  await vi.waitFor(() => expect(user.permissions).toContain('ordDtPurchase:paySingle'))
  expect(user.permissions).toContain('car:info:edit')
  expect(user).toMatchObject({ productCode: 'PRO', carUserId: 'U2', compConfig: { POS_RECEIVE_LIMIT: '50000' } })
  expect(user.menuList[0]).toMatchObject({ meta: { title: '车辆采购' } })
  expect(getStorage('profile:carUserId')).toBe('U2')
})

test('what one back end grants stays until it has answered', async () => {
  await openApp('/pages/index/index', { as: 'buyer' })
  const user = useUserStore()
  const mayPay = () => user.permissions.includes('ordDtPurchase:paySingle')
  await vi.waitFor(() => expect(mayPay()).toBe(true))
  answerInstead(getInfoMngApp, () => refuse('系统繁忙'))
  await user.getUserInfo()
  // `getUserInfo` doesn't wait for the refused call. Checked too early, the permission would still
  // be there whatever the refusal did.
  await callsDone()
  expect(mayPay()).toBe(true)
  // An answer without `permissions` counts as an empty list and takes the codes away, whereas a
  // refusal leaves the former list in place.
  answerInstead(getInfoMngApp, () => ({}))
  await user.getUserInfo()
  await vi.waitFor(() => expect(mayPay()).toBe(false))
  expect(user.permissions).toContain('car:info:edit')
})

test('signing out leaves nothing of the user, also without a network', async () => {
  await openApp('/pages/index/index')
  setStorage('procurement-form', { data: {}, timestamp: 0 })
  await vi.waitFor(() => expect(useMsgCountStore().counts.msg).toBeGreaterThan(0))
  // The sign-out call fails too, yet `CarLogout` doesn't await it and clears the phone regardless.
  vi.spyOn(window, 'fetch').mockRejectedValue(new TypeError('offline'))
  await CarLogout()
  vi.restoreAllMocks()
  await expect.element(page.getByText('您已退出登录,请重新登录')).toBeVisible()
  await expect.element(page.getByText('欢迎登录Trelvo')).toBeVisible()
  expect(useUserStore().compName).toBe('')
  expect(useMsgCountStore().counts.msg).toBe(0)
  // The update flag tells of the app, not of the user, so it may stay.
  expect(Object.keys(localStorage).filter((key) => key !== 'trelvo:IS_UPDATE')).toEqual([])
})

test('a half filled form waits for whoever left it when the session ended', async () => {
  await openApp('/pages/index/index')
  setStorage('procurement-form', { data: {}, timestamp: 0 })
  // An ordinary call meets the expired session. The real `fetch` is back before anyone signs in
  // again.
  vi.spyOn(window, 'fetch').mockResolvedValue(Response.json({ code: '401', msg: '登录已过期' }))
  await orNothing(queryConfigList())
  vi.restoreAllMocks()
  await expect.element(page.getByText('欢迎登录Trelvo')).toBeVisible()
  const signIn = async (as: 'manager' | 'buyer', carUserId: string) => {
    // `getUserInfo` calls `keepCopiesOf` before it sets `carUserId`, so the form is read only
    // after that call.
    await changeUser(as)
    await vi.waitFor(() => expect(useUserStore().carUserId).toBe(carUserId))
    return getStorage('procurement-form')
  }
  // U1, who left the form, has to come first: after the sign-in of U2 it is gone for both.
  expect(await signIn('manager', 'U1')).toBeDefined()
  expect(await signIn('buyer', 'U2')).toBeUndefined()
})

test('a sign-in that waits for its second proof is no session', async () => {
  await openApp('/', { as: null })
  beginSession({ token: 'a', mngToken: 'b' })
  expect(hasSession()).toBe(false)
  await finishSession({ token: 'c', mngToken: '' })
  // The empty `mngToken` falls back to the stored 'b', which `finishSession` reads before it
  // clears the storage.
  expect(getStorage('login_token')).toBe('b')
  beginSession({ token: 'd' })
  // `beginSession` removes both former tokens first, so 'b' doesn't survive a reply that brings
  // only 'd'.
  expect(getStorage('login_token')).toBeUndefined()
  await expect.element(page.getByText('欢迎登录Trelvo')).toBeVisible()
})

test('a menu without entries replaces the old one', async () => {
  await openApp('/pages/index/index')
  const user = useUserStore()
  await vi.waitFor(() => expect(user.menuList.length).toBeGreaterThan(5))
  users.get('U1')!.permissions = []
  // Taken before the spy replaces it, so that calls other than the menu's still go through and
  // don't end up in the spy again.
  const { fetch } = window
  vi.spyOn(window, 'fetch').mockImplementation((input, init) =>
    String(input).includes('getRouters')
      ? Promise.resolve(Response.json({ code: '000000', data: [] }))
      : fetch(input, init),
  )
  await user.getUserInfo()
  await vi.waitFor(() => expect(user.menuList).toEqual([]))
})

/*
 * Checks the settings page: which rows each kind of user sees, where the certification row leads,
 * how failed requests are made good, and how the update check is locked. The answers of the back
 * end are replaced per test, mostly before the app opens, since the page asks as soon as it is
 * shown. Rows are compared by their titles in the order of the page.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { answerInstead, openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { tap } from '@tests/form'
import { compBindList, queryConfigList } from '@/api/company'
import { UsrInfoQry } from '@/api/qualification'
import { topPage } from '@/platform/pages'
import { setView } from '@/platform/pages/views'
import { setStorage } from '@/platform/storage'
import { useUserStore } from '@/store/user'

/**
 * Reads titles from elements under `.shown` only, and afresh at each call, so it can be polled.
 */
const titles = () => [...document.querySelectorAll('.shown .van-cell__title')].map((row) => row.textContent!.trim())
const always = ['帮助中心', '联系我们', '关于我们', '检查更新']

beforeEach(() => setView('pages/qualityCer/index', () => '认证页'))

test.each([
  {
    as: 'manager' as const,
    rows: ['账号授权', '发票开具', '资质认证(已认证)', '安全设置', '通知设置', '分享设置', '服务切换'],
  },
  { as: 'buyer' as const, rows: ['资质认证(已认证)', '安全设置', '通知设置'] },
  { as: 'standard' as const, rows: ['账号授权', '发票开具', '安全设置', '通知设置', '分享设置'] },
])('the $as sees what concerns him', async ({ as, rows }) => {
  answerInstead(UsrInfoQry, () => ({ authStatus: '2', incomeStatus: '01' }))
  await openApp('/pages/mine/mine', { as })
  await expect.element(page.getByText('关于我们')).toBeVisible()
  // The rows depend on answers that arrive later, so the whole list is compared again until it
  // fits, order included.
  await vi.waitFor(() => expect(titles()).toEqual([...rows, ...always]))
})

// `leads` is the query the certification page must open with; undefined means that a message
// appears instead of the page.
test.each([
  { authStatus: '0', title: '资质认证(未认证)', leads: {} },
  { authStatus: '1', title: '资质认证(认证中)', leads: undefined },
  { authStatus: '2', title: '资质认证(已认证)', leads: { authStatus: '2' } },
  { authStatus: '3', title: '资质认证(认证回退)', leads: {} },
])('$title', async ({ authStatus, title, leads }) => {
  answerInstead(UsrInfoQry, () => ({ authStatus, incomeStatus: '' }))
  await openApp('/pages/mine/mine')
  await page.getByText(title).click()
  if (leads) {
    await expect.element(page.getByText('认证页')).toBeVisible()
    expect(topPage.value!.query).toEqual(leads)
  } else await expect.element(page.getByText('资质认证中，请等待审核结果')).toBeVisible()
})

test('what could not be asked is asked again on the way back', async () => {
  // The answers read these flags at each call, so switching them later lets the next request
  // succeed.
  const isBusy = { settings: true, companies: true }
  answerInstead(queryConfigList, () =>
    isBusy.settings ? refuse('系统繁忙') : [{ typNm: 'PAYEE_TYPE', configVal: '1' }],
  )
  answerInstead(compBindList, () =>
    isBusy.companies ? refuse('系统繁忙') : { mercCompRspVoList: [{ compId: 'A' }, { compId: 'B' }] as never },
  )
  await openApp('/pages/index/index')
  await tap('我的')
  await expect.element(page.getByText('关于我们')).toBeVisible()
  // Without waiting for the refused calls, the missing row would prove nothing: it might just not
  // have arrived yet.
  await callsDone()
  expect(titles()).not.toContain('服务切换')
  isBusy.settings = isBusy.companies = false
  await tap('首页')
  // Showing the home page again must be enough to fetch the settings; two companies then bring the
  // switch row.
  await expect.poll(() => useUserStore().compConfig).toEqual({ PAYEE_TYPE: '1' })
  await tap('我的')
  await expect.poll(titles).toContain('服务切换')
})

test('the about page keeps its update check locked for a while, also when nothing is new', async () => {
  await openApp('/pages/mine/mine')
  // Stored after the page has opened; the hint 有新版本 is looked for on coming back to it.
  setStorage('IS_UPDATE', 'Y')
  await page.getByText('关于我们').click()
  await expect.element(page.getByText('版本信息')).toBeVisible()
  const check = page.getByRole('button', { name: '检查更新' })
  await check.click()
  await expect.element(page.getByText('已是最新版本')).toBeVisible()
  // The message lies over the row for a moment.
  ;(check.element() as HTMLElement).click()
  await expect.element(page.getByText('系统正在下载更新，请勿频繁点击')).toBeVisible()
  history.back()
  await expect.element(page.getByText('有新版本')).toBeVisible()
})

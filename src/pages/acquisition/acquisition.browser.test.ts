/*
 * Tests the list of customers and the page of a single one against the leads of the test back end.
 * The first two tests change a lead, by a call or by a remark, and check both the page and what is
 * stored. The last one replaces the list with a made-up one to check the bar of initial letters.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { leads } from '@backend/shares/leads'
import { answerInstead, openApp } from '@tests/app'
import { opens, row, tap, type } from '@tests/form'
import { updateUser, userList } from '@/api/share'
import { navigateBack } from '@/platform/pages'

const list = 'pages/acquisition/index'
const detail = 'pages/acquisition/userDetail'
/**
 * Looked up anew at each call, because a lead that has been contacted gets the state 02 and no
 * longer fits.
 */
const waiting = () => [...leads.values()].find(({ compId, flowerSts }) => compId === 'C1001' && flowerSts === '01')!
const customer = (name: string) => page.getByRole('button', { name })
const tab = (name: string) => page.getByRole('tab', { name })

test('a customer who is called has been contacted, and keeps the remark that is being typed', async () => {
  // Keeps the browser from really opening the tel: address, and records it.
  const call = vi.spyOn(window, 'open').mockReturnValue(null)
  await openApp(`/${list}`)
  const { userId, userName, phone } = waiting()
  await tab('待跟进').click()
  await customer(userName).click()
  await opens(detail)

  // Typed but not saved yet, so the change of state that follows the call must not overwrite it.
  await type('客户备注', '周六来看车')
  await tap('拨打电话')
  expect(call).toHaveBeenCalledWith(`tel:${phone}`, '_self')
  await expect.element(row('跟进状态')).toHaveTextContent('已联系')
  await tap('保存')
  await expect.element(page.getByText('保存成功')).toBeVisible()
  expect(leads.get(userId)).toMatchObject({ userRemark: '周六来看车', flowerSts: '02' })

  await navigateBack()
  await expect.element(customer(userName)).not.toBeInTheDocument()
  await tab('已联系').click()
  await expect.element(customer(userName)).toBeVisible()
})

test('a remark that a colleague has written meanwhile is not deleted', async () => {
  const lead = waiting()
  const { userId } = lead
  const remark = row('客户备注').getByRole('textbox')
  await openApp(`/${detail}?userId=${userId}`)
  await expect.element(remark).toHaveValue(lead.userRemark ?? '')
  // Goes past the page, which still holds the former remark when it saves.
  await updateUser({ ...lead, userRemark: '预算 20 万' })
  await tap('保存')
  await expect.element(page.getByText('客户备注已有变化，请在最新内容上修改')).toBeVisible()
  await expect.element(remark).toHaveValue('预算 20 万')
  // What he has stored himself is no news to him.
  for (const text of ['预算 20 万，周六来', '预算 20 万，周日来']) {
    await type('客户备注', text)
    await tap('保存')
    // The second round fails if the page still compares with the remark it had loaded and not with
    // the one it stored last.
    await expect.poll(() => leads.get(userId)!.userRemark).toBe(text)
  }
})

test('letters keep the order in which they come, and lead to their customers', async () => {
  // Names are letter plus index: C0, A1, B2, then one without a letter and forty more that repeat
  // A and C.
  const content = [...'CAB', '', ...'AC'.repeat(20)].map((nameFirstLetter, index) => ({
    userId: String(index),
    userName: `${nameFirstLetter}${index}`,
    carMercNo: 'C1001',
    nameFirstLetter,
    flowerSts: '01',
  }))
  answerInstead(userList, () => ({ content, totalElements: 1200 }))
  await openApp(`/${list}`)
  await expect.element(page.getByText('共找到1200个')).toBeVisible()
  const letters = page.getByRole('navigation', { name: '首字母' }).getByRole('button')
  // Repeated letters appear once, in order of first arrival and not of the alphabet; the missing
  // letter becomes #.
  expect(letters.all().map((letter) => letter.element().textContent)).toEqual([...'CAB#'])
  // Counted from 0, so this is B.
  await letters.nth(2).click()
  await expect.element(customer('B2')).toBeInViewport()
})

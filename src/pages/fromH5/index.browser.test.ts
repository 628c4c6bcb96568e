/*
 * Tests the page that shows a company's own form in its different roles: handing values back to
 * the opener, sending a changed remark for approval, and only showing. The query chooses the role,
 * the values from before come along as page data, and the last step of a change is followed on the
 * audit page.
 */
import { beforeEach, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { flows } from '@backend/core/workflow'
import { openView } from '@tests/app'
import { nextTap } from '@tests/form'
import type { RemarkValues } from '@/api/order'
import { ask, navigateTo } from '@/platform/pages'

const button = (name: string) => page.getByRole('button', { name })
const opener = page.getByText('下面的页面')

/**
 * Opens the form above the current page; the promise gives what the form hands back.
 */
const openForm = (query: Record<string, string>, formData?: RemarkValues) =>
  ask('/pages/fromH5/index', query, { formData })

// A plain page with a known text, by which a test can see that the form has closed.
beforeEach(() => openView(() => '下面的页面'))

test('What is entered comes back with what was there before', async () => {
  const answer = openForm({ val: 'PURC_REMARK_PARM' }, { belongings: ['备胎'] })
  await page.getByPlaceholder('请输入采购备注').fill('带脚垫')
  await button('提交').click()
  // Values that the user did not touch come back along with the new ones.
  expect(await answer).toEqual({ belongings: ['备胎'], remark: '带脚垫' })
})

test('The fields of a contract are checked, then left for the opener', async () => {
  // The amount is there for the ratio: 158000 is above 100,000 but not above 200,000, which gives
  // the 1% expected below without anyone entering it.
  const answer = openForm({ val: 'SELL_CONTRACT_PARM', templateCode: 'M0402', sellAmt: '158000' })
  await page.getByRole('textbox').first().fill('招商银行')
  await button('提交').click()
  // An empty field stops the sending, and the form stays open to be completed.
  await expect.element(page.getByText('请输入按揭金额')).toBeVisible()
  await page.getByRole('textbox').nth(1).fill('80000')
  await nextTap()
  await button('提交').click()
  expect(await answer).toEqual({ loanBank: '招商银行', loanAmount: '80000', sellPriceRatio: '1%' })
})

test('The remark of an order is replaced after a question, and the change can be taken back', async () => {
  // An order without any flow, so that the one found later can only come from this test.
  const { carOrderNo } = orders.find((order) => !flows.find(({ record }) => record.carOrderNo === order.carOrderNo))!
  const change = () => flows.find(({ record }) => record.carOrderNo === carOrderNo)
  // With update the form sends the change itself, so the test waits for the opener to show again
  // and not for an answer.
  void openForm({ val: 'PURC_REMARK_PARM', update: 'true', carOrderNo }, { remark: '改为上门提车' })
  await button('提交').click()
  await button('取消').click()
  // A cancelled question leaves no flow behind.
  expect(change()).toBeUndefined()
  await nextTap()
  await button('提交').click()
  await button('确定').click()
  await expect.element(page.getByText('修改成功')).toBeVisible()
  await expect.element(opener).toBeVisible()

  const { procInsId, ordTaskId } = change()!
  await navigateTo('/pages/fromH5/auditRemark', { val: 'PURC_REMARK_PARM', procInsId, ordTaskId, dis: 'true' })
  await expect.element(page.getByText('修改前采购备注')).toBeVisible()
  const remarks = page.getByPlaceholder('请输入采购备注')
  // Both forms have the same placeholder: the old remark comes first, the new one second.
  await expect.element(remarks.first()).toHaveValue('原车主承诺无重大事故。')
  await expect.element(remarks.nth(1)).toHaveValue('改为上门提车')
  await button('撤销审核').click()
  await expect.element(page.getByText('撤销成功')).toBeVisible()
  expect(change()!.state).toBe('C')
})

test('A form that is only shown has nothing to send', async () => {
  void openForm({ val: 'PURC_REMARK_PARM', dis: 'true' }, { remark: '带脚垫' })
  await expect.element(page.getByPlaceholder('请输入采购备注')).toBeDisabled()
  // Checked after the field is there, as the button is also missing while the form is still
  // loading.
  await expect.element(button('提交')).not.toBeInTheDocument()
})

import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { defineComponent } from 'vue'
import { orders } from '@backend/cars/store'
import { flows } from '@backend/core/workflow'
import { openView } from '@tests/app'
import { nextTap } from '@tests/form'
import { navigateTo, onAnswer } from '@/platform/pages'

const button = (name: string) => page.getByRole('button', { name })
const opener = page.getByText('下面的页面')

const openForm = (query: Record<string, string>, formData?: object) =>
  navigateTo('/pages/fromH5/index', query, { formData })

/** Opens a page that waits for an answer under this name. */
async function openOpener(toPageKey = '') {
  const answered = vi.fn()
  await openView(
    defineComponent(() => {
      onAnswer(toPageKey, answered)
      return () => '下面的页面'
    }),
  )
  return answered
}

test.each([
  ['carCtrlPurcRemarkFormParms', 'carCtrlPurcRemarkFormParms'],
  ['conPromise', 'purcRemarkFormParms'],
])('A purchase remark asked for as %s is answered under %s', async (toPageKey, field) => {
  const answered = await openOpener(toPageKey)
  await openForm({ val: 'PURC_REMARK_PARM', toPageKey }, { belongings: ['备胎'] })
  await page.getByPlaceholder('请输入采购备注').fill('带脚垫')
  await button('提交').click()
  await expect.element(opener).toBeVisible()
  const value = { [field]: { belongings: ['备胎'], remark: '带脚垫' } }
  expect(answered.mock.calls).toEqual([[{ toPageKey, value, showValue: '已输入' }]])
})

test('The fields of a contract are checked, then left for the opener', async () => {
  const answered = await openOpener('replenish')
  await openForm({ val: 'SELL_CONTRACT_PARM', templateCode: 'M0402', sellAmt: '158000' })
  await page.getByRole('textbox').first().fill('招商银行')
  await button('提交').click()
  await expect.element(page.getByText('请输入按揭金额')).toBeVisible()
  await page.getByRole('textbox').nth(1).fill('80000')
  await nextTap()
  await button('提交').click()
  await expect.element(opener).toBeVisible()
  const values = { loanBank: '招商银行', loanAmount: '80000', sellPriceRatio: '1%' }
  expect(answered).toHaveBeenCalledExactlyOnceWith(values)
})

test('The remark of an order is replaced after a question, and the change can be taken back', async () => {
  await openOpener()
  const { carOrderNo } = orders.find((order) => !flows.find(({ record }) => record.carOrderNo === order.carOrderNo))!
  const change = () => flows.find(({ record }) => record.carOrderNo === carOrderNo)
  await openForm({ val: 'PURC_REMARK_PARM', update: 'true', carOrderNo }, { remark: '改为上门提车' })
  await button('提交').click()
  await button('取消').click()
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
  await expect.element(remarks.first()).toHaveValue('原车主承诺无重大事故。')
  await expect.element(remarks.nth(1)).toHaveValue('改为上门提车')
  await button('撤销审核').click()
  await expect.element(page.getByText('撤销成功')).toBeVisible()
  expect(change()!.state).toBe('C')
})

test('A form that is only shown has nothing to send', async () => {
  await openOpener()
  await openForm({ val: 'PURC_REMARK_PARM', dis: 'true' }, { remark: '带脚垫' })
  await expect.element(page.getByPlaceholder('请输入采购备注')).toBeDisabled()
  await expect.element(button('提交')).not.toBeInTheDocument()
})

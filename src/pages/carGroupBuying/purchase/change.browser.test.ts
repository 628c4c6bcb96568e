import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { groupPurchases } from '@backend/groupPurchases/store'
import { startFlow } from '@backend/core/workflow'
import { callerOf } from '@backend/core/sessions'
import { drafts } from '@backend/sample/drafts'
import { openApp } from '@tests/app'
import { opens, row, tap, type } from '@tests/form'
import { navigateTo, reLaunch } from '@/platform/pages'

const returned = 'JC1010'
const remark = () => row('车辆来源备注').getByRole('textbox')

test('a change begins with what others have submitted since, not with an older copy from the phone', async () => {
  await openApp(`/pages/carGroupBuying/index?carCtrlOrdNo=${returned}`)
  const { form, compId } = groupPurchases.get(returned)!
  form.purcCarSourceRemark = '同事改过'
  await tap('修改提交')
  await expect.element(remark()).toHaveValue('同事改过')
  await type('车辆来源备注', '我的旧稿')

  const reopen = async () => {
    await reLaunch('/pages/index/index')
    await navigateTo('/pages/carGroupBuying/index', { carCtrlOrdNo: returned })
    await tap('修改提交')
  }
  await reopen()
  await expect.element(remark()).toHaveValue('我的旧稿')

  startFlow('220', callerOf('U2', compId), { carOrderNo: returned, taskSummarize: '总价80,000.00元' })
  await reopen()
  await expect.element(remark()).toHaveValue('同事改过')
})

test('a draft of a change goes on, unless others have submitted the purchase since', async () => {
  await openApp('/pages/index/index')
  await navigateTo('/pages/carGroupBuying/index', { carCtrlOrdNo: returned })
  const { form, compId } = groupPurchases.get(returned)!
  await tap('修改提交')
  await type('车辆来源备注', '我的草稿')
  await tap('保存并返回')
  await opens('pages/index/index')
  const count = drafts.size

  const useDraft = async () => {
    await navigateTo('/pages/carProcurement/draftList', { draftTyp: '10' })
    await page.getByRole('button', { name: '使用' }).first().click()
  }
  await useDraft()
  await expect.element(remark()).toHaveValue('我的草稿')

  form.purcCarSourceRemark = '同事改过'
  startFlow('220', callerOf('U2', compId), { carOrderNo: returned, taskSummarize: '总价80,000.00元' })
  await reLaunch('/pages/index/index')
  await useDraft()
  await expect.element(page.getByText('集采单已有变化，请在最新内容上修改')).toBeVisible()
  await tap('修改提交')
  await expect.element(remark()).toHaveValue('同事改过')
  expect(drafts.size).toBe(count)
})

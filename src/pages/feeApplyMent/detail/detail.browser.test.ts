import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { applications } from '@backend/fees/applications'
import { withdraw } from '@backend/core/decisions'
import { callerOf } from '@backend/core/sessions'
import { flows } from '@backend/core/workflow'
import { openApp } from '@tests/app'
import { opens, tap } from '@tests/form'
import { navigateTo, topPage } from '@/platform/pages'

const route = 'pages/feeApplyMent/detail'
const says = (text: string) => expect.element(page.getByText(text, { exact: true }).last()).toBeVisible()

test('an application is followed by its number alone, back to the one that was refused and who refused it', async () => {
  await openApp('/pages/index/index')
  const { taskBatchNo: batchNo, lastBatchNo } = applications.find((one) => Boolean(one.lastBatchNo))!
  await navigateTo(`/${route}`, { batchNo })
  await page.getByText('上次拒绝原因').click()
  await expect.poll(() => topPage.value!.query.batchNo).toBe(lastBatchNo)
  await says('本次拒绝原因')
  await expect.element(page.getByRole('button', { name: '重新提交' })).not.toBeInTheDocument()

  await page.getByText('审核状态').last().click()
  await opens('pages/orderDetail/examineRecord')
  await page.getByText('部门经理审核').click()
  await opens('pages/feeApplyMent/feeCheck')
  await says('审核人1')
  await says('拒绝')
  await says('缺少检测报告，请补充后重新提交')
})

test('one that was opened by its number is withdrawn', async () => {
  await openApp('/pages/index/index')
  const { taskBatchNo: batchNo, procInsId } = applications.find((one) => Boolean(one.lastBatchNo))!
  await navigateTo(`/${route}`, { batchNo })
  await tap('撤销申请')
  await tap('确定')
  await says('审核撤销')
  expect(flows.get(procInsId)!.state).toBe('C')
})

test('where a colleague was faster, the page shows what has become of the application', async () => {
  await openApp('/pages/index/index')
  const { taskBatchNo: batchNo, procInsId } = applications.find(
    (one) => flows.get(one.procInsId)!.state === 'TO_AUDIT',
  )!
  await navigateTo(`/${route}`, { batchNo })
  await says('待审核')
  withdraw(procInsId, callerOf('U1'))
  await tap('撤销申请')
  await tap('确定')
  await says('该流程已结束，无法撤销')
  await says('审核撤销')
})

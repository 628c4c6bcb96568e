/*
 * Drives the detail page of a fee application in a browser, against a backend whose stores the
 * tests read and change directly. The tests start on the index page, take an application from the
 * store, and go to the detail with its batch number as the only query. What is tapped there is
 * checked on the page, and where it matters in the backend too.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { applications, paymentsOf } from '@backend/fees/applications'
import { orders } from '@backend/cars/store'
import { withdraw } from '@backend/core/decisions'
import { callerOf } from '@backend/core/sessions'
import { flows } from '@backend/core/workflow'
import { openApp } from '@tests/app'
import { decideAll } from '@tests/approvals'
import { opens, tap } from '@tests/form'
import { ordFeeApplyDelete } from '@/api/feeApplication'
import { carMaintenceApply } from '@/api/reconditioningFee'
import { approvals } from '@/dict/approval'
import { navigateTo, topPage } from '@/platform/pages'
import { message } from '@/platform/toast'

const route = 'pages/feeApplyMent/detail'
/**
 * Exact, since "拒绝" would otherwise also be met by "本次拒绝原因"; the last one, since a text can stand
 * in more than one place.
 */
const says = (text: string) => expect.element(page.getByText(text, { exact: true }).last()).toBeVisible()

test('an application is followed by its number alone, back to the one that was refused and who refused it', async () => {
  await openApp('/pages/index/index')
  const { taskBatchNo: batchNo, lastBatchNo } = applications.find((one) => Boolean(one.lastBatchNo))!
  await navigateTo(`/${route}`, { batchNo })
  await page.getByText('上次拒绝原因').click()
  // The refused application opens under the same route, so the number in the query is what tells
  // the two apart.
  await expect.poll(() => topPage.value!.query.batchNo).toBe(lastBatchNo)
  await says('本次拒绝原因')
  // A later application has taken its place, so there is nothing left to submit again.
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
  // The flow itself must have ended, not only the text on the page have changed.
  expect(flows.get(procInsId)!.state).toBe('C')
})

test('what was refused waits until the other payees of the application have got their money', async () => {
  await openApp('/pages/index/index')
  const { carOrderNo } = orders.find(({ compId, ordSts }) => compId === 'C1001' && ordSts === '09')!
  const workOf = (recInfoId: string, feeAmount: string) => ({
    carOrderNo,
    recInfoId,
    expFeeItemVos: [{ feeItem: '130', feeName: '喷漆', feeAmount, carOrderNo }],
  })
  // Two entries with different payees, so that each has a payment of its own.
  await carMaintenceApply({ feeApplyInfoList: [workOf('CY1001', '300'), workOf('CY1002', '5000')] })
  decideAll(approvals.fees, carOrderNo, 'S')
  const application = [...applications.values()].at(-1)!
  const [refused, other] = paymentsOf(application)
  refused!.paySts = 'PR'
  // OC is one of the states that isBeingPaid counts as under way, so this payment holds up the
  // whole application although the other one was refused.
  other!.paySts = 'OC'
  await navigateTo(`/${route}`, { batchNo: application.taskBatchNo })
  for (const action of ['删除', '重新提交']) {
    await tap(action)
    await says('有付款正在处理，请稍后再试')
    // Hidden by hand, or the message of the first action would still be there to satisfy the check
    // of the second.
    message.show = false
  }
  // The payments are looked at before the question is put, so nobody confirms something that
  // cannot be done.
  expect(page.getByText(/是否继续/).query()).toBeNull()
  // The backend refuses as well, for a call that does not come from the page.
  await expect(ordFeeApplyDelete(application)).rejects.toThrow('有付款正在处理')

  // OS is not under way, so the same tap now leads to the form, which takes over the refused entry
  // of 300 and leaves out the paid one of 5000.
  other!.paySts = 'OS'
  await tap('重新提交')
  await opens('pages/orderDetail/otherFee/addFeeApply')
  await says('300.00')
  expect(page.getByText('5,000').query()).toBeNull()
})

test('where a colleague was faster, the page shows what has become of the application', async () => {
  await openApp('/pages/index/index')
  const { taskBatchNo: batchNo, procInsId } = applications.find(
    (one) => flows.get(one.procInsId)!.state === 'TO_AUDIT',
  )!
  await navigateTo(`/${route}`, { batchNo })
  await says('待审核')
  // Withdrawn behind the page's back: it still shows the old state and offers the button.
  withdraw(procInsId, callerOf('U1'))
  await tap('撤销申请')
  await tap('确定')
  await says('该流程已结束，无法撤销')
  // After the refusal the page has to show the new state without being opened again.
  await says('审核撤销')
})

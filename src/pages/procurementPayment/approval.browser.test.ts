/*
 * Drives the approval pages in a real browser while the sample back end runs beside them in the
 * same program. openTask starts a flow with two steps and opens its task through the approval
 * centre. The flow it returns is the back end's own object, so a test can watch a tap on the page
 * arrive in its steps and state, or decide behind the page's back with decide. What the page does
 * takes time, so a test first waits for something to be seen and then reads the flow.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { decide } from '@backend/core/decisions'
import { callerOf, openSession } from '@backend/core/sessions'
import { flows, flowType, startFlow, type Flow } from '@backend/core/workflow'
import { users } from '@backend/sample/people'
import { answerInstead, openApp } from '@tests/app'
import { chooseFiles, sampleFile } from '@tests/files'
import { tap } from '@tests/form'
import { taskAuditUrge } from '@/api/orderAudit'
import { navigateTo, reLaunch, topPage, userBack } from '@/platform/pages'
import { setStorage } from '@/platform/storage'

const list = '/pages/procurementPayment/list'
// The second step forbids what the first one doesn't, so a change of buttons tells that the page
// has moved on to it.
flowType({
  code: '997',
  name: '试驾审核',
  steps: [{ name: '一审' }, { name: '二审', forbids: ['plusSign', 'reject'] }],
})

const button = (name: string | RegExp) => page.getByRole('button', { name })
/**
 * Found by the order number that openTask gives its flow.
 */
const task = () => page.getByRole('article').filter({ hasText: 'CO1' })
/**
 * Takes the last match, because a text may stand on the page more than once and a locator with
 * several matches is an error.
 */
const seen = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()

/** Opens the approval centre and the task of a new approval in it. */
async function openTask(): Promise<Flow> {
  await openApp('/pages/index/index')
  // Started before the approval centre is opened, so that its list already holds the task when it
  // is read.
  const flow = startFlow('997', callerOf('U2'), {
    carModel: '奥迪 A4L',
    carOrderNo: 'CO1',
    taskSummarize: '试驾2小时',
  })
  await page.getByText('审批', { exact: true }).click()
  await task().click()
  await expect.element(page.getByRole('heading', { name: '试驾审核' })).toBeVisible()
  return flow
}

test('a task is approved with an opinion and a voucher, and leaves the list when its approval ends', async () => {
  const { steps } = await openTask()
  await seen('一审')
  await tap('通过')
  await page.getByRole('textbox').fill('同意')
  await tap('上传图片')
  // The picture is readied before the taps that ask for one.
  chooseFiles([await sampleFile('photo.jpg')])
  await tap('添加图片')
  await tap('从相册选择')
  // Waits for the picture to be there; going back earlier could leave the voucher out.
  await expect.element(button('删除')).toBeVisible()
  await userBack()
  await tap('确定')
  // The tap returns before the back end has decided, hence the waiting. Once the result is there,
  // the decision can be read at once.
  await vi.waitFor(() => expect(steps[0]!.result).toBe('S'))
  expect(steps[0]!.decisions[0]).toMatchObject({
    auditOpinion: '同意',
    kvrsFileDtoList: [{ fileType: '158', filePathVoList: [{ filePath: expect.any(String) }] }],
  })

  // The next step waits for the same person.
  await seen('二审')
  await expect.element(button('通过')).toBeVisible()
  // Both are gone because the second step forbids reject and plusSign.
  await expect.element(button('拒绝')).not.toBeInTheDocument()
  await expect.element(button('加签')).not.toBeInTheDocument()
  await tap('通过')
  await tap('确定')
  // The last step has ended the approval, so one button named after the kind takes the place of
  // the decisions: 试驾审核 and 详情.
  await expect.element(button('试驾审核详情')).toBeVisible()
  await userBack()
  await expect.element(task()).not.toBeInTheDocument()
})

test('a refusal needs a reason', async () => {
  const flow = await openTask()
  await tap('拒绝')
  await seen('拒绝')
  await tap('确定')
  await seen('请输入处理意见')
  // The refusal without a reason never reached the flow, which still waits.
  expect(flow.state).toBe('TO_AUDIT')
  await page.getByRole('textbox').fill('价格偏高')
  await tap('确定')
  await expect.element(button('试驾审核详情')).toBeVisible()
  expect(flow.state).toBe('F')
})

test('a task is handed on to somebody else, who decides it, is urged and comments', async () => {
  const flow = await openTask()
  await tap('更多')
  await page.getByText('转办').click()
  // Nobody is chosen yet, so this only brings up the message.
  await tap('确定')
  await seen('请选择转办人员')
  await page.getByText('请选择人员').click()
  await tap(/王一帆/)
  await page.getByPlaceholder('请输入备注').fill('我在外地')
  await tap('确定')
  await seen('提交成功')
  await expect.element(page.getByRole('heading', { name: '审核中心' })).toBeVisible()
  // The same step now waits for U2, with the reason kept in its handles.
  expect(flow.steps[0]).toMatchObject({ assigneeId: 'U2', handles: [{ reason: '我在外地' }] })

  // Makes U2 the user by replacing the stored token. The relaunch after it loads the list anew
  // under that session.
  setStorage('login_status', openSession(users.get('U2')!).token)
  await reLaunch(list)
  await task().click()
  await tap('通过')
  await tap('确定')
  await tap('审核详情')
  await seen('陈立 转办给 王一帆')
  // The mock stands in for the request, which makes it possible to count that one tap urges once.
  const urge = vi.fn()
  answerInstead(taskAuditUrge, urge)
  await tap('催办')
  await seen('催办成功')
  expect(urge).toHaveBeenCalledOnce()

  await tap('添加评论')
  // An empty comment is turned down just as an empty refusal is.
  await tap('提交')
  await seen('请输入评论')
  await page.getByRole('textbox').fill('客户在等')
  await tap('提交')
  await seen('客户在等')
  // The entry of the handover leads to the reason that was given with it.
  await tap(/陈立 转办给/)
  await seen('我在外地')
})

test('a notice opens its task, and an approval in place of a task can only be read', async () => {
  const { procInsId, ordTaskId, steps } = await openTask()
  await reLaunch('/pages/mine/mine')
  // Nothing but the flowTaskId is handed over, so the page has to find out by itself that the task
  // waits for the user.
  await navigateTo('/pages/procurementPayment/index', { flowTaskId: steps[0]!.flowTaskId })
  await expect.element(button('通过')).toBeVisible()

  // Here flowTaskId holds the id of the whole approval, not that of a step, and type F says that
  // there is nothing left to decide.
  await navigateTo('/pages/procurementPayment/index', {
    type: 'F',
    ordTaskType: '997',
    ordTaskId,
    flowTaskId: procInsId,
  })
  await expect.element(button('审核详情')).toBeVisible()
  await expect.element(button('通过')).not.toBeInTheDocument()
  await navigateTo('/pages/purcSellAudit/checkflow', { procInsId })
  await seen('审核记录')
})

test('whoever has decided may take back what he applies for from there', async () => {
  const { carOrderNo } = flows.find(
    ({ type, state, compId }) => type === '70' && state === 'TO_AUDIT' && compId === 'C1001',
  )!.record
  // This order belongs to a sample flow and not to the task CO1. Between the two visits only the
  // decisions on the task differ, so they account for the button.
  const openOrder = () => navigateTo('/pages/orderDetail/index', { carOrderNo: carOrderNo! })
  await openTask()
  await openOrder()
  await seen('审核情况')
  // Checked after 审核情况 is seen, as a page that hasn't loaded lacks the button too.
  await expect.element(button('撤销审核')).not.toBeInTheDocument()
  await userBack()
  // Each round waits for what follows its decision, so the second tap can't hit the buttons of the
  // first step.
  for (const next of ['二审', '审核通过']) {
    await tap('通过')
    await tap('确定')
    await seen(next)
  }
  await openOrder()
  await expect.element(button('撤销审核')).toBeVisible()
})

test('a task that somebody else has dealt with offers no decision', async () => {
  const { steps, procInsId } = await openTask()
  await expect.element(button('通过')).toBeVisible()
  // Decides in the back end directly, as if on another device, while the page still offers 通过.
  decide(steps[0]!.flowTaskId, callerOf('U1'), { auditFlag: 'S' })
  // The next step waits for the same person, but a notice is about its own.
  await navigateTo('/pages/procurementPayment/index', { flowTaskId: steps[0]!.flowTaskId })
  await expect.element(button('审核详情')).toBeVisible()
  await expect.element(button('通过')).not.toBeInTheDocument()
  await tap('审核详情')
  await expect.poll(() => topPage.value!.query).toEqual({ id: procInsId })

  // Ends the approval. Two pages back, past the record and the notice's page, lies the task page
  // opened first, which offered 通过 when it was left and must have caught up.
  decide(steps[1]!.flowTaskId, callerOf('U1'), { auditFlag: 'S' })
  await userBack(2)
  await expect.element(button('试驾审核详情')).toBeVisible()
  await expect.element(button('通过')).not.toBeInTheDocument()
})

test('the record of a daily expense opens, which belongs to no order', async () => {
  await openApp('/pages/mine/mine')
  const { steps } = flows.find(({ record }) => record.feeTyp === 'DAILY_EXPENSES')!
  await navigateTo('/pages/procurementPayment/index', { flowTaskId: steps[0]!.flowTaskId })
  // The button bears the name of the kind, which it does only when the approval has ended.
  await tap('费用审核详情')
  await seen('审核记录')
})

import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { flowType, startFlow, type Flow } from '@backend/core/workflow'
import { openSession } from '@backend/core/sessions'
import { users } from '@backend/sample/people'
import { openApp } from '@tests/app'
import { chooseFiles, sampleFile } from '@tests/files'
import { navigateTo, reLaunch, userBack } from '@/platform/pages'
import { setStorage } from '@/platform/storage'

const list = '/pages/procurementPayment/list'
flowType({
  code: '997',
  name: '试驾审核',
  steps: [{ name: '一审' }, { name: '二审', forbids: ['plusSign', 'reject'] }],
})

const button = (name: string | RegExp) => page.getByRole('button', { name })
const task = () => page.getByRole('article').filter({ hasText: 'CO1' })
const seen = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()

/** Opens the approval centre and the task of a new approval in it. */
async function openTask(): Promise<Flow> {
  await openApp('/pages/index/index')
  const flow = startFlow('997', users.get('U2')!, { carModel: '奥迪 A4L', carOrderNo: 'CO1' })
  await page.getByText('审批', { exact: true }).click()
  await task().click()
  await expect.element(page.getByRole('heading', { name: '试驾审核' })).toBeVisible()
  return flow
}

test('a task is approved with an opinion and a voucher, and leaves the list once its approval is over', async () => {
  const { steps } = await openTask()
  await button('通过').click()
  await page.getByRole('textbox').fill('同意')
  await button('上传图片').click()
  chooseFiles([await sampleFile('photo.jpg')])
  await button('添加图片').click()
  await button('从相册选择').click()
  await expect.element(button('删除')).toBeVisible()
  await userBack()
  await button('确定').click()
  await vi.waitFor(() => expect(steps[0]!.result).toBe('S'))
  expect(steps[0]!.decisions[0]).toMatchObject({
    auditOpinion: '同意',
    kvrsFileDtoList: [{ fileType: '158', filePathVoList: [{ filePath: expect.any(String) }] }],
  })

  // The approval goes on, but not with this task.
  await expect.element(button('审核详情')).toBeVisible()
  await expect.element(button('通过')).not.toBeInTheDocument()
  await userBack()
  await task().click()
  await expect.element(button('通过')).toBeVisible()
  await expect.element(button('拒绝')).not.toBeInTheDocument()
  await expect.element(button('加签')).not.toBeInTheDocument()
  await button('通过').click()
  await button('确定').click()
  await expect.element(button('试驾审核详情')).toBeVisible()
  await userBack()
  await expect.element(task()).not.toBeInTheDocument()
})

test('a refusal needs a reason', async () => {
  const flow = await openTask()
  await button('拒绝').click()
  await button('确定').click()
  await seen('请输入处理意见')
  expect(flow.state).toBe('TO_AUDIT')
  await page.getByRole('textbox').fill('价格偏高')
  await button('确定').click()
  await expect.element(button('试驾审核详情')).toBeVisible()
  expect(flow.state).toBe('F')
})

test('a task is handed on to somebody else, who decides it, is urged and comments', async () => {
  const flow = await openTask()
  await button('更多').click()
  await page.getByText('转办').click()
  await button('确定').click()
  await seen('请选择转办人员')
  await page.getByText('请选择人员').click()
  await button(/王一帆/).click()
  await page.getByPlaceholder('请输入备注').fill('我在外地')
  await button('确定').click()
  await seen('提交成功')
  await expect.element(page.getByRole('heading', { name: '审核中心' })).toBeVisible()
  expect(flow.steps[0]).toMatchObject({ assigneeId: 'U2', handles: [{ reason: '我在外地' }] })

  setStorage('login_status', openSession(users.get('U2')!).token)
  await reLaunch(list)
  await task().click()
  await button('通过').click()
  await button('确定').click()
  await button('审核详情').click()
  await seen('陈立 转办给 王一帆')
  await button('催办').click()
  await seen('催办成功')

  await button('添加评论').click()
  await button('提交').click()
  await seen('请输入评论')
  await page.getByRole('textbox').fill('客户在等')
  await button('提交').click()
  await seen('客户在等')
  await button(/陈立 转办给/).click()
  await seen('我在外地')
})

test('a notice opens its task, and an approval in place of a task can only be read', async () => {
  const { procInsId, ordTaskId, steps } = await openTask()
  await reLaunch('/pages/mine/mine')
  await navigateTo('/pages/procurementPayment/index', { flowTaskId: steps[0]!.flowTaskId })
  await expect.element(button('通过')).toBeVisible()

  await navigateTo('/pages/procurementPayment/index', {
    type: 'F',
    ordTaskType: '997',
    ordTaskId,
    flowTaskId: procInsId,
  })
  await expect.element(button('审核详情')).toBeVisible()
  await expect.element(button('通过')).not.toBeInTheDocument()
})

import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { decide } from '@backend/core/decisions'
import { callerOf } from '@backend/core/sessions'
import { flowType, startFlow } from '@backend/core/workflow'
import { answerInstead, openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { tap } from '@tests/form'
import { taskAuditUrge } from '@/api/orderAudit'
import { navigateTo } from '@/platform/pages'

flowType({ code: '995', name: '试驾审核', steps: [{ name: '一审' }, { name: '二审' }, { name: '三审' }] })

test('each approver can be urged once', async () => {
  await openApp('/pages/index/index')
  const manager = callerOf('U1')
  const { procInsId, steps } = startFlow('995', manager, { taskSummarize: '试驾2小时' })
  const agree = (step: number) => decide(steps[step]!.flowTaskId, manager, { auditFlag: 'S' })
  const urge = vi.fn()
  answerInstead(taskAuditUrge, urge)
  await navigateTo('/pages/orderDetail/examineRecord', { id: procInsId })
  await expect.element(page.getByText('一审')).toBeVisible()

  // The page doesn't know yet whom it urges.
  agree(0)
  await tap('催办')
  await expect.element(page.getByText('催办成功')).toBeVisible()
  await tap('催办')
  await callsDone()
  expect(urge).toHaveBeenCalledTimes(1)
  agree(1)
  await tap('催办')
  await expect.poll(() => urge).toHaveBeenCalledTimes(2)
  agree(2)
  await tap('催办')
  await expect.element(page.getByText('催办', { exact: true })).not.toBeInTheDocument()
  expect(urge).toHaveBeenCalledTimes(2)
})

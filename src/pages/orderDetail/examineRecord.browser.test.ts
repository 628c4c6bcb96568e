/*
 * Urges the one who has to decide on a running approval, then has it decided while the page is
 * open. The flow is started and decided directly in the simulated back end, so the page learns of
 * the decision only through its next call.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { decide } from '@backend/core/decisions'
import { callerOf } from '@backend/core/sessions'
import { flowType, startFlow } from '@backend/core/workflow'
import { openApp } from '@tests/app'
import { tap } from '@tests/form'
import { navigateTo } from '@/platform/pages'
import { message } from '@/platform/toast'

flowType({ code: '995', name: '试驾审核', steps: [{ name: '一审' }] })

const says = (text: string) => expect.element(page.getByText(text, { exact: true }).last()).toBeVisible()

test('whoever has to decide can be urged again, until somebody has decided', async () => {
  await openApp('/pages/index/index')
  const manager = callerOf('U1')
  const { procInsId, steps } = startFlow('995', manager, { taskSummarize: '试驾2小时' })
  const [step] = steps
  await navigateTo('/pages/orderDetail/examineRecord', { id: procInsId })
  for (const _ of ['first', 'second']) {
    await tap('催办')
    await says('催办成功')
    // Hides the message, or the second round could find that of the first.
    message.show = false
  }

  decide(step!.flowTaskId, manager, { auditFlag: 'S' })
  // What is decided automatically has nobody's name.
  Object.assign(step!.decisions[0]!, { auditUserName: undefined, auditTime: '2026-12-30 06:38:36' })
  // The page still offers the button. Tapping it tells that the flow has ended, shows the decision
  // and takes the button away.
  await tap('催办')
  await says('该流程已结束')
  await says('2026-12-30 06:38:36')
  await expect.element(page.getByRole('button', { name: '催办' })).not.toBeInTheDocument()
})

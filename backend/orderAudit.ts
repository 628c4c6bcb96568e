import { flowTaskRefuse, revokeFlow, taskAuditUrge } from '@/api/orderAudit'
import { answer, refuse } from './core/answer'
import { withdraw } from './core/decisions'
import { flowOf, waitingStep } from './core/workflow'

answer(revokeFlow, ({ instanceId }, context) => withdraw(instanceId, context))
answer(flowTaskRefuse, ({ instanceId }, context) => withdraw(instanceId, context))
answer(taskAuditUrge, ({ procInsId }, context) => {
  if (!waitingStep(flowOf(procInsId, context))) refuse('该流程已结束')
})

import { flowTaskRefuse, replaceSettleRemind, revokeFlow, taskAuditUrge } from '@/api/orderAudit'
import { orderOf } from './cars/store'
import { answer, refuse } from './core/answer'
import { withdraw } from './core/decisions'
import { flowOf, waitingStep } from './core/workflow'

answer(revokeFlow, ({ instanceId }, context) => withdraw(instanceId, context))
answer(flowTaskRefuse, ({ instanceId }, context) => withdraw(instanceId, context))
answer(taskAuditUrge, ({ procInsId }, context) => {
  if (!waitingStep(flowOf(procInsId, context))) refuse('该流程已结束')
})
answer(replaceSettleRemind, ({ carOrderNo }, context) => {
  if (orderOf(carOrderNo, context).ordSts !== '14') refuse('订单当前状态不支持该操作')
})

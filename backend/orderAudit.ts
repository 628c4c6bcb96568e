import { flowTaskRefuse, replaceSettleRemind, revokeFlow, taskAuditUrge } from '@/api/orderAudit'
import { orderOf } from './cars/store'
import { answer, refuse } from './core/answer'
import { withdraw } from './core/decisions'
import { flowOf, waitingStep } from './core/workflow'

answer(revokeFlow, ({ instanceId }, caller) => withdraw(instanceId, caller))
answer(flowTaskRefuse, ({ instanceId }, caller) => withdraw(instanceId, caller))
answer(taskAuditUrge, ({ procInsId }, caller) => {
  if (!waitingStep(flowOf(procInsId, caller))) refuse('该流程已结束')
})
answer(replaceSettleRemind, ({ carOrderNo }, caller) => {
  if (orderOf(carOrderNo, caller).ordSts !== '14') refuse('订单当前状态不支持该操作')
})

/*
 * Answers the calls about approvals under way and the reminder to settle an exchange. Revoking and
 * refusing take the same path through withdraw, while the two reminders merely check the state and
 * succeed without content.
 */
import { auditNodeDetail, flowTaskRefuse, replaceSettleRemind, revokeFlow, taskAuditUrge } from '@/api/orderAudit'
import { at } from '@/dict/orderStatus'
import { orderOf } from './cars/store'
import { answer, refuse } from './core/answer'
import { withdraw } from './core/decisions'
import { flowOf, waitingStep } from './core/workflow'

answer(revokeFlow, ({ instanceId }, caller) => withdraw(instanceId, caller))
answer(flowTaskRefuse, ({ instanceId }, caller) => withdraw(instanceId, caller))
answer(taskAuditUrge, ({ procInsId }, caller) => {
  if (!waitingStep(flowOf(procInsId, caller))) refuse('该流程已结束')
})
answer(auditNodeDetail, ({ activityId, flowInstanceId }, caller) => {
  const step = flowOf(flowInstanceId, caller).steps.find(({ flowTaskId }) => flowTaskId === activityId)
  // An unknown step and a step without decisions end in the same refusal, but an empty list of
  // decisions is returned as it is.
  return { auditDetailVos: step?.decisions ?? refuse('审批节点不存在') }
})
answer(replaceSettleRemind, ({ carOrderNo }, caller) => {
  if (orderOf(carOrderNo, caller).ordSts !== at.done) refuse('订单当前状态不支持该操作')
})

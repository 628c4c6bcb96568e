/*
 * Finds the flow of a task in the caller's context and gives its record together with the flow's
 * state and the starter's phone, refusing if no task is found.
 */
import { carRecheckAudit, ordMaintainAudit, type MaintainTask, type RecheckTask } from '@/api/workflow'
import { answer, refuse } from './core/answer'
import type { Context } from './core/sessions'
import { findTask } from './core/workflow'
import { users } from './sample/people'

/** What an approval is about, as the page of its kind shows it. */
export function submitted<T>(flowTaskId: string, context: Context) {
  const { flow } = findTask(flowTaskId, context) ?? refuse('审批任务不存在')
  const { procInsId, createTime, state: carAssessResult } = flow
  const applyPhone = users.get(flow.starterId)!.phone
  // Fields after the record win over its own of the same name.
  return { createTime, ...flow.record, procInsId, carAssessResult, applyPhone } as T
}

answer(carRecheckAudit, ({ flowTaskId }, context) => submitted<RecheckTask>(flowTaskId, context))
answer(ordMaintainAudit, ({ flowTaskId }, context) => submitted<MaintainTask>(flowTaskId, context))

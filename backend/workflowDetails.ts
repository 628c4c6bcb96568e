/*
 * Answers three detail pages from the flow behind a task, merging its stored record with the state
 * of the flow and the phone of whoever started it.
 */
import { priceMarkUptDetail } from '@/api/priceMark'
import { carRecheckAudit, ordMaintainAudit, type MaintainTask, type RecheckTask } from '@/api/workflow'
import { answer, refuse } from './core/answer'
import { findTask } from './core/workflow'
import { users } from './sample/people'

/** What an approval is about, as the page of its kind shows it. */
function submitted<T>(flowTaskId: string) {
  const { flow } = findTask(flowTaskId) ?? refuse('审批任务不存在')
  const { procInsId, createTime, state: carAssessResult } = flow
  const applyPhone = users.get(flow.starterId)!.phone
  // The record may replace createTime, but not the three fields after it.
  return { createTime, ...flow.record, procInsId, carAssessResult, applyPhone } as T
}

answer(carRecheckAudit, ({ flowTaskId }) => submitted<RecheckTask>(flowTaskId))
answer(ordMaintainAudit, ({ flowTaskId }) => submitted<MaintainTask>(flowTaskId))
answer(priceMarkUptDetail, ({ flowTaskId }) => submitted(flowTaskId))

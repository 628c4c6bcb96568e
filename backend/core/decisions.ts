import type { AuditDecision, TaskHandle } from '@/api/workflow'
import type { FileRecord } from '@/api/files'
import type { User } from '../sample/people'
import { staff } from '../sample/staff'
import { refuse } from './answer'
import { readGroups } from './files'
import { findOwn, newNumber } from './records'
import type { Caller } from './sessions'
import { now } from './time'
import { endFlow, findTask, flowOf, moved, newStep, waitingStep, type Step } from './workflow'

/** The manager may decide for everybody, so that one person can play a whole approval. */
export const mayDecide = (user: User, step: Step) => user.manager || step.assigneeId === user.id

function openTask(flowTaskId: string, caller: Caller) {
  const { flow, step } = findTask(flowTaskId, caller) ?? refuse('审批任务不存在')
  if (!step || waitingStep(flow) !== step || step.flowTaskId !== flowTaskId) return refuse('该任务已处理')
  if (!mayDecide(caller.user, step)) refuse('您不是当前审批人')
  return { flow, step }
}

export function decide(
  flowTaskId: string,
  caller: Caller,
  decision: Pick<AuditDecision, 'auditFlag' | 'auditOpinion'>,
  files?: FileRecord[],
) {
  const { flow, step } = openTask(flowTaskId, caller)
  if (!['S', 'F', 'BACK'].includes(decision.auditFlag)) refuse('请选择处理结果')
  if (decision.auditFlag === 'F' && !decision.auditOpinion) refuse('请输入处理意见')
  const next = decision.auditFlag === 'S' && flow.steps.find((other) => other !== step && !other.result)
  if (next) next.startTime = now()
  else endFlow(flow, decision.auditFlag)
  const auditUserName = caller.user.name
  step.decisions.push({ ...decision, auditUserName, auditTime: now(), kvrsFileDtoList: readGroups(files) })
  step.result = decision.auditFlag
  moved(flow)
}

interface Handing {
  to: string
  reason?: string
  files?: FileRecord[]
}

/** Gives the task to somebody else. */
export function transfer(flowTaskId: string, caller: Caller, { to, reason, files }: Handing) {
  const { flow, step } = openTask(flowTaskId, caller)
  const receiver = findOwn(staff, to, caller) ?? refuse('请选择转办人员')
  if (step.assigneeId === receiver.carUsrId) refuse(`该任务已由${receiver.name}处理`)
  step.assigneeId = receiver.carUsrId
  const content = `${caller.user.name} 转办给 ${receiver.name}`
  step.handles.push(handle('taskTransHandle', content, reason, readGroups(files, '1581')))
  moved(flow)
}

/** Has one more person decide, before the current approver or after. */
export function addSigner(
  flowTaskId: string,
  caller: Caller,
  { to, reason, files, after }: Handing & { after: boolean },
) {
  const { flow, step } = openTask(flowTaskId, caller)
  const signer = findOwn(staff, to, caller) ?? refuse('请选择加签人员')
  const added = newStep(`${step.name}（加签）`, signer.carUsrId)
  const content = `${caller.user.name} 加签给 ${signer.name}`
  step.handles.push(handle('frontAddSignHandle', content, reason, readGroups(files, '1582')))
  if (!after) added.startTime = now()
  flow.steps.splice(flow.steps.indexOf(step) + (after ? 1 : 0), 0, added)
  moved(flow)
}

const handle = (
  type: string,
  content: string,
  reason: string | undefined,
  kvrsFileDtoList: TaskHandle['kvrsFileDtoList'],
): TaskHandle => ({
  commentId: newNumber('TH'),
  type,
  content,
  crtTime: now(),
  reason,
  kvrsFileDtoList,
})

/** Takes an approval back; only who started it, or the manager, may. */
export function withdraw(procInsId: string, caller: Caller) {
  const flow = flowOf(procInsId, caller)
  if (!waitingStep(flow)) refuse('该流程已结束，无法撤销')
  if (flow.starterId !== caller.user.id && !caller.user.manager) refuse('仅发起人可撤销')
  flow.withdrawnBy = caller.user.name
  endFlow(flow, 'C')
  moved(flow)
}

/*
 * Serves the approval pages: task lists, the buttons of a task, the course of a flow, decisions
 * and comments. Reading calls turn a flow and one of its steps into the shape a page expects, with
 * waitingStep telling where the flow stands. Deciding, passing on and adding signers are left to
 * the core functions, which get the caller along with the task's id. Access goes by the caller:
 * his company limits the flows, and mayDecide tells whether a waiting step is his.
 */
import {
  carRecheckAudit,
  commAudit,
  delegateTask,
  historyDetail,
  ordAuditTaskList,
  ordMaintainAudit,
  processCommentListQry,
  processCommentSave,
  processGroupList,
  qryCurrentNodeData,
  queryFlowProDefId,
  queryflowTaskStatus,
  taskTransfer,
  type AuditNode,
  type AuditTask,
  type MaintainTask,
  type NodePermission,
  type RecheckTask,
} from '@/api/workflow'
import { orders } from './cars/store'
import { answer } from './core/answer'
import { addSigner, decide, mayDecide, transfer } from './core/decisions'
import { readGroups } from './core/files'
import { holds, isChosen, isInDays, newestFirst, pageOf } from './core/lists'
import { allOwn } from './core/records'
import { now } from './core/time'
import {
  findTask,
  flowOf,
  flows,
  flowTypes,
  newestFlow,
  submitted,
  waitingStep,
  type Flow,
  type Step,
} from './core/workflow'
import { users, type User } from './sample/people'
import { staff } from './sample/staff'

/**
 * Decisions carry the name of who made them, so names are compared. If he decided in several
 * steps, the last one counts.
 */
const decided = (user: User, flow: Flow) =>
  flow.steps.findLast(({ decisions }) => decisions.some(({ auditUserName }) => auditUserName === user.name))

/** What the lists of a user show of an approval: the task that waits for him, the one he decided, or his copy. */
function taskFor(user: User, flow: Flow, status: string) {
  const waiting = waitingStep(flow)
  if (status === 'P') return waiting && mayDecide(user, waiting) ? taskOf(flow, waiting, status) : undefined
  // A flow without steps has no last one; taskOf then uses the flow's own number as flowTaskId.
  if (status === 'C') return flow.copiedTo.includes(user.id) ? taskOf(flow, flow.steps.at(-1), status) : undefined
  const step = decided(user, flow)
  return step && taskOf(flow, step, status)
}

/**
 * The order of the fields matters: the record of the flow may replace the four above it, such as
 * createTime, but none of those below it. flowTaskName is the step where the flow stands now, even
 * if the task shown is an earlier one, and the given step once nothing waits.
 */
const taskOf = (flow: Flow, step: Step | undefined, status: string) =>
  ({
    ordTaskNo: flow.ordTaskId,
    createTime: flow.createTime,
    startUserName: users.get(flow.starterId)!.name,
    applyPhone: users.get(flow.starterId)!.phone,
    ...flow.record,
    ordTaskId: flow.ordTaskId,
    flowTaskId: step?.flowTaskId ?? flow.procInsId,
    ordTaskType: flow.type,
    ordTaskStatus: status as AuditTask['ordTaskStatus'],
    carAssessResult: flow.state,
    flowTaskName: (waitingStep(flow) ?? step)?.name ?? '',
  }) satisfies AuditTask

answer(ordAuditTaskList, (query, caller) => {
  const { ordTaskStatus: status, flowTaskId } = query
  // A given task id stands alone: the other filters aren't applied, and the status asked for is
  // shown as it came.
  if (flowTaskId) {
    const task = findTask(flowTaskId, caller)
    return pageOf(task ? [taskOf(task.flow, task.step, status)] : [], query)
  }
  // Flows that have nothing for this user under the status give an empty list, which flatMap
  // drops. Filtering comes before paging, so that pages are cut from fitting tasks only.
  const tasks = allOwn(flows, caller).flatMap((flow) => taskFor(caller.user, flow, status) ?? [])
  return pageOf(
    newestFirst(
      tasks.filter((task) => fits(task, query)),
      'createTime',
    ),
    query,
  )
})

/** Whether a task fits what the filter page asks for. */
function fits(task: AuditTask & { mtCompNm?: string }, filter: Parameters<typeof ordAuditTaskList>[0]) {
  // The trader is taken from the car's order, not from the task, and is undefined where the task
  // names no known order.
  const { traderId } = orders.get(task.carOrderNo ?? '') ?? {}
  return (
    isChosen(filter.ordTaskTypeList, task.ordTaskType) &&
    isChosen(filter.feeTypList, task.feeTyp) &&
    holds(filter.ordTaskId, task.ordTaskNo) &&
    holds(filter.carBrand, task.carModel) &&
    holds(filter.carOrderNo, task.carOrderNo) &&
    holds(filter.vinNo, task.vinNo) &&
    holds(filter.initiatorNickname, task.startUserName) &&
    holds(filter.mtCompNm, task.mtCompNm) &&
    isChosen(filter.tradePersonIdList, traderId) &&
    isChosen(filter.tradeIdList, traderId) &&
    isInDays(task.createTime, filter.createTimeBegin, filter.createTimeEnd)
  )
}

answer(queryflowTaskStatus, ({ flowTaskId }, caller) => {
  const task = findTask(flowTaskId, caller)
  if (!task) return {}
  const { flow, step } = task
  // It waits only if the user's waiting step is the very one asked about. When he has decided step
  // one and step two is his as well, asking about step one doesn't give "P".
  if (step && taskFor(caller.user, flow, 'P')?.flowTaskId === step.flowTaskId) return { ordTaskStatus: 'P' }
  // A decision of his goes before a copy, and "F" is also the answer when he has neither.
  return { ordTaskStatus: ['F', 'C'].find((status) => taskFor(caller.user, flow, status)) ?? 'F' }
})

// A kind registered without a name is listed by its code.
answer(processGroupList, () => flowTypes().map(({ code, name }) => ({ groupTyp: code, groupName: name ?? code })))

const everyPermission: Omit<NodePermission, 'isShow'>[] = [
  { name: '通过', key: 'pass' },
  { name: '拒绝', key: 'reject' },
  { name: '回退', key: 'back' },
  { name: '转办', key: 'turnD' },
  { name: '加签', key: 'plusSign' },
]

answer(qryCurrentNodeData, ({ procInsId }, caller) => {
  const step = waitingStep(flowOf(procInsId, caller))
  // A button shows only if a step waits, the caller may decide it and the step doesn't forbid it.
  // In a flow that has ended each is hidden.
  const allows = (key: NodePermission['key']) =>
    Boolean(step && mayDecide(caller.user, step) && !step.forbids.includes(key))
  // The permissions travel as JSON text inside the answer, so the page has to parse them.
  return { operPerms: JSON.stringify(everyPermission.map((item) => ({ ...item, isShow: allows(item.key) }))) }
})

// With a task number that very approval is meant, otherwise the newest of its kind for the car.
answer(queryFlowProDefId, ({ carOrderNo, ordTaskType, ordTaskId }, { company }) => {
  const flow = ordTaskId
    ? flows.find((other) => other.type === ordTaskType && other.ordTaskId === ordTaskId)
    : newestFlow(ordTaskType, { carOrderNo })
  // This covers a flow that wasn't found as well as one of another company. The null tells "no
  // approval" from false, which means one still running.
  if (flow?.compId !== company.id) return { isEnd: null }
  return { isEnd: flow.state !== 'TO_AUDIT', procInsId: flow.procInsId, ordTaskId: flow.ordTaskId }
})

answer(historyDetail, ({ flowInstanceId }, caller) => {
  const flow = flowOf(flowInstanceId, caller)
  const node = { flowInstanceId, auditFlag: null, auditDetailVos: [], taskHandleDtoList: [] }
  const starter = { ...node, activityId: 'start', activityName: '发起申请', activityType: 'startEvent' }
  const end = { ...node, activityId: 'end', activityName: '流程结束', activityType: 'endEvent', assigneeNickNms: [] }
  // Steps not yet reached have no start time and are left out. A flow waiting at the first of two
  // steps gives two nodes: the start and that step.
  const steps = flow.steps.filter(({ startTime }) => startTime)
  return [
    { ...starter, startTime: flow.createTime, assigneeNickNms: [users.get(flow.starterId)!.name] },
    ...steps.map((step): AuditNode => ({
      flowInstanceId,
      activityId: step.flowTaskId,
      activityName: step.name,
      activityType: 'userTask',
      startTime: step.startTime!,
      assigneeNickNms: [staff.get(step.assigneeId)!.name],
      auditFlag: step.result,
      auditDetailVos: step.decisions,
      taskHandleDtoList: step.handles,
    })),
    ...(flow.endTime ? [{ ...end, startTime: flow.endTime }] : []),
  ]
})

answer(commAudit, ({ flowTaskId, auditFlag, auditOpinion, kvrsFileDtoList }, caller) =>
  decide(flowTaskId, caller, { auditFlag, auditOpinion }, kvrsFileDtoList),
)
answer(taskTransfer, ({ flowTaskId, assigneeUserId, reason, kvrsFileDtoList }, caller) =>
  transfer(flowTaskId, caller, { to: assigneeUserId, reason, files: kvrsFileDtoList }),
)
// "BACK_ADD_SIGN" places the further signer after the current step; any other value places him
// before it.
answer(delegateTask, ({ flowTaskId, addSignUserId, signTyp, reason, kvrsFileDtoList }, caller) =>
  addSigner(flowTaskId, caller, {
    to: addSignUserId,
    reason,
    files: kvrsFileDtoList,
    after: signTyp === 'BACK_ADD_SIGN',
  }),
)

// Comments are paged in stored order, which is newest first because saving puts each one at the
// front.
answer(processCommentListQry, ({ processInstanceId, ...page }, caller) =>
  pageOf(flowOf(processInstanceId, caller).comments, page),
)
answer(processCommentSave, ({ processInstanceId, content, kvrsFileDtoList }, caller) => {
  const flow = flowOf(processInstanceId, caller)
  flow.comments.unshift({
    createTime: now(),
    userNickNm: caller.user.name,
    activityName: waitingStep(flow)?.name ?? '流程结束',
    content,
    kvrsFileRespVos: readGroups(kvrsFileDtoList),
  })
})

// Both calls give the same merged answer and differ only in the type the page expects.
answer(carRecheckAudit, ({ flowTaskId }, caller) => submitted<RecheckTask>(flowTaskId, caller))
answer(ordMaintainAudit, ({ flowTaskId }, caller) => submitted<MaintainTask>(flowTaskId, caller))

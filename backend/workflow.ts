import {
  commAudit,
  delegateTask,
  historyDetail,
  ordAuditTaskList,
  processCommentListQry,
  processCommentSave,
  processGroupList,
  qryCurrentNodeData,
  queryFlowProDefId,
  queryflowTaskStatus,
  taskTransfer,
  type AuditNode,
  type AuditTask,
  type NodePermission,
} from '@/api/workflow'
import { orders } from './cars/store'
import { answer } from './core/answer'
import { addSigner, decide, mayDecide, transfer } from './core/decisions'
import { readGroups } from './core/files'
import { pageOf } from './core/records'
import type { Context } from './core/sessions'
import { now } from './core/time'
import { findTask, flowOf, flows, flowTypes, newestFlow, waitingStep, type Flow, type Step } from './core/workflow'
import { users, type User } from './sample/people'
import { staff } from './sample/staff'

const decided = (user: User, flow: Flow) =>
  flow.steps.findLast(({ decisions }) => decisions.some(({ auditUserName }) => auditUserName === user.name))

/** What the lists of a user show of an approval: the task that waits for him, the one he decided, or his copy. */
function taskFor({ user, company }: Context, flow: Flow, status: string) {
  if (flow.compId !== company.id) return undefined
  const waiting = waitingStep(flow)
  if (status === 'P') return waiting && mayDecide(user, waiting) ? taskOf(flow, waiting, status) : undefined
  if (status === 'C') return flow.copiedTo.includes(user.id) ? taskOf(flow, flow.steps.at(-1), status) : undefined
  const step = decided(user, flow)
  return step && taskOf(flow, step, status)
}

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
    flowTaskName: step?.name ?? '',
  }) satisfies AuditTask

answer(ordAuditTaskList, (query, context) => {
  const { ordTaskStatus: status, flowTaskId } = query
  if (flowTaskId) {
    const task = findTask(flowTaskId, context)
    return pageOf(task ? [taskOf(task.flow, task.step, status)] : [], query)
  }
  const tasks = [...flows.values()].toReversed().flatMap((flow) => taskFor(context, flow, status) ?? [])
  return pageOf(tasks.filter(wanted(query)), query)
})

const isTradedBy = ({ carOrderNo = '' }: AuditTask, traderIds: string[] = []) =>
  !traderIds.length || traderIds.includes(orders.get(carOrderNo)?.traderId ?? '')

/** Whether a task fits what the filter page asks for. */
function wanted(query: Parameters<typeof ordAuditTaskList>[0]) {
  const has = (text = '', part = '') => text.toLowerCase().includes(part.toLowerCase())
  return (task: AuditTask & { mtCompNm?: string }) =>
    (!query.ordTaskTypeList?.length || query.ordTaskTypeList.includes(task.ordTaskType)) &&
    (!query.feeTypList?.length || query.feeTypList.includes(task.feeTyp ?? '')) &&
    has(task.ordTaskNo, query.ordTaskId) &&
    has(task.carModel, query.carBrand) &&
    has(task.carOrderNo, query.carOrderNo) &&
    has(task.vinNo, query.vinNo) &&
    has(task.startUserName, query.initiatorNickname) &&
    has(task.mtCompNm, query.mtCompNm) &&
    isTradedBy(task, query.tradePersonIdList) &&
    isTradedBy(task, query.tradeIdList) &&
    (!query.createTimeBegin || task.createTime >= query.createTimeBegin) &&
    (!query.createTimeEnd || task.createTime.slice(0, 10) <= query.createTimeEnd)
}

answer(queryflowTaskStatus, ({ flowTaskId }, context) => {
  const task = findTask(flowTaskId, context)
  if (!task) return {}
  const { flow, step } = task
  if (step && taskFor(context, flow, 'P')?.flowTaskId === step.flowTaskId) return { ordTaskStatus: 'P' }
  return { ordTaskStatus: ['F', 'C'].find((status) => taskFor(context, flow, status)) ?? 'F' }
})

answer(processGroupList, () => flowTypes().map(({ code, name }) => ({ groupTyp: code, groupName: name ?? code })))

const everyPermission: Omit<NodePermission, 'isShow'>[] = [
  { name: '通过', key: 'pass' },
  { name: '拒绝', key: 'reject' },
  { name: '回退', key: 'back' },
  { name: '转办', key: 'turnD' },
  { name: '加签', key: 'plusSign' },
]

answer(qryCurrentNodeData, ({ procInsId }, context) => {
  const step = waitingStep(flowOf(procInsId, context))
  const allows = (key: NodePermission['key']) =>
    Boolean(step && mayDecide(context.user, step) && !step.forbids.includes(key))
  return { operPerms: JSON.stringify(everyPermission.map((item) => ({ ...item, isShow: allows(item.key) }))) }
})

answer(queryFlowProDefId, ({ carOrderNo, ordTaskType, ordTaskId }, { company }) => {
  const flow = ordTaskId
    ? flows.find((other) => other.type === ordTaskType && other.ordTaskId === ordTaskId)
    : newestFlow(ordTaskType, { carOrderNo })
  if (flow?.compId !== company.id) return { isEnd: null }
  return { isEnd: flow.state !== 'TO_AUDIT', procInsId: flow.procInsId, ordTaskId: flow.ordTaskId }
})

answer(historyDetail, ({ flowInstanceId }, context) => {
  const flow = flowOf(flowInstanceId, context)
  const node = { flowInstanceId, auditFlag: null, auditDetailVos: [], taskHandleDtoList: [] }
  const starter = { ...node, activityId: 'start', activityName: '发起申请', activityType: 'startEvent' }
  const end = { ...node, activityId: 'end', activityName: '流程结束', activityType: 'endEvent', assigneeNickNms: [] }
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

answer(commAudit, ({ flowTaskId, auditFlag, auditOpinion, kvrsFileDtoList }, context) =>
  decide(flowTaskId, context, { auditFlag, auditOpinion }, kvrsFileDtoList),
)
answer(taskTransfer, ({ flowTaskId, assigneeUserId, reason, kvrsFileDtoList }, context) =>
  transfer(flowTaskId, context, { to: assigneeUserId, reason, files: kvrsFileDtoList }),
)
answer(delegateTask, ({ flowTaskId, addSignUserId, signTyp, reason, kvrsFileDtoList }, context) =>
  addSigner(flowTaskId, context, {
    to: addSignUserId,
    reason,
    files: kvrsFileDtoList,
    after: signTyp === 'BACK_ADD_SIGN',
  }),
)

answer(processCommentListQry, ({ processInstanceId, ...page }, context) =>
  pageOf(flowOf(processInstanceId, context).comments, page),
)
answer(processCommentSave, ({ processInstanceId, content, kvrsFileDtoList }, context) => {
  const flow = flowOf(processInstanceId, context)
  flow.comments.unshift({
    createTime: now(),
    userNickNm: context.user.name,
    activityName: waitingStep(flow)?.name ?? '流程结束',
    content,
    kvrsFileRespVos: readGroups(kvrsFileDtoList),
  })
})

import { flowTaskRefuse, revokeFlow, taskAuditUrge } from '@/api/orderAudit'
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
import { answer, refuse } from './core/answer'
import { pageOf } from './core/records'
import { now } from './core/time'
import {
  addSigner,
  decide,
  findTask,
  flows,
  flowTypes,
  mayDecide,
  transfer,
  waitingStep,
  withdraw,
  type Flow,
  type Step,
} from './core/workflow'
import { readGroups } from './files'
import './sample/flows'
import { users, type User } from './sample/people'
import { staff } from './sample/staff'

/** The step that a list shows of an approval, for one user; none when it isn't in that list. */
function stepFor(user: User, flow: Flow, status: string) {
  const waiting = waitingStep(flow)
  if (status === 'P') return waiting && mayDecide(user, waiting) ? waiting : undefined
  if (status === 'C') return flow.copiedTo.includes(user.id) ? flow.steps.at(-1) : undefined
  return flow.steps.findLast(({ decisions }) => decisions.some(({ auditUserName }) => auditUserName === user.name))
}

const taskOf = (flow: Flow, step: Step, status: string) =>
  ({
    ordTaskNo: flow.ordTaskId,
    createTime: flow.createTime,
    startUserName: users.get(flow.starterId)!.name,
    applyPhone: users.get(flow.starterId)!.phone,
    ...flow.record,
    ordTaskId: flow.ordTaskId,
    flowTaskId: step.flowTaskId,
    ordTaskType: flow.type,
    ordTaskStatus: status as AuditTask['ordTaskStatus'],
    carAssessResult: flow.state,
    flowTaskName: step.name,
  }) satisfies AuditTask

answer(ordAuditTaskList, (query, { user }) => {
  const { ordTaskStatus: status, flowTaskId } = query
  if (flowTaskId) {
    const task = findTask(flowTaskId)
    return pageOf(task ? [taskOf(task.flow, task.step, status)] : [], query)
  }
  const tasks = [...flows.values()].toReversed().flatMap((flow) => {
    const step = stepFor(user, flow, status)
    return step ? [taskOf(flow, step, status)] : []
  })
  return pageOf(tasks.filter(wanted(query)), query)
})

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
    (!query.createTimeBegin || task.createTime >= query.createTimeBegin) &&
    (!query.createTimeEnd || task.createTime.slice(0, 10) <= query.createTimeEnd)
}

answer(queryflowTaskStatus, ({ flowTaskId }, { user }) => {
  const task = findTask(flowTaskId)
  if (!task) return {}
  return { ordTaskStatus: ['P', 'F', 'C'].find((status) => stepFor(user, task.flow, status)) ?? 'F' }
})

answer(processGroupList, () => flowTypes().map(({ code, name }) => ({ groupTyp: code, groupName: name })))

const everyPermission: Omit<NodePermission, 'isShow'>[] = [
  { name: '通过', key: 'pass' },
  { name: '拒绝', key: 'reject' },
  { name: '回退', key: 'back' },
  { name: '转办', key: 'turnD' },
  { name: '加签', key: 'plusSign' },
]

answer(qryCurrentNodeData, ({ procInsId }, { user }) => {
  const step = waitingStep(flows.get(procInsId) ?? refuse('审批流程不存在'))
  const allows = (key: NodePermission['key']) => Boolean(step && mayDecide(user, step) && !step.forbids.includes(key))
  return { operPerms: JSON.stringify(everyPermission.map((item) => ({ ...item, isShow: allows(item.key) }))) }
})

answer(queryFlowProDefId, ({ carOrderNo, ordTaskType, ordTaskId }) => {
  const flow = [...flows.values()].findLast(
    ({ record, type, ordTaskId: id }) =>
      record.carOrderNo === carOrderNo && type === ordTaskType && (!ordTaskId || id === ordTaskId),
  )
  if (!flow) return { isEnd: null }
  return { isEnd: flow.state !== 'TO_AUDIT', procInsId: flow.procInsId, ordTaskId: flow.ordTaskId }
})

answer(historyDetail, ({ flowInstanceId }) => {
  const flow = flows.get(flowInstanceId) ?? refuse('审批流程不存在')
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

answer(commAudit, ({ flowTaskId, auditFlag, auditOpinion, kvrsFileDtoList }, { user }) =>
  decide(flowTaskId, user, { auditFlag, auditOpinion }, kvrsFileDtoList),
)
answer(taskTransfer, ({ flowTaskId, assigneeUserId, reason, kvrsFileDtoList }, { user }) =>
  transfer(flowTaskId, user, { to: assigneeUserId, reason, files: kvrsFileDtoList }),
)
answer(delegateTask, ({ flowTaskId, addSignUserId, signTyp, reason, kvrsFileDtoList }, { user }) =>
  addSigner(flowTaskId, user, {
    to: addSignUserId,
    reason,
    files: kvrsFileDtoList,
    after: signTyp === 'BACK_ADD_SIGN',
  }),
)
answer(revokeFlow, ({ instanceId }, { user }) => withdraw(instanceId, user))
answer(flowTaskRefuse, ({ instanceId }, { user }) => withdraw(instanceId, user))
answer(taskAuditUrge, ({ procInsId }) => {
  if (!waitingStep(flows.get(procInsId) ?? refuse('审批流程不存在'))) refuse('该流程已结束')
})

answer(processCommentListQry, ({ processInstanceId, ...page }) =>
  pageOf(flows.get(processInstanceId)?.comments ?? [], page),
)
answer(processCommentSave, ({ processInstanceId, content, kvrsFileDtoList }, { user }) => {
  const flow = flows.get(processInstanceId) ?? refuse('审批流程不存在')
  flow.comments.unshift({
    createTime: now(),
    userNickNm: user.name,
    activityName: waitingStep(flow)?.name ?? '流程结束',
    content,
    kvrsFileRespVos: readGroups(kvrsFileDtoList),
  })
})

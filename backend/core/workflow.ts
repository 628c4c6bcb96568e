import type { AuditDecision, AuditFlag, AuditTask, NodePermission, ProcessComment, TaskHandle } from '@/api/workflow'
import type { SentFileRecord } from '@/utils/files/fileGroups'
import { readGroups } from '../files'
import type { User } from '../sample/people'
import { staff } from '../sample/staff'
import { refuse } from './answer'
import { newNumber, Records } from './records'
import { now } from './time'

/** What a kind of approval is and does. A feature registers its own with `flowType`. */
export interface FlowType {
  /** `ordTaskType` */
  code: string
  name: string
  /** the steps; the sample manager decides them all unless `by` names somebody else */
  steps?: { name: string; by?: string; forbids?: NodePermission['key'][] }[]
  /** runs when the approval has ended, with its result */
  ended?: (flow: Flow, result: AuditFlag) => void
}

export interface Step {
  /** the task that waits for its approver */
  flowTaskId: string
  name: string
  assigneeId: string
  /** what its approver may not do */
  forbids: NodePermission['key'][]
  /** when it was reached; none while an earlier step waits */
  startTime?: string
  result: AuditFlag | null
  decisions: AuditDecision[]
  handles: TaskHandle[]
}

/** One approval: what is approved, by whom, and how far it has come. */
export interface Flow {
  procInsId: string
  ordTaskId: string
  type: string
  starterId: string
  createTime: string
  state: AuditTask['carAssessResult']
  endTime?: string
  steps: Step[]
  copiedTo: string[]
  comments: ProcessComment[]
  /** what the task's card shows, and whatever the type itself keeps */
  record: Partial<AuditTask> & Record<string, unknown>
}

const types = new Map<string, FlowType>()

export const flowType = (type: FlowType) => void types.set(type.code, type)
export const flowTypes = () => [...types.values()]

export const flows = new Records<Flow>('procInsId')

const followers: ((flow: Flow) => void)[] = []

/** Runs whenever an approval waits for somebody else or has ended, so that its people can be told. */
export const onFlowMove = (follow: (flow: Flow) => void) => void followers.push(follow)
const moved = (flow: Flow) => followers.forEach((follow) => follow(flow))

const manager = 'U1'

/** Starts an approval. Its first step waits at once. */
export function startFlow(type: string, starter: User, record: Flow['record'] = {}) {
  const steps: FlowType['steps'] = types.get(type)?.steps ?? [{ name: '经理审核' }]
  const flow = flows.add({
    procInsId: newNumber('PI'),
    ordTaskId: newNumber('OT'),
    type,
    starterId: starter.id,
    createTime: now(),
    state: 'TO_AUDIT',
    steps: steps.map(({ name, by = manager, forbids }) => newStep(name, by, forbids)),
    copiedTo: [],
    comments: [],
    record,
  })
  flow.steps[0]!.startTime = now()
  moved(flow)
  return flow
}

const newStep = (name: string, assigneeId: string, forbids: Step['forbids'] = []): Step => ({
  flowTaskId: newNumber('FT'),
  name,
  assigneeId,
  forbids,
  result: null,
  decisions: [],
  handles: [],
})

export const waitingStep = (flow: Flow) =>
  flow.state === 'TO_AUDIT' ? flow.steps.find(({ result }) => !result) : undefined

/** The manager may decide for everybody, so that one person can play a whole approval. */
export const mayDecide = (user: User, step: Step) => user.manager || step.assigneeId === user.id

/** A task, by its own number or that of its approval. */
export function findTask(id: string) {
  const flow = flows.get(id) ?? flows.find(({ steps }) => steps.some(({ flowTaskId }) => flowTaskId === id))
  if (!flow) return undefined
  const step = flow.steps.find(({ flowTaskId }) => flowTaskId === id) ?? waitingStep(flow) ?? flow.steps.at(-1)!
  return { flow, step }
}

function openTask(flowTaskId: string, user: User) {
  const { flow, step } = findTask(flowTaskId) ?? refuse('审批任务不存在')
  if (waitingStep(flow) !== step || step.flowTaskId !== flowTaskId) refuse('该任务已处理')
  if (!mayDecide(user, step)) refuse('您不是当前审批人')
  return { flow, step }
}

export function decide(
  flowTaskId: string,
  user: User,
  decision: Pick<AuditDecision, 'auditFlag' | 'auditOpinion'>,
  files?: SentFileRecord[],
) {
  const { flow, step } = openTask(flowTaskId, user)
  if (decision.auditFlag === 'F' && !decision.auditOpinion) refuse('请输入处理意见')
  step.decisions.push({ ...decision, auditUserName: user.name, auditTime: now(), kvrsFileDtoList: readGroups(files) })
  step.result = decision.auditFlag
  const next = waitingStep(flow)
  if (decision.auditFlag !== 'S' || !next) return endFlow(flow, decision.auditFlag)
  next.startTime = now()
  moved(flow)
}

export function endFlow(flow: Flow, result: AuditFlag) {
  flow.state = result
  flow.endTime = now()
  moved(flow)
  types.get(flow.type)?.ended?.(flow, result)
}

interface Handing {
  to: string
  reason?: string
  files?: SentFileRecord[]
}

/** Gives the task to somebody else. */
export function transfer(flowTaskId: string, user: User, { to, reason, files }: Handing) {
  const { flow, step } = openTask(flowTaskId, user)
  const receiver = staff.get(to) ?? refuse('请选择转办人员')
  step.assigneeId = receiver.carUsrId
  step.handles.push(
    handle('taskTransHandle', `${user.name} 转办给 ${receiver.name}`, reason, readGroups(files, '1581')),
  )
  moved(flow)
}

/** Has one more person decide, before the current approver or after. */
export function addSigner(flowTaskId: string, user: User, { to, reason, files, after }: Handing & { after: boolean }) {
  const { flow, step } = openTask(flowTaskId, user)
  const signer = staff.get(to) ?? refuse('请选择加签人员')
  const added = newStep(`${step.name}（加签）`, signer.carUsrId)
  const content = `${user.name} 加签给 ${signer.name}`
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
export function withdraw(procInsId: string, user: User) {
  const flow = flows.get(procInsId) ?? refuse('审批流程不存在')
  if (flow.state !== 'TO_AUDIT') refuse('该流程已结束，无法撤销')
  if (flow.starterId !== user.id && !user.manager) refuse('仅发起人可撤销')
  waitingStep(flow)!.result = 'C'
  endFlow(flow, 'C')
}

import type {
  AuditDecision,
  AuditFlag,
  AuditTask,
  NodePermission,
  ProcessComment,
  TaskHandle,
  TaskWithPanel,
} from '@/api/workflow'
import type { ShownOrder } from '../cars/shown'
import { namedTypes } from '../sample/flowTypes'
import { users, type Company } from '../sample/people'
import { refuse } from './answer'
import { allOwn, findOwn, newNumber, Records } from './records'
import type { Caller } from './sessions'
import { inPast, now } from './time'

export type State = AuditTask['carAssessResult']

/** What the task's card shows, and whatever the kind itself keeps. */
type FlowRecord = Partial<AuditTask> & Record<string, unknown>

/** Whoever decides must see what: on a panel that the app has for this kind, or in a summary. */
export type RecordOf<Code extends string> = Code extends TaskWithPanel
  ? FlowRecord
  : FlowRecord & { taskSummarize: string }

/** What a kind of approval is and does. A feature tells it in its own file, with `flowType`. */
export interface FlowType<Code extends string = string> {
  /** `ordTaskType` */
  code: Code
  name?: string
  /** the steps, decided by the company's manager unless `by` names somebody else; without any it passes at once */
  steps?: { name: string; by?: string; forbids?: NodePermission['key'][] }[]
  /** staff who get a copy */
  copies?: string[]
  /** does what was approved, or takes note of another result, before that counts; if it refuses, the task stays */
  effect?: (flow: Flow, result: AuditFlag) => void
  /** approvals of the sample cars */
  samples?: {
    /** how that of a car stands, if it has one; without this, one car waits and one is done with */
    state?: (car: ShownOrder) => State | undefined
    record: (car: ShownOrder, state: State) => RecordOf<Code>
  }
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
  compId: string
  type: string
  starterId: string
  createTime: string
  state: State
  endTime?: string
  withdrawnBy?: string
  steps: Step[]
  copiedTo: string[]
  comments: ProcessComment[]
  record: FlowRecord
}

const types = new Map<string, FlowType>(namedTypes.map((type) => [type.code, type]))

export const flowType = <Code extends string>(type: FlowType<Code>) =>
  void types.set(type.code, { ...types.get(type.code), ...(type as FlowType) })
export const flowTypes = () => [...types.values()]

function typeOf(code: string) {
  const type = types.get(code)
  if (!type) throw new Error(`No flowType tells what approval ${code} is`)
  return type
}
export const nameOfType = (code: string) => typeOf(code).name ?? '审批'

export const flows = new Records<Flow>('procInsId')

/** The latest approval of this kind for a record, for example `newestFlow(approvals.purchase, { carOrderNo })`. */
export const newestFlow = (type: string, about: Flow['record']) =>
  [...flows.values()].findLast(
    (flow) => flow.type === type && Object.entries(about).every(([field, value]) => flow.record[field] === value),
  )

/** The latest approval if it is still under way. */
export function runningFlow(type: string, about: Flow['record']) {
  const flow = newestFlow(type, about)
  return flow?.state === 'TO_AUDIT' ? flow : undefined
}

const followers: ((flow: Flow) => void)[] = []

/** Runs whenever an approval waits for somebody else or has ended, so that its people can be told. */
export const onFlowMove = (follow: (flow: Flow) => void) => void followers.push(follow)
export const moved = (flow: Flow) => followers.forEach((follow) => follow(flow))

const managerOf = ({ id }: Company) => users.find(({ manager, compIds }) => manager && compIds[0] === id)!.id

const usualSteps: NonNullable<FlowType['steps']> = [{ name: '部门经理审核' }, { name: '财务审核' }]

/** Starts an approval. Its first step waits at once. */
export function startFlow<Code extends string>(type: Code, { user, company }: Caller, record: RecordOf<Code>) {
  const { steps = usualSteps, copies = [] } = typeOf(type)
  const flow: Flow = {
    procInsId: newNumber('PI'),
    ordTaskId: newNumber('OT'),
    compId: company.id,
    type,
    starterId: user.id,
    createTime: now(),
    state: 'TO_AUDIT',
    steps: steps.map(({ name, by = managerOf(company), forbids }) => newStep(name, by, forbids)),
    copiedTo: [...copies],
    comments: [],
    record,
  }
  const [first] = flow.steps
  if (first) first.startTime = now()
  else endFlow(flow, 'S')
  flows.add(flow)
  moved(flow)
  return flow
}

export const newStep = (name: string, assigneeId: string, forbids: Step['forbids'] = []): Step => ({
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

export const lastDecision = ({ steps }: Flow) => steps.flatMap(({ decisions }) => decisions).at(-1)

/** Ends an approval with what that brings about. */
export function endFlow(flow: Flow, result: AuditFlag) {
  if (!inPast()) typeOf(flow.type).effect?.(flow, result)
  close(flow, result)
}

/** Takes approvals back whose subject has gone, so that nothing comes of them. */
export function dropFlows(matches: (flow: Flow) => boolean) {
  for (const flow of flows.filter((flow) => flow.state === 'TO_AUDIT' && matches(flow))) {
    close(flow, 'C')
    moved(flow)
  }
}

/** Steps that others have been put before end with their approval. */
function close(flow: Flow, result: AuditFlag) {
  for (const step of flow.steps) if (step.startTime) step.result ??= result
  flow.state = result
  flow.endTime = now()
}

/** An approval of the caller's company. */
export const flowOf = (procInsId: string, caller: Caller) =>
  findOwn(flows, procInsId, caller) ?? refuse('审批流程不存在')

/** A task by its own number or that of its approval. One that passed by itself has no step. */
export function findTask(id: string, caller: Caller) {
  const isIt = ({ flowTaskId }: Step) => flowTaskId === id
  const flow = findOwn(flows, id, caller) ?? allOwn(flows, caller).find(({ steps }) => steps.some(isIt))
  return flow && { flow, step: flow.steps.find(isIt) ?? waitingStep(flow) ?? flow.steps.at(-1) }
}

/** What an approval is about, as the page of its kind shows it. */
export function submitted<T>(flowTaskId: string, caller: Caller) {
  const { flow } = findTask(flowTaskId, caller) ?? refuse('审批任务不存在')
  const { procInsId, createTime, state: carAssessResult } = flow
  const applyPhone = users.get(flow.starterId)!.phone
  return { createTime, ...flow.record, procInsId, carAssessResult, applyPhone } as T
}

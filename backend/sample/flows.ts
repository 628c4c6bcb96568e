/*
 * Fills the workflow with sample approvals. Each kind that has samples yields entries: from the
 * state of the cars if it can tell one, otherwise two made up from cars in stock. All entries are
 * sorted by age and played from the oldest on, each within hoursAgo. Playing one starts a flow and
 * then decides its steps until the wanted state is reached.
 */
import type { AuditFlag } from '@/api/workflow'
import { carsOf, type ShownOrder } from '../cars/shown'
import { decide, withdraw } from '../core/decisions'
import { callerOf } from '../core/sessions'
import { hoursAgo } from '../core/time'
import { flowTypes, startFlow, waitingStep, type FlowType, type State } from '../core/workflow'

interface Sample {
  type: FlowType
  car: ShownOrder
  state: State
  hours: number
  copiedTo?: string[]
}

const results: AuditFlag[] = ['S', 'F', 'BACK', 'C', 'S']
/**
 * The fixed +08:00 keeps the age independent of the time zone of the machine: 20261201093000 is
 * read as 2026-12-01T09:30:00+08:00.
 */
const hoursSince = (digits: string) =>
  (Date.now() - Date.parse(digits.replace(/^(....)(..)(..)(..)(..)(..)/, '$1-$2-$3T$4:$5:$6+08:00'))) / 3_600_000

/** What the state of a car tells of is long over, or waits since some days. */
const told = (type: FlowType, cars: ShownOrder[]) =>
  cars.flatMap((car): Sample | [] => {
    const state = type.samples!.state!(car)
    const age = hoursSince(car.ordCrtTm)
    return state ? { type, car, state, hours: state === 'TO_AUDIT' ? age / 24 : age / 2 } : []
  })

/** Of the other kinds one approval waits, and another is over and was copied to everybody. */
const invented = (type: FlowType, cars: ShownOrder[], index: number): Sample[] => {
  // With 30 kinds the first gets 150 hours and the last 5, so no age is zero.
  const hours = (flowTypes().length - index) * 5
  const [first, second] = [0, 1].map((place) => cars[(index * 2 + place) % cars.length]!) as [ShownOrder, ShownOrder]
  return [
    { type, car: first, state: 'TO_AUDIT', hours },
    { type, car: second, state: results[index % results.length]!, hours, copiedTo: ['U1', 'U2'] },
  ]
}

function play({ type, car, state, copiedTo = [] }: Sample, index: number) {
  const starter = callerOf(car.purcPersonId)
  const flow = startFlow(type.code, starter, type.samples!.record(car, state))
  flow.copiedTo.push(...copiedTo)
  // The decisions below take a waiting step for granted, so a flow without steps ends here.
  if (!flow.steps.length) return
  const manager = callerOf('U1', car.compId)
  const decideNext = (auditFlag: AuditFlag, auditOpinion: string) =>
    decide(waitingStep(flow)!.flowTaskId, manager, { auditFlag, auditOpinion })
  // One step is left over for the final result: of three steps, two are approved first. Among the
  // samples that still wait, only every third one gets this far.
  const early = flow.steps.slice(1)
  if (state !== 'TO_AUDIT' || index % 3 === 0) early.forEach(() => decideNext('S', '资料齐全，同意'))
  if (state === 'C') withdraw(flow.procInsId, manager)
  else if (state !== 'TO_AUDIT') decideNext(state, state === 'S' ? '同意' : '资料不完整，请补充后重新提交')
}

export function playApprovals() {
  const cars = carsOf('C1001')
  const allCars = [...cars, ...carsOf('C1002')]
  const inStock = cars.filter(({ carStatus }) => carStatus === 'TO_SALE')
  flowTypes()
    .flatMap((type, index) => {
      if (!type.samples) return []
      return type.samples.state ? told(type, allCars) : invented(type, inStock, index)
    })
    .toSorted((a, b) => b.hours - a.hours)
    .forEach((sample, index) => hoursAgo(sample.hours, () => play(sample, index)))
}

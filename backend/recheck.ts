/*
 * Takes in rechecks of cars and has them approved. recheckCommit validates what was sent, sets the
 * order to RECHECK_AUDIT and starts a flow whose record holds the recheck itself; the list and
 * detail queries read it back from there. When the flow is decided, effect writes the outcome to
 * the order, which keeps order.recheckSts in step with the flow.
 */
import { qurIncExpDetailsListQry } from '@/api/order'
import { recheckDetailQry, type Recheck } from '@/api/orderAudit'
import { recheckCommit } from '@/api/recheck'
import { approvals } from '@/dict/approval'
import type { Order } from './cars/record'
import { cardOf } from './cars/shown'
import { isOver } from './cars/status'
import { orderOf, orderOfFlow } from './cars/store'
import { answer, refuse } from './core/answer'
import { readGroups } from './core/files'
import { allOwn } from './core/records'
import type { Caller } from './core/sessions'
import { now } from './core/time'
import { flows, flowType, startFlow, type Flow, type State } from './core/workflow'
import { photos } from './sample/photos'

/** What was handed in is kept by its approval. One that was sent again has given way to the newer one. */
const recheckOf = ({ record }: Flow) => record as Partial<Recheck> & { sentAgain?: boolean }

/**
 * Results that hand a recheck back. The keys also decide which rechecks may be sent again, so an
 * approved one, 'S', is not among them.
 */
const sentBack: Partial<Record<State, string>> = {
  F: 'RECHECK_REFUESE',
  BACK: 'RECHECK_REFUESE',
  C: 'RECHECK_CANCEL',
}

/** How a recheck stands by its approval. */
const stateOf = (flow: Flow, approval = flow.state) =>
  approval === 'TO_AUDIT' ? 'RECHECK_AUDIT' : (sentBack[approval] ?? recheckOf(flow).recheckSts!)

/** How the approvals of the sample cars stand. */
const sampleStates: Record<string, State> = {
  RECHECK_AUDIT: 'TO_AUDIT',
  RECHECK_REFUESE: 'F',
  RECHECK_CANCEL: 'C',
  RECHECK_SUC: 'S',
  RECHECK_FAILED: 'S',
}

type RecheckedCar = Pick<Order, 'carOrderNo' | 'vinNo' | 'carBrand' | 'carPic' | 'ownerAccProperty' | 'traderName'>

/** What the approver is told of the car. */
const about = (car: RecheckedCar, applyName: string) => {
  const { carBrand, ownerAccProperty, traderName } = car
  return { ...cardOf(car), carBrand, ownerAccProperty, traderName, applyName }
}

flowType({
  code: approvals.recheck,
  // The result is judged in place of flow.state. With 'S' the order gets the finding from the
  // record, so an approved recheck can still set RECHECK_FAILED, while 'F' gives RECHECK_REFUESE.
  effect(flow, result) {
    const order = orderOfFlow(flow)
    order.recheckSts = stateOf(flow, result)
    if (result === 'S') order.tagIdList = recheckOf(flow).tagIdList
  },
  samples: {
    state: ({ recheckSts }) => sampleStates[recheckSts],
    record: (car) => ({
      ...about(car, car.purcerNickNm),
      ...(car.recheckSts === 'RECHECK_FAILED'
        ? { recheckSts: 'RECHECK_FAILED', recheckContent: '左前纵梁有切割焊接痕迹，与采购时的车况描述不符。' }
        : { recheckSts: 'RECHECK_SUC', recheckContent: '外观、内饰与描述一致；右后门有补漆，底盘无渗漏。' }),
      tagIdList: car.tagIdList,
      recheckCompleteTime: now(),
      kvrsFileRespVos: [photos('300', '04', '06')],
    }),
  },
})

const rechecksOf = (caller: Caller) => allOwn(flows, caller).filter(({ type }) => type === approvals.recheck)

const findRecheck = (id: string, caller: Caller) =>
  rechecksOf(caller).find(({ ordTaskId }) => ordTaskId === id) ?? refuse('复检信息不存在')

// Leaves out rechecks that were replaced by a resend, so a refused one and its successor show as
// one entry.
answer(qurIncExpDetailsListQry, ({ carOrderNo }, caller) =>
  rechecksOf(caller)
    .filter((flow) => recheckOf(flow).carOrderNo === carOrderNo && !recheckOf(flow).sentAgain)
    .map((flow) => ({
      ordTaskId: flow.ordTaskId,
      recheckAuditSts: stateOf(flow),
      recheckCompleteTime: recheckOf(flow).recheckCompleteTime,
    }))
    .toReversed(),
)

answer(recheckDetailQry, ({ ordTaskId }, caller) => {
  const flow = findRecheck(ordTaskId, caller)
  // The two numbers come from the flow and follow the spread, so they win over values of the same
  // name in the record.
  return { ...(recheckOf(flow) as Recheck), ordTaskId, flowInsId: flow.procInsId }
})

answer(recheckCommit, ({ ordTaskId, kvrsFileDtoList, ...recheck }, caller) => {
  const order = orderOf(recheck.carOrderNo, caller)
  if (isOver(order)) refuse('订单已取消，不能复检')
  if (order.recheckSts === 'RECHECK_AUDIT') refuse('车辆复检审核中，请勿重复提交')
  if (!['RECHECK_SUC', 'RECHECK_FAILED'].includes(recheck.recheckSts)) refuse('请选择复检状态')
  // Resending needs a refused, returned or cancelled recheck that has not been replaced yet. The
  // mark set below makes a second resend of the same one fail.
  if (ordTaskId) {
    const earlier = findRecheck(ordTaskId, caller)
    if (!sentBack[earlier.state] || recheckOf(earlier).sentAgain) refuse('该复检不能重新提交')
    recheckOf(earlier).sentAgain = true
  }
  // Set after the checks, so a refusal by them leaves the order as it was; from here a further
  // commit is refused until the approval is decided.
  order.recheckSts = 'RECHECK_AUDIT'
  // about follows the sent fields, so the car's details come from the order and not from the form.
  startFlow(approvals.recheck, caller, {
    ...recheck,
    ...about(order, caller.user.name),
    kvrsFileRespVos: readGroups(kvrsFileDtoList),
  })
})

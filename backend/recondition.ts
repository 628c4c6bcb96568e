/*
 * Keeps the work orders for reconditioning cars. They live in workOrders of their car's order, so
 * a request for one finds the order and the work together. Adding or modifying validates the form,
 * sets auditStatus to 'P' and starts an approval flow, whose effect writes the decision back to
 * the work order by its mtNo. Cancelling sets a status and removing sets validFlg to '0'; neither
 * takes the work order out of the list.
 */
import {
  maintainAdd,
  maintainDelete,
  maintainDetail,
  maintainForListInOrd,
  maintainForPage,
  maintainModify,
  maintainTrack,
  maintaiRemove,
  mtItemList,
  qryMaintainCarCount,
  updateStatus,
  type WorkOrderForm,
} from '@/api/recondition'
import { approvals } from '@/dict/approval'
import { money } from '@/utils/format'
import type { Order } from './cars/record'
import { cardOf } from './cars/shown'
import { orderOf, orders } from './cars/store'
import { amountOfWork, type WorkOrder } from './cars/workOrders'
import { answer, refuse } from './core/answer'
import { readGroups } from './core/files'
import { hasValues, holds, isChosen, isInDays, isInRange, newestFirst, pageOf } from './core/lists'
import { allOwn, findOwn, newNumber } from './core/records'
import type { Caller } from './core/sessions'
import { now } from './core/time'
import { flows, flowType, newestFlow, startFlow, type State } from './core/workflow'
import { cardsOf, recordOf } from './fees/workRecords'
import { maintainers, workItems } from './sample/workshops'
import { users } from './sample/people'
import { staff } from './sample/staff'

/**
 * Looks through the orders of whichever company, since the effect of an approval has no caller.
 * The answers go through workOf, which adds that check.
 */
function findWork(mtNo: unknown) {
  const isIt = (work: WorkOrder) => work.mtNo === mtNo
  const order = orders.find(({ workOrders }) => Boolean(workOrders?.some(isIt)))
  return order ? { order, work: order.workOrders!.find(isIt)! } : refuse('整备单不存在')
}

/** A work order of the caller's company, with the car that it belongs to. */
function workOf(mtNo: string, caller: Caller) {
  const found = findWork(mtNo)
  // Called for its refusal alone: the result is dropped, as the order is already at hand.
  orderOf(found.order.carOrderNo, caller)
  return found
}

answer(maintainForListInOrd, ({ carOrderNo }, caller) =>
  cardsOf(orderOf(carOrderNo, caller)).filter(({ validFlg }) => validFlg !== '0'),
)

type Query = Parameters<typeof qryMaintainCarCount>[0]

/** The work orders of the caller's company that a query asks for. */
function found(query: Query, caller: Caller) {
  const { vinNo, status, auditStatus, feeStsCategory, mtPersonId, mtCompId, carNo, searchValue } = query
  const isOne = hasValues({ vinNo, status, auditStatus, feeStsCategory, mtPersonId, mtCompId })
  // Cards are made first and filtered after, because the total and the names of person and
  // workshop are not stored with the work.
  return allOwn(orders, caller)
    .flatMap(cardsOf)
    .filter(
      (work) =>
        isOne(work) &&
        isChosen(query.mtDeleteSts, work.validFlg === '0' ? 'Y' : 'N') &&
        isInRange(work.totalAmount, query.totalAmountMin, query.totalAmountMax) &&
        isInDays(work.createTime, query.mtStartTime, query.mtEndTime) &&
        isInDays(work.exceptEndTime, query.exceptStartDt, query.exceptEndDt) &&
        isInDays(work.actualEndTime ?? '', query.actualStartDt, query.actualEndDt) &&
        holds(carNo, work.carNo) &&
        holds(searchValue, work.carBrand, work.vinNo, work.carOrderNo, work.mtPersonNm, work.mtCompNm, work.mtNo),
    )
}

const moments: Record<string, 'mtStartTime' | 'exceptEndTime' | 'actualEndTime'> = {
  MT_START_TIME: 'mtStartTime',
  EXCEPT_END_TIME: 'exceptEndTime',
  ACTUAL_END_TIME: 'actualEndTime',
}

/**
 * Amounts run from the largest down. The three time columns run newest first, as does createTime,
 * the fallback for an unknown or missing column: 'EXCEPT_END_TIME' sorts by exceptEndTime, '' by
 * createTime.
 */
function sorted(works: ReturnType<typeof found>, column = '') {
  if (column === 'TOTAL_AMT') return works.toSorted((a, b) => b.totalAmount - a.totalAmount)
  return newestFirst(works, moments[column] ?? 'createTime')
}

answer(maintainForPage, (query, caller) => pageOf(sorted(found(query, caller), query.orderByColumn), query))
// Two work orders with the same carId add one to the set, so cars are counted and not work orders.
answer(qryMaintainCarCount, (query, caller) => ({
  carCount: new Set(found(query, caller).map(({ carId }) => carId)).size,
}))

answer(updateStatus, ({ carOrderNo, status }, caller) => {
  const order = orderOf(carOrderNo, caller)
  // Cancelled and removed work orders count here too, because both stay in the list.
  if (order.workOrders?.length) refuse('车辆已有整备单，整备状态随整备单更新')
  order.maintainSts = status
})

answer(maintaiRemove, ({ mtNo }, caller) => {
  const { work } = workOf(mtNo, caller)
  // Both conditions have to hold: a cancelled work order whose approval has not ended in 'S' is
  // kept.
  if (work.status !== 'MT_CANCEL' || work.auditStatus !== 'S') refuse('只能删除已取消的整备单')
  // A mark instead of a deletion, so that the paged query can still show removed work under
  // mtDeleteSts 'Y'.
  work.validFlg = '0'
})

answer(mtItemList, () => [...workItems.values()])

answer(maintainDetail, ({ mtNo }, caller) => {
  const { order, work } = workOf(mtNo, caller)
  // Each change starts another flow, so the newest is the approval that counts now. With none,
  // procInsId is undefined and isTaskInitiator false.
  const approval = newestFlow(approvals.workOrder, { mtNo })
  return {
    ...recordOf(order, work),
    checkoutStatus: order.sale?.checkoutStatus,
    procInsId: approval?.procInsId,
    isTaskInitiator: approval?.starterId === caller.user.id,
  }
})

answer(maintainTrack, ({ mtNo }, caller) => {
  // Refuses a foreign or unknown mtNo. The history itself is taken from the flows, one entry for
  // each submission.
  workOf(mtNo, caller)
  return flows
    .filter(({ type, record }) => type === approvals.workOrder && record.mtNo === mtNo)
    .map(({ starterId, createTime: applyTime, procInsId, ordTaskId }) => ({
      applyer: users.get(starterId)!.name,
      applyTime,
      procInsId,
      ordTaskId,
    }))
    .toReversed()
})

/** What the form says of the work, checked and with viewable photos. */
function workOfForm(
  { mtPersonId, mtCompId, status, mtStartTime, extMaintainDetailVos, ...form }: WorkOrderForm,
  caller: Caller,
) {
  // This function stores nothing, and its callers run it before they change the work, so a refused
  // form leaves everything as it was.
  if (!findOwn(staff, mtPersonId, caller)) refuse('请选择整备专员')
  if (!maintainers.has(mtCompId)) refuse('请选择整备单位')
  if (!extMaintainDetailVos.length) refuse('至少保留一条明细')
  const { exceptEndTime, actualEndTime, remark, kvrsFileDtoList } = form
  // Times are compared as text, which gives their order when both are written year first. Equal
  // times pass, and the check is skipped if one is missing.
  if (mtStartTime && actualEndTime && actualEndTime < mtStartTime) refuse('实际结束时间不能早于整备开始时间')
  return {
    mtPersonId,
    mtCompId,
    status,
    mtStartTime,
    exceptEndTime,
    actualEndTime,
    remark,
    kvrsFileRespVoList: readGroups(kvrsFileDtoList),
    extMaintainDetailVos: extMaintainDetailVos.map(({ itemId, itemAmt, itemRemark, kvrsFileDtoList: photos }) => ({
      itemId,
      itemNm: workItems.get(itemId)?.itemNm ?? refuse('请选择整备项'),
      itemAmt: Number(itemAmt),
      itemRemark,
      kvrsFileRespVoList: readGroups(photos),
    })),
  }
}

/** What whoever approves the work is told. */
const submission = (order: Order, work: WorkOrder) => ({
  ...cardOf(order),
  ...recordOf(order, work),
  taskSummarize: `整备金额${money(amountOfWork(work))}元`,
})

/** Work that is new or has changed is approved first. */
function approveWork(order: Order, work: WorkOrder, caller: Caller) {
  // 'P' locks the work: changeable refuses it until the flow is decided.
  work.auditStatus = 'P'
  startFlow(approvals.workOrder, caller, submission(order, work))
}

answer(maintainAdd, (form, caller) => {
  const order = orderOf(form.carOrderNo, caller)
  if (order.sale?.checkoutStatus === 'Y') refuse('已结账车辆不能发起整备申请')
  // mtNo is what the approval's effect finds the work by, and createTime is the default for
  // sorting; neither comes from the form.
  const work: WorkOrder = { ...workOfForm(form, caller), mtNo: newNumber('ZB'), createTime: now() }
  ;(order.workOrders ??= []).push(work)
  approveWork(order, work, caller)
})

/** Work that can still be changed, unless its approval is under way. */
function changeable(mtNo: string, caller: Caller) {
  const found = workOf(mtNo, caller)
  const { auditStatus, status, validFlg } = found.work
  // Refused work, 'F', passes this check, so it can be corrected and sent again.
  if (auditStatus === 'P') refuse('整备单审核中，不能修改')
  if (status === 'MT_CANCEL' || validFlg === '0') refuse('整备单已取消')
  return found
}

answer(maintainModify, ({ mtNo, ...form }, caller) => {
  const { order, work } = changeable(mtNo, caller)
  // workOfForm runs before Object.assign touches the stored work. The assignment keeps the same
  // object, with its mtNo and createTime, and replaces the fields of the form.
  approveWork(order, Object.assign(work, workOfForm(form, caller)), caller)
})

answer(maintainDelete, ({ mtNo }, caller) => {
  const { order, work } = changeable(mtNo, caller)
  if (recordOf(order, work).feeStsCategory) refuse('整备单已有费用申请，不能取消')
  // Takes effect at once, without an approval, and leaves auditStatus alone.
  work.status = 'MT_CANCEL'
})

const newestWork = (carOrderNo: string) => orders.get(carOrderNo)!.workOrders?.at(-1)

flowType({
  code: approvals.workOrder,
  effect(flow, result) {
    // 'BACK' is kept as 'F', so returned work counts as refused; other results, such as 'S', are
    // taken over as they are.
    findWork(flow.record.mtNo).work.auditStatus = result === 'BACK' ? 'F' : result
  },
  samples: {
    // The reverse of effect for sample cars: 'P' becomes 'TO_AUDIT' and other values pass through.
    // A car without work orders gives undefined.
    state(car) {
      const auditStatus = newestWork(car.carOrderNo)?.auditStatus
      return auditStatus === 'P' ? 'TO_AUDIT' : (auditStatus as State | undefined)
    },
    record(car) {
      const order = orders.get(car.carOrderNo)!
      return submission(order, order.workOrders!.at(-1)!)
    },
  },
})

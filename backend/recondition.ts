import { maintainForListInOrd, maintaiRemove, updateStatus, type WorkOrderCard } from '@/api/recondition'
import type { Order } from './cars/record'
import { cardOf } from './cars/shown'
import { orderOf, orders } from './cars/store'
import { amountOfWork, itemsOf, type WorkOrder } from './cars/workOrders'
import { answer, refuse } from './core/answer'
import type { Caller } from './core/sessions'
import { now } from './core/time'
import { flowType, type State } from './core/workflow'
import { maintainers } from './sample/dictionariesFee'
import { staff } from './sample/staff'

function findWork(mtNo: unknown) {
  const isIt = (work: WorkOrder) => work.mtNo === mtNo
  const order = orders.find(({ workOrders }) => Boolean(workOrders?.some(isIt)))
  return order ? { order, work: order.workOrders!.find(isIt)! } : refuse('整备单不存在')
}

/** A work order of the caller's company, with the car that it belongs to. */
function workOf(mtNo: string, context: Pick<Caller, 'company'>) {
  const found = findWork(mtNo)
  orderOf(found.order.carOrderNo, context)
  return found
}

/** A work order with its car and the names of those who do the work. */
const recordOf = ({ carOrderNo, carId, vinNo, carBrand, carPic }: Order, work: WorkOrder) => ({
  ...work,
  carOrderNo,
  carId,
  vinNo,
  carBrand,
  carPicUrl: carPic,
  mtPersonNm: staff.get(work.mtPersonId)!.name,
  mtCompNm: maintainers.get(work.mtCompId)!.text,
})

const daysBetween = (from: string, to: string) =>
  Math.round((Date.parse(to.slice(0, 10)) - Date.parse(from.slice(0, 10))) / 86_400_000)

/** Days that the work took, or that are left of it or too many. */
function daysOf({ status, mtStartTime, exceptEndTime, actualEndTime }: WorkOrder): Partial<WorkOrderCard> {
  if (status === 'MT_END') return { mtUsedDays: daysBetween(mtStartTime!, actualEndTime!) }
  if (status === 'MT_CANCEL' || !exceptEndTime) return {}
  const left = daysBetween(now(), exceptEndTime)
  return left < 0 ? { mtOverDays: -left } : { mtLeftDays: left }
}

answer(maintainForListInOrd, ({ carOrderNo }, context) => {
  const order = orderOf(carOrderNo, context)
  return (order.workOrders ?? []).map((work) => ({
    ...recordOf(order, work),
    ...daysOf(work),
    mtNmStr: itemsOf(work),
    totalAmount: amountOfWork(work),
  }))
})

answer(updateStatus, ({ carOrderNo, status }, context) => {
  const order = orderOf(carOrderNo, context)
  if (order.workOrders?.length) refuse('车辆已有整备单，整备状态随整备单更新')
  order.maintainSts = status
})

answer(maintaiRemove, ({ mtNo }, context) => {
  const { order, work } = workOf(mtNo, context)
  if (work.status !== 'MT_CANCEL' || work.auditStatus !== 'S') refuse('只能删除已取消的整备单')
  order.workOrders = order.workOrders!.filter((other) => other !== work)
})

const newestWork = (carOrderNo: string) => orders.get(carOrderNo)!.workOrders?.at(-1)

flowType({
  code: '560',
  effect(flow, result) {
    findWork(flow.record.mtNo).work.auditStatus = result === 'BACK' ? 'F' : result
  },
  sampleState(car) {
    const auditStatus = newestWork(car.carOrderNo)?.auditStatus
    return auditStatus === 'P' ? 'TO_AUDIT' : (auditStatus as State | undefined)
  },
  sampleRecord(car) {
    const order = orders.get(car.carOrderNo)!
    return { ...cardOf(car), ...recordOf(order, order.workOrders!.at(-1)!) }
  },
})

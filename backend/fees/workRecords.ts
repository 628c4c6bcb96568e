import type { WorkOrderCard } from '@/api/recondition'
import type { Order } from '../cars/record'
import { amountOfWork, itemsOf, type WorkOrder } from '../cars/workOrders'
import { now } from '../core/time'
import { flows } from '../core/workflow'
import { maintainers } from '../sample/workshops'
import { staff } from '../sample/staff'
import { applications, paymentsOf, statesOf } from './applications'
import { categoryOf } from './progress'

/** A work order with its car, its fees and the names of those who do the work. */
export const recordOf = ({ carOrderNo, carId, vinNo, carNo, carBrand, carPic }: Order, work: WorkOrder) => ({
  validFlg: '1',
  ...work,
  ...feesOfWork(work),
  carOrderNo,
  carId,
  vinNo,
  carNo,
  carBrand,
  carPicUrl: carPic,
  mtPersonNm: staff.get(work.mtPersonId)!.name,
  mtCompNm: maintainers.get(work.mtCompId)!.text,
})

/** How the application for its fees stands, once there is one. */
function feesOfWork({ mtNo }: WorkOrder) {
  const application = [...applications.values()].findLast((one) => one.mtNo === mtNo && one.validFlg === '1')
  // Whoever has withdrawn his claim can begin anew.
  if (!application || statesOf(application).carAssessResult === 'C') return {}
  const feeStsCategory = categoryOf(application)
  return {
    feeStsCategory,
    feeOrdTaskId: statesOf(application).ordTaskId,
    feeApplyTime: flows.get(application.procInsId)!.createTime,
    paySuccTime: feeStsCategory === 'S' ? paymentsOf(application).at(-1)?.updateDate : undefined,
  }
}

export const daysBetween = (from: string, to: string) =>
  Math.round((Date.parse(to.slice(0, 10)) - Date.parse(from.slice(0, 10))) / 86_400_000)

/** Days that the work took, or that are left of it or too many. */
function daysOf({ status, mtStartTime, exceptEndTime, actualEndTime }: WorkOrder): Partial<WorkOrderCard> {
  if (status === 'MT_END') return { mtUsedDays: daysBetween(mtStartTime!, actualEndTime!) }
  if (status === 'MT_CANCEL' || !exceptEndTime) return {}
  const left = daysBetween(now(), exceptEndTime)
  return left < 0 ? { mtOverDays: -left } : { mtLeftDays: left }
}

/** All work orders of a car as lists show them. */
export const cardsOf = (order: Order) =>
  (order.workOrders ?? []).map((work) => ({
    ...recordOf(order, work),
    ...daysOf(work),
    mtNmStr: itemsOf(work),
    totalAmount: amountOfWork(work),
  }))

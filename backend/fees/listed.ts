/*
 * Finds the fee applications that a query asks for and turns each into a row of the list. Approval
 * and payment states are worked out anew for every call from the flow and the payment order. Each
 * application must therefore have its flow in the store, as reading a missing one throws.
 */
import type { FeeApplicationQuery, FeeApplicationRow } from '@/api/feeApplication'
import { orders } from '../cars/store'
import { holds, isChosen, isInDays } from '../core/lists'
import { allOwn } from '../core/records'
import type { Caller } from '../core/sessions'
import { flows, waitingStep } from '../core/workflow'
import { users } from '../sample/people'
import { staff } from '../sample/staff'
import { amountOf, type Application, applications, feesOf, statesOf } from './applications'
import { categoryOf, feeStatusOf } from './progress'

/**
 * A car with several fees counts once, and numbers without a stored order drop out.
 */
const carsOf = (application: Application) =>
  [...new Set(feesOf(application).map(({ carOrderNo }) => carOrderNo))].flatMap((number) => orders.get(number!) ?? [])

/** An application as its list shows it, with the end of its approval, by which the list can be sorted. */
export function rowOf(application: Application): FeeApplicationRow & { endTime?: string } {
  const { taskBatchNo, procInsId, feeTyp } = application
  const flow = flows.get(procInsId)!
  const fees = feesOf(application)
  const cars = carsOf(application)
  // Names are listed once, but feeItemNum counts every fee: two parking fees and one for towing
  // give 3 with two names. When no step is waiting, there is no current approver.
  return {
    taskBatchNo,
    procInsId,
    feeTyp,
    ordTaskId: flow.ordTaskId,
    taskBatchAmt: amountOf(application),
    feeNmStr: [...new Set(fees.map(({ item }) => item.feeName))].join('、'),
    feeItemNum: fees.length,
    carNum: cars.length,
    carBrand: cars[0]?.carBrand,
    vinNoStr: cars.map(({ vinNo }) => vinNo).join(),
    carPicUrlList: cars.flatMap(({ carPic }) => carPic ?? []),
    currNodeAuditUsers: staff.get(waitingStep(flow)?.assigneeId ?? '')?.name,
    createTime: flow.createTime,
    endTime: flow.endTime,
    feeStatus: feeStatusOf(application),
  }
}

function fits(application: Application, filter: FeeApplicationQuery) {
  // statesOf gives 'BACK' as 'F', so filtering by 'F' finds applications sent back as well as
  // refused ones.
  const { carAssessResult, payStatus } = statesOf(application)
  const { createTime, endTime, starterId } = flows.get(application.procInsId)!
  // One search text is matched against brand, vinNo, carNo and order number of each car, and
  // against the remarks below.
  const cars = carsOf(application).flatMap((car) => [car.carBrand, car.vinNo, car.carNo, car.carOrderNo])
  const remarks = [application.applyRemarks, ...feesOf(application).map(({ item }) => item.payApplyRemarks)]
  // All conditions have to hold together.
  return (
    isChosen(filter.taskBatchNo, application.taskBatchNo) &&
    isChosen(filter.category, categoryOf(application)) &&
    holds(filter.vinNoOrdNoOrCarBrand, ...cars, ...remarks) &&
    isChosen(filter.feeTyp, application.feeTyp) &&
    isChosen(filter.settleType, application.settleType) &&
    holds(filter.applyUserNm, users.get(starterId)!.name) &&
    isInDays(createTime, filter.applyStartTime, filter.applyEndTime) &&
    isInDays(endTime, filter.auditStartTime, filter.auditEndTime) &&
    isChosen(filter.auditStatus, carAssessResult) &&
    isChosen(filter.payStatus, payStatus)
  )
}

/** The applications that a query finds. One that was submitted again has left its place to the new one. */
export const foundApplications = (query: FeeApplicationQuery, caller: Caller) =>
  allOwn(applications, caller).filter(
    (application) =>
      application.validFlg === '1' &&
      flows.get(application.procInsId)!.type === query.ordTaskType &&
      fits(application, query),
  )

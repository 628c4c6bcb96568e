import {
  type DepositApplication,
  detailByBatchNo,
  expenseItemsPay,
  feeApplyOrdList,
  feeApproveDetail,
  type FeeApplication,
  type FeeCarFilter,
  feeItemApplyWarn,
  ordFeeApplyDetail,
} from '@/api/feeApplication'
import { carsOf, type ShownOrder } from './cars/shown'
import { answer, refuse } from './core/answer'
import { pageOf, without } from './core/records'
import type { Caller } from './core/sessions'
import { isBetween } from './core/time'
import { flows, lastDecision } from './core/workflow'
import { amountOf, type Application, applications, feesOf, statesOf } from './fees/applications'
import { paymentOrders } from './fees/paymentOrders'
import { applicationOf, applyForFees, standing } from './fees/submission'
import { departments, tradeParties } from './sample/dictionaries'
import { users } from './sample/people'
import { deposits } from './sample/prePurchases'

function fits(car: ShownOrder, filter: FeeCarFilter) {
  const { carStatus, ordStsList = [], purcerNickNm = '', sellerNickNm = '' } = filter
  return (
    (!carStatus || car.carStatus === carStatus) &&
    (!ordStsList.length || ordStsList.includes(car.ordSts)) &&
    car.purcerNickNm.includes(purcerNickNm) &&
    (car.sellerNickNm ?? '').includes(sellerNickNm) &&
    isBetween(car.purcCompleteTime, filter.purcCompleteBeginTime, filter.purcCompleteEndTime) &&
    isBetween(car.sellCompleteTime, filter.sellCompleteBeginTime, filter.sellCompleteEndTime)
  )
}

answer(feeApplyOrdList, ({ carBrand, pageNum, pageSize, ...filter }, { company }) => {
  const found = carsOf(company.id)
    .filter((car) => `${car.carBrand} ${car.vinNo}`.toLowerCase().includes(carBrand.toLowerCase()) && fits(car, filter))
    .toSorted((a, b) => b.ordCrtTm.localeCompare(a.ordCrtTm))
    .map((car) => ({ ...car, traderTyp: tradeParties.get(car.traderId ?? '')?.traderTyp }))
  return pageOf(found, { pageNum, pageSize })
})

answer(feeItemApplyWarn, (form, { company }) => {
  const before = standing(company.id).flatMap(feesOf)
  const warnMsgList = feesOf(form).flatMap(({ item, carOrderNo, entry: { carBrand } }) => {
    const isSame = before.some((other) => other.item.feeItem === item.feeItem && other.carOrderNo === carOrderNo)
    return isSame && carOrderNo ? `${carBrand}：${item.feeName}已提交过费用申请` : []
  })
  return { warnFlag: warnMsgList.length > 0, warnMsgList }
})

const isDeposit = (form: FeeApplication): form is DepositApplication => 'bizType' in form

answer(expenseItemsPay, (form, context) => {
  if (!form.traderName) refuse('请选择费用归属方')
  const application = applyForFees(form, context)
  if (!isDeposit(form)) return
  const [fee] = feesOf(application)
  deposits.add({
    feeBatchNo: application.taskBatchNo,
    carOrderNo: form.carOrderNo,
    feeNm: '预采定金',
    payAmount: amountOf(application),
    payApplyRemarks: fee!.item.payApplyRemarks ?? '',
    procInsId: application.procInsId,
  })
})

export function findApplication(
  { ordTaskId, flowInstanceId }: { ordTaskId?: string; flowInstanceId?: string },
  { company }: Caller,
) {
  const flow = flows.find((one) => one.procInsId === flowInstanceId || one.ordTaskId === ordTaskId)
  const application = flow?.compId === company.id ? applicationOf(flow) : undefined
  return application ?? refuse('费用申请不存在')
}

const refusalOf = (application?: Application) => {
  const flow = flows.get(application?.procInsId ?? '')
  return flow && ['F', 'BACK'].includes(flow.state) ? lastDecision(flow)?.auditOpinion : undefined
}

function shown(application: Application) {
  const { id, ...payee } = application.collInfo ?? {}
  const { taskBatchNo, procInsId, deptId = '', lastBatchNo = '' } = application
  const { createTime, starterId } = flows.get(procInsId)!
  const order = paymentOrders.find(({ feeBatchNo }) => feeBatchNo === taskBatchNo)
  return {
    ...payee,
    ...without(application, 'compId'),
    ...statesOf(application),
    recInfoId: id,
    feeAmount: amountOf(application),
    applyName: users.get(starterId)!.name,
    deptName: departments.get(deptId)?.deptName,
    createTime,
    refuseReason: refusalOf(application),
    lastRefuseReason: refusalOf(applications.get(lastBatchNo)),
    paySubOrdNo: order?.children[0]?.ordNo,
  }
}

answer(ordFeeApplyDetail, (wanted, context) => shown(findApplication(wanted, context)))

answer(detailByBatchNo, ({ feeBatchNo }, { company }) => {
  const application = applications.get(feeBatchNo)
  return application?.compId === company.id ? shown(application) : refuse('费用申请不存在')
})

answer(feeApproveDetail, (wanted, context) => {
  const application = findApplication(wanted, context)
  const { item, entry } = feesOf(application)[0]!
  const { carOrderNo = '', carBrand = '', expenseGroup, mtCompNm } = { ...item, ...entry }
  return {
    carOrderNo,
    carBrand,
    expenseGroup,
    mtCompNm: mtCompNm ?? undefined,
    groupSubType: item.groupSubType ?? undefined,
    feeTyp: application.feeTyp ?? 'CAR_EXPENSES',
    feeAmount: item.feeAmount,
    payApplyRemarks: item.payApplyRemarks,
    kvrsFileRespVos: item.kvrsFileRespVos,
  }
})

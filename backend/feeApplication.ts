/*
 * Answers the calls on fee applications: choosing cars, warning of repeated fees, submitting,
 * listing, summing up, deleting and showing one. A submission passes its checks first, then
 * applyForFees files it, and a deposit is noted with the pre-purchases as well. Replies are put
 * together at each call from the application, its approval flow and its payments, so no state is
 * copied into the application here. An application that replaces another names it in lastBatchNo,
 * through which the reason for the earlier refusal is found.
 */
import {
  type DepositApplication,
  detailByBatchNo,
  expenseItemsPay,
  feeApplyOrdList,
  feeApproveDetail,
  type FeeApplication,
  type FeeCarFilter,
  type FeeEntry,
  feeItemApplyWarn,
  ordFeeApplyDelete,
  ordFeeApplyDetail,
  ordFeeApplyPageList,
  qryFeeApplySumInfo,
  type WorkClaim,
} from '@/api/feeApplication'
import { feesFor, kindOf } from '@/dict/feeKinds'
import { isSentBack } from '@/dict/payment'
import { money } from '@/utils/format'
import { linkedAgreement } from './agreements/linked'
import { moneyFrom, partnerOf } from './cars/partners'
import { payoutOf, settlementOf } from './cars/settlements'
import { carsOf, type ShownOrder } from './cars/shown'
import { orderOf, orders } from './cars/store'
import { sumOf } from './core/amounts'
import { answer, refuse } from './core/answer'
import { holds, isChosen, isInDays, newestFirst, pageOf } from './core/lists'
import { without } from './core/records'
import type { Caller } from './core/sessions'
import { flows, lastDecision } from './core/workflow'
import { amountOf, type Application, applications, feesOf, paymentsOf, statesOf } from './fees/applications'
import { isOfPartner } from './fees/partnerFees'
import { foundApplications, rowOf } from './fees/listed'
import { applyForFees, checkAccounts, deleteApplication, findApplication, standing } from './fees/submission'
import { feesOfClaim } from './fees/workClaims'
import { payStatusOf } from './payments/paymentOrders'
import { departments } from './sample/dictionaries'
import { users } from './sample/people'
import { dropDraft } from './sample/drafts'
import { feeItems, partnerFeeItems } from './sample/feeItems'
import { deposits } from './sample/prePurchases'
import { tradeParties } from './tradeParties/store'

function fits(car: ShownOrder, filter: FeeCarFilter) {
  return (
    isChosen(filter.carStatus, car.carStatus) &&
    isChosen(filter.ordStsList, car.ordSts) &&
    holds(filter.purcerNickNm, car.purcerNickNm) &&
    holds(filter.sellerNickNm, car.sellerNickNm) &&
    isInDays(car.purcCompleteTime, filter.purcCompleteBeginTime, filter.purcCompleteEndTime) &&
    isInDays(car.sellCompleteTime, filter.sellCompleteBeginTime, filter.sellCompleteEndTime)
  )
}

// The text sent as carBrand is looked for in vinNo too, so one field searches both.
answer(feeApplyOrdList, ({ carBrand, carBatchSellNo, pageNum, pageSize, ...filter }, { company }) => {
  const found = carsOf(company.id)
    .filter((car) => isChosen(carBatchSellNo, car.carBatchSellNo))
    .filter((car) => holds(carBrand, car.carBrand, car.vinNo) && fits(car, filter))
    .map((car) => ({ ...car, traderTyp: tradeParties.get(car.traderId ?? '')?.traderTyp }))
  return pageOf(newestFirst(found, 'ordCrtTm'), { pageNum, pageSize })
})

answer(feeItemApplyWarn, (form, caller) => {
  // Fees of partner applications are left out, so they never cause a warning.
  const before = standing(caller)
    .filter((application) => !isOfPartner(application))
    .flatMap(feesOf)
  const warnMsgList = feesOf(form).flatMap(({ item, carOrderNo = '' }) => {
    const isSame = before.some((other) => other.item.feeItem === item.feeItem && other.carOrderNo === carOrderNo)
    const { carBrand, vinNo } = orders.get(carOrderNo) ?? {}
    // Fees without a car may share an item, but there is no car to warn about. The empty list
    // makes flatMap drop them.
    return isSame && carOrderNo ? `${carBrand} ${vinNo}：${item.feeName}已提交过费用申请` : []
  })
  return { warnFlag: warnMsgList.length > 0, warnMsgList }
})

/**
 * The key alone decides: a form with mtNo set to undefined would still count as a claim.
 */
const isClaim = (form: FeeApplication): form is WorkClaim => 'mtNo' in form
const isDeposit = (form: FeeApplication): form is DepositApplication => form.bizType === 'PREPURC_DEPOSIT'

/** What its kind settles: one fee, of one car. */
function checkSettled(form: FeeApplication, carOrderNo: string) {
  const { feeCode } = kindOf(form)
  // The item may stand in either list. One of them must hold the feeCode of every kind that gets
  // here, or reading own.id fails.
  const own = [...feeItems.values(), ...Object.values(partnerFeeItems)].find((item) => item.feeCode === feeCode)!
  const [fee, ...others] = feesOf(form)
  // A form without fees is refused here too, since its missing fee has no item to match. Below
  // this line there is exactly one.
  if (others.length || fee?.item.feeItem !== own.id) refuse(`只能申请${own.feeNm}`)
  // Both numbers are compared because a fee can name another car than the entry it stands in.
  if (fee.entry.carOrderNo !== carOrderNo || fee.carOrderNo !== carOrderNo) refuse(`${own.feeNm}不能更换车辆`)
}

/** A settlement is paid once, as it was approved. A partner pays no more than he owes. */
function checkPartner(form: FeeApplication, caller: Caller) {
  const { sceneTyp, bizNo = '', lastBatchNo } = form
  const amount = amountOf(form)
  if (sceneTyp === feesFor.partnerSettlement) {
    const { partner, settlement } = settlementOf(bizNo, caller)
    checkSettled(form, partnerOf(partner.ordCopartnerNo, caller).order.carOrderNo)
    // With no payout so far and no lastBatchNo both sides are undefined, and the settlement is
    // due. Once there is a payout, only a form that names it as the one to replace gets through,
    // which keeps a settlement from being paid twice.
    const isDue =
      settlement.settleStatus === 'AUDIT_S' && payoutOf(settlement)?.taskBatchNo === (lastBatchNo || undefined)
    if (!isDue) refuse('结算单当前状态不支持打款')
    if (amount !== settlement.settleAmt) refuse('打款金额与结算金额不一致')
  }
  if (sceneTyp === feesFor.partnerShare) {
    const { order, partner } = partnerOf(bizNo, caller)
    checkSettled(form, order.carOrderNo)
    const { received, onItsWay } = moneyFrom(order, partner)
    // Money still in other applications counts as gone. Of 1000 with 300 received and 200 on its
    // way, 500 are left, and a request for 600 is refused.
    const left = sumOf([partner.amt, -received, -onItsWay])
    // With nothing on its way this is 0, so the refusal below falls back to the general message.
    const underWay = onItsWay && `待收金额中已有${money(onItsWay)}元在申请中，还可申请${money(left)}元`
    if (amount > left) refuse(underWay || '申请金额不能大于待收金额')
  }
}

// The checks throw when they refuse, so they all come before applyForFees. The draft is dropped
// only after that, and a refused form keeps its draft.
answer(expenseItemsPay, (form, caller) => {
  if (!form.traderName) refuse('请选择费用归属方')
  if (isDeposit(form)) checkSettled(form, orderOf(form.carOrderNo, caller).carOrderNo)
  checkAccounts(form, caller)
  checkPartner(form, caller)
  const application = applyForFees(isClaim(form) ? feesOfClaim(form, caller) : form, caller)
  dropDraft(form, caller)
  if (!isDeposit(form)) return
  // checkSettled has let through one fee only, so the first is the whole deposit.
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

answer(ordFeeApplyPageList, ({ pageNum, pageSize, sortBy, sortOrder, ...query }, caller) => {
  // Any other sortBy means the time of submission. The list starts with the newest and is turned
  // round for 'ASC'.
  const field = sortBy === 'AUDIT_FIN_TIME' ? 'endTime' : 'createTime'
  const found = newestFirst(foundApplications(query, caller).map(rowOf), field)
  return pageOf(sortOrder === 'ASC' ? found.toReversed() : found, { pageNum, pageSize })
})

// Sums up everything that the query finds, not one page of it. The second figure is the same sum
// in units of ten thousand.
answer(qryFeeApplySumInfo, (query, caller) => {
  const feeApplySumAmt = sumOf(foundApplications(query, caller).map(amountOf))
  return { feeApplySumAmt, feeApplySumAmtWan: sumOf([feeApplySumAmt / 10_000]) }
})

answer(ordFeeApplyDelete, ({ taskBatchNo }, caller) => deleteApplication(taskBatchNo, caller))

/** Why an application was refused, in its approval or by whoever was to pay it. */
function refusalOf(application?: Application) {
  const flow = flows.get(application?.procInsId ?? '')
  if (flow && ['F', 'BACK'].includes(flow.state)) return lastDecision(flow)?.auditOpinion
  // Reached only when the approval was not refused. Without an application, or without a payment
  // sent back, there is no reason to give.
  return application && paymentsOf(application).find(isSentBack)?.remarks
}

/** Some forms send no more of a car than its number. */
function withCar(entry: FeeEntry): FeeEntry {
  // What the store knows of the car replaces what the form sent; an entry whose car isn't found
  // stays as it is.
  const car = orders.get(entry.carOrderNo ?? '')
  return car ? { ...entry, carBrand: car.carBrand, vinNo: car.vinNo, carPicUrl: car.carPic } : entry
}

function shown(application: Application) {
  const payee = application.collInfo
  const states = statesOf(application)
  const { procInsId, deptId = '', lastBatchNo = '' } = application
  const { createTime, starterId } = flows.get(procInsId)!
  // Later fields win over earlier ones. The id of the payee is taken out of the spread and given
  // as recInfoId, the name under which a form sends it, so the reply can be submitted again.
  return {
    ...without(application, 'compId'),
    ...(payee && without(payee, 'id', 'type', 'bizNo')),
    ...linkedAgreement(application),
    ...states,
    feeApplyInfoList: application.feeApplyInfoList.map(withCar),
    recInfoId: payee?.id,
    feeAmount: amountOf(application),
    applyName: users.get(starterId)!.name,
    deptName: departments.get(deptId)?.deptName,
    createTime,
    refuseReason: refusalOf(application),
    lastRefuseReason: refusalOf(applications.get(lastBatchNo)),
    // Of several payments the one that the state is about.
    paySubOrdNo: paymentsOf(application).find((payment) => payStatusOf({ children: [payment] }) === states.payStatus)
      ?.ordNo,
  }
}

answer(ordFeeApplyDetail, (wanted, caller) => shown(findApplication(wanted, caller)))

answer(detailByBatchNo, (wanted, caller) => shown(findApplication(wanted, caller)))

answer(feeApproveDetail, (wanted, caller) => {
  const application = findApplication(wanted, caller)
  // Describes the first fee alone, with its own amount instead of the sum. An application without
  // fees would fail here.
  const { item, entry } = feesOf(application)[0]!
  // Where both have a field, the entry wins over the fee.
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

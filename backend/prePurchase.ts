/*
 * Answers the requests about pre-purchases and their deposits. Neither status is simply stored: a
 * pre-purchase takes its status from its car's order, and a deposit from its payment or approval,
 * so both follow changes made elsewhere. Requests find records through the caller's company before
 * they show or change anything. Adding and cancelling both depend on the derived status, which
 * keeps a car to one open pre-purchase.
 */
import type { FeePayeeRecord } from '@/api/feePayee'
import { qryPrePurcList } from '@/api/orderForm'
import {
  addEnteredCar,
  carPrePurcOrdeCancelr,
  carPrePurcOrderDetail,
  type PrePurchaseFilter,
  type PrePurchaseOrder,
  qryCarPrePurcDepositDetail,
  qryCarPrePurcDepositList,
  queryForPage,
} from '@/api/prePurchase'
import { contractFor } from '@/dict/contractTypes'
import { at } from '@/dict/orderStatus'
import { agreementsOf, approvalOf } from './agreements/store'
import { endOpen } from './cars/appliedContracts'
import { formOf } from './cars/applications'
import { endDeposits } from './cars/deposits'
import { carByVin } from './cars/shown'
import { reached } from './cars/status'
import { orderOf, orders } from './cars/store'
import { answer, refuse } from './core/answer'
import { holds, isChosen, isInDays, newestFirst, pageOf } from './core/lists'
import { allOwn, findOwn, newNumber, without } from './core/records'
import type { Caller } from './core/sessions'
import { now } from './core/time'
import { flows, type State } from './core/workflow'
import { applications, feesOf, statesOf } from './fees/applications'
import { payeeForSamples } from './fees/payees'
import { type Deposit, deposits, paymentBasis, type PrePurchase, prePurchases } from './sample/prePurchases'

function statusOf({ isCancelled, carOrderNo }: PrePurchase) {
  const order = orders.get(carOrderNo)
  // Cancelling outranks whatever the order does later. An order that is gone, or that hasn't
  // reached the entered status, counts as cancelled too.
  if (isCancelled || !order || !reached(order, at.entered)) return 'CANCEL'
  if (order.ordSts === at.entered) return 'ALRE_PRE_PURC'
  return reached(order, at.toSell) ? 'COMPLETE' : 'PURCING'
}

function shownOrder(record: PrePurchase): PrePurchaseOrder {
  const order = orders.get(record.carOrderNo)!
  const { carId, vinNo, carBrand, ownerAccProperty, traderName, purcPrice, purcerNickNm, ordCarFiles } = order
  const { signSaleVo } = formOf(order)
  // The record is spread first, so sale details from the order's form replace those kept with the
  // pre-purchase; without any in the form, the record's own remain. A price of 0 is shown as an
  // empty string.
  return {
    ...without(record, 'compId', 'isCancelled'),
    ...(signSaleVo && { signSaleVo, saleFileRespVoList: ordCarFiles }),
    carId,
    vinNo,
    carBrand,
    ownerAccProperty,
    traderName,
    purcPrice: purcPrice || '',
    purcUsrName: purcerNickNm,
    sellerPhone: (signSaleVo ?? record.signSaleVo)?.sellerTel,
    status: statusOf(record),
  }
}

function fits(order: PrePurchaseOrder, filter: PrePurchaseFilter) {
  const { status, cancelCarShow } = filter
  return (
    holds(filter.qryStr, order.carBrand, order.vinNo, order.sellerPhone) &&
    isChosen(status, order.status) &&
    holds(filter.carBrand, order.carBrand) &&
    holds(filter.prePurcUsrName, order.prePurcUsrName) &&
    isInDays(order.prePurcTime, filter.prePurcTimeStart, filter.prePurcTimeEnd) &&
    (cancelCarShow !== 'N' || status === 'CANCEL' || order.status !== 'CANCEL')
  )
}

answer(queryForPage, (input, caller) => {
  // Records are completed before they are filtered, because the status, brand and phone that the
  // filter compares aren't all stored with them. Paging comes last, so that it counts only what
  // fits.
  const found = allOwn(prePurchases, caller)
    .map(shownOrder)
    .filter((order) => fits(order, input))
  return pageOf(newestFirst(found, 'prePurcTime'), input)
})

const prePurchaseOf = (prePurcNo: string, caller: Caller) =>
  findOwn(prePurchases, prePurcNo, caller) ?? refuse('预采单不存在')

answer(carPrePurcOrderDetail, ({ prePurcNo }, caller) => shownOrder(prePurchaseOf(prePurcNo, caller)))

answer(carPrePurcOrdeCancelr, ({ prePurcNo }, caller) => {
  const record = prePurchaseOf(prePurcNo, caller)
  // Once a purchase has been applied for, the status is PURCING and the pre-purchase can no longer
  // be cancelled by itself.
  if (statusOf(record) !== 'ALRE_PRE_PURC') refuse('预采单当前状态不能取消')
  record.isCancelled = true
  endDeposits(record)
  // Only agreements of the deposit's type are ended; others for the same car stay as they are.
  endOpen(agreementsOf(record).filter(({ type }) => type === approvalOf(contractFor.purchaseDeposit)))
})

answer(addEnteredCar, ({ carOrderNo = '' }, caller) => {
  if (!carOrderNo) refuse('请选择车辆')
  if (orderOf(carOrderNo, caller).ordSts !== at.entered) refuse('该车辆已有采购订单')
  // Cancelled pre-purchases don't count, so a car can be entered again after one was cancelled.
  const isOpen = (other: PrePurchase) => other.carOrderNo === carOrderNo && statusOf(other) === 'ALRE_PRE_PURC'
  if (prePurchases.find(isOpen)) refuse('该车辆已有预采单')
  prePurchases.add({
    prePurcNo: newNumber('YC'),
    compId: caller.company.id,
    carOrderNo,
    prePurcTime: now(),
    prePurcUsrName: caller.user.name,
  })
})

const approvals: Record<State, string> = {
  TO_AUDIT: 'AUDIT_PROCESS',
  S: 'PAYING',
  F: 'AUDIOT_REFUSE',
  BACK: 'AUDIOT_REFUSE',
  C: 'AUDIOT_CANCEL',
}
/**
 * States such as TO_PAY and PAYING are left out on purpose: they find nothing here, so the
 * approval decides. A failed payment is shown as a refused one.
 */
const payments: Record<string, string> = { PAY_SUCC: 'PAY_SUCC', PAY_REFUSE: 'PAY_REFUSE', PAY_FAIL: 'PAY_REFUSE' }

function feeStatusOf({ feeStatus, procInsId = '', feeBatchNo }: Deposit) {
  const application = applications.get(feeBatchNo)
  const payStatus = application && statesOf(application).payStatus
  // A status kept with the deposit wins, then the outcome of the payment, then the approval. An
  // approved deposit whose payment is TO_PAY therefore shows PAYING. A deposit that gets as far as
  // the last step must have a flow.
  return feeStatus ?? payments[payStatus ?? ''] ?? approvals[flows.get(procInsId)!.state]
}

/**
 * Works on copies, so the derived status is never written back to the deposit, where it would stop
 * following the payment.
 */
const depositsOf = (carOrderNo: string) =>
  deposits
    .filter((deposit) => deposit.carOrderNo === carOrderNo)
    .map((deposit) => ({ ...deposit, feeStatus: feeStatusOf(deposit) }))

answer(qryCarPrePurcDepositList, ({ carOrderNo }, caller) => depositsOf(orderOf(carOrderNo, caller).carOrderNo))

answer(qryCarPrePurcDepositDetail, ({ feeBatchNo }, caller) => {
  const deposit = deposits.get(feeBatchNo) ?? refuse('定金申请不存在')
  // Called for its refusal alone: the deposit was found by number without regard to company, and
  // its order tells whether the caller may see it.
  orderOf(deposit.carOrderNo, caller)
  const { payAmount: feeAmount, payApplyRemarks, procInsId } = deposit
  const application = applications.get(feeBatchNo)
  // A deposit without an application takes its files, and below its payee, from the samples.
  const kvrsFileRespVos = application ? feesOf(application)[0]!.item.kvrsFileRespVos : paymentBasis()
  return {
    feeStatus: feeStatusOf(deposit),
    procInsId,
    expFeeItemVo: { feeAmount, payApplyRemarks, kvrsFileRespVos },
    recInfoRspVo: (application?.collInfo as FeePayeeRecord | undefined) ?? payeeForSamples(),
  }
})

/** The deposits that a purchase may deduct, also when it is changed: those that have been paid for this car. */
answer(qryPrePurcList, ({ vinNo }, caller) => {
  const order = carByVin(vinNo, caller)
  // An order that has reached at.done offers no deposits any more, while one whose purchase is
  // under way still does.
  return depositsOf(order && !reached(order, at.done) ? order.carOrderNo : '')
    .filter(({ feeStatus }) => feeStatus === 'PAY_SUCC')
    .map(({ feeBatchNo: ordNo, feeNm, payAmount }) => ({ ordNo, feeNm, payAmount }))
})

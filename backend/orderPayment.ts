/*
 * Answers the calls about paying the sellers of cars: the figures of an order, applying for a
 * payment, sending a refused one again, and lists and details of payments. An application becomes
 * a payment record with an approval flow, and a result of S makes it ready to be paid. What is
 * shown joins the record with the last decision of its flow. A car may be paid for alone or as
 * part of a group purchase, so several lookups branch on the kind of number. Deducted deposits are
 * kept elsewhere and are added where paid amounts are listed.
 */
import {
  type AppliedPayment,
  getSubPurchaseDetail,
  payApplyDetail,
  payApplyFlow,
  payDetails,
  payeeDropList,
  payInfoList,
  payProof,
  platPayDetail,
  platPayList,
} from '@/api/orderPayment'
import { approvals } from '@/dict/approval'
import { at } from '@/dict/orderStatus'
import { isPaid, isSentBack, listedAs, type ListedState, paidBy } from '@/dict/payment'
import { kindOfOrder } from '@/utils/orderPage'
import {
  approvalOf,
  depositsPaid,
  leftForSeller,
  payableNumberOf,
  paymentsFor,
  type PurchasePayment,
  payments,
  refusedPayment,
  sendForApproval,
  stateOf,
  sumOfPayments,
} from './payments/purchasePayments'
import { owedToSeller, paidToSeller } from './cars/owed'
import { payerOf } from './cars/partnership'
import { cardOf } from './cars/shown'
import type { Order } from './cars/record'
import { orderOf, orders } from './cars/store'
import { answer, refuse } from './core/answer'
import { pageOf } from './core/lists'
import type { Caller } from './core/sessions'
import { paying } from './core/summary'
import { flowType, lastDecision } from './core/workflow'
import { proof } from './documents/proof'
import { payees as feePayees } from './fees/payees'
import { cardOf as cardOfPurchase } from './groupPurchases/life'
import { reopened } from './groupPurchases/payments'
import { payableNumber, purchaseNumber } from './groupPurchases/money'
import { groupPurchaseOf } from './groupPurchases/store'
import { paymentOf } from './payments/payables'
import { returnedOf } from './payments/payBacks'
import { payeeRow, payees, payeesOf } from './payments/payees'
import { look } from './payments/payment'
import { feesPaid, shownPayment } from './payments/shown'
import { deposits } from './sample/prePurchases'
import { traderNames } from './tradeParties/shown'

flowType({
  code: approvals.payment,
  effect(flow, result) {
    const payment = payments.find(({ procInsId }) => procInsId === flow.procInsId)
    // Other results change nothing on the payment. Its refusal is read from the flow when it is
    // shown.
    if (payment && result === 'S') payment.paySts = 'OU'
  },
  samples: {
    // Sellers are paid when the partners have paid in their shares.
    state({ ordSts, copartnerSts }) {
      // An order in another state yields undefined. Among those to be paid, one with partners gets
      // F instead of an open approval.
      if (ordSts === at.paying) return copartnerSts === 'NO_COPARTNER' ? 'TO_AUDIT' : 'F'
    },
    record(car) {
      const { carSellerName = '', partnership } = orders.get(car.carOrderNo)!
      // If a partner pays the seller directly, the company's money goes to that partner, so the
      // partner is named as the receiver.
      const receNm = payerOf(partnership)?.name ?? carSellerName
      return { ...cardOf(car), payAmt: car.notPayAmount, receNm, taskSummarize: paying(receNm, car.notPayAmount) }
    },
  },
})

answer(payDetails, ({ carOrderNo }, caller) => {
  const order = orderOf(carOrderNo, caller)
  const ordNo = payableNumberOf(order)
  const applyAmt = sumOfPayments(ordNo, listedAs.appliedFor)
  const amtInPayment = sumOfPayments(ordNo, listedAs.beingPaid)
  // Approval goes before payment in ordSts: with 40,000 applied for it is AUDIT_P, and once that
  // is approved and 40,000 is being paid it is P. With neither it stays undefined. A car of a
  // group purchase gets N in payFlg, as it is not paid for by itself.
  return {
    ordNo,
    payAmount: owedToSeller(order),
    applyAmt,
    receivedAmt: paidToSeller(order),
    payRefundAmt: returnedOf(ordNo),
    replaceCarPurcDdtAmt: order.exchange?.deduction,
    amtInPayment,
    refuseAmt: sumOfPayments(ordNo, listedAs.refused),
    ordSts: applyAmt ? 'AUDIT_P' : amtInPayment ? 'P' : undefined,
    payFlg: !order.carCtrlOrdNo && leftForSeller(order) > 0 ? 'Y' : 'N',
  }
})

answer(payeeDropList, ({ carOrderNo }, caller) =>
  payeesOf(orderOf(carOrderNo, caller).carOrderNo, caller)
    .map(payeeRow)
    .map((payee) => ({ ...payee, bankInfo: `${payee.acctBnk} ${payee.acctNo}` })),
)

/** The order that a payment order belongs to. */
const orderOfPayable = (ordNo: string, caller: Caller) => orderOf(ordNo.replace('FK', 'OD'), caller)

/** What is paid for: a car, or the cars of a group purchase. */
const subjectOf = (number: string, caller: Caller) =>
  kindOfOrder(number) === 'groupPurchase'
    ? { purchase: groupPurchaseOf(number, caller) }
    : { order: orderOf(number, caller) }

answer(payApplyFlow, ({ ordTaskId, recId, ordNo, payAmt, paymentType, payApplyRemarks, ...form }, caller) => {
  // The payment order's number leads to the order by its prefix: FK123 belongs to OD123.
  const order = orderOfPayable(ordNo, caller)
  if (order.carCtrlOrdNo) refuse('该车辆属于集采单，请在集采单中申请付款')
  if (order.purcCancelStatus) refuse('订单正在取消审核中')
  const before = ordTaskId && refusedPayment(ordTaskId, order.carOrderNo)
  const payee = payeesOf(order.carOrderNo, caller).find(({ id }) => id === recId) ?? refuse('请选择收款人')
  const payAmount = Number(payAmt)
  // Written as a negation so that an amount that is not a number is refused along with zero and
  // negative ones.
  if (!(payAmount > 0)) refuse('请输入打款金额')
  // A refused payment takes up nothing of what is left, so its full amount can be asked for again.
  if (payAmount > leftForSeller(order)) refuse('申请金额超过剩余应付金额')
  // The refused payment is deleted only after every check has passed. Were it done earlier, a
  // rejected attempt would lose the application that is to be sent again.
  if (before) payments.delete(before.ordNo)
  const { carOrderNo } = order
  // The receiver's name comes from the payee's record, not from the form.
  const payment = { carOrderNo, recId, receNm: payee.sellerRecName, payAmount, paymentType, payApplyRemarks }
  sendForApproval(payment, form.kvrsFileDtoList, cardOf(order), caller)
})

answer(payApplyDetail, ({ ordTaskId }, caller) => {
  const payment = refusedPayment(ordTaskId)
  const { carOrderNo, payAmount: payAmt, paymentType = '', payApplyRemarks = '' } = payment
  // Just one of the two is set, depending on the kind of number, which is why both are read with
  // care below.
  const { order, purchase } = subjectOf(carOrderNo, caller)
  const { recId, receNm, payApplyKvrsFileDtoList } = payment
  return {
    ordTaskId,
    carOrderNo,
    carId: order?.carId ?? '',
    compTyp: order?.carSellerName?.endsWith('公司') ? '02' : '01',
    ...(purchase && reopened(payment, purchase)),
    recId,
    receNm,
    ordNo: payableNumberOf(payment),
    payAmt,
    paymentType,
    payApplyRemarks,
    payApplyKvrsFileDtoList,
  }
})

/** A payment with what has become of its application. */
function withApplication(payment: PurchasePayment) {
  const flow = approvalOf(payment)
  // A decision counts as a refusal only if the flow ended in F or BACK. Otherwise the payment's
  // own remarks, if it has some, serve as the reason, with handleDate as the time.
  const decision = flow && ['F', 'BACK'].includes(flow.state) ? lastDecision(flow) : undefined
  const refusal = decision
    ? { refuseTime: decision.auditTime, refuseReason: decision.auditOpinion }
    : payment.remarks && { refuseTime: payment.handleDate, refuseReason: payment.remarks }
  // The payment is spread after accName, so an accName of its own would win over payNm.
  return { accName: payment.payNm, ...payment, auditSts: flow?.state, ...refusal }
}

const shownPayments = (ordNo: string, state?: ListedState | '') =>
  paymentsFor(ordNo, state).map(withApplication).toReversed()

const shownDeposits = (order: Order): AppliedPayment[] => depositsPaid(order).map(withApplication)

answer(payInfoList, ({ ordNo, searchSts }, caller) => {
  // The payments are gathered first but returned only after the order or group purchase was looked
  // up for the caller.
  const made = shownPayments(ordNo, searchSts)
  if (kindOfOrder(ordNo) === 'groupPurchase') {
    groupPurchaseOf(purchaseNumber(ordNo), caller)
    return made
  }
  const order = orderOfPayable(ordNo, caller)
  // Deducted deposits count as paid, so they join only when paid ones are asked for, not when no
  // state is given.
  return searchSts === listedAs.paid ? [...made, ...shownDeposits(order)] : made
})

/** The payments for a car. Of one that is for several it has its share. */
function paymentsForCar(order: Order) {
  const { carCtrlOrdNo, carOrderNo } = order
  if (!carCtrlOrdNo) return [...shownPayments(payableNumberOf(order)), ...shownDeposits(order)]
  return shownPayments(payableNumber({ carCtrlOrdNo }, '02')).flatMap((payment) => {
    // A payment of 300,000 with a share of 100,000 for this car is shown as 100,000. One without a
    // share for it is dropped by the empty list.
    const payAmount = payment.shares?.[carOrderNo]
    return payAmount ? { ...payment, payAmount } : []
  })
}

answer(platPayList, ({ carOrderNo, ...page }, caller) => {
  const made = paymentsForCar(orderOf(carOrderNo, caller)).filter((one) => isPaid(one) || isSentBack(one))
  // The time and reason of a refusal replace the payment's own handleDate and remarks, so both are
  // empty for a payment that was not refused.
  const rows = made.map(({ refuseTime: handleDate, refuseReason: remarks, ...payment }) => ({
    ...payment,
    handleDate,
    remarks,
    isProof: payment.kvrsFileDtoList ? 'Y' : 'N',
  }))
  return pageOf(rows, page)
})

function purchasePaymentOf(ordNo: string, caller: Caller) {
  // A deposit is listed under the order that deducted it, so that order is found first and its
  // paid deposits are then searched for the number.
  const deducting = orders.get(deposits.get(ordNo)?.carOrderNo ?? '')
  const deposit = deducting && depositsPaid(deducting).find((one) => one.ordNo === ordNo)
  const payment = payments.get(ordNo) ?? deposit ?? refuse('付款记录不存在')
  return { payment, ...subjectOf(payment.carOrderNo, caller) }
}

answer(payProof, ({ ordNo }, caller) => {
  // The payment itself is not used. The lookup makes an unknown number end in a refusal instead of
  // a proof.
  purchasePaymentOf(ordNo, caller)
  return proof()
})

answer(platPayDetail, (ordNo, caller) => {
  const { payment, order, purchase } = purchasePaymentOf(ordNo, caller)
  // The receiver may be kept in either of two registers, so both are asked, and the seller's
  // account goes before the other below.
  const { sellerRecAcct, sellerRecBank } = payees.get(payment.recId) ?? {}
  const { recCardNo, recBnkNm } = feePayees.get(payment.recId) ?? {}
  const isByHand = payment.payMode === paidBy.hand
  const { refuseReason, refuseTime } = withApplication(payment)
  // The payment is spread first, so the values worked out below win over its own. For paymentTime
  // the time of a refusal goes before the time of payment, and the last update is the fallback. In
  // outTradeNo the two leading characters are exchanged: FK12345678 gives TR12345678.
  return {
    ...payment,
    paySts: payment.paySts ?? (stateOf(payment) === listedAs.refused ? 'PR' : undefined),
    payNm: payment.payNm ?? caller.company.name,
    payBankAcctNo: '31050161360000001827',
    payBankName: isByHand ? '中国建设银行' : undefined,
    htbBankCode: payment.payMode === paidBy.bank ? '03' : undefined,
    receBankAcctNo: sellerRecAcct ?? recCardNo,
    receBankAcctNm: sellerRecBank ?? recBnkNm,
    paymentTime: refuseTime ?? payment.paymentTime ?? payment.updateDate,
    payNo: `20261210${ordNo.slice(-8)}`,
    outTradeNo: `TR${ordNo.slice(2)}`,
    jrnType: '00',
    remarks: refuseReason,
    offlinePayforType: isByHand ? (payment.offlinePayforType ?? 601) : undefined,
    carBrand: purchase ? cardOfPurchase(purchase).carModel : order.carBrand,
    vinNo: order?.vinNo,
  }
})

/** Any payment of the company, whatever it is for. */
answer(getSubPurchaseDetail, (ordNo, caller) => {
  const { payment, payable, done } = paymentOf(ordNo, caller) ?? refuse('付款单不存在')
  // This runs before the payment is shown, so that a change it makes to the payment is in the
  // answer.
  look(payment, done)
  const shown = shownPayment(payment, payable, caller)
  // The set drops repeated names, so two fees of the same name appear once in the label.
  return {
    ...shown,
    ...traderNames(shown),
    dictLabel: [...new Set(feesPaid(payable, payment).map(({ item }) => item.feeName))].join('、'),
  }
})

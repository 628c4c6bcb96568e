/*
 * Answers the calls that list, total and show payment orders, and the one that asks for paid money
 * back. Payables are worked out from the stored records on each call and hold only what the
 * caller's company owns, so a lookup by number is also the check of ownership. The list and its
 * totals share find and fits, which keeps them in agreement. Details go through wholePayable,
 * after a look at each payment where its state may have moved on.
 */
import {
  createPayRefundOrd,
  feeItemListQuery,
  mobilePayInfo,
  payAmountSummary,
  type PaymentFilter,
  type PaymentRecord,
  payRefundList,
  purchaseInfo,
  purchaseNewFeeApply,
  qryAuditInfo,
  qryReceList,
} from '@/api/paymentManagement'
import { approvals } from '@/dict/approval'
import { isPaid, isUnhandled, payOrderAt, type PayOrderState } from '@/dict/payment'
import { linkedAgreement } from './agreements/linked'
import { hasValues, holds, isChosen, isInDays, newestFirst, pageOf } from './core/lists'
import { orderOf, orders } from './cars/store'
import { sumOf } from './core/amounts'
import { answer, refuse } from './core/answer'
import { newNumber, only, without } from './core/records'
import type { Caller } from './core/sessions'
import { now } from './core/time'
import { newestFlow } from './core/workflow'
import { applications } from './fees/applications'
import { type Payable, payableOf, payablesOf, payBackOf, paymentOf } from './payments/payables'
import { payBacks } from './payments/payBacks'
import { look } from './payments/payment'
import { carOf, feesPaid, shownPayment } from './payments/shown'
import { receivingBodies } from './tradeParties/store'

/**
 * A purpose stands in for the fees, so feesPaid is asked only where there is none.
 */
const feeNames = (payable: Payable) =>
  payable.purpose ? [payable.purpose] : feesPaid(payable).map(({ item }) => item.feeName)

/**
 * Several payments to one payee name him once; without payments the text is empty.
 */
const payeeNames = ({ children }: Payable) => [...new Set(children.map(({ receNm }) => receNm))].join('、')
/**
 * Undefined until a payment has been made. With several, it is the time of the first paid one in
 * the order of children, not the latest paymentTime.
 */
const paidAt = ({ children }: Payable) => children.find(isPaid)?.paymentTime

type Query = PaymentFilter & { carInfo: string; jrnBigType: string }

/**
 * A payable has to pass every condition. Those on payees, creators and batches look at its
 * payments, the others at the order or its car.
 */
function fits(payable: Payable, filter: Query) {
  const { vinNo, carBrand, traderId } = carOf(payable)
  const isFee = ['04', '05'].includes(payable.jrnType)
  const isInBatch = payable.children.some(({ batchPayNo }) => batchPayNo)
  const canBeInBatch = isFee && payable.children.some(isUnhandled)
  return (
    isFee === (filter.jrnBigType === '02') &&
    holds(filter.carInfo, payable.ordNo, payable.payChannelNo, payable.carOrderNo, vinNo, carBrand) &&
    isChosen(filter.jrnType, payable.jrnType) &&
    isChosen(filter.settleType, payable.settleType) &&
    isChosen(filter.feeType, payable.feeType) &&
    isChosen(filter.traderId, traderId) &&
    isChosen(filter.feeAttribute, payable.feeAttribute) &&
    isChosen(filter.batPayFlag, isInBatch ? 'Y' : 'N') &&
    isChosen(filter.batFlag, canBeInBatch ? 'Y' : 'N') &&
    isChosen(filter.payRefundStsList, payBackOf(payable).payRefundSts) &&
    holds(filter.feeNm, ...feeNames(payable)) &&
    holds(filter.receNm, payeeNames(payable)) &&
    holds(filter.createBy, ...payable.children.map(({ createBy }) => createBy)) &&
    holds(filter.batchPayNo, ...payable.children.map(({ batchPayNo }) => batchPayNo)) &&
    isInDays(payable.orderTime, filter.latestUpdateDateStart, filter.latestUpdateDateEnd) &&
    isInDays(paidAt(payable), filter.startPaymentTime, filter.endPaymentTime)
  )
}

/** Orders whose money is on its way are listed with those that are begun. */
const listedUnder = ({ paySts }: Payable) => (paySts === payOrderAt.onItsWay ? payOrderAt.begun : paySts)

/** Each stands by the time that its card shows. */
const find = (query: Query, state: PayOrderState, caller: Caller) =>
  newestFirst(
    payablesOf(caller)
      .filter((payable) => listedUnder(payable) === state && fits(payable, query))
      .map((payable) => ({
        ...payable,
        shownTime: (state === payOrderAt.paid && paidAt(payable)) || payable.orderTime,
      })),
    'shownTime',
  )

answer(mobilePayInfo, ({ pageNum, pageSize, paySts, ...query }, caller) => {
  // The total counts all that was found, while the fields for display are worked out for the one
  // page only.
  const { content, totalElements } = pageOf(find(query, paySts, caller), { pageNum, pageSize })
  return {
    totalElements,
    content: content.map((payable) => {
      const batchPayNo = payable.children.find((child) => child.batchPayNo)?.batchPayNo
      return {
        ...carOf(payable),
        ...shownPayable(payable),
        feeCollectStr: feeNames(payable).join('、'),
        recInfo: payeeNames(payable),
        batPayFlag: batchPayNo ? 'Y' : 'N',
        batchPayNo,
        orderTime: payable.orderTime,
        paymentTime: paidAt(payable),
      }
    }),
  }
})

/**
 * A total of 1,234,500 becomes 123.45.
 */
const inTenThousand = (amount: number) => sumOf([amount / 10_000])

// Sums all that the filter finds in this state, not one page of it, so the figures don't change as
// the user turns pages.
answer(payAmountSummary, ({ status, ...query }, caller) => {
  const found = find(query, status, caller)
  const should = sumOf(found.map(({ totalPayAmount }) => totalPayAmount))
  const already = sumOf(found.map(({ paidAmount }) => paidAmount))
  const open = sumOf(found.map(({ unpaidAmount }) => unpaidAmount))
  return {
    shouldPayAmt: should,
    alreadyPayAmt: already,
    notReceivedAmt: open,
    shouldTenThousandAmt: inTenThousand(should),
    alreadyTenThousandAmt: inTenThousand(already),
    notReceivedThousandAmt: inTenThousand(open),
  }
})

/**
 * Takes out the functions and the fields kept for internal use; callers that show payments add
 * children again in their shown form. payBackOf gets the whole payable because it needs
 * spentAmount: with 100 spent, 30 returned and no request open, the state is '03', and with all
 * 100 returned it is '04'.
 */
const shownPayable = (payable: Payable) => ({
  ...without(payable, 'children', 'done', 'closed', 'compId', 'feeBatchNo', 'purpose', 'spentAmount'),
  ...payBackOf(payable),
})

// Accepts the number of a single payment or of a payment order. Payments are tried first, and
// payableOf refuses a number that is neither.
answer(purchaseInfo, (ordNo, caller) => {
  const found = paymentOf(ordNo, caller)
  if (found) {
    look(found.payment, found.done)
    return shownPayment(found.payment, found.payable, caller)
  }
  const payable = payableOf(ordNo, caller)
  // The second argument lets the order follow when the look finds that the payment has been made.
  for (const child of payable.children) look(child, () => payable.done(child))
  // Amounts and state were worked out when the payable was built, so it is fetched again to
  // include what the looks changed.
  return wholePayable(payableOf(ordNo, caller), caller)
})

const wholePayable = (payable: Payable, caller: Caller): PaymentRecord => ({
  ...carOf(payable),
  ...shownPayable(payable),
  ...linkedAgreement(applications.get(payable.feeBatchNo ?? '')),
  createDate: payable.orderTime,
  payOpenElecFlag: 'Y',
  children: payable.children.map((child) => shownPayment(child, payable, caller)),
})

answer(purchaseNewFeeApply, (ordNo, caller) => {
  const payable = payableOf(ordNo, caller)
  // shownPayable has removed feeBatchNo, so it is put back here; an order that has none is
  // refused.
  return { ...wholePayable(payable, caller), feeBatchNo: payable.feeBatchNo ?? refuse('该付款单没有费用申请') }
})

answer(payRefundList, ({ jrnNo, ...page }, caller) => {
  // payBacks are filtered by order number alone, so this lookup is what keeps out the orders of
  // other companies.
  const { ordNo } = payableOf(jrnNo, caller)
  return pageOf(payBacks.filter(hasValues({ payableNo: ordNo })), page)
})

answer(qryReceList, (_, caller) => receivingBodies(caller))

// Asks for money back on one order, with one open request at a time. All checks come before the
// numbers are drawn and the record is added, so a refusal leaves nothing behind.
answer(createPayRefundOrd, ({ ordNo, payAmount, feeNm: feeName, payeeId, payRemarks }, caller) => {
  const payable = payableOf(ordNo, caller)
  const { payRefundAmt, payRefundSts } = payBackOf(payable)
  if (payRefundSts === '02') refuse('当前订单正在退回处理中')
  const totalAmount = Number(payAmount)
  // Written as a negation so that NaN, from an amount that isn't a number, is refused as well.
  if (!(totalAmount > 0)) refuse('请输入退回金额')
  // With 100 spent and 30 already returned, at most 70 can be asked for.
  if (totalAmount > sumOf([payable.spentAmount, -payRefundAmt])) refuse('退回金额超过已付款金额')
  const bizNo = newNumber('TH')
  const id = newNumber('SK')
  // received starts at 0 and is what returnedOf adds up, so a new request changes no amounts until
  // money comes in.
  payBacks.add({
    bizNo,
    outTradeNo: bizNo,
    pidOrdId: id,
    compId: caller.company.id,
    payableNo: ordNo,
    carOrderNo: payable.carOrderNo,
    payeeId,
    payRemarks,
    sts: 'U',
    totalAmount,
    received: 0,
    feeName,
    createBy: caller.user.name,
    createTime: now(),
  })
  return { id, prBizNo: bizNo }
})

answer(qryAuditInfo, ({ carOrderNo }, caller) => {
  const { carPic, carBrand, vinNo, carId } = orderOf(carOrderNo, caller)
  // Undefined where the car has no purchase flow; the rest is answered all the same.
  const purcProcInsId = newestFlow(approvals.purchase, { carOrderNo })?.procInsId
  return { carOrderNo, carPic, carBrand, vinNo, carId, compName: caller.company.name, purcProcInsId }
})

answer(feeItemListQuery, ({ subOrdNo }, caller) => {
  // For a payment's number only its own fees are listed. For an order's number payment stays
  // undefined, and the fees of all its payments are listed.
  const { payable, payment } = paymentOf(subOrdNo, caller) ?? { payable: payableOf(subOrdNo, caller) }
  return feesPaid(payable, payment).map(({ item, carOrderNo = '' }) => ({
    ...only(item, 'feeName', 'feeAmount', 'payApplyRemarks', 'kvrsFileRespVos'),
    feeNickName: item.feeName,
    vinNo: orders.get(carOrderNo)?.vinNo,
  }))
})

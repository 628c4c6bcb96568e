/*
 * Serves the collection pages: the list of claims, their receipts, new quick collections, and the
 * details of a claim or a refund. A quick collection is stored as a plain record; the claims
 * module turns it into a claim on each request, so it then shows up in the list and can be paid
 * like the others.
 */
import {
  type CollectionReceipt,
  officeReceDetails,
  officeRefundDetails,
  type QuickCollection,
  quickReceApply,
  quickReceList,
  quickReceSubList,
} from '@/api/collectionPages'
import type { ReceiptState } from '@/dict/collection'
import type { IncomeState } from '@/dict/collectionMode'
import type { PaymentState, PayOrderState } from '@/dict/payment'
import { batchSaleOf } from './batchSales/store'
import { orderOf } from './cars/store'
import { type Claim, claimOf, claimsOf } from './collections/claims'
import { quickCollections } from './collections/quickCollections'
import { receiptsOf } from './collections/receipts'
import { shownClaim } from './collections/shown'
import { ask, leftToTake, readClaim } from './collections/taking'
import { sumOf } from './core/amounts'
import { answer, refuse } from './core/answer'
import { wholeLink } from './core/links'
import { hasValues, holds, newestFirst, pageOf } from './core/lists'
import { payAddress } from './core/paying'
import { newNumber, only } from './core/records'
import type { Caller } from './core/sessions'
import { now } from './core/time'
import { look } from './payments/payment'
import { refundOf } from './payments/refunds'
import { feeItems } from './sample/feeItems'
import { receivingBodies } from './tradeParties/store'

answer(quickReceList, ({ searchValue, sts, ...page }, caller) => {
  // The state is derived in shownClaim and not stored on the claim, so filtering by it has to come
  // after that step. Paging comes last, so that pages are cut from the matches.
  const found = claimsOf(caller)
    .map(shownClaim)
    .filter(hasValues({ sts }))
    .filter(({ bizNo, vinNo, carBrand, payRemarks, feeName }) =>
      holds(searchValue, bizNo, vinNo, carBrand, payRemarks, feeName),
    )
  return pageOf(newestFirst(found, 'createTime'), page)
})

/**
 * Receipts carry one set of state codes and these pages another; the full Record type makes a new
 * income state without a counterpart a type error.
 */
const states: Record<IncomeState, ReceiptState> = { W: 'OW', S: 'OS', RE: 'RE' }

const shownReceipts = ({ bizNo }: Claim) =>
  newestFirst(receiptsOf(bizNo), 'createDate').map(({ paySts, ...receipt }): CollectionReceipt => ({
    ...receipt,
    sts: states[paySts],
  }))

// Uses claimOf and not readClaim, so leafing through receipts doesn't count as a reading and
// confirms nothing.
answer(quickReceSubList, ({ bizNo, sts, ...page }, caller) =>
  pageOf(shownReceipts(claimOf(bizNo, caller)).filter(hasValues({ sts })), page),
)

/**
 * Checks the cars of a multi-car collection and returns them with brand and VIN from the caller's
 * own orders, not from the form. The single amounts must add up to the whole: 3000 and 2000 pass
 * with a payAmount of 5000 and are refused with 5500.
 */
function collectedCars({ batchSellCarVoList: cars = [], payAmount }: QuickCollection, caller: Caller) {
  if (!cars.length) refuse('请选择关联车辆')
  if (sumOf(cars.map(({ singleReceiveAmt }) => Number(singleReceiveAmt))) !== Number(payAmount))
    refuse('收款金额与车辆金额不一致')
  return cars.map(({ carOrderNo, singleReceiveAmt }) => ({
    ...only(orderOf(carOrderNo, caller), 'carOrderNo', 'carBrand', 'vinNo'),
    singleReceiveAmt,
  }))
}

answer(quickReceApply, (form, caller) => {
  const { feeTyp, feeNm: feeName, payeeId, payRemarks, carOrderNo, carBatchSellNo } = form
  const totalAmount = Number(form.payAmount)
  // Written as a negation so that NaN, from a missing or unreadable amount, is refused along with
  // zero and negative numbers.
  if (!(totalAmount > 0)) refuse('请输入收款金额')
  if (!feeItems.has(form.feeId)) refuse('请选择费用项')
  if (!receivingBodies(caller).some(({ bodyId }) => bodyId === payeeId)) refuse('请选择收款方')
  // Called for its refusal alone: the order must belong to the caller's company. The batch number
  // below is checked in the same way.
  if (feeTyp === 'CAR_FEE') orderOf(carOrderNo ?? '', caller)
  if (carBatchSellNo) batchSaleOf(carBatchSellNo, caller)
  // Runs before the number is drawn and the record added, so a refusal leaves nothing behind.
  const batchSellCarVoList = feeTyp === 'MULTI_CAR_FEE' ? collectedCars(form, caller) : undefined
  const bizNo = newNumber('SK')
  quickCollections.add({
    bizNo,
    compId: caller.company.id,
    feeTyp,
    feeName,
    payeeId,
    payRemarks,
    carOrderNo: feeTyp === 'CAR_FEE' ? carOrderNo : undefined,
    batchSellCarVoList,
    carBatchSellNo,
    totalAmount,
    received: 0,
    createBy: caller.user.name,
    createTime: now(),
  })
  return { bizNo }
})

answer(officeReceDetails, ({ id }, caller) => {
  const claim = readClaim(id, caller)
  const { bizNo } = claim
  // Taken after readClaim, which may have just confirmed receipts. With 3000 due, 1200 received
  // and nothing unconfirmed, the link asks for 1800. At zero no link is made, because ask would
  // refuse. The empty carOrderNo is not looked up, as bizNo takes precedence.
  const amount = leftToTake(claim)
  const payUrl = amount
    ? wholeLink(payAddress(ask({ carOrderNo: '', bizNo, amount, receMode: '07' }, caller)))
    : undefined
  return { ...shownClaim(claim), payUrl, receipts: shownReceipts(claim) }
})

/**
 * Payment states not listed here are shown as "N" by the fallback below.
 */
const refundStates: Partial<Record<PaymentState, PayOrderState>> = { OU: 'U', OC: 'U', OP: 'PU', OS: 'S' }

answer(officeRefundDetails, ({ ordNo }, caller) => {
  const { payment, done } = refundOf(ordNo, caller) ?? refuse('退款单不存在')
  // Comes before the fields are read out, so that a state it changes is already in the answer.
  look(payment, done)
  const { payAmount, traderId, receNm, createBy, createDate, payApplyRemarks, paySts } = payment
  const shown = { ordNo, payAmount, traderId, receNm, createBy, createDate, payApplyRemarks }
  return { ...shown, paySts: refundStates[paySts!] ?? 'N' }
})

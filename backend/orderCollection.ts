/*
 * Records, lists and withdraws the money that comes in for a car, and creates the orders by which
 * a buyer pays at a POS terminal or through a link. Money is taken against a claim: a handler
 * finds the claim for the caller, then passes the amount to take or ask. Receipts entered by hand
 * start with the status 'W'. The lists read receipts by the car's numbers, and single receipts are
 * reached by their own number through receiptOf.
 */
import {
  createPos,
  insertRecieve,
  newScanSales,
  oneClickReceComplete,
  posList,
  receDetail,
  receList,
  receListCancel,
  receProof,
  receSuccList,
} from '@/api/orderCollection'
import { incomeAt } from '@/dict/collectionMode'
import { at } from '@/dict/orderStatus'
import { paidBy } from '@/dict/payment'
import { selfPaymentNumber } from './cars/status'
import type { Order } from './cars/record'
import { orderOf } from './cars/store'
import { claimOf } from './collections/claims'
import { receipts, receiptsOf } from './collections/receipts'
import { ask, confirm, leftToTake, owing, take, wantedClaim } from './collections/taking'
import { sumOf } from './core/amounts'
import { answer, refuse } from './core/answer'
import { readGroups } from './core/files'
import { wholeLink } from './core/links'
import { hasValues, newestFirst, pageOf } from './core/lists'
import { payAddress } from './core/paying'
import { allOwn } from './core/records'
import type { Caller } from './core/sessions'
import { proof } from './documents/proof'
import { posMerchants, receivingAccounts } from './sample/accounts'
import { tradeParties } from './tradeParties/store'

answer(oneClickReceComplete, ({ carOrderNo }, caller) => {
  if (orderOf(carOrderNo, caller).ordSts !== at.selling) refuse('订单当前状态不支持该操作')
  const claim = wantedClaim({ carOrderNo }, caller)
  const receAmount = leftToTake(claim)
  // The remainder is taken before the claim is confirmed, so that its receipt exists by then. If
  // 20000 is left, one receipt of 20000 is made first; if 0 is left, the claim is just confirmed.
  if (receAmount) take(claim, { receMode: '01', receAmount, paySts: 'W', createBy: caller.user.name })
  confirm(claim)
})

answer(insertRecieve, ({ carOrderNo, bizNo, accId = '', kvrsFileDtoList, ...receipt }, caller) => {
  // owing gets the amount as the form sent it and comes first, so a refused claim or amount leaves
  // no receipt behind.
  const claim = owing({ carOrderNo, bizNo }, receipt.receAmount, caller)
  const receAmount = Number(receipt.receAmount)
  const accName = receivingAccounts.get(accId)?.accName
  const files = readGroups(kvrsFileDtoList)
  // The converted fields follow the spread on purpose, since later keys win: a receAmount of
  // '5000' is stored as the number 5000. Of the account its name is kept, which is undefined for
  // an unknown accId.
  take(claim, { ...receipt, receAmount, accName, kvrsFileDtoList: files, paySts: 'W', createBy: caller.user.name })
})

/** What has come in for a car: from its buyer, and from the dealer himself before a loan was paid out. */
const ofOrder = ({ carOrderNo, sale }: Order) =>
  newestFirst(receiptsOf(selfPaymentNumber(carOrderNo), sale?.ordCnlMainNo), 'createDate')

/**
 * The receipt is found by its number alone, and the caller comes in with claimOf. Reach a single
 * receipt through here, even where the claim isn't needed.
 */
function receiptOf(ordNo: string, caller: Caller) {
  const receipt = receipts.get(ordNo) ?? refuse('收款记录不存在')
  return { receipt, claim: claimOf(receipt.bizNo, caller) }
}

answer(receList, ({ carOrderNo, paySts, receMode, ...page }, caller) =>
  pageOf(ofOrder(orderOf(carOrderNo, caller)).filter(hasValues({ paySts, receMode })), page),
)

// The count and sum cover all money received, not just the page: with 12 such receipts and a page
// of 10, receNum is 12.
answer(receSuccList, ({ carOrderNo, ...page }, caller) => {
  const order = orderOf(carOrderNo, caller)
  const received = ofOrder(order).filter(({ paySts }) => paySts === incomeAt.received)
  return {
    vinNo: order.vinNo,
    receNum: received.length,
    receAmt: sumOf(received.map(({ receAmount }) => receAmount)),
    qryReceProofInfoRspVos: pageOf(received, page),
  }
})

answer(receListCancel, (ordNo, caller) => {
  // A receipt can be withdrawn as long as it waits for confirmation; afterwards it must stay,
  // because it counts as handled.
  if (receiptOf(ordNo, caller).receipt.paySts !== incomeAt.toConfirm) refuse('该收款已处理，不能撤回')
  receipts.delete(ordNo)
})

answer(receDetail, (ordNo, caller) => {
  const { receipt, claim } = receiptOf(ordNo, caller)
  // A claim need not belong to a car; the empty object then leaves the car's fields undefined. The
  // trade number further down is built from the end of ordNo, so a receipt shows the same one each
  // time.
  const { carBrand, vinNo, sale } = claim.car ?? {}
  return {
    ...receipt,
    carBrand,
    vinNo,
    receNm: tradeParties.get(claim.payeeId ?? '')?.name,
    receBankAcctNo: '31050161360000001827',
    receBankAcctNm: '中国建设银行',
    payNm: sale?.carBuyerName,
    payBankAcctNo: '6222021001123456789',
    payMode: receipt.receMode === '01' ? paidBy.hand : paidBy.electronicAccount,
    payBankName: receipt.receMode === '01' ? '中国工商银行' : undefined,
    outTradeNo: `20261210${ordNo.slice(-10)}`,
  }
})

answer(receProof, ({ ordNo }, caller) => {
  // The result is dropped; the call is there to refuse a receipt that can't be found for this
  // caller.
  receiptOf(ordNo, caller)
  return proof()
})

answer(posList, (_, caller) => allOwn(posMerchants, caller))

// This and the scan payment below differ in receMode and in what they do with the number from ask:
// a terminal gets the number itself, a buyer gets a full link made from it.
answer(createPos, ({ carOrderNo, bizNo, currentAmt: amount }, caller) => ({
  orderNo: ask({ carOrderNo, bizNo, amount, receMode: '02' }, caller),
}))

answer(newScanSales, ({ carOrderNo, bizNo, currentAmt: amount }, caller) => ({
  payUrl: wholeLink(payAddress(ask({ carOrderNo, bizNo, amount, receMode: '07' }, caller))),
}))

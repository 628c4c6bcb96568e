/*
 * Answers requests about a single claim, the bodies that can receive money, and the cancelling of
 * a pay-back.
 */
import { payRefundCancel, qryReceList, quickReceDetails } from '@/api/collection'
import { collectionAt } from '@/dict/collection'
import { unconfirmedAmount } from './collections/receipts'
import { shownClaim } from './collections/shown'
import { readClaim } from './collections/taking'
import { answer, refuse } from './core/answer'
import { findOwn } from './core/records'
import { payBacks } from './payments/payBacks'
import { receivingBodies } from './tradeParties/store'

// Reading has an effect: a hand-entered receipt is confirmed by the second read of its claim.
answer(quickReceDetails, ({ bizNo }, caller) => shownClaim(readClaim(bizNo, caller)))

answer(qryReceList, (query, caller) =>
  receivingBodies(caller).filter(({ isElectronic }) => isElectronic || !query?.incomeSuccFlag),
)

answer(payRefundCancel, ({ bizNo }, caller) => {
  const payBack = findOwn(payBacks, bizNo, caller) ?? refuse('退回单不存在')
  // An entry still awaiting confirmation blocks cancelling too, since it may yet count as money
  // returned.
  if (payBack.sts !== collectionAt.waiting || unconfirmedAmount(bizNo)) refuse('已有款项退回，不能取消')
  payBack.sts = 'N'
})

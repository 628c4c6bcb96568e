import { payRefundCancel, qryReceList, quickReceDetails } from '@/api/collection'
import { claimOf } from './collections/claims'
import { unconfirmedAmount } from './collections/receipts'
import { shownClaim } from './collections/shown'
import { lookThrough } from './collections/taking'
import { answer, refuse } from './core/answer'
import { findOwn } from './core/records'
import { payBacks } from './payments/payBacks'
import { receivingBodies } from './sample/dictionaries'

answer(quickReceDetails, ({ bizNo }, caller) => {
  lookThrough(claimOf(bizNo, caller))
  return shownClaim(claimOf(bizNo, caller))
})

answer(qryReceList, (_, caller) => receivingBodies(caller))

answer(payRefundCancel, ({ bizNo }, caller) => {
  const payBack = findOwn(payBacks, bizNo, caller) ?? refuse('退回单不存在')
  if (payBack.sts !== 'U' || unconfirmedAmount(bizNo)) refuse('已有款项退回，不能取消')
  payBack.sts = 'N'
})

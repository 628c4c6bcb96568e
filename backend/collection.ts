import { type CollectionOrder, payRefundCancel, qryReceList, quickReceDetails } from '@/api/collection'
import { type Claim, claimOf } from './collections/claims'
import { unconfirmedAmount } from './collections/receipts'
import { leftToTake, lookThrough } from './collections/taking'
import { answer, refuse } from './core/answer'
import { payBacks } from './payments/payBacks'
import { receivingBodies, tradeParties } from './sample/dictionaries'

const stateOf = ({ end, received, totalAmount }: Claim) => end ?? (received >= totalAmount ? 'S' : received ? 'P' : 'U')

/** A claim as its pages show it. */
export function shownClaim(claim: Claim): CollectionOrder {
  const { receive: _, car, received: recvDoneAmt, end: _end, compId: _comp, ...shown } = claim
  return {
    ...shown,
    id: claim.id ?? claim.bizNo,
    carBrand: car?.carBrand,
    vinNo: car?.vinNo,
    leftFrontPic: car?.carPic,
    sts: stateOf(claim),
    recvDoneAmt,
    offLineToReceAmt: unconfirmedAmount(claim.bizNo),
    incomeAmt: leftToTake(claim),
    payeeName: tradeParties.get(claim.payeeId ?? '')?.name,
  }
}

answer(quickReceDetails, ({ bizNo }, context) => {
  lookThrough(claimOf(bizNo, context))
  return shownClaim(claimOf(bizNo, context))
})

answer(qryReceList, (_, { company }) => receivingBodies(company))

answer(payRefundCancel, ({ bizNo }, { company }) => {
  const payBack = payBacks.get(bizNo)
  if (payBack?.compId !== company.id) return refuse('退回单不存在')
  if (payBack.sts !== 'U' || unconfirmedAmount(bizNo)) refuse('已有款项退回，不能取消')
  payBack.sts = 'N'
})

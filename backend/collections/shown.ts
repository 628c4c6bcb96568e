import type { CollectionOrder } from '@/api/collection'
import { tradeParties } from '../tradeParties/store'
import type { Claim } from './claims'
import { unconfirmedAmount } from './receipts'
import { leftToTake } from './taking'

const stateOf = ({ end, received, totalAmount }: Claim) => end ?? (received >= totalAmount ? 'S' : received ? 'P' : 'U')

/** A claim as its pages show it. */
export function shownClaim(claim: Claim): CollectionOrder {
  const { receive: _, car, received: recvDoneAmt, end: _end, isHeld: _held, compId: _comp, ...shown } = claim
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

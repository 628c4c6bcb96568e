/*
 * Turns a claim into the form its pages show, adding the car's data, the derived state and the
 * open amounts.
 */
import type { CollectionOrder } from '@/api/collection'
import type { CollectionState } from '@/dict/collection'
import { asNamedNow } from '../cars/store'
import { nameOfParty } from '../tradeParties/store'
import type { Claim } from './claims'
import { unconfirmedAmount } from './receipts'
import { leftToTake } from './taking'

/**
 * An end outranks the amounts. Otherwise 1200 of 3000 gives "P", nothing gives "U", and the full
 * sum or more gives "S".
 */
const stateOf = ({ end, received, totalAmount }: Claim): CollectionState =>
  end ?? (received >= totalAmount ? 'S' : received ? 'P' : 'U')

/** A claim as its pages show it. */
export function shownClaim(claim: Claim): CollectionOrder {
  // Takes out the callback and the internal fields, so that the spread below doesn't pass them on.
  const { receive: _, car, received: recvDoneAmt, end: _end, isSettled: _settled, compId: _comp, ...shown } = claim
  const { batchSellCarVoList: cars } = claim
  return {
    ...shown,
    id: claim.id ?? claim.bizNo,
    carBrand: car?.carBrand,
    vinNo: car?.vinNo,
    leftFrontPic: car?.carPic,
    batchSellCarVoList: cars && asNamedNow(cars),
    sts: stateOf(claim),
    recvDoneAmt,
    offLineToReceAmt: unconfirmedAmount(claim.bizNo),
    incomeAmt: leftToTake(claim),
    payeeName: nameOfParty(claim.payeeId),
  }
}

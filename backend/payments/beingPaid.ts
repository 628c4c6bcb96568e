import { listedAs } from '@/dict/payment'
import { isOneOf } from '@/dict/statuses'
import { refuse } from '../core/answer'
import { payments, stateOf } from './purchasePayments'

/** Who is paid for a car, or for several, stays the one that the approvers have read until he has got his money. */
export function refuseWhileBeingPaid(payeeId: string) {
  const states = payments.filter(({ recId }) => recId === payeeId).map(stateOf)
  if (states.some((state) => isOneOf(state, listedAs.appliedFor, listedAs.beingPaid)))
    refuse('正在向该收款人付款，不能删除或更换姓名')
}

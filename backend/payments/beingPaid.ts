import { refuse } from '../core/answer'
import { payments, stateOf } from './purchasePayments'

/** Who is paid for a car, or for several, stays the one that the approvers have read until he has got his money. */
export function refuseWhileBeingPaid(payeeId: string) {
  if (payments.find((payment) => payment.recId === payeeId && ['AP', 'P'].includes(stateOf(payment)!)))
    refuse('正在向该收款人付款，不能删除或更换姓名')
}

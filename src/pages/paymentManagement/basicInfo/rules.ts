import type { PaymentOrder } from '@/api/paymentManagement'
import { isWaiting, payOrderAt, paysFor } from '@/dict/payment'
import { isOneOf } from '@/dict/statuses'
import { amountOf } from '@/utils/format'
import { kindOfOrder } from '@/utils/orderPage'
import { isFee } from '../paymentForm/paymentKinds'

/** Sources of an order that stand for an application for fees. */
export const applications = ['011', '012', '02']

export const isFromApplication = ({ bizScene, payChannelSource = '' }: PaymentOrder) =>
  bizScene === '01' && applications.includes(payChannelSource)

/** Whether the money of an order can be asked back. */
export const isReturnable = ({ paySts, payRefundSts, feeType, jrnType, paidAmount }: PaymentOrder) =>
  amountOf(paidAmount) > 0 &&
  isOneOf(paySts, payOrderAt.begun, payOrderAt.paid) &&
  payRefundSts !== '04' &&
  feeType !== 'DAILY_EXPENSES' &&
  (jrnType === paysFor.car || jrnType === paysFor.commission)

/**
 * Whether another payment can be added: not to fees, not while the newest one is waiting for somebody, and not to a
 * group purchase, where each payment says which cars it is for.
 */
export const isLaunchable = ({ paySts, jrnType, payChannelNo }: PaymentOrder, [newest]: PaymentOrder[]) =>
  !isOneOf(paySts, payOrderAt.paid, payOrderAt.cancelled) &&
  !isFee({ jrnType }) &&
  !(newest && isWaiting(newest)) &&
  kindOfOrder(payChannelNo ?? '') !== 'groupPurchase'

export const isCancellable = ({ paySts, jrnType }: PaymentOrder) =>
  jrnType === paysFor.commission && paySts !== payOrderAt.cancelled

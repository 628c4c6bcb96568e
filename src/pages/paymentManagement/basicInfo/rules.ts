import type { PaymentOrder } from '@/api/paymentManagement'
import { paysFor } from '@/dict/payment'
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
  ['P', 'S'].includes(paySts) &&
  payRefundSts !== '04' &&
  feeType !== 'DAILY_EXPENSES' &&
  (jrnType === paysFor.car || jrnType === paysFor.commission)

/**
 * Whether another payment can be added: not to fees, not while the newest one is waiting for somebody, and not to a
 * group purchase, where each payment says which cars it is for.
 */
export const isLaunchable = ({ paySts, jrnType, payChannelNo }: PaymentOrder, [newest]: PaymentOrder[]) =>
  !['S', 'N'].includes(paySts) &&
  !isFee({ jrnType }) &&
  !['OU', 'OC', 'D'].includes(newest?.paySts ?? '') &&
  kindOfOrder(payChannelNo ?? '') !== 'groupPurchase'

export const isCancellable = ({ paySts, jrnType }: PaymentOrder) => jrnType === paysFor.commission && paySts !== 'N'

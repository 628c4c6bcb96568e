import type { PaymentOrder } from '@/api/paymentManagement'
import { amountOf, sumOf } from '@/utils/format'
import { kindOfOrder } from '@/utils/orderPage'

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
  ['00', '01'].includes(jrnType)

/**
 * Whether another payment can be added: not to fees, not while the newest one is waiting for somebody, and not to a
 * group purchase, where each payment says which cars it is for.
 */
export const isLaunchable = ({ paySts, jrnType, payChannelNo }: PaymentOrder, [newest]: PaymentOrder[]) =>
  !['S', 'N'].includes(paySts) &&
  !['04', '05'].includes(jrnType) &&
  !['OU', 'OC', 'D'].includes(newest?.paySts ?? '') &&
  kindOfOrder(payChannelNo ?? '') !== 'groupPurchase'

/** What is still to be paid of an order if all payments under way go through. */
export function leftToPay({ totalPayAmount, paidAmount, children = [] }: PaymentOrder) {
  const underWay = children.filter(({ paySts }) => ['OU', 'D', 'OC', 'OP'].includes(paySts))
  const taken = sumOf([paidAmount, ...underWay.map(({ payAmount }) => payAmount)])
  return sumOf([totalPayAmount, -taken])
}

/** Whether nothing of an order has been handled yet. */
export const isUntouched = (payments: PaymentOrder[]) =>
  payments.length > 0 && payments.every(({ paySts }) => paySts === 'OU')

export const isCancellable = ({ paySts, jrnType }: PaymentOrder) => jrnType === '01' && paySts !== 'N'

import type { Amount } from '@/api/amount'
import { payDetails } from '@/api/orderPayment'
import type { PaymentOrder } from '@/api/paymentManagement'
import { isPending, paysFor } from '@/dict/payment'
import { sumOf } from '@/utils/format'

/**
 * What can still be paid; without a known sum there is no limit.
 * @param taken all that is paid, on its way or applied for
 */
export const leftToPay = (due: Amount | undefined, taken: number) =>
  (due ?? '') === '' ? Infinity : Math.max(0, sumOf([due, -taken]))

/** The same of a payment order. What is only applied for stands with its car. */
export async function leftToLaunch(order: PaymentOrder) {
  const { jrnType, carOrderNo, totalPayAmount, paidAmount, children = [] } = order
  const car = jrnType === paysFor.car && carOrderNo ? await payDetails({ carOrderNo }) : undefined
  const underWay = children.filter(isPending).map(({ payAmount }) => payAmount)
  return leftToPay(totalPayAmount, sumOf([paidAmount, car?.applyAmt, ...underWay]))
}

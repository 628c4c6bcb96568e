import { isPaid, listedAs, paidBy, payMethods, paysFor } from '@/dict/payment'
import { orders } from '../cars/store'
import { sumOf } from '../core/amounts'
import { findOwn } from '../core/records'
import type { OfCompany } from '../core/sessions'
import { momentOf } from '../core/time'
import { applications, feesOf } from '../fees/applications'
import type { AskedBack } from '../payments/payBacks'
import type { Payment } from '../payments/payment'
import { paymentOrders } from '../payments/paymentOrders'
import { payments, paymentsFor } from '../payments/purchasePayments'
import { deposits } from '../sample/prePurchases'
import type { Entry } from './entries'

/** The entry of a payment that has been made for one of the company's cars. */
function entryOf(
  payment: Payment,
  carOrderNo: string,
  about: Pick<Entry, 'feeNm' | 'feeAmt'> & Partial<Entry>,
  company: OfCompany,
): Entry[] {
  const { ordNo, paymentTime, updateDate, payMode, payApplyRemarks } = payment
  const order = findOwn(orders, carOrderNo, company)
  if (!order || !isPaid(payment) || !about.feeAmt) return []
  return [
    {
      id: `${ordNo}${carOrderNo.slice(-4)}`,
      compId: order.compId,
      feeTyp: 'PAY',
      catalogId: 'CAR_FEE',
      dealTime: paymentTime ?? updateDate ?? '',
      carOrderNo,
      applyId: order.purcPersonId,
      payMod: payMethods[payMode ?? ''],
      feeAttribute: order.traderId,
      remarks: payApplyRemarks,
      ...about,
    },
  ]
}

/** Whether a payment order is for the price of cars. */
export const isForPrice = (payableNo: string) => payableNo.startsWith('FK')

/** What sellers have got. A payment for several cars counts for each with its share. */
const pricesPaid = (company: OfCompany) =>
  [...payments.values()].flatMap((payment) => {
    const { carOrderNo, payAmount, payMainOrdNo, shares = { [carOrderNo]: payAmount } } = payment
    const isPrice = !payMainOrdNo || isForPrice(payMainOrdNo)
    const about = { feeNm: isPrice ? '购车付款' : '采购服务费', isPrice }
    return Object.entries(shares).flatMap(([number, feeAmt]) => entryOf(payment, number, { ...about, feeAmt }, company))
  })

const commissions = (company: OfCompany) =>
  paymentOrders
    .filter(({ jrnType }) => jrnType === paysFor.commission)
    .flatMap(({ carOrderNo = '', children }) =>
      children.flatMap((payment) =>
        entryOf(payment, carOrderNo, { feeNm: '分佣付款', feeAmt: payment.payAmount }, company),
      ),
    )

/** Deposits from before the purchase whose applications aren't known any more. */
const oldDeposits = (company: OfCompany) =>
  deposits
    .filter(({ feeStatus }) => feeStatus === 'PAY_SUCC')
    .flatMap(({ feeBatchNo: ordNo, carOrderNo, feeNm, payAmount, payApplyRemarks }) => {
      const paymentTime = momentOf(orders.get(carOrderNo)!.ordCrtTm)
      const payment = { ordNo, payAmount, payApplyRemarks, paymentTime, paySts: 'OS', payMode: paidBy.hand } as Payment
      return entryOf(payment, carOrderNo, { feeNm, feeAmt: payAmount, notInProfit: 'Y' }, company)
    })

/** What the company has paid for its cars, but for fees that somebody applied for. */
export const paidForCars = (company: OfCompany) => [
  ...pricesPaid(company),
  ...commissions(company),
  ...oldDeposits(company),
]

/** What has been paid for each car under the payment order of which money is paid back; "" stands for none. */
export function paidUnder({ payableNo, carOrderNo = '' }: AskedBack): Record<string, number> {
  const application = applications.get(paymentOrders.get(payableNo)?.feeBatchNo ?? '')
  const parts = application
    ? feesOf(application).map((fee) => [fee.carOrderNo || '', Number(fee.item.feeAmount)] as const)
    : paymentsFor(payableNo, listedAs.paid).flatMap(({ shares = {} }) => Object.entries(shares))
  const paid: Record<string, number> = {}
  for (const [car, amount] of parts) paid[car] = sumOf([paid[car] ?? 0, amount])
  return parts.length ? paid : { [carOrderNo]: 1 }
}

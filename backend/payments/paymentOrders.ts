import type { PaymentState } from '@/dict/payment'
import { sumOf } from '../core/amounts'
import { newNumber, type Owned, Records } from '../core/records'
import { now } from '../core/time'
import type { Payment } from './payment'

/** What the company is to pay for one purpose. */
export interface PaymentOrder extends Owned {
  ordNo: string
  /** "01" a commission, "04" fees, "05" reconditioning */
  jrnType: '01' | '04' | '05'
  /** "01" of a car order, "02" of a group purchase */
  bizScene: '01' | '02'
  /** "02": from an application for fees */
  payChannelSource?: '02'
  feeType?: string
  /** the application */
  feeBatchNo?: string
  carOrderNo?: string
  feeAttribute?: string
  feeAttributeName?: string
  settleType?: string
  orderTime: string
  totalPayAmount: number
  isCancelled?: boolean
  children: Payment[]
}

export const paymentOrders = new Records<PaymentOrder>('ordNo')

/** Makes a payment order, with a payment that waits for each payee. */
export const orderPayments = (
  order: Omit<PaymentOrder, 'ordNo' | 'orderTime' | 'children' | 'payChannelSource' | 'totalPayAmount'>,
  payments: Pick<Payment, 'payAmount' | 'recId' | 'receNm' | 'createBy' | 'payApplyRemarks'>[],
) =>
  paymentOrders.add({
    ...order,
    payChannelSource: '02',
    ordNo: newNumber('FY'),
    orderTime: now(),
    totalPayAmount: sumOf(payments.map(({ payAmount }) => payAmount)),
    children: payments.map((payment) => ({ ...payment, ordNo: newNumber('ZF'), paySts: 'OU', createDate: now() })),
  })

const states: Partial<Record<PaymentState, string>> = {
  PR: 'PAY_REFUSE',
  R: 'PAY_REFUSE',
  N: 'PAY_REFUSE',
  F: 'PAY_FAIL',
  OU: 'TO_PAY',
  OS: 'PAY_SUCC',
}

/** What has become of the money: the payment that is the furthest from done tells. */
export function payStatusOf({ children }: Pick<PaymentOrder, 'children'>) {
  const found = children.map(({ paySts }) => states[paySts!] ?? 'PAYING')
  return ['PAY_REFUSE', 'PAY_FAIL', 'PAYING', 'TO_PAY'].find((state) => found.includes(state)) ?? 'PAY_SUCC'
}

import { sumOf } from '../core/amounts'
import { newNumber, Records } from '../core/records'
import { now } from '../core/time'
import type { Owned } from '../sample/dictionaries'

/** One payment of a payment order, made in one way to one payee. */
export interface SubPayment {
  ordNo: string
  /** "OU" waits to be handled, "D" and "OC" are under way, "OP" moves, "OS" is paid, "PR", "R" and "F" have failed */
  paySts: string
  payAmount: number
  recId: string
  receNm: string
}

/** What the company is to pay for one purpose. */
export interface PaymentOrder extends Owned {
  ordNo: string
  /** "04" fees, "05" reconditioning */
  jrnType: '04' | '05'
  /** "01" of a car order, "02" of a group purchase */
  bizScene: '01' | '02'
  /** "02": from an application for fees */
  payChannelSource: '02'
  feeType: string
  /** the application */
  feeBatchNo: string
  carOrderNo?: string
  feeAttribute?: string
  feeAttributeName?: string
  settleType?: string
  orderTime: string
  children: SubPayment[]
}

export const paymentOrders = new Records<PaymentOrder>('ordNo')

type Payment = Pick<SubPayment, 'payAmount' | 'recId' | 'receNm'>

/** Makes a payment order, with a payment that waits for each payee. */
export const orderPayments = (
  order: Omit<PaymentOrder, 'ordNo' | 'orderTime' | 'children' | 'payChannelSource'>,
  payments: Payment[],
) =>
  paymentOrders.add({
    ...order,
    payChannelSource: '02',
    ordNo: newNumber('FY'),
    orderTime: now(),
    children: payments.map((payment) => ({ ...payment, ordNo: newNumber('ZF'), paySts: 'OU' })),
  })

const states: Record<string, string> = {
  PR: 'PAY_REFUSE',
  R: 'PAY_REFUSE',
  F: 'PAY_FAIL',
  OU: 'TO_PAY',
  OS: 'PAY_SUCC',
}

/** What has become of the money: the payment that is the furthest from done tells. */
export function payStatusOf({ children }: PaymentOrder) {
  const found = children.map(({ paySts }) => states[paySts] ?? 'PAYING')
  return ['PAY_REFUSE', 'PAY_FAIL', 'PAYING', 'TO_PAY'].find((state) => found.includes(state)) ?? 'PAY_SUCC'
}

export const amountOfOrder = ({ children }: PaymentOrder) => sumOf(children.map(({ payAmount }) => payAmount))

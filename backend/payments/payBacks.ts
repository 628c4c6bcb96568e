import type { PayBack } from '@/api/paymentManagement'
import { sumOf } from '../core/amounts'
import { Records } from '../core/records'

/** Money that the company has paid and asked back. It is collected. */
export interface AskedBack extends PayBack {
  compId: string
  /** the payment order, and its car */
  payableNo: string
  carOrderNo?: string
  payeeId: string
  payRemarks?: string
  createBy: string
  createTime: string
  totalAmount: number
  received: number
}

export const payBacks = new Records<AskedBack>('bizNo')

/** What has come back of the payments of a payment order. */
export const returnedOf = (ordNo: string) =>
  sumOf(payBacks.filter(({ payableNo }) => payableNo === ordNo).map(({ received }) => received))

/*
 * Keeps the payments made for purchase agreements and finds them by their number for a caller, or
 * by their agreement.
 */
import type { StdPaymentOrder } from '@/api/standardPayment'
import { refuse } from '../core/answer'
import { findOwn, type Owned, Records } from '../core/records'
import type { Caller } from '../core/sessions'

type Kept =
  'ordNo' | 'carOrderNo' | 'jrnType' | 'payMode' | 'paySts' | 'payNm' | 'receNm' | 'payApplyRemarks' | 'createDate'

/** Money that goes to who has sold a car. */
export interface Payment extends Owned, Pick<StdPaymentOrder, Kept> {
  amount: number
  /** the payee */
  recId: string
  /** number of its agreement */
  agreementNo: string
  /**
   * Missing until the payment has been paid.
   */
  paymentTime?: string
}

export const payments = new Records<Payment>('ordNo')

export const paymentOf = (ordNo: string, caller: Caller) => findOwn(payments, ordNo, caller) ?? refuse('付款单不存在')

/**
 * Returns payments in whatever state they are, so callers have to pick by paySts before they sum.
 */
export const paymentsFor = (agreementNo: string) => payments.filter((payment) => payment.agreementNo === agreementNo)

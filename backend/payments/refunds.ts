/*
 * Keeps refunds in the shape of ordinary payments, each owned by a company, and finds one for a
 * caller.
 */
import { findOwn, type Owned, Records } from '../core/records'
import type { Caller } from '../core/sessions'
import { inDays } from '../core/time'
import type { Payment } from './payment'

interface Refund extends Payment, Owned {
  /** who gives the money back */
  traderId: string
}

/** Money that goes back to a buyer. */
export const refunds = new Records<Refund>('ordNo', () => [
  {
    ordNo: 'TK1001',
    compId: 'C1001',
    traderId: 'T101',
    payAmount: 2000,
    paySts: 'OU',
    recId: 'R9001',
    receNm: '黄志强',
    createBy: '王一帆',
    createDate: inDays(-4),
    payApplyRemarks: '客户放弃购车，退还意向金',
  },
])

export function refundOf(ordNo: string, caller: Caller) {
  const payment = findOwn(refunds, ordNo, caller)
  // Nothing has to follow a refund, so done does nothing. If the caller has no such refund, the
  // empty result is passed on.
  return payment && { payment, done: () => undefined }
}

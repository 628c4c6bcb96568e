/*
 * Adds a car payment for each payment approval among the flows whose order is found, so flows and
 * orders must be filled before it runs.
 */
import { approvals } from '@/dict/approval'
import { orders } from '../cars/store'
import { newNumber } from '../core/records'
import { flows } from '../core/workflow'
import { payments } from '../payments/purchasePayments'

/** The payments that the sample approvals are about. */
export function addAppliedPayments() {
  for (const { procInsId, ordTaskId, record } of flows.filter(({ type }) => type === approvals.payment)) {
    const { carOrderNo = '' } = orders.get(record.carOrderNo ?? '') ?? {}
    // A missing order leaves the number empty, and such a flow gets no payment.
    if (!carOrderNo) continue
    payments.add({
      ordNo: newNumber('ZF'),
      carOrderNo,
      procInsId,
      ordTaskId,
      recId: `SK${carOrderNo.slice(2)}`,
      receNm: record.receNm as string,
      payAmount: Number(record.payAmt),
      paymentType: 'CAR_PAY',
      payApplyRemarks: '购车款',
    })
  }
}

/*
 * Sends two work fees with a payee each to the sample back end, lets one payment succeed and the
 * other be refused, and follows the rest through withoutPaid, applicationAgain, isStillUnpaid and
 * applicationOf. The payment states are set directly in the back end's store, so they have to be
 * there before the stored application is read.
 */
import { expect, test } from 'vitest'
import { callAs } from '@tests/backend'
import { orders } from '@backend/cars/store'
import { paymentOrders } from '@backend/payments/paymentOrders'
import { decideAll } from '@tests/approvals'
import { ordFeeApplyDetail, ordFeeApplyPageList } from '@/api/feeApplication'
import { carMaintenceApply } from '@/api/reconditioningFee'
import { approvals } from '@/dict/approval'
import { applicationAgain, applicationOf } from './record'
import { isStillUnpaid, withoutPaid } from './unpaid'

test('of several payees only those who got nothing are applied for again, and the refused payment is shown', async () => {
  callAs('U1')
  const { carOrderNo } = orders.find(({ compId, ordSts }) => compId === 'C1001' && ordSts === '09')!
  const workOf = (recInfoId: string, feeName: string) => ({
    carOrderNo,
    recInfoId,
    expFeeItemVos: [{ feeItem: '130', feeName, feeAmount: '50', carOrderNo }],
  })
  await carMaintenceApply({ feeApplyInfoList: [workOf('CY1001', '喷漆'), workOf('CY1002', '抛光')] })
  decideAll(approvals.fees, carOrderNo, 'S')
  // A Map keeps the order of insertion, so the last payment order is the one that this approval
  // made.
  const [painter, polisher] = [...paymentOrders.values()].at(-1)!.children
  painter!.paySts = 'OS'
  // OS counts as paid and PR as neither paid nor under way, which is why CY1002 alone is left
  // below.
  polisher!.paySts = 'PR'

  const { content } = await ordFeeApplyPageList({ pageNum: 1, pageSize: 1, ordTaskType: '90' })
  const stored = await ordFeeApplyDetail({ feeBatchNo: content[0]!.taskBatchNo })
  expect(stored).toMatchObject({ payStatus: 'PAY_REFUSE', paySubOrdNo: polisher!.ordNo })
  const again = applicationAgain(await withoutPaid(stored))
  expect(await isStillUnpaid(again)).toBe(true)
  // Without the filter the entry of the painter is still there, and his payment makes the check
  // fail.
  expect(await isStillUnpaid(applicationAgain(stored))).toBe(false)
  const { feeApplyInfoList } = applicationOf(again, false)
  expect(feeApplyInfoList).toMatchObject([{ recInfoId: 'CY1002', expFeeItemVos: [{ feeName: '抛光' }] }])
  // The number of the earlier payment must not be sent along, since paymentOf would look up the
  // refused payment by it.
  expect(feeApplyInfoList[0]!.paySubOrdNo).toBeUndefined()
})

import type { StoredFeeApplication } from '@/api/feeApplication'
import { getSubPurchaseDetail } from '@/api/orderPayment'

const underWay = ['D', 'OC', 'OP']

/** Where each entry has a payee of its own, one may get his money while another one was refused. */
export async function isBeingPaid({ feeApplyInfoList }: StoredFeeApplication) {
  const numbers = feeApplyInfoList?.flatMap(({ paySubOrdNo }) => paySubOrdNo || []) ?? []
  const payments = await Promise.all(numbers.map((ordNo) => getSubPurchaseDetail(ordNo)))
  return payments.some((payment) => underWay.includes(payment?.paySts ?? ''))
}

import type { FeeEntry, StoredFeeApplication } from '@/api/feeApplication'
import { getSubPurchaseDetail } from '@/api/orderPayment'

async function isPaid({ paySubOrdNo }: FeeEntry) {
  if (!paySubOrdNo) return false
  const payment = await getSubPurchaseDetail(paySubOrdNo)
  return payment?.paySts === 'OS'
}

/** Where each entry has a payee of its own, some may have got their money before another one was refused. */
export async function withoutPaid(application: StoredFeeApplication): Promise<StoredFeeApplication> {
  const entries = application.feeApplyInfoList ?? []
  const paid = await Promise.all(entries.map(isPaid))
  return { ...application, feeApplyInfoList: entries.filter((_, place) => !paid[place]) }
}

import type { FeeEntry, StoredFeeApplication } from '@/api/feeApplication'
import { getSubPurchaseDetail } from '@/api/orderPayment'
import { withLoading } from '@/platform/toast'
import { allMet } from '@/utils/allMet'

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

/** Others may have got their money, or be about to, while the application was being filled in or lay among the drafts. */
export async function isStillUnpaid({ feeApplyInfoList }: Pick<StoredFeeApplication, 'feeApplyInfoList'>) {
  const numbers = feeApplyInfoList.flatMap(({ paySubOrdNo }) => paySubOrdNo || [])
  const payments = await withLoading('加载中', Promise.all(numbers.map((ordNo) => getSubPurchaseDetail(ordNo))))
  const isGone = payments.some((payment) => ['D', 'OC', 'OP', 'OS'].includes(payment?.paySts ?? ''))
  return allMet([!isGone, '部分费用已付款或正在付款，请重新打开该申请'])
}

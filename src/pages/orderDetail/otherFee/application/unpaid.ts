import type { FeeEntry, StoredFeeApplication } from '@/api/feeApplication'
import { getSubPurchaseDetail, type PaymentProgress } from '@/api/orderPayment'
import { isBeingPaid, isPaid } from '@/dict/payment'
import { withLoading } from '@/platform/toast'
import { allMet } from '@/utils/allMet'

type Fees = Pick<StoredFeeApplication, 'feeApplyInfoList'>

const paymentOf = async ({ paySubOrdNo }: FeeEntry): Promise<Partial<PaymentProgress>> =>
  (paySubOrdNo && (await getSubPurchaseDetail(paySubOrdNo))) || {}

/** Where each entry has a payee of its own, some may have got their money, or be about to, while another one was refused. */
const paymentsOf = ({ feeApplyInfoList }: Fees) => Promise.all((feeApplyInfoList ?? []).map(paymentOf))

export const hasMoneyUnderWay = async (application: Fees) => (await paymentsOf(application)).some(isBeingPaid)

/** What can be applied for again. */
export async function withoutPaid(application: StoredFeeApplication): Promise<StoredFeeApplication> {
  const payments = await paymentsOf(application)
  const feeApplyInfoList = (application.feeApplyInfoList ?? []).filter((_, place) => !isPaid(payments[place]!))
  return { ...application, feeApplyInfoList }
}

/** The application may have been filled in for long, or have lain among the drafts. */
export async function isStillUnpaid(application: Fees) {
  const payments = await withLoading('加载中', paymentsOf(application))
  const isGone = payments.some((payment) => isPaid(payment) || isBeingPaid(payment))
  return allMet([!isGone, '部分费用已付款或正在付款，请重新打开该申请'])
}

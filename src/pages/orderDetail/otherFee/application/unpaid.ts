import type { FeeEntry, StoredFeeApplication } from '@/api/feeApplication'
import { getSubPurchaseDetail } from '@/api/orderPayment'
import { withLoading } from '@/platform/toast'
import { allMet } from '@/utils/allMet'

type Fees = Pick<StoredFeeApplication, 'feeApplyInfoList'>

const paid = 'OS'
const underWay = ['D', 'OC', 'OP']

const stateOf = async ({ paySubOrdNo }: FeeEntry) =>
  (paySubOrdNo && (await getSubPurchaseDetail(paySubOrdNo))?.paySts) || ''

/** Where each entry has a payee of its own, some may have got their money, or be about to, while another one was refused. */
const statesOf = ({ feeApplyInfoList }: Fees) => Promise.all((feeApplyInfoList ?? []).map(stateOf))

export const isBeingPaid = async (application: Fees) =>
  (await statesOf(application)).some((state) => underWay.includes(state))

/** What can be applied for again. */
export async function withoutPaid(application: StoredFeeApplication): Promise<StoredFeeApplication> {
  const states = await statesOf(application)
  const feeApplyInfoList = (application.feeApplyInfoList ?? []).filter((_, place) => states[place] !== paid)
  return { ...application, feeApplyInfoList }
}

/** The application may have been filled in for long, or have lain among the drafts. */
export async function isStillUnpaid(application: Fees) {
  const states = await withLoading('加载中', statesOf(application))
  const isGone = states.some((state) => state === paid || underWay.includes(state))
  return allMet([!isGone, '部分费用已付款或正在付款，请重新打开该申请'])
}

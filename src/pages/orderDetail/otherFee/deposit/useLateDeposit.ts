import type { FeeApplication } from '@/api/feeApplication'
import { detailQuery } from '@/api/orderRecord'
import { useInquiry } from '@/composables/useInquiry'
import { wanted } from '@/composables/usePageRecord'
import { at, isAt } from '@/dict/orderStatus'
import { showModal } from '@/platform/dialog'

/** A purchase in these states hasn't been sent, is to be sent again or has come to nothing. */
const notSent = [
  at.entered,
  at.assessmentReturned,
  at.purchaseReturned,
  at.assessmentRefused,
  at.cancelled,
  at.expired,
] as const

/** Asks the user before he applies for a deposit that the purchase of its car can't deduct any more. */
export function useLateDeposit() {
  const inquire = useInquiry()

  return async function mayDeposit({ bizType, feeApplyInfoList }: FeeApplication) {
    const { carOrderNo } = feeApplyInfoList[0] ?? {}
    if (bizType !== 'PREPURC_DEPOSIT' || !carOrderNo) return true
    const order = await inquire(wanted(detailQuery({ carOrderNo })))
    // What a consigned car costs is settled once it is sold.
    if (order.ownerAccProperty === 'DELETGATE_SELL' || isAt(order, ...notSent)) return true
    const content = '该车辆的采购已提交，定金不能再抵扣车款，售车人将多收该款。确定提交吗？'
    return (await showModal({ content })).confirm
  }
}

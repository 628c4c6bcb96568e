import { reactive } from 'vue'
import { feeItemWarnPayWarn } from '@/api/paymentHandling'
import type { PaymentOrder } from '@/api/paymentManagement'
import { withLoading } from '@/platform/toast'
import { applications } from '../basicInfo/rules'

/** Warns of fees that may have been paid before, and waits for what the user wants. */
export function useFeeWarning() {
  const warning = reactive({ isShown: false, feeList: [] as string[] })
  let answer: (goesOn: boolean) => void

  async function mayGoOn({ ordNo, payChannelSource = '' }: PaymentOrder) {
    if (!applications.includes(payChannelSource)) return true
    const asking = feeItemWarnPayWarn({ paySubOrdNoList: [ordNo] })
    const { warnFlag, warnMsgList: feeList = [] } = await withLoading('加载中', asking)
    if (!warnFlag) return true
    Object.assign(warning, { isShown: true, feeList })
    return new Promise<boolean>((resolve) => (answer = resolve))
  }

  return { warning, mayGoOn, answerWarning: (goesOn: boolean) => answer(goesOn) }
}

import { reactive } from 'vue'
import { feeItemWarnPayWarn } from '@/api/paymentHandling'
import { withLoading } from '@/platform/toast'

/** Warns of fees that may have been paid before, and waits for what the user wants. */
export function useFeeWarning() {
  const warning = reactive({ isShown: false, feeList: [] as string[] })
  let answer: (goesOn: boolean) => void

  /** @param paySubOrdNoList payments of fees */
  async function mayGoOn(paySubOrdNoList: string[]) {
    if (!paySubOrdNoList.length) return true
    const asking = feeItemWarnPayWarn({ paySubOrdNoList })
    const { warnFlag, warnMsgList: feeList = [] } = await withLoading('加载中', asking)
    if (!warnFlag) return true
    Object.assign(warning, { isShown: true, feeList })
    return new Promise<boolean>((resolve) => (answer = resolve))
  }

  return { warning, mayGoOn, answerWarning: (goesOn: boolean) => answer(goesOn) }
}

import { ref, useTemplateRef } from 'vue'
import type { SaleApplication } from '@/api/sale'
import { allMet } from '@/utils/allMet'

/**
 * The collections of a pre-sale that are deducted from the price. The sale keeps which, also as a draft.
 * @param isAsked the sale may deduct some
 */
export function useDeductions(sale: Pick<SaleApplication, 'toDeductRecOrdList'>, isAsked: () => boolean) {
  const isKnown = ref(false)
  /** of reading them; the selector is drawn anew for each */
  const attempt = ref(0)

  function choose(ordNos: string[]) {
    sale.toDeductRecOrdList = ordNos
    isKnown.value = true
  }

  /** Reads them again: after a failure, or for another sale. */
  function renew() {
    isKnown.value = false
    attempt.value++
  }

  const selector = useTemplateRef<{ areAsSeen: () => Promise<boolean> }>('paidBefore')

  /** Without them the buyer would be asked for his deposit once more. */
  async function areAsSeen() {
    if (!isAsked()) return true
    const wasKnown = isKnown.value
    if (!wasKnown) renew()
    return allMet([wasKnown, '预售抵扣信息加载中，请稍后再试']) && selector.value!.areAsSeen()
  }

  /** what is sent */
  const deducted = () => (isAsked() && isKnown.value ? sale.toDeductRecOrdList : [])

  return { choose, renew, attempt, areAsSeen, deducted }
}

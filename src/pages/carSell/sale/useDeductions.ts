import { ref } from 'vue'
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

  /** Without them the buyer would be asked for his deposit once more. */
  function areKnown() {
    const mayGo = !isAsked() || isKnown.value
    if (!mayGo) renew()
    return allMet([mayGo, '预售抵扣信息加载中，请稍后再试'])
  }

  /** what is sent */
  const deducted = () => (isAsked() && isKnown.value ? sale.toDeductRecOrdList : [])

  return { choose, renew, attempt, areKnown, deducted }
}

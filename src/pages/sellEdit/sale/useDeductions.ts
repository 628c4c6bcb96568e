import { ref } from 'vue'
import { allMet } from '@/utils/accountRules'

/**
 * The collections of a pre-sale that are deducted from the price.
 * @param isAsked the sale may deduct some
 */
export function useDeductions(isAsked: () => boolean) {
  /** nothing until they are known */
  const deducted = ref<string[]>()
  /** of reading them; the selector is drawn anew for each */
  const attempt = ref(0)

  /** Without them the buyer would be asked for his deposit once more. */
  function areKnown() {
    const isKnown = !isAsked() || deducted.value
    if (!isKnown) attempt.value++
    return allMet([isKnown, '预售抵扣信息加载中，请稍后再试'])
  }

  return { deducted, attempt, areKnown }
}

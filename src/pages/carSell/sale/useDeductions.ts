import { ref, useTemplateRef } from 'vue'
import { allMet } from '@/utils/allMet'
import type { SaleForm } from './record'

type Deductions = Pick<SaleForm, 'toDeductRecOrdList' | 'untickedRecOrdList'>

/**
 * The collections of a pre-sale that are deducted from the price. The sale keeps which, also as a draft.
 * @param isAsked the sale may deduct some
 */
export function useDeductions(sale: Deductions, isAsked: () => boolean) {
  /** what the selector shows as chosen; nothing before it has read them */
  const chosen = ref<string[]>()
  /** of reading them; the selector is drawn anew for each */
  const attempt = ref(0)

  /** @param untickedRecOrdList for a form that has drafts */
  function choose(toDeductRecOrdList: string[], untickedRecOrdList?: string[]) {
    Object.assign(sale, { toDeductRecOrdList, untickedRecOrdList })
    chosen.value = toDeductRecOrdList
  }

  /** Reads them again: after a failure, or for another sale. */
  function renew() {
    chosen.value = undefined
    attempt.value++
  }

  const selector = useTemplateRef<{ areAsSeen: () => Promise<boolean> }>('paidBefore')

  /** Without them the buyer would be asked for his deposit once more. */
  async function areAsSeen() {
    if (!isAsked()) return true
    const wasKnown = Boolean(chosen.value)
    if (!wasKnown) renew()
    return allMet([wasKnown, '预售抵扣信息加载中，请稍后再试']) && selector.value!.areAsSeen()
  }

  /** The record of a sale as it is sent. */
  const asSent = <S extends Deductions>(record: S) => ({
    ...record,
    toDeductRecOrdList: (isAsked() && chosen.value) || [],
    untickedRecOrdList: undefined,
  })

  return { choose, renew, attempt, areAsSeen, asSent }
}

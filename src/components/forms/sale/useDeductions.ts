import { computed, type MaybeRefOrGetter, ref, shallowRef, toValue } from 'vue'
import type PreSellPayeeSelector from '@/components/cars/preSellPayeeSelector/preSellPayeeSelector.vue'
import { allMet } from '@/utils/allMet'
import type { SaleForm } from './record'

type Deducting = Pick<SaleForm, 'toDeductRecOrdList' | 'untickedRecOrdList'>

interface Options {
  /** its drafts keep what the user has unticked */
  hasDrafts?: boolean
}

export type Deductions = ReturnType<typeof useDeductions>

/**
 * The collections of a pre-sale that are deducted from the price. The form shows them by `sale-deductions`, and the sale
 * keeps which.
 * @param carBookOrdNo the pre-sale; none where the sale deducts nothing
 */
export function useDeductions(
  sale: Deducting,
  carBookOrdNo: MaybeRefOrGetter<string | undefined>,
  { hasDrafts = true }: Options = {},
) {
  const preSaleNo = computed(() => toValue(carBookOrdNo))
  const selector = shallowRef<InstanceType<typeof PreSellPayeeSelector>>()
  /** what the selector shows as chosen; nothing before it has read them */
  const chosen = ref<string[]>()
  /** of reading them; the selector is drawn anew for each */
  const attempt = ref(0)

  function choose(toDeductRecOrdList: string[], untickedRecOrdList: string[]) {
    Object.assign(sale, { toDeductRecOrdList }, hasDrafts && { untickedRecOrdList })
    chosen.value = toDeductRecOrdList
  }

  /** Reads them again: after a failure, or for another sale. */
  function renew() {
    chosen.value = undefined
    attempt.value++
  }

  /** Without them the buyer would be asked for his deposit once more. */
  async function areAsSeen() {
    if (!preSaleNo.value) return true
    const wasKnown = Boolean(chosen.value)
    if (!wasKnown) renew()
    return allMet([wasKnown, '预售抵扣信息加载中，请稍后再试']) && selector.value!.areAsSeen()
  }

  /** The record of a sale as it is sent. */
  const asSent = <S extends Deducting>(record: S) => ({
    ...record,
    toDeductRecOrdList: (preSaleNo.value && chosen.value) || [],
    untickedRecOrdList: undefined,
  })

  return { sale, preSaleNo, selector, attempt, choose, renew, areAsSeen, asSent }
}

import { computed, ref } from 'vue'
import { multipleAcctConfig, receListPayee } from '@/api/payee'
import { useLoaded } from './useLoaded'
import { usePagedList } from './usePagedList'

/** How many payees a car may have. `configFlag` is the company's answer about persons who sell one. */
function mostPayees(sellerTyp: string, configFlag = '', ofCompany: number) {
  if (sellerTyp === '02') return ofCompany
  if (sellerTyp !== '01') return 0
  return { Y: 3, N: 1 }[configFlag] ?? 0
}

/**
 * Who is paid for a car.
 * @param key the order, or the key under which payees are kept until there is one; with the number of an agreement
 * @param sellerTyp "01" a person sells the car, "02" a company
 * @param ofCompany how many a company may name
 */
export function usePayees(key: { orderNo: string; bizNo?: string }, sellerTyp: string, ofCompany = 3) {
  /** Nobody is added before the list has come. */
  const count = ref(Infinity)
  const { loaded: config, failed, load } = useLoaded(multipleAcctConfig)
  const payees = usePagedList({
    async fetch() {
      if (failed.value) void load()
      const { content } = await receListPayee(key)
      count.value = content.length
      return content
    },
    key: 'id',
  })
  const mayAdd = computed(() => count.value < mostPayees(sellerTyp, config.value?.configFlag, ofCompany))

  return { payees, mayAdd }
}

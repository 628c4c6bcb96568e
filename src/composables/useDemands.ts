import { computed, ref } from 'vue'
import { onTried } from '@/platform/pages'
import { allMet } from '@/utils/allMet'

/** What a page asks of its form: the row that it is about, whether it is met, and what is said where it isn't. */
export type Demand = [row: string, met: unknown, message: string]

type Mistakes = Record<string, string>

/** What is said of each row. Of several demands on it the first counts. */
export const mistakesIn = (demands: Demand[]) =>
  demands.reduceRight<Mistakes>((told, [row, met, message]) => (met ? told : { ...told, [row]: message }), {})

const isSame = (one: Mistakes, other: Mistakes) => JSON.stringify(one) === JSON.stringify(other)

/** What a page asks of its form beside what the form checks by itself, in the order in which it is told. */
export function useDemands(demands: () => Demand[]) {
  const tried = ref(false)
  onTried(() => (tried.value = true))

  /** for the form, which marks the rows: `<car-form-dynamic :mistakes="mistakes" />` */
  const mistakes = computed((before: Mistakes = {}) => {
    const now = tried.value ? mistakesIn(demands()) : {}
    // A letter in one row must not draw the whole form anew.
    return isSame(now, before) ? before : now
  })

  /** Tells the user of the first that isn't met; true when all are. */
  const areMet = () => allMet(...demands().map(([, ...condition]) => condition))

  return { mistakes, areMet }
}

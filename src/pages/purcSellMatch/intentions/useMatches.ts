import { computed, ref, watch } from 'vue'
import { type BuyingIntention, matchList } from '@/api/intention'
import { usePagedList } from '@/composables/usePagedList'

const closing = { name: '已成单车辆', value: '03' }
const others = [
  { name: '已匹配车辆', value: '01' },
  { name: '已忽略车辆', value: '02' },
]

/** The cars that fit an intention, those of one kind at a time: the first one again after a while without intention. */
export function useMatches(intention: () => Partial<BuyingIntention> | undefined) {
  const tabs = computed(() => (intention()?.bizSts === '0103' ? [closing, ...others] : others))
  const tab = ref('')
  const cars = usePagedList({
    // A lost reply has every list of the page read again, also while there is nothing to search for.
    fetch: async (page) =>
      areKnown.value ? matchList({ ...page, status: tab.value, intenNo: intention()!.bizNo! }) : [],
    key: 'id',
    pageSize: 1000,
    waits: true,
  })

  function show(status: string) {
    if (status !== tab.value) cars.rows = []
    tab.value = status
    return cars.reload()
  }

  /** Cars are known once the search for them is through. */
  const areKnown = computed(() => ['0101', '0102', '0103'].includes(intention()?.bizSts ?? ''))
  watch(
    () => areKnown.value && tabs.value[0]!.value,
    (first) => first && show(first),
  )

  return {
    tabs,
    tab,
    cars,
    areKnown,
    choose: (status: string) => status !== tab.value && show(status),
    /** the intention is closed, and the back end knows no car that closed it */
    lacksCar: computed(() => tab.value === closing.value && cars.state === 'end' && !cars.rows.length),
  }
}

import { computed, shallowRef } from 'vue'
import { type ChartQuery, iconDetails } from '@/api/bookkeeping'
import { usePageRecord } from '@/composables/usePageRecord'

/** What the user wants to see, with its period as it reads. */
interface Choice {
  face: string
  query: ChartQuery
}

/** A chart that follows the user's choices. */
export function useChart(first: Choice) {
  const choice = shallowRef(first)

  const { loaded, failed, load, reload } = usePageRecord(async () => {
    const own = choice.value
    return { choice: own, statistics: (await iconDetails(own.query)) ?? {} }
  })
  const statistics = computed(() => loaded.value?.statistics)

  async function choose(change: Partial<ChartQuery>, face = choice.value.face) {
    choice.value = { face, query: { ...choice.value.query, ...change } }
    await reload()
    // The old figures stay, and must not be read as those of another choice.
    if (failed.value && loaded.value) choice.value = loaded.value.choice
  }

  return { choice, statistics, failed, load, choose }
}

import { computed } from 'vue'
import { useLoaded } from './useLoaded'

/**
 * What the back end reckons from all rows of a list.
 * @param query what the list has asked for; the sums are read for each new one
 */
export function useSums<Query extends object | undefined, T>(query: () => Query, read: (query: Query) => Promise<T>) {
  /** without the page: the sums are those of all */
  const question = computed(() => JSON.stringify({ ...query(), pageNum: undefined, pageSize: undefined }))
  const { loaded, load } = useLoaded(async () => ({ of: question.value, sums: await read(query()) }), query)

  return {
    /** nothing until they have come: those of another question are none of these rows */
    sums: computed(() => (loaded.value?.of === question.value ? loaded.value.sums : undefined)),
    load,
  }
}

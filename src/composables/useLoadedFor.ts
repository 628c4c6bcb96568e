import { computed } from 'vue'
import { allMet } from '@/utils/allMet'
import { useLoaded } from './useLoaded'

/**
 * What belongs to a choice. It is read again for each one, and that of an earlier choice doesn't count.
 * @param name what it is called when the user has to wait for it
 */
export function useLoadedFor<Choice, T>(name: string, choice: () => Choice, read: (choice: Choice) => Promise<T>) {
  const key = () => JSON.stringify([choice()])
  const { loaded, failed, load } = useLoaded(async () => {
    const own = key()
    return { key: own, found: await read(choice()) }
  }, key)
  const current = computed(() => (loaded.value?.key === key() ? loaded.value : undefined))

  return {
    /** nothing until it is known */
    found: computed(() => current.value?.found),
    load,
    /** Tells the user to wait while it isn't; after a failure it is read again. */
    isKnown() {
      if (failed.value) void load()
      return allMet([current.value, `${name}加载中，请稍后再试`])
    },
  }
}

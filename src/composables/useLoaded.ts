import { ref, shallowRef, watch } from 'vue'
import { whyFailed } from '@/api/refusal'

/**
 * What a page can't do without: read at once, and again on `load` after a failure. An answer of nothing counts as one.
 * @param follows it is read again whenever this changes
 */
export function useLoaded<T>(read: () => Promise<T>, follows?: () => unknown) {
  const loaded = shallowRef<T>()
  const failed = ref<boolean | string>(false)
  let newest = 0
  /** ends when it is there for the first time */
  const arrived = new Promise((resolve) => watch(loaded, resolve, { once: true, flush: 'sync' }))

  async function load() {
    const own = ++newest
    failed.value = false
    try {
      const answer = await read()
      if (own !== newest) return
      loaded.value = answer
      failed.value = answer == null
    } catch (error) {
      const why = whyFailed(error)
      if (own === newest) failed.value = why
    }
  }
  void load()
  if (follows) watch(follows, load)

  return { loaded, failed, load, arrived }
}

import { ref, shallowRef } from 'vue'

/** What a page can't do without: read at once, and again on `load` after a failure. */
export function useLoaded<T>(read: () => Promise<T>) {
  const loaded = shallowRef<T>()
  const failed = ref(false)

  async function load() {
    failed.value = false
    // The client has told the reason.
    loaded.value = await read().catch(() => void (failed.value = true))
  }
  void load()

  return { loaded, failed, load }
}

import { onScopeDispose, ref, watch } from 'vue'
import { debounce } from '@/utils/taps'

/** A search text that asks the back end once it has stood still for `wait` ms, or at once by `now`. */
export function useSearch(ask: () => unknown, wait: number) {
  const text = ref('')
  const later = debounce(ask, wait)

  function now() {
    later.cancel()
    ask()
  }
  watch(text, () => later())
  onScopeDispose(later.cancel)

  return { text, now }
}

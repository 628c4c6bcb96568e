import { onScopeDispose, ref, watch } from 'vue'

/** A search text that asks the back end once it has stood still for `wait` ms, or at once by `now`. */
export function useSearch(ask: () => unknown, wait: number) {
  const text = ref('')
  let timer: ReturnType<typeof setTimeout>

  const stop = () => clearTimeout(timer)
  function now() {
    stop()
    ask()
  }
  watch(text, () => {
    stop()
    timer = setTimeout(ask, wait)
  })
  onScopeDispose(stop)

  return { text, now }
}

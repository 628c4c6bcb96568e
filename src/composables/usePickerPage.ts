import { onScopeDispose } from 'vue'
import { navigateTo, onAnswer, onShow } from '@/platform/pages'

/**
 * Opens pages that answer by name. An answer is awaited only until the user is back, so that the next one goes to
 * whoever opened the page then.
 */
export function usePickerPage() {
  let stop: (() => void) | undefined

  function stopWaiting() {
    stop?.()
    stop = undefined
  }
  onShow(stopWaiting)
  onScopeDispose(stopWaiting)

  /** @param take gets the answer, if the user chooses something */
  return <T>(name: string, take: (answer: T) => unknown, route: string, query?: Record<string, unknown>) => {
    stopWaiting()
    stop = onAnswer(name, take)
    return navigateTo(route, query)
  }
}

import { onScopeDispose } from 'vue'
import type { Address } from '@/routes'
import { onAnswer, onShow, openAddress } from '@/platform/pages'

type Values = Record<string, unknown>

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
  return <T>(name: string, take: (answer: T) => unknown, address: Address, query?: Values, handOver?: Values) => {
    stopWaiting()
    stop = onAnswer(name, take)
    return openAddress(address, query, handOver)
  }
}

import { type MaybeRefOrGetter, nextTick, toValue } from 'vue'
import { useTurn } from '@/platform/pages'
import { withLoading } from '@/platform/toast'
import { allMet } from '@/utils/allMet'
import { useReadAgain } from './useReadAgain'

/**
 * Gives a check of what others may have changed since the page was read: before it refuses, the page reads again all
 * that it shows.
 */
export function useFreshCheck() {
  const readAgain = useReadAgain()
  const turn = useTurn()
  return async (isMet: () => unknown, message: MaybeRefOrGetter<string>) => {
    if (isMet()) return true
    await withLoading('加载中', readAgain())
    // What was read has to reach the parts of the page.
    await nextTick()
    return (await turn()) && allMet([isMet(), toValue(message)])
  }
}

import { Refusal } from '@/api/refusal'
import { onBack, useTurn } from '@/platform/pages'
import { withLoading } from '@/platform/toast'

/**
 * Asks the back end something before a form is sent. The page can't be left meanwhile, else the form would be sent from
 * a page that has gone.
 */
export function useInquiry() {
  const turn = useTurn()
  let isAsking = false
  onBack(() => !isAsking)

  return async function inquire<T>(call: Promise<T>) {
    isAsking = true
    try {
      const answer = await withLoading('加载中', call)
      if (await turn()) return answer
      throw new Refusal()
    } finally {
      isAsking = false
    }
  }
}

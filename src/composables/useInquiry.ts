import { Refusal } from '@/api/refusal'
import { usePage, useTurn } from '@/platform/pages'
import { withLoading } from '@/platform/toast'

/** Asks the back end something before a form is sent. Once its page has gone there is no answer, and nothing is sent. */
export function useInquiry() {
  const page = usePage()
  const turn = useTurn()

  return async function inquire<T>(call: Promise<T>) {
    const answer = await withLoading('加载中', call, page.id)
    if (await turn()) return answer
    throw new Refusal()
  }
}

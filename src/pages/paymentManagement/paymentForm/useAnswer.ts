import { shallowRef, watch } from 'vue'
import type { Endpoint } from '@/api/endpoint'
import { orNothing } from '@/api/refusal'

/** What the back end answers to a question that changes with the form; nothing until it has answered the newest one. */
export function useAnswer<Question, Answer>(
  endpoint: Endpoint<Question, Answer>,
  question: () => Question | undefined,
) {
  const answer = shallowRef<Answer>()
  watch(
    question,
    async (asked, _, onCleanup) => {
      let isNewest = true
      onCleanup(() => (isNewest = false))
      answer.value = undefined
      const found = asked && (await orNothing(endpoint(asked)))
      if (isNewest) answer.value = found
    },
    { immediate: true },
  )
  return answer
}

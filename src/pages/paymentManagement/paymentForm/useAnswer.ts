import { ref, shallowRef, watch } from 'vue'
import type { Endpoint } from '@/api/endpoint'
import { orNothing } from '@/api/refusal'

/**
 * What the back end answers to a question that changes with the form; nothing until it has answered the newest one.
 * `askAgain` repeats one that it hasn't answered.
 */
export function useAnswer<Question, Answer>(
  endpoint: Endpoint<Question, Answer>,
  question: () => Question | undefined,
) {
  const answer = shallowRef<Answer>()
  const round = ref(0)
  watch(
    [question, round] as const,
    async ([asked], _, onCleanup) => {
      let isNewest = true
      onCleanup(() => (isNewest = false))
      answer.value = undefined
      const found = asked && (await orNothing(endpoint(asked)))
      if (isNewest) answer.value = found
    },
    { immediate: true },
  )
  return { answer, askAgain: () => void (answer.value ?? round.value++) }
}

import { onBack } from '@/platform/pages'

/** The back end writes some ids as numbers. */
export const without = (ids: string[], id: string) => ids.filter((one) => one != id)

/**
 * A payee who was deleted leaves his partner at once, and one who was added belongs to him, whether or not anything else
 * is confirmed.
 * @param left what the opener has by now; nothing while that hasn't changed
 */
export const answerOnBack = <Answer>(answer: (answer: Answer) => unknown, left: () => Answer | undefined) =>
  onBack(() => {
    const others = left()
    if (others === undefined) return true
    void answer(others)
    return false
  })

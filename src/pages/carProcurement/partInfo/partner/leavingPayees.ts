import { onBack } from '@/platform/pages'

/** The back end writes some ids as numbers. */
export const without = (ids: string[], id: string) => ids.filter((one) => one != id)

/**
 * A payee who has been deleted leaves his partner at once, whether or not anything else is confirmed.
 * @param left what the opener has without the deleted ones; nothing while it has lost none
 */
export const answerOnBack = <Answer>(answer: (answer: Answer) => unknown, left: () => Answer | undefined) =>
  onBack(() => {
    const others = left()
    if (others === undefined) return true
    void answer(others)
    return false
  })

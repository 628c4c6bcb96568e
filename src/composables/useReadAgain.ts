import { orNothing } from '@/api/refusal'
import { usePage } from '@/platform/pages'
import { runHooks } from '@/platform/pages/stack'

/** Lets the page read again all that it shows, as after a refusal. */
export function useReadAgain() {
  const { hooks } = usePage()
  return () => orNothing(runHooks(hooks.refused))
}

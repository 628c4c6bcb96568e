import { computed } from 'vue'
import { Refusal } from '@/api/refusal'
import { useLoaded } from '@/composables/useLoaded'
import type { OptionItem } from '@/dict/types'

/** Options of a field that the page has loaded. */
export interface BroughtOptions {
  options: OptionItem[]
  askAgain: () => unknown
}

/**
 * Options that follow from another choice. Those of an earlier one are never offered.
 * @param choice an empty text while there is none
 */
export function useBroughtOptions(choice: () => string, read: (choice: string) => Promise<OptionItem[]>) {
  const { loaded, load } = useLoaded(async () => {
    const of = choice()
    return { of, options: of ? await read(of) : [] }
  }, choice)
  const options = computed(() => (loaded.value?.of === choice() ? loaded.value.options : []))

  /** Ends once the options of the present choice are there, and fails without them. */
  async function arrive() {
    if (loaded.value?.of !== choice()) await load()
    if (loaded.value?.of !== choice()) throw new Refusal()
  }

  const settings = computed((): BroughtOptions => ({
    options: options.value,
    askAgain: () => options.value.length || load(),
  }))
  return { options, settings, arrive }
}

import { computed, type Ref, toRef, watchEffect } from 'vue'
import { qryReceList } from '@/api/collection'
import { posList } from '@/api/orderCollection'
import { useLoaded } from '@/composables/useLoaded'
import type { Codes, OptionItem } from '@/dict/types'
import { onShow } from '@/platform/pages'
import { optionsOf } from '@/utils/options'

/** What a row offers, and what it does while that hasn't come. */
export interface ListedChoice {
  options: OptionItem[]
  askAgain: () => unknown
}

/** A choice of the form among what the back end lists. The only one that there is needs no choosing. */
function useListedChoice(chosen: Ref<string>, read: () => Promise<Codes>) {
  const { loaded: codes, load } = useLoaded(read)
  watchEffect(() => {
    const [code, ...others] = Object.keys(codes.value ?? {})
    if (code && !others.length) chosen.value ||= code
  })
  const choice = computed<ListedChoice>(() => ({
    options: optionsOf(codes.value),
    askAgain: () => codes.value ?? load(),
  }))
  return { codes, choice, load }
}

/** The company's bodies, of which one gets the money. The user may leave the form to enter another one. */
export function useReceivers(record: { payeeId: string }) {
  const receivers = useListedChoice(toRef(record, 'payeeId'), async () =>
    Object.fromEntries((await qryReceList()).map(({ bodyId, bodyName }) => [bodyId, bodyName])),
  )
  onShow(() => receivers.codes.value && receivers.load())
  return receivers
}

/** The numbers under which the company takes cards and codes. */
export const useMerchants = (record: { posMercNo: string }) =>
  useListedChoice(toRef(record, 'posMercNo'), async () =>
    Object.fromEntries((await posList()).map(({ posMercNo, mercRemarks }) => [posMercNo, mercRemarks])),
  )

import { reactive, ref, watch } from 'vue'
import { traderListQuery } from '@/api/orderOptions'
import { querySigningDetails, type SigningForm, type SigningRecord } from '@/api/signing'
import { useLoaded } from '@/composables/useLoaded'
import { wanted } from '@/composables/usePageRecord'
import { replaceBy } from '@/utils/lay'
import { initiatorOption, newSigning, type Query, storedSigning } from './record'

/**
 * A new signing, or a stored one, with those who may start it.
 * @param changesOf gives what has been corrected since a stored one was drawn up
 */
export function useSigning(
  { id, ...query }: Query,
  changesOf: (stored: SigningForm) => Promise<Partial<SigningForm>> = async () => ({}),
) {
  const signing: SigningForm & Partial<SigningRecord> = reactive(newSigning(query))
  /** its standard fields hold answers that nobody has confirmed yet */
  const isUnconfirmed = ref(false)
  watch(
    () => signing.conStdFormParams,
    () => (isUnconfirmed.value = false),
    { flush: 'sync' },
  )

  const { loaded, failed, load } = useLoaded(async () => {
    const [{ allList = [] }, stored] = await Promise.all([
      traderListQuery({ stdModTyp: query.type }),
      id ? wanted(querySigningDetails({ id })) : undefined,
    ])
    if (stored) {
      const changes = await changesOf(stored)
      // The photo of the paper shows what was signed then.
      replaceBy(signing, { ...storedSigning(stored), ...changes, kvrsFileDtoList: undefined })
      isUnconfirmed.value = 'conStdFormParams' in changes
    }
    return { initiators: allList.map(initiatorOption) }
  })

  return { signing, isUnconfirmed, loaded, failed, load }
}

import { reactive } from 'vue'
import { traderListQuery } from '@/api/orderOptions'
import { querySigningDetails } from '@/api/signing'
import { useLoaded } from '@/composables/useLoaded'
import { replaceBy } from '@/utils/lay'
import { initiatorOption, newSigning, type Query, storedSigning } from './record'

/** A new signing, or a stored one, with those who may start it. */
export function useSigning({ id, ...query }: Query) {
  const signing = reactive(newSigning(query))

  const { loaded, failed, load } = useLoaded(async () => {
    const [{ allList }, stored] = await Promise.all([
      traderListQuery({ stdModTyp: query.type }),
      id ? querySigningDetails({ id }) : undefined,
    ])
    if (stored) replaceBy(signing, storedSigning(stored))
    return { initiators: allList.map(initiatorOption) }
  })

  return { signing, loaded, failed, load }
}

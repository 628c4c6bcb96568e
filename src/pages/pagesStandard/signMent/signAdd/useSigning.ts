import { reactive } from 'vue'
import { traderListQuery } from '@/api/orderOptions'
import { querySigningDetails } from '@/api/signing'
import { useLoaded } from '@/composables/useLoaded'
import { useSlotLists } from '@/composables/useSlotLists'
import { contractPhotos } from '@/dict/signing'
import { replaceBy } from '@/utils/lay'
import { initiatorOption, newSigning, type Query, storedSigning } from './record'

/** A new signing, or a stored one, with the photos of its paper and those who may start it. */
export function useSigning({ id, ...query }: Query) {
  const signing = reactive(newSigning(query))
  const photos = useSlotLists(Object.values(contractPhotos), { paths: 'img_list1', addresses: 'oss_sign' })

  const { loaded, failed, load, arrived } = useLoaded(async () => {
    const [{ allList }, stored] = await Promise.all([
      traderListQuery({ stdModTyp: query.type }),
      id ? querySigningDetails({ id }) : undefined,
    ])
    if (stored) replaceBy(signing, storedSigning(stored))
    return { initiators: allList.map(initiatorOption), files: stored?.kvrsFileRespVos }
  })

  return { signing, photos, loaded, failed, load, arrived }
}

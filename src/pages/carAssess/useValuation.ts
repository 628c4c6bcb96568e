import { reactive, watch } from 'vue'
import { artificialEst, artificialEstDetail, cdtEstApply } from '@/api/valuation'
import { useLoaded } from '@/composables/useLoaded'
import { useSlotLists } from '@/composables/useSlotLists'
import { getStorage, removeStorage, setStorage } from '@/platform/storage'
import { storedPaths } from '@/utils/files/slotLists'
import { infoOf, isFull, isManual, newValuation } from './valuationForm'
import { photoTypes, requiredTypes } from './valuationPhotos'

/**
 * A car to be valued.
 * @param returned number of the order that the appraiser sent back. What it tells stays apart from a new one's.
 */
export function useValuation(returned: string | undefined) {
  const car = reactive(newValuation())
  const info = reactive<Record<string, string>>((!returned && getStorage('assess_form')) || {})
  const photos = useSlotLists(photoTypes, { paths: 'img_assess' })

  if (!returned) watch(info, () => setStorage('assess_form', { ...info }))

  const { loaded, failed, load } = useLoaded(async () => {
    if (!returned) return true
    const order = await artificialEstDetail({ carQryOrdNo: returned })
    await photos.load(order.kvrsFileDtoList)
    car.vinNo = order.vinNo
    Object.assign(info, infoOf(order))
    return true
  })

  const manual = (estTyp: string) => ({ ...info, estTyp, vinNo: car.vinNo, kvrsFileDtoList: photos.sentFiles() })

  async function send(estTyp: string, couponCode: string) {
    const placed = isManual(estTyp)
      ? await artificialEst({ ...manual(estTyp), reqType: '01', couponCode })
      : await cdtEstApply({ ...car, estTyp: '02', couponCode })
    removeStorage('assess_form')
    return placed
  }

  const sendAgain = (estTyp: string) => artificialEst({ ...manual(estTyp), reqType: '02', carQryOrdNo: returned })

  const hasPhotos = (estTyp: string) =>
    !isManual(estTyp) || requiredTypes(isFull(estTyp)).every((type) => storedPaths(type).length)

  return { car, info, loaded, failed, load, send, sendAgain, hasPhotos }
}

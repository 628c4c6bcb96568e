import { reactive, watch } from 'vue'
import { artificialEst, artificialEstDetail, cdtEstApply, type ValuationInfo } from '@/api/valuation'
import { useLoaded } from '@/composables/useLoaded'
import { getStorage, removeStorage, setStorage } from '@/platform/storage'
import { groupsFor, isFileTypeWithPath } from '@/utils/files/fileGroups'
import { infoOf, isFull, isManual, newValuation } from './valuationForm'
import { photoTypes, requiredTypes } from './valuationPhotos'

/**
 * A car to be valued.
 * @param returned number of the order that the appraiser sent back. What it tells stays apart from a new one's.
 */
export function useValuation(returned: string | undefined) {
  const car = reactive({ ...newValuation(), kvrsFileDtoList: groupsFor(photoTypes, []) })
  const info = reactive<ValuationInfo>((!returned && getStorage('assess_form')) || {})

  if (!returned) watch(info, () => setStorage('assess_form', { ...info }))

  const { loaded, failed, load } = useLoaded(async () => {
    if (!returned) return true
    const order = await artificialEstDetail({ carQryOrdNo: returned })
    Object.assign(car, { vinNo: order.vinNo, kvrsFileDtoList: groupsFor(photoTypes, order.kvrsFileDtoList) })
    Object.assign(info, infoOf(order))
    return true
  })

  const manual = (estTyp: string) => ({ ...info, estTyp, vinNo: car.vinNo, kvrsFileDtoList: car.kvrsFileDtoList })

  async function send(estTyp: string, couponCode: string) {
    const { kvrsFileDtoList: _, ...told } = car
    const placed = isManual(estTyp)
      ? await artificialEst({ ...manual(estTyp), reqType: '01', couponCode })
      : await cdtEstApply({ ...told, estTyp: '02', couponCode })
    removeStorage('assess_form')
    return placed
  }

  const sendAgain = (estTyp: string) => artificialEst({ ...manual(estTyp), reqType: '02', carQryOrdNo: returned })

  const hasPhotos = (estTyp: string) =>
    !isManual(estTyp) || requiredTypes(isFull(estTyp)).every((type) => isFileTypeWithPath(car.kvrsFileDtoList, type))

  return { car, info, loaded, failed, load, send, sendAgain, hasPhotos }
}

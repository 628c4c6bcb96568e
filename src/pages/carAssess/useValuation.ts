import { reactive, watch } from 'vue'
import { filesOf } from '@/api/files'
import { artificialEst, artificialEstDetail, cdtEstApply, type ValuationInfo } from '@/api/valuation'
import type { Demand } from '@/composables/useDemands'
import { useLoaded } from '@/composables/useLoaded'
import { showModal } from '@/platform/dialog'
import { onBack } from '@/platform/pages'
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

  const photos = () => car.kvrsFileDtoList.flatMap(filesOf).map(({ filePath }) => filePath)
  /** as they were sent last */
  let sentPhotos: string[] = []
  const question = { content: '照片还未提交，离开后将丢失，确定离开吗？' }
  onBack(async () => photos().join() === sentPhotos.join() || (await showModal(question)).confirm)

  if (!returned) watch(info, () => setStorage('assess_form', { ...info }))

  const { loaded, failed, load } = useLoaded(async () => {
    if (!returned) return true
    const order = await artificialEstDetail({ carQryOrdNo: returned })
    Object.assign(car, { vinNo: order.vinNo, kvrsFileDtoList: groupsFor(photoTypes, order.kvrsFileDtoList) })
    Object.assign(info, infoOf(order))
    sentPhotos = photos()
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

  const photoDemands = (estTyp: string) =>
    (isManual(estTyp) ? requiredTypes(isFull(estTyp)) : []).map((type): Demand => [
      type,
      isFileTypeWithPath(car.kvrsFileDtoList, type),
      '请完善图片信息',
    ])

  return { car, info, loaded, failed, load, send, sendAgain, photoDemands }
}

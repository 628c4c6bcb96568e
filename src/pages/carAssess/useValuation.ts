/*
 * Holds the state of one car to be valued and sends it, either to the computer or to an appraiser.
 * `useStoredForm` fills the car, from an empty one or from the order that was sent back, and keeps
 * that as the base for later comparison. Leaving the page is guarded by comparing the photos with
 * this base.
 */
import { reactive } from 'vue'
import { filesOf } from '@/api/files'
import { artificialEst, artificialEstDetail, cdtEstApply, type ValuationInfo } from '@/api/valuation'
import type { Demand } from '@/composables/useDemands'
import { wanted } from '@/composables/usePageRecord'
import { useStoredForm } from '@/composables/useStoredForm'
import { showModal } from '@/platform/dialog'
import { onBack, usePage } from '@/platform/pages'
import { groupsFor, isFileTypeWithPath, joinGroups } from '@/utils/files/fileGroups'
import { infoOf, isFull, isManual, newValuation } from './valuationForm'
import { photoTypes, requiredTypes } from './valuationPhotos'

/**
 * Made anew at each call, so no two forms share their groups of photos.
 */
const newCar = () => ({
  ...newValuation(),
  info: {} as ValuationInfo,
  kvrsFileDtoList: groupsFor(photoTypes, []),
})
type Car = ReturnType<typeof newCar>

const photosOf = ({ kvrsFileDtoList }: Car) => kvrsFileDtoList.flatMap(filesOf).map(({ filePath }) => filePath)

/**
 * A car to be valued.
 * @param returned number of the order that the appraiser sent back
 */
export function useValuation(returned: string | undefined) {
  const page = usePage()
  const car = reactive(newCar())
  const { loaded, failed, load, renew, base } = useStoredForm<Car>({
    name: '估值资料',
    record: car,
    edited: (form) => form,
    async read() {
      if (!returned) return newCar()
      const order = await wanted(artificialEstDetail({ carQryOrdNo: returned }))
      // Records of the same type are joined first, then laid out by `photoTypes`, so that a stored
      // order has the same shape as a new car.
      const kvrsFileDtoList = groupsFor(photoTypes, joinGroups([], order.kvrsFileDtoList))
      return { ...newCar(), vinNo: order.vinNo, info: infoOf(order), kvrsFileDtoList }
    },
  })

  // Only the photo paths and their order are compared: a change to another field alone raises no
  // question. Before loading there is nothing to lose.
  const areSent = () => !loaded.value || photosOf(car).join() === photosOf(base()).join()
  const question = { content: '照片还未提交，离开后将丢失，确定离开吗？' }
  // True lets the user go. During sending the answer is false, without a question.
  onBack(async () => {
    if (areSent()) return true
    // They could go out while the user is asked.
    return !page.sending && (await showModal(question)).confirm
  })

  const manual = (estTyp: string) => ({ ...car.info, estTyp, vinNo: car.vinNo, kvrsFileDtoList: car.kvrsFileDtoList })

  function send(estTyp: string, couponCode: string) {
    // The computer valuation takes neither the photos nor the additional details, so both are
    // taken out.
    const { info: _, kvrsFileDtoList: __, ...told } = car
    return isManual(estTyp)
      ? artificialEst({ ...manual(estTyp), reqType: '01', couponCode })
      : cdtEstApply({ ...told, estTyp: '02', couponCode })
  }

  const sendAgain = (estTyp: string) => artificialEst({ ...manual(estTyp), reqType: '02', carQryOrdNo: returned })

  // Reads the car at each call, so call it again after a change. A computer valuation demands no
  // photos.
  const photoDemands = (estTyp: string) =>
    (isManual(estTyp) ? requiredTypes(isFull(estTyp)) : []).map((type): Demand => [
      type,
      isFileTypeWithPath(car.kvrsFileDtoList, type),
      '请完善图片信息',
    ])

  return { car, loaded, failed, load, renew, send, sendAgain, photoDemands }
}

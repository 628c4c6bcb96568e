import type { FeeApplication, FeeItem } from '@/api/feeApplication'
import { sumOf } from '@/utils/format'

export const totalOfItems = (items: FeeItem[] = []) => sumOf(items.map(({ feeAmount }) => feeAmount))

/** The fees of a group purchase count for all of its cars together. */
export const totalOf = ({ sceneTyp, feeItemGroupFeeReqVoList, feeApplyInfoList }: FeeApplication) =>
  totalOfItems(
    sceneTyp === 'CAR_CTRL' ? feeItemGroupFeeReqVoList : feeApplyInfoList.flatMap(({ expFeeItemVos }) => expFeeItemVos),
  )

import type { FeeApplication, FeeItem } from '@/api/feeApplication'
import { feesFor } from '@/dict/feeKinds'
import { sumOf } from '@/utils/format'

export const totalOfItems = (items: FeeItem[] = []) => sumOf(items.map(({ feeAmount }) => feeAmount))

/** The fees of a group purchase count for all of its cars together. */
export const totalOf = ({ sceneTyp, feeItemGroupFeeReqVoList, feeApplyInfoList }: FeeApplication) =>
  totalOfItems(
    sceneTyp === feesFor.groupPurchase
      ? feeItemGroupFeeReqVoList
      : feeApplyInfoList.flatMap(({ expFeeItemVos }) => expFeeItemVos),
  )

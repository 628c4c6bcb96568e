import type { StorePosition } from '@/api/storePosition'
import type { PickerAnswer } from '@/utils/pickerAnswers'

const placeOf = ({ id, positionNm }: StorePosition) => ({ carPositionId: id, inventoryLocation: positionNm })

/** A place goes to the field that asked for it, or into the form of the page below. */
export const positionAnswers: PickerAnswer<StorePosition>[] = [
  { when: { toPageKey: true }, toField: placeOf },
  { write: (position) => ({ formData: placeOf(position) }) },
]

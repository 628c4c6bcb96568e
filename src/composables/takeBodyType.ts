import { qryCarBodyTypeInfo } from '@/api/carModel'
import type { QuickEntry } from '@/api/quickEnter'
import { orNothing } from '@/api/refusal'

/** Puts the body type of a newly chosen model into the form. */
export async function takeBodyType(car: Pick<QuickEntry, 'carModelId' | 'carBodyType'>) {
  const { carModelId = '', carBodyType } = car
  const model = await orNothing(qryCarBodyTypeInfo({ carModelId }))
  // Another car may have come meanwhile, or its body type been chosen by hand.
  const isSame = car.carModelId === carModelId && car.carBodyType === carBodyType
  if (model?.carBodyType && isSame) car.carBodyType = model.carBodyType
}

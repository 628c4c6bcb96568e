import { watch } from 'vue'
import type { PurchaseApplication } from '@/api/purchase'
import { takeBodyType } from '@/composables/takeBodyType'
import { useRegistrationNo } from '@/composables/useRegistrationNo'

/** What a record holds when the car doesn't have the insurance. */
const withoutInsurance: Record<string, Partial<PurchaseApplication>> = {
  carCompulsoryInsureFlg: { carCompulsoryInsureDueDt: '' },
  carBusinessInsureFlg: { carBusinessInsureDueDt: '', carBusinessInsureAmt: '' },
}

/** Keeps the data of the car in step. The page tells it what the user chooses, so that a stored record stays as it is. */
export function useCarData(record: PurchaseApplication) {
  useRegistrationNo(record)

  // Nobody else can own a new car, whoever has told that it is one.
  watch(
    () => record.carCatetory,
    (category) => category === 'NEW_CAR' && (record.signSaleVo.ownerFlg = 'Y'),
    { flush: 'post' },
  )

  /** the model before the user's choice */
  let before = record.carModelId
  watch(
    () => record.carModelId,
    (carModelId) => (before = carModelId),
  )

  /** An entered car may have brought this model with a body type of its own. */
  const isKnown = () => record.carModelId === before && record.carBodyType

  return function chose(name: string, value: unknown) {
    if (name === 'carBrand' && !isKnown()) void takeBodyType(record)
    if (value !== 'Y') Object.assign(record, withoutInsurance[name])
  }
}

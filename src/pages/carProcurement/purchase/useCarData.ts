import { watch } from 'vue'
import type { PurchaseApplication } from '@/api/purchase'
import { vehicleRegistration } from '@/api/recognition'
import { orNothing } from '@/api/refusal'
import { takeBodyType } from '@/composables/takeBodyType'
import { onAnswer, onShow } from '@/platform/pages'

/** What a record holds when the car doesn't have the insurance. */
const withoutInsurance: Record<string, object> = {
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

/** Reads the number of the registration certificate from the first pictures only: later it may have been corrected. */
function useRegistrationNo(record: PurchaseApplication) {
  let begun = false
  let over = false
  onShow(() => (over = begun))
  onAnswer('stored 108', async (filePath: string) => {
    if (over) return
    begun = true
    const { vinNo, registrationNo } = record
    const read = await orNothing(vehicleRegistration({ filePath }))
    // Another car's draft may have been opened meanwhile, or the number typed.
    const isSame = record.vinNo === vinNo && record.registrationNo === registrationNo
    if (read?.registrationNo && isSame) record.registrationNo = read.registrationNo
  })
}

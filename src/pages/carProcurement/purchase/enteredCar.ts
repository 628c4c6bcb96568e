import type { PurchaseApplication } from '@/api/purchase'
import { toldBy, withoutCar } from '@/components/forms/cars/enteredCar'
import { emptyPurchase, layOver } from './record'

/**
 * Lays a car that was entered before over a purchase, and answers what it has told. What it doesn't tell stays as the
 * user has it, but not what the purchase still holds of the car found before.
 */
export function layEnteredCar(record: PurchaseApplication, entry: object, before: Record<string, unknown>) {
  Object.assign(record, withoutCar(record, before, { ...emptyPurchase(), purcTyp: record.purcTyp }))
  const told = toldBy(entry)
  layOver(record, { ...told, replaceDisabled: told.carReplaceFlg === 'Y' })
  return told
}

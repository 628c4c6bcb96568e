import type { PurchaseApplication } from '@/api/purchase'
import { emptyPurchase, layOver } from './record'

type Values = Record<string, unknown>

const isTold = (value: unknown) => value != null && value !== '' && !(Array.isArray(value) && !value.length)
const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other)

/**
 * Lays a car that was entered before over a purchase, and answers what it has told. What it doesn't tell stays as the
 * user has it, but not what the purchase still holds of the car found before.
 */
export function layEnteredCar(record: PurchaseApplication, entry: object, before: Values): Values {
  const fresh: Values = { ...emptyPurchase(), purcTyp: record.purcTyp }
  const left = Object.keys(before).filter((name) => isSame(record[name as keyof PurchaseApplication], before[name]))
  Object.assign(record, Object.fromEntries(left.map((name) => [name, fresh[name]])))

  const told: Values = Object.fromEntries(Object.entries(entry).filter(([, value]) => isTold(value)))
  layOver(record, { ...told, replaceDisabled: told.carReplaceFlg === 'Y' })
  return told
}

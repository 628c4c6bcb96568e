/*
 * Fills the recorded signer slots of a contract template with the seller from the order's purchase
 * data. Each slot gets the same name, ID number and phone, and an unknown template gives an empty
 * list.
 */
import type { ContractSigner } from '@/api/agreement'
import { purchaseInfoOf } from '../cars/purchaseInfo'
import type { Order } from '../cars/record'
import { templateSigners } from '../sample/forms'

/** Those of a template's signers whom the order tells. */
export function recordedSigners(order: Order, templateCode: string): ContractSigner[] {
  const { carSellerName: name, carSellerIdCardNo: idCard, carSellerPhone: phone } = purchaseInfoOf(order)
  return (templateSigners.get(templateCode)?.recorded ?? []).map((slot) => ({ ...slot, name, idCard, phone }))
}

import type { PaymentApplication, PurchasePayDetail, RefusedApplication } from '@/api/orderPayment'
import type { OrderRecord } from '@/api/orderRecord'
import { at, beingBought, isAt } from '@/dict/orderStatus'
import { joinGroups } from '@/utils/files/fileGroups'
import { leftToPay } from '@/pages/paymentManagement/leftToPay'
import { sumOf } from '@/utils/format'

/** Proofs are sent under this type, and read back as "0101". */
export const proofType = 'mercApply'

/** What the form edits: of a refused application all that was read, since all of it is sent again. */
export type PaymentForm = Partial<PaymentApplication & RefusedApplication>

export function formOfRefused({ payApplyKvrsFileDtoList, ...refused }: RefusedApplication): PaymentForm {
  const proofs = payApplyKvrsFileDtoList?.map((group) => ({ ...group, fileType: proofType }))
  return { ...refused, payeeName: refused.receNm, kvrsFileDtoList: joinGroups([], proofs) }
}

type Applied = Pick<PurchasePayDetail, 'applyAmt' | 'amtInPayment' | 'receivedAmt'>

/** What has been paid, or waits for that. */
export const appliedSoFar = ({ applyAmt, amtInPayment, receivedAmt }: Applied) =>
  sumOf([applyAmt, amtInPayment, receivedAmt])

/**
 * What can still be applied for. Until a car has been bought, nobody knows what is owed. An order may come with 0 for it,
 * though its payments tell the sum.
 */
export function leftToApply(
  { ordSts, payAmount }: Pick<OrderRecord, 'ordSts' | 'payAmount'>,
  payments: Applied & Pick<PurchasePayDetail, 'payAmount'>,
) {
  const owed = [payAmount, payments.payAmount].find(Number) ?? payAmount
  return leftToPay(isAt({ ordSts }, at.entered, ...beingBought) ? undefined : owed, appliedSoFar(payments))
}

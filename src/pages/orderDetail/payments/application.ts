import type { PaymentApplication, PurchasePayDetail, RefusedApplication } from '@/api/orderPayment'
import type { OrderRecord } from '@/api/orderRecord'
import { at, type OrderStatus } from '@/dict/orderStatus'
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

/** Nobody knows yet what is owed. */
const unsigned: OrderStatus[] = [
  at.entered,
  at.submitted,
  at.inAssessment,
  at.assessmentReturned,
  at.purchaseToConfirm,
  at.purchaseInApproval,
  at.purchaseReturned,
  at.dealerSigning,
  at.dealerPaying,
  at.purchaseSigning,
]

/** What can still be applied for. */
export const leftToApply = ({ ordSts, payAmount }: Pick<OrderRecord, 'ordSts' | 'payAmount'>, payments: Applied) =>
  leftToPay(unsigned.includes(ordSts) ? undefined : payAmount, appliedSoFar(payments))

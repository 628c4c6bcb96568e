import type { PaymentApplication, PurchasePayDetail, RefusedApplication } from '@/api/orderPayment'
import type { OrderRecord } from '@/api/orderRecord'
import { at, isAt } from '@/dict/orderStatus'
import { joinGroups } from '@/utils/files/fileGroups'
import { amountOf, sumOf } from '@/utils/format'

/** Proofs are sent under this type, and read back as "0101". */
export const proofType = 'mercApply'

/** What the form edits: of a refused application all that was read, since all of it is sent again. */
export type PaymentForm = Partial<PaymentApplication & RefusedApplication>

export function formOfRefused({ payApplyKvrsFileDtoList, ...refused }: RefusedApplication): PaymentForm {
  const proofs = payApplyKvrsFileDtoList?.map((group) => ({ ...group, fileType: proofType }))
  return { ...refused, payeeName: refused.receNm, kvrsFileDtoList: joinGroups([], proofs) }
}

/** What has been paid, or waits for that. */
export const appliedSoFar = ({
  applyAmt,
  amtInPayment,
  receivedAmt,
}: Pick<PurchasePayDetail, 'applyAmt' | 'amtInPayment' | 'receivedAmt'>) => sumOf([applyAmt, amtInPayment, receivedAmt])

/** What may still be applied for while the order waits for its payment; without a figure there is no limit. */
export function amountLeft(
  { ordSts, payAmount }: Pick<OrderRecord, 'ordSts' | 'payAmount'>,
  { receivedAmt }: Pick<PurchasePayDetail, 'receivedAmt'>,
) {
  const isLimited = isAt({ ordSts }, at.paying, at.consignmentSettling) && (payAmount ?? '') !== ''
  return isLimited ? sumOf([payAmount, -amountOf(receivedAmt)]) : Infinity
}

import type { CopartnerDetail } from '@/api/orderPartner'
import type { PurchasePayDetail } from '@/api/orderPayment'
import { listedAs, type ListedState } from '@/dict/payment'
import { amountOf } from '@/utils/format'

/** The sum of each list of payments. */
export const applicationSums = {
  [listedAs.appliedFor]: 'applyAmt',
  [listedAs.beingPaid]: 'amtInPayment',
  [listedAs.paid]: 'receivedAmt',
  [listedAs.refused]: 'refuseAmt',
} as const

export const hasApplications = (detail: Partial<PurchasePayDetail>, state: ListedState) =>
  Boolean(Number(detail[applicationSums[state]]))

/** Whether the seller has got everything. Partners or a car in exchange can have paid for all of it. */
export const isPaid = ({ payAmount, receivedAmt }: PurchasePayDetail) =>
  (payAmount ?? '') !== '' && amountOf(receivedAmt) >= amountOf(payAmount)

/** How partners pay the seller, while there are any. */
export const payTypeOf = (partnership?: Partial<CopartnerDetail> | null) =>
  (partnership?.copartnerStatus !== 'COPARTNER_CANCEL' && partnership?.copartnerPayType) || ''

/** Whether a partner still owes the company a part of his share. */
export const waitsForPartners = (partnership?: Partial<CopartnerDetail> | null) =>
  partnership?.copartnerStatus !== 'COPARTNER_CANCEL' &&
  Boolean(
    partnership?.copartnerInfoVoList?.some(
      ({ recvStatus = '', copartnerPayType, copStatus, amt }) =>
        ['TO_REC', 'PART_REC_SUCC'].includes(recvStatus) &&
        copartnerPayType === 'MERC_PAY' &&
        copStatus === 'IN_PARTNER' &&
        amt !== 0,
    ),
  )

import type { CopartnerDetail } from '@/api/orderPartner'
import type { PurchasePayDetail } from '@/api/orderPayment'
import { amountOf } from '@/utils/format'

/** The states of payment applications, each with its sum. */
export const applicationSums = { AP: 'applyAmt', S: 'receivedAmt', P: 'amtInPayment', RF: 'refuseAmt' } as const
export type ApplicationState = keyof typeof applicationSums

export const hasApplications = (detail: Partial<PurchasePayDetail>, state: ApplicationState) =>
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

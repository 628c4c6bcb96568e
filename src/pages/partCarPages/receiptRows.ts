import type { CopartnerInfo } from '@/api/orderPartner'
import { type RecordRow, rowsWhen } from '@/components/shapes/car-record-rows/recordRows'
import { partnerReceiptStates } from '@/dict/partnerCar'
import type { QueryOf } from '@/routes'

/** Which of a partner's receipts are listed. */
export type ReceiptList = QueryOf<'pages/partCarPages/partnerReceiveRecord'>['listType']

type Money = Pick<
  CopartnerInfo,
  'copartnerPayType' | 'toRecvAmt' | 'recvDoneAmt' | 'refundedAmt' | 'refuseAmt' | 'recvStatus'
>

/**
 * What has come in of a partner's money, where the company collects for all.
 * @param open shows the receipts behind an amount
 */
export function receiptRows<Partner extends Money>(open?: (partner: Partner, listType: ReceiptList) => unknown) {
  const amount = (label: string, value: keyof Money, listType: ReceiptList): RecordRow<Partner> => ({
    label,
    value: (partner) => partner[value],
    money: true,
    tap: open && ((partner) => open(partner, listType)),
  })
  return rowsWhen<Partner>(
    ({ copartnerPayType }) => copartnerPayType === 'MERC_PAY',
    [
      amount('待收款', 'toRecvAmt', 'TO_RECV'),
      amount('已收款', 'recvDoneAmt', 'REC_DONE'),
      { ...amount('已退款', 'refundedAmt', 'REFUNDED'), shown: ({ refundedAmt }) => Number(refundedAmt) },
      amount('已拒绝', 'refuseAmt', 'REFUSE'),
      { label: '收款状态', value: ({ recvStatus }) => recvStatus, statuses: partnerReceiptStates },
    ],
  )
}

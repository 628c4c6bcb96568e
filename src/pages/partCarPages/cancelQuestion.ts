import type { CopartnerInfo } from '@/api/orderPartner'
import { moneyToReturn } from '@/utils/dealWarnings'

/** Where the company collects for all, what a partner has put in goes back to him. */
export function cancelQuestion({
  copartnerPayType,
  recvDoneAmt,
}: Pick<CopartnerInfo, 'copartnerPayType' | 'recvDoneAmt'>) {
  const money = copartnerPayType === 'MERC_PAY' && moneyToReturn(recvDoneAmt)
  return { content: ['是否确定取消合车', money].filter(Boolean).join('\n'), cancelText: '暂不取消' }
}

import { copartnerCancel, type CopartnerInfo } from '@/api/orderPartner'
import { copDetail } from '@/api/partnerCar'
import { useInquiry } from '@/composables/useInquiry'
import type { ModalOptions } from '@/platform/dialog'
import { moneyToReturn, readForWarning } from '@/utils/dealWarnings'
import { amountOf, sumOf } from '@/utils/format'

type Payer = Pick<
  CopartnerInfo,
  'copStatus' | 'copartnerPayType' | 'amt' | 'toRecvAmt' | 'recvDoneAmt' | 'recieveOrdNo'
>

/** What was entered by hand is neither owed any more nor there yet. */
const unconfirmedOf = ({ recieveOrdNo, amt, toRecvAmt = '', recvDoneAmt }: Payer) =>
  recieveOrdNo && toRecvAmt !== '' ? Math.max(0, sumOf([amt, -amountOf(toRecvAmt), -amountOf(recvDoneAmt)])) : 0

/** Where the company collects for all, what partners have put in goes back to them. Who has left was told so then. */
export function sharesToReturn(partners: Payer[], of?: string) {
  const payers = partners.filter(
    ({ copStatus, copartnerPayType }) => copStatus !== 'PARTNER_CANCEL' && copartnerPayType === 'MERC_PAY',
  )
  return moneyToReturn(sumOf(payers.map(({ recvDoneAmt }) => recvDoneAmt)), sumOf(payers.map(unconfirmedOf)), of)
}

/** Ends the share of one partner, who may have paid since he was shown. */
export function useCancelling() {
  const inquire = useInquiry()

  return (shown: Payer & Pick<CopartnerInfo, 'ordCopartnerNo'>) => {
    const { ordCopartnerNo } = shown
    const ask: ModalOptions = { cancelText: '暂不取消' }
    return {
      ask,
      async check() {
        const partner = (await inquire(readForWarning(copDetail({ ordCopartnerNo })))) ?? shown
        ask.content = ['是否确定取消合车', sharesToReturn([partner])].filter(Boolean).join('\n')
        return true
      },
      send: () => copartnerCancel({ ordCopartnerNo }),
      done: '取消成功',
    }
  }
}

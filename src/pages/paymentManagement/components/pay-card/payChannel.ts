import { watch } from 'vue'
import type { Amount } from '@/api/amount'
import type { PayeeRow } from '@/api/payee'
import { payCnlDetail, type PayerAccount } from '@/api/paymentHandling'
import { useChannelOrder } from '@/components/channels/useChannelOrder'
import { useSubmit } from '@/composables/useSubmit'
import { navigateTo, useTurn } from '@/platform/pages'

/** What is to be paid, as its page has read it. */
export interface PayableOrder {
  ordNo: string
  payAmount?: Amount
  /** who pays */
  traderId?: string
  /** kind of the payment by hand that was asked for */
  offlinePayforType?: string
  recipientInfo?: Partial<PayeeRow> | null
}

/** What the card gives to each of its panels. A panel tells it by `busy` that nothing else may be done. */
export interface PanelProps {
  order: PayableOrder
  /** the one that pays, if there is any; the same one chosen again is a new record */
  account?: PayerAccount
  /** reads the order again; `channel` tells on whose page it may have been paid */
  onRefresh?: (channel?: OnlineMode) => unknown
}

type OnlineMode = '06' | '07'

/** Has a channel make an order of the payment, for the account that is chosen now. */
export function useOnlinePayment(payMode: OnlineMode, props: PanelProps) {
  const payer = () => ({ accNo: props.account?.accNo })
  const {
    order: made,
    busy: asking,
    choose,
  } = useChannelOrder(payer(), ({ accNo }) => {
    const { ordNo, traderId } = props.order
    return payCnlDetail({ ordNo, payMode, traderId, accNo })
  })
  const ask = () => choose(payer())
  watch(() => props.account, ask)

  const { busy, submit } = useSubmit()
  const turn = useTurn()

  /** Pays on the page of the channel. Only once the user is back from it, the order can tell how it stands. */
  const open = (find: () => Promise<string | undefined>) =>
    submit({
      reads: true,
      send: find,
      async after(src) {
        const isOpen = src && (await navigateTo('/pages/paymentManagement/previewFile', { src }))
        if (isOpen && (await turn())) await props.onRefresh?.(payMode)
      },
    })

  return { made, asking, ask, busy, open }
}

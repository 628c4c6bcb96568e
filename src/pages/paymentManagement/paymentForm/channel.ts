import type { yunDetail } from '@/api/paymentHandling'
import type { PaymentOrder } from '@/api/paymentManagement'
import { navigateTo } from '@/platform/pages'
import { toast } from '@/platform/toast'

export type Channel = Partial<Awaited<ReturnType<typeof yunDetail>>>

/** How the page of a bank finds a payment. */
export interface BankQuery {
  ordNo: string
  type?: 'fin'
}

/** Shows the page on which a channel is paid, if there is one. */
export const openChannel = (src?: string) => src && navigateTo('/pages/paymentManagement/previewFile', { src })

/** Leads to where a channel goes on with a payment; false when it names no such place. */
export function followChannel({ url, payTradeTyp }: Channel, { payMode }: PaymentOrder, query: BankQuery) {
  if (payMode === '07' && payTradeTyp === 'P') return navigateTo('/pages/paymentManagement/bankPay', query)
  if (payMode === '07' && payTradeTyp === 'C') return toast('付款申请已提交，请到企业网银进行付款')
  return openChannel(url) || false
}

import type { yunDetail } from '@/api/paymentHandling'
import type { PaymentOrder } from '@/api/paymentManagement'
import { paidBy } from '@/dict/payment'
import { navigateTo } from '@/platform/pages'
import { toast } from '@/platform/toast'

export type Channel = Partial<Awaited<ReturnType<typeof yunDetail>>>

/** How the page of a bank finds a payment. */
export interface BankQuery {
  ordNo: string
  type?: 'fin'
}

type Paid = Pick<PaymentOrder, 'payMode'>

/** The user pays at his company's online bank, where nothing can lead him. */
export const isPaidAtBank = ({ payTradeTyp }: Channel, { payMode }: Paid) =>
  payMode === paidBy.bank && payTradeTyp === 'C'

/** Leads to where a channel goes on with a payment; false when there is no such page. */
export function followChannel(channel: Channel, payment: Paid, query: BankQuery, open = navigateTo) {
  const { url, payTradeTyp } = channel
  if (payment.payMode === paidBy.bank && payTradeTyp === 'P') return open('/pages/paymentManagement/bankPay', query)
  if (isPaidAtBank(channel, payment)) void toast('付款申请已提交，请到企业网银进行付款')
  else if (url) return open('/pages/paymentManagement/previewFile', { src: url })
  return false
}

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

/** Leads to where a channel goes on with a payment; false when there is no such page. */
export function followChannel({ url, payTradeTyp }: Channel, { payMode }: Paid, query: BankQuery, open = navigateTo) {
  if (payMode === paidBy.bank && payTradeTyp === 'P') return open('/pages/paymentManagement/bankPay', query)
  if (payMode === paidBy.bank && payTradeTyp === 'C') void toast('付款申请已提交，请到企业网银进行付款')
  else if (url) return open('/pages/paymentManagement/previewFile', { src: url })
  return false
}

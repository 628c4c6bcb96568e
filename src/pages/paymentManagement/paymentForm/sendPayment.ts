import { isBlackAccQur, payUpdateInfo, purchasePayHtb, updSingle } from '@/api/paymentHandling'
import type { PaymentOrder } from '@/api/paymentManagement'
import { wanted } from '@/composables/usePageRecord'
import { paidBy } from '@/dict/payment'
import { toast, withLoading } from '@/platform/toast'

/** Whether the bank serves the payee's electronic account; the user is told if not. */
export async function isServed({ recId }: PaymentOrder) {
  const { blackFlag, name = '' } = await withLoading('加载中', wanted(isBlackAccQur({ scene: '02', recId })))
  if (blackFlag !== 'Y') return true
  const advice = '该电子账户已被加入苏商银行黑名单，如需继续使用电子账户支付请更换收款人账户，或选择人工付款'
  void toast(name + advice, { duration: 5000 })
  return false
}

/**
 * Makes a payment in its mode. The page of a channel is where it goes on.
 * @param proof stored paths of the proofs of a payment by hand, with commas
 */
export async function sendPayment(filledIn: PaymentOrder, proof: string) {
  if (filledIn.payMode === paidBy.hand) return void (await updSingle({ ...filledIn, proof }))
  const { offlinePayforType: _, ...payment } = filledIn
  if (payment.payMode === paidBy.bank) return void (await purchasePayHtb(payment))
  return (await payUpdateInfo(payment))?.url
}

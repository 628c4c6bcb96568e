/*
 * Carries a financed purchase from offer to contract as three order actions chosen by the order's
 * status. While the purchase waits to be confirmed, the user can cancel or confirm it, and both
 * ask before they send. Confirming applies for the loan and goes straight on to signing, and the
 * third action leads back to the contract while the dealer's signature is due.
 */
import { apply } from '@/api/loan'
import { purchaseCancel } from '@/api/purchase'
import { contractFor } from '@/dict/contractTypes'
import { at, isAt } from '@/dict/orderStatus'
import { signContract } from '@/utils/files/documents'
import { money } from '@/utils/format'
import { contractOf } from '../order/facts'
import { type OrderAction, red } from './orderAction'

const notice = { title: '通知', cancelText: '关闭', confirmText: '同意' }

/** A purchase that is financed by a loan, from its offer to its contract. */
export const loanActions: OrderAction[] = [
  {
    id: 'cancelCai',
    name: '取消代采',
    icon: 'minus-circle',
    color: red,
    shown: ({ order }) => isAt(order, at.purchaseToConfirm),
    run: ({ order: { carOrderNo }, submit, reload }) =>
      submit({
        ask: { ...notice, content: '您确定要取消代采申请吗？' },
        send: () => purchaseCancel({ carOrderNo }),
        done: '取消成功',
        after: reload,
      }),
  },
  {
    id: 'affirmCai',
    name: '确认代采',
    icon: 'checkmark',
    tinted: true,
    shown: ({ order }) => isAt(order, at.purchaseToConfirm),
    run: ({ order: { carOrderNo, loanAmt = 0, antiExpense }, submit }) =>
      submit({
        ask: {
          ...notice,
          content: `该订单配资金额为${money(loanAmt)}元，预计产生费用${money(antiExpense?.totalAmt ?? 0)}元，确认采购该车辆吗？`,
        },
        send: () => apply({ carOrderNo, loanAmt, contractType: '01' }),
        done: '提交成功',
        // The reply brings the signing address itself, so signing starts without reading the order
        // again for its contract.
        after: ({ signUrl }) => signContract(signUrl),
      }),
  },
  {
    id: 'sign_gosign',
    name: '签约',
    icon: 'edit-pen-fill',
    tinted: true,
    shown: ({ order }) => isAt(order, at.dealerSigning),
    run: ({ order }) => signContract(contractOf(order, contractFor.jointPurchase)?.channelSignUrl ?? ''),
  },
]

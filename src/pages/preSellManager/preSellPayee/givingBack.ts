/*
 * Offers the next step for money that was collected: REC_DONE can be cancelled, CANCEL can then be
 * marked as refunded. For any other status, or before a collection is loaded, neither button
 * shows.
 */
import { editStatus, type PreSaleCollection } from '@/api/preSale'
import type { Submit } from '@/composables/useSubmit'
import type { ModalOptions } from '@/platform/dialog'
import type { BottomAction } from '@/utils/bottomActions'

/** What was collected is given up first, and then given back. */
export function givingBack(
  { ordNo = '', status }: Partial<PreSaleCollection> = {},
  submit: Submit,
  show: () => unknown,
): BottomAction[] {
  // The question is spread last, so an action can replace the title or the red colour as well as
  // add its own text.
  const mark = (marked: 'CANCEL' | 'REFUNDED', question: ModalOptions) =>
    submit({
      ask: { title: '提示', confirmColor: '#ff0000', ...question },
      // Only the status is changed. Reading the collection again afterwards is what brings up the
      // next button, or none after REFUNDED.
      send: () => editStatus({ ordNo, status: marked }),
      done: '操作成功',
      after: show,
    })
  return [
    {
      name: '标为已退款',
      icon: 'red-packet',
      show: status === 'CANCEL',
      handleClick: () =>
        mark('REFUNDED', { content: '请确定退款给客户后，再进行该操作。确定您已退款吗？', confirmText: '我已退款' }),
    },
    {
      name: '取消收款信息',
      icon: 'red-packet',
      show: status === 'REC_DONE',
      handleClick: () =>
        mark('CANCEL', {
          content: '确定取消该预售收款信息吗？',
          confirmText: '取消收款信息',
          cancelText: '暂不取消',
        }),
    },
  ]
}

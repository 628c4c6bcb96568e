/*
 * Keeps which listed payments are ticked and turns them into one batch. The bottom actions switch
 * between a single button that starts choosing and the set for ticking, leaving and paying.
 */
import { computed, ref, watch } from 'vue'
import { initBatchPay } from '@/api/batchPayment'
import type { PaymentRow } from '@/api/paymentManagement'
import type { PagedList } from '@/composables/usePagedList'
import { useSelection } from '@/composables/useSelection'
import { useSubmit } from '@/composables/useSubmit'
import type { BottomAction } from '@/utils/bottomActions'

/** Lets the user choose listed payment orders that are to be paid together. `open` gets their new batch. */
export function useBatchPay(
  list: PagedList<PaymentRow>,
  open: (batch: { ordNo: string; carOrderNo?: string }) => unknown,
) {
  const choosing = ref(false)
  // Ticks go by order number, so they outlast rows that are read again, and a row that leaves the
  // list loses its tick.
  const { chosen, all, has, toggle, toggleAll, clear } = useSelection(() => list.rows, {
    key: 'ordNo',
    onlyListed: true,
  })
  // Reacts to the change of the comparison, so other states of the list leave the ticks alone.
  watch(() => list.state === 'reloading', clear)

  function stop() {
    clear()
    choosing.value = false
  }

  const { busy, submit } = useSubmit()
  const pay = () =>
    submit({
      send: () => initBatchPay({ ordList: chosen.value.map(({ ordNo }) => ordNo) }),
      after(batch) {
        // Cleared before the batch opens, so nothing is ticked on return; `choosing` stays on.
        clear()
        return open(batch)
      },
    })

  // With no rows the count is 0, which hides the button for all.
  const actions = computed((): BottomAction[] =>
    choosing.value
      ? [
          {
            ...(all.value
              ? { name: '取消全选', icon: 'checkmark-circle-fill' }
              : { name: '全部选中', icon: 'checkmark-circle' }),
            show: list.rows.length,
            handleClick: toggleAll,
          },
          { name: '取消', color: 'error', handleClick: stop },
          { name: '去付款', handleClick: pay },
        ]
      : [{ name: '多选', color: 'normal', handleClick: () => (choosing.value = true) }],
  )

  return { choosing, has, toggle, stop, busy, actions }
}

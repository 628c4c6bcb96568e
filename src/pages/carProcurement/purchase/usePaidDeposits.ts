import { computed, shallowRef, watch } from 'vue'
import { type PaidDeposit, qryPrePurcList } from '@/api/orderForm'
import type { PurchaseApplication } from '@/api/purchase'
import { orNothing } from '@/api/refusal'
import { sumOf } from '@/utils/format'

const vinLength = 17

/** A car, and which of the deposits paid for it are deducted. */
export type DepositDeduction = Pick<PurchaseApplication, 'vinNo' | 'purcDepositOrdNoList'>

/** The deposits paid for the car of a purchase, and which of them the record deducts from the price. */
export function usePaidDeposits(record: DepositDeduction) {
  const offered = shallowRef<PaidDeposit[]>([])
  let asked = ''

  const chosen = computed({
    get: () => offered.value.map(({ ordNo }) => ordNo).filter((ordNo) => record.purcDepositOrdNoList?.includes(ordNo)),
    set: (ordNos) => (record.purcDepositOrdNoList = ordNos),
  })
  const total = computed(() =>
    sumOf(offered.value.filter(({ ordNo }) => chosen.value.includes(ordNo)).map(({ payAmount }) => payAmount)),
  )

  /** @param undecided the user hasn't seen these deposits before */
  async function ask(vinNo: string, undecided: boolean) {
    asked = vinNo
    offered.value = []
    const deposits = await orNothing(qryPrePurcList({ vinNo }))
    if (asked !== vinNo) return
    if (!deposits) return (asked = '')
    offered.value = deposits
    const ticked = deposits.filter(({ checked }) => checked).map(({ ordNo }) => ordNo)
    if (undecided && !chosen.value.length && ticked.length) chosen.value = ticked
  }

  watch(
    [() => (record.vinNo ?? '').toUpperCase(), () => record.purcDepositOrdNoList],
    ([vinNo, ordNos], [, before]) => {
      if (vinNo.length !== vinLength || vinNo === asked) return
      // A stored purchase brings a list of its own along with its VIN.
      const isTyped = ordNos === before
      if (isTyped) record.purcDepositOrdNoList = []
      void ask(vinNo, isTyped || !before)
    },
    { immediate: true },
  )

  return { offered, chosen, total }
}

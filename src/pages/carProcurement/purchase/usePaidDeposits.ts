import { computed, shallowRef, watch } from 'vue'
import { type PaidDeposit, qryPrePurcList } from '@/api/orderForm'
import type { PurchaseApplication } from '@/api/purchase'
import { orNothing } from '@/api/refusal'
import { allMet } from '@/utils/allMet'
import { money, sumOf } from '@/utils/format'

const vinLength = 17

/** A car, and which of the deposits paid for it are deducted. */
export type DepositDeduction = Pick<PurchaseApplication, 'vinNo' | 'purcDepositOrdNoList'>

/** The deposits paid for the car of a purchase, and which of them the record deducts from the price. */
export function usePaidDeposits(record: DepositDeduction) {
  const offered = shallowRef<PaidDeposit[]>([])
  let asked = ''
  /** asks once more, as long as there is no answer */
  let askAgain: (() => Promise<unknown>) | undefined

  const chosen = computed({
    get: () => offered.value.map(({ ordNo }) => ordNo).filter((ordNo) => record.purcDepositOrdNoList?.includes(ordNo)),
    set: (ordNos) => (record.purcDepositOrdNoList = ordNos),
  })
  const sumWhere = (isDeducted: boolean) =>
    sumOf(
      offered.value
        .filter(({ ordNo }) => chosen.value.includes(ordNo) === isDeducted)
        .map(({ payAmount }) => payAmount),
    )
  const total = computed(() => sumWhere(true))
  /** asked before the seller gets some of them beside the whole price */
  const question = computed(() => {
    const left = sumWhere(false)
    return left > 0 ? `已付${money(left)}元预采定金未抵扣车款，提交后售车人将多收该款。确定提交吗？` : ''
  })

  /** @param undecided the user hasn't seen these deposits before */
  async function ask(vinNo: string, undecided: boolean) {
    if (vinNo !== asked) offered.value = []
    asked = vinNo
    askAgain = () => ask(vinNo, undecided)
    const deposits = await orNothing(qryPrePurcList({ vinNo }))
    if (asked !== vinNo) return
    if (!deposits) return (asked = '')
    askAgain = undefined
    offered.value = deposits
    const ticked = offered.value.filter(({ checked }) => checked).map(({ ordNo }) => ordNo)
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

  const listed = () => offered.value.map(({ ordNo, payAmount }) => `${ordNo} ${payAmount}`).join()

  /** Without them the seller would be paid his deposit once more. One may have been paid since they were read. */
  async function areAsSeen() {
    const seen = listed()
    await (askAgain?.() ?? (asked && ask(asked, false)))
    const isSame = listed() === seen
    // Others may have deducted one.
    if (!isSame) chosen.value = [...chosen.value]
    return allMet([!askAgain, '预采抵扣信息加载中，请稍后再试'], [isSame, '预采抵扣信息有更新，请核对后再提交'])
  }

  return { offered, chosen, total, question, areAsSeen }
}

import { computed, watch } from 'vue'
import { accountAllList, htbAccBalSyncQur, listHtbAcc, tradePersonList } from '@/api/paymentHandling'
import type { PaymentOrder } from '@/api/paymentManagement'
import { paidBy } from '@/dict/payment'
import type { OptionItem } from '@/dict/types'
import { isTold, type PaymentKind } from './paymentKinds'
import { useAnswer } from './useAnswer'

/** Kinds of the company's accounts by the mode in which they pay: by hand from a bank, cash, Alipay or WeChat. */
const accountTypes: Record<string, string[]> = {
  [paidBy.hand]: ['03', '04', '05', '06'],
  [paidBy.electronicAccount]: ['01'],
}

/** Which accounts can pay: by hand any, electronically those of whom the payment is booked to. */
function accountsAskedFor({ payMode = '', feeType, feeAttribute, traderId }: PaymentOrder) {
  const owner = feeType === 'DAILY_EXPENSES' ? feeAttribute : traderId
  const acctBizIdList = payMode === paidBy.electronicAccount && owner ? [owner] : []
  return { acctBizIdList, accTypList: accountTypes[payMode] ?? [], filterSystemAccFlag: 'Y' as const }
}

/** A choice of the form among loaded records. */
export interface LoadedChoice {
  options?: OptionItem[]
  askAgain: () => unknown
}

const choiceOf = <Row extends { id: string }>(
  rows: Row[] | undefined,
  label: keyof Row,
  askAgain: () => unknown,
): LoadedChoice => ({
  options: rows?.map((row) => ({ value: String(row.id), label: String(row[label]) })),
  askAgain,
})

/** Who can pay, and from which account: it follows what is chosen in the form. */
export function usePayers(payment: PaymentOrder, { accountModes, takesOnlyAccount, isOpen }: PaymentKind) {
  const names = useAnswer(accountAllList, () =>
    accountModes.includes(payment.payMode ?? '') ? accountsAskedFor(payment) : undefined,
  )
  watch(
    // A payment that has changed begins anew, though its accounts may be the same.
    [names.answer, () => payment.accId],
    ([found]) => {
      if (takesOnlyAccount && isOpen(payment) && found?.length === 1) payment.accId = String(found[0]!.id)
    },
    // The form first empties the account of another mode.
    { flush: 'post' },
  )

  const parties = useAnswer(tradePersonList, () =>
    payment.payMode === paidBy.electronicAccount ? { isOpenElec: 'Y' as const } : undefined,
  )

  const accounts = useAnswer(listHtbAcc, () => (payment.bankDeposit ? { htbBankCode: payment.bankDeposit } : undefined))
  const synced = useAnswer(htbAccBalSyncQur, () => (payment.htbPayId ? { id: payment.htbPayId } : undefined))
  const balance = computed(() => synced.answer.value?.accAvailBal)
  const listed = computed(() => accounts.answer.value?.find(({ id }) => id == payment.htbPayId)?.accAvailBal)
  watch([balance, listed], () => (payment.accAvailBal = isTold(balance.value) ? balance.value : listed.value))

  return {
    names: computed(() => choiceOf(names.answer.value, 'accName', names.askAgain)),
    parties: computed(() => choiceOf(parties.answer.value?.allList, 'name', parties.askAgain)),
    accounts: computed(() => choiceOf(accounts.answer.value, 'accNm', accounts.askAgain)),
    balance,
  }
}

import { watch } from 'vue'
import type { Payee } from '@/api/payee'
import { emptyPlace } from '@/components/forms/template/accountKeys'
import { useCardCheck } from '@/composables/useCardCheck'
import { payeeAccount } from './payeeFields'
import { isCompany } from './payeeRecord'

/**
 * Keeps a payee's account in step: the number of a card finds its bank, city and branch go with the bank, the branch
 * with its city.
 * @param mustBeDebit whether no other card will do
 */
export function usePayeeAccount(payee: Payee, mustBeDebit?: () => boolean) {
  const card = useCardCheck(
    payee,
    { accountNo: 'accountNo', bank: 'bank', place: ['city', 'branch'] },
    { isCard: () => !isCompany(payee), mustBeDebit },
  )

  // At once: whoever knows the place too gives it after the bank.
  watch(
    () => payee.bank,
    () => Object.assign(payee, emptyPlace(payeeAccount)),
    { flush: 'sync' },
  )

  /**
   * Takes what the form tells of a choice.
   * @param isRead a photo has told it
   */
  function chose(name: string, isRead?: boolean) {
    if (name === 'city') Object.assign(payee, { branch: '', branchNo: '' })
    if (name === 'accountNo') card.start(isRead)
  }

  return { ...card, chose }
}

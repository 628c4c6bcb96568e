import { watch } from 'vue'
import { emptyPlace } from '@/components/forms/template/accountKeys'
import type { PayeeKeys } from '@/components/forms/template/payeeFields'
import { emptyTexts } from '@/utils/emptyTexts'
import { useCardCheck } from './useCardCheck'

/**
 * Keeps a payee's account in step: the number of a card finds its bank, city and branch go with the bank, the branch
 * with its city.
 * @param mustBeDebit whether no other card will do
 */
export function usePayeeAccount(record: object, keys: PayeeKeys, mustBeDebit?: () => boolean) {
  const { accountNo, bank, city, branch, branchNo } = keys
  const card = useCardCheck(record, keys, mustBeDebit)
  const value = (key: string) => (record as Record<string, unknown>)[key]

  // Only a search for branches answers with a bank and its branch.
  watch([() => value(bank), () => value(branchNo)], ([, found], [, before]) => {
    if (found === before) Object.assign(record, emptyPlace(keys))
  })

  /** Takes what the form tells of a choice. */
  function chose(name: string) {
    if (name === city) Object.assign(record, emptyTexts([branch, branchNo]))
    if (name === accountNo) card.start()
  }

  return { ...card, chose }
}

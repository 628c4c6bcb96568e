/*
 * Builds the three rows that ask where an account is: its bank, its city and its branch.
 */
import type { KeyOf } from '@/utils/keys'
import { type AccountKeys, branchValues } from './accountKeys'
import type { Field } from './fieldTypes'
import { opens } from './fields'

/** Where an account is, in a record `R` that holds it under these keys: `placeFields<Seller>(keys)`. */
export function placeFields<R extends { selectBankProCity?: string }>(keys: AccountKeys): Field<R>[] {
  // The keys are plain strings, so nothing checks that `R` really has them; the caller answers for
  // that.
  const { bank, city, branch } = keys as Record<keyof AccountKeys, KeyOf<R, string>>
  return [
    { type: 'select-bank', name: bank, label: '开户银行', account: keys },
    { type: 'select-city', name: city, label: '开户行城市', account: keys },
    opens(branch, '开户银行支行', '/pages/openingBank/index', {
      // Parameters for the page only once bank and city are chosen, otherwise the text that asks
      // for them.
      query({ selectBankProCity: params, [bank]: bankName }) {
        return params && bankName ? { params, bankName: String(bankName) } : '请先选择开户银行和开户行城市'
      },
      takes: (found) => branchValues(keys, found) as Partial<R>,
    }),
  ]
}

/*
 * Builds the bank, city and branch fields of an account. The branch page opens with values already
 * in the form, and `branchValues` turns its answer into values under the account's keys.
 */
import { type AccountKeys, branchValues } from './accountKeys'
import type { FormTemplateField } from './formTemplate'
import { opens } from './templateFields'

/** Where an account is. */
export function placeFields(keys: AccountKeys): FormTemplateField[] {
  // Shared by both required parameters, so it names both choices whichever one is absent.
  const missing = '请先选择开户银行和开户行城市'
  return [
    { type: 'select-bank', name: keys.bank, label: '开户银行', account: keys },
    { type: 'select-city', name: keys.city, label: '开户行城市', account: keys },
    opens(keys.branch, '开户银行支行', '/pages/openingBank/index', {
      params: [
        { name: 'params', valueKey: 'selectBankProCity', required: true, missing },
        { name: 'bankName', valueKey: keys.bank, required: true, missing },
      ],
      takes: (branch) => branchValues(keys, branch),
    }),
  ]
}

import type { BankBranch } from '@/api/bank'
import { emptyTexts } from '@/utils/emptyTexts'

/** Under which keys a record holds where an account is; `selectBankProCity` has province and city as one text. */
interface PlaceKeys {
  bank: string
  province: string
  city: string
  branch: string
  branchNo: string
}

/** The same, and where its number is. */
export interface AccountKeys extends PlaceKeys {
  number: string
}

export const buyerAccount: AccountKeys = {
  number: 'accountNo',
  bank: 'acctBnk',
  province: 'accountProvince',
  city: 'accountCity',
  branch: 'acctBrBnk',
  branchNo: 'acctBrBnkNo',
}

/** Province and city as one text. */
export const cityText = (province?: string, city?: string) => (province && city ? `${province}--${city}` : '')

/** What a record keeps of a branch. */
export const branchValues = (keys: PlaceKeys, { unionBankName, unionBankId }: BankBranch) => ({
  [keys.branch]: unionBankName,
  [keys.branchNo]: unionBankId,
})

/** The same of a branch that was found by its name: it tells bank and city, too. */
export const foundBranchValues = (keys: PlaceKeys, branch: BankBranch) => ({
  [keys.bank]: branch.bankName,
  ...branchValues(keys, branch),
  [keys.province]: branch.provinceName,
  [keys.city]: branch.cityName,
  selectBankProCity: cityText(branch.provinceName, branch.cityName),
})

/** City and branch belong to the bank. */
export const emptyPlace = ({ province, city, branch, branchNo }: PlaceKeys) => ({
  selectBankProCity: '',
  ...emptyTexts([province, city, branch, branchNo]),
})

import { emptyTexts } from '@/utils/emptyTexts'

/** Under which keys a record holds where an account is; `selectBankProCity` has province and city as one text. */
export interface AccountKeys {
  bank: string
  province: string
  city: string
  branch: string
  branchNo: string
}

export const buyerAccount: AccountKeys = {
  bank: 'acctBnk',
  province: 'accountProvince',
  city: 'accountCity',
  branch: 'acctBrBnk',
  branchNo: 'acctBrBnkNo',
}

/** Province and city as one text. */
export const cityText = (province?: string, city?: string) => (province && city ? `${province}--${city}` : '')

/** City and branch belong to the bank. */
export const emptyPlace = ({ province, city, branch, branchNo }: AccountKeys) => ({
  selectBankProCity: '',
  ...emptyTexts([province, city, branch, branchNo]),
})

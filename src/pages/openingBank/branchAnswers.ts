/*
 * Says how a chosen bank branch is written back into the form that asked for it. Each entry pairs
 * an optional condition on the opener's parameters with the fields to fill. The list page needs
 * many entries, because its openers name the same two values differently; the search page has one
 * that also fills bank, province and city.
 */
import type { BankBranch } from '@/api/bank'
import type { PickerAnswer } from '@/utils/pickerAnswers'

type Answer = PickerAnswer<BankBranch>

/** A row that writes name and number of the branch into these fields of the opener. */
const into = (record: 'formData' | 'personForm', name: string, code: string, flag?: string): Answer => ({
  when: flag ? { flag } : {},
  // With flag '3' the branch becomes { formData: { openAccBank: name, openBankCode: number } }.
  write: ({ unionBankName, unionBankId }) => ({ [record]: { [name]: unionBankName, [code]: unionBankId } }),
})

/**
 * The conditions overlap, and the last entry has none, so keep narrow entries ahead of wide ones.
 */
export const listAnswers: Answer[] = [
  {
    when: { toPageKey: true, flag: '2' },
    toField: ({ unionBankName, unionBankId }) => ({ acctBrBnk: unionBankName, acctBrBnkNo: unionBankId }),
  },
  { when: { toPageKey: true }, write: () => ({}) },
  into('formData', 'settleAccountSubbranchNm', 'settleAccountSubbranchLbnkNo', '1'),
  into('formData', 'acctBrBnk', 'acctBrBnkNo', '2'),
  into('formData', 'openAccBank', 'openBankCode', '3'),
  into('formData', 'accountSubLbnkNm', 'accountSubLbnkNo', '4'),
  into('formData', 'receBankBranchNm', 'receBankBranchCode', '5'),
  into('personForm', 'sellerRecBrBank', 'sellerRecBrBankNo'),
]

/** A branch found by its name brings its bank and its city along. */
export const searchAnswers: Answer[] = [
  {
    write: ({ unionBankName, unionBankId, bankName, provinceName, cityName }) => {
      // For example 江苏省--南京市.
      const selectBankProCity = `${provinceName}--${cityName}`
      // Nothing here tells which record the opener uses, so both are filled, under their own field
      // names.
      return {
        personForm: {
          sellerRecBrBank: unionBankName,
          sellerRecBrBankNo: unionBankId,
          settleAccountProvince: provinceName,
          settleAccountCity: cityName,
          selectBankProCity,
          sellerRecBank: bankName,
        },
        formData: {
          acctBrBnk: unionBankName,
          acctBrBnkNo: unionBankId,
          accountProvince: provinceName,
          accountCity: cityName,
          selectBankProCity,
          recBnkNm: bankName,
        },
      }
    },
  },
]

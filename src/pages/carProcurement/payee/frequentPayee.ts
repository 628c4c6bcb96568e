/*
 * Translates payees between two records with different field names: the one kept by the company
 * for later payments and the one belonging to a purchase. Going out, a payee without a name is
 * stored as 默认收款人. Coming in, the result is tied to the given order and has no id, as it is a new
 * payee there. Pictures are sent as `kvrsFileDtoList` but read from `kvrsFileRespVos`.
 */
import type { FeePayeeRecord } from '@/api/feePayee'
import type { PayeeRecord } from '@/api/payee'
import { previewSub } from '@/utils/files/fileGroups'
import { payeeFiles, type SentPayee } from './payeeRecord'

/** The payee as the company keeps him for further payments. */
export const frequentOf = (payee: SentPayee): Omit<FeePayeeRecord, 'id'> => ({
  recAcctInfoType: payee.recAcctInfoType as FeePayeeRecord['recAcctInfoType'],
  recName: payee.sellerRecName || '默认收款人',
  recIdCardNo: payee.sellerRecIdCardNo,
  recIdCardStDate: payee.sellerRecIdCardStDate,
  recIdCardEdDate: payee.sellerRecIdCardEdDate,
  recCardNo: payee.sellerRecAcct,
  recBnkNm: payee.sellerRecBank,
  recPhone: payee.sellerRecPhone,
  kvrsFileDtoList: payee.kvrsFileDtoList,
})

/** A frequent payee as one of this purchase. */
export function payeeOfFrequent(frequent: FeePayeeRecord, orderNo: string): Omit<PayeeRecord, 'id'> {
  // Decides both the account type, '05' for COMP and '02' for any other, and whether the company's
  // fields are added.
  const isOfCompany = frequent.recAcctInfoType === 'COMP'
  const { legalName, legalIdCardNo, legalIdCardFront, legalIdCardBack, legalAddress } = frequent
  const { businessLicense, socialCreditCode, regAddress, businessTermStart, businessTermEnd } = frequent
  // For a payee who is not a company the spread at the end adds nothing, so those keys are absent
  // and not merely undefined. The picture groups are built afresh for each call.
  return {
    orderNo,
    recAcctInfoType: frequent.recAcctInfoType,
    sellerRecAcctType: isOfCompany ? '05' : '02',
    sellerRecName: frequent.recName,
    sellerRecIdCardNo: frequent.recIdCardNo,
    sellerRecIdCardStDate: frequent.recIdCardStDate,
    sellerRecIdCardEdDate: frequent.recIdCardEdDate,
    sellerRecAcct: frequent.recCardNo,
    sellerRecBank: frequent.recBnkNm,
    sellerRecPhone: frequent.recPhone,
    kvrsFileDtoList: previewSub(
      frequent.kvrsFileRespVos,
      payeeFiles.map((fileType) => ({ fileType, filePathList: [] })),
    ),
    ...(isOfCompany && {
      settleAccountProvince: frequent.accountProvince,
      settleAccountCity: frequent.accountCity,
      sellerRecBrBank: frequent.acctBrBnk,
      sellerRecBrBankNo: frequent.acctBrBnkNo,
      isOpenElecAccount: frequent.isOpenElecAccount,
      legalName,
      legalIdCardNo,
      legalIdCardFront,
      legalIdCardBack,
      legalAddress,
      businessLicense,
      socialCreditCode,
      regAddress,
      businessTermStart,
      businessTermEnd,
    }),
  }
}

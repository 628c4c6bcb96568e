import type { FeePayeeRecord } from '@/api/feePayee'
import type { PayeeRecord } from '@/api/payee'
import { groupsFor } from '@/utils/files/fileGroups'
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

/** A payee under the names by which those of cars are kept. */
export const paidForCar = (payee: Omit<FeePayeeRecord, 'id' | 'kvrsFileRespVos'>) => ({
  sellerRecName: payee.recName,
  sellerRecIdCardNo: payee.recIdCardNo,
  sellerRecIdCardStDate: payee.recIdCardStDate,
  sellerRecIdCardEdDate: payee.recIdCardEdDate,
  sellerRecAcct: payee.recCardNo,
  sellerRecBank: payee.recBnkNm,
  sellerRecPhone: payee.recPhone,
})

/** A frequent payee as one of this purchase. */
export function payeeOfFrequent(frequent: FeePayeeRecord, orderNo: string): Omit<PayeeRecord, 'id'> {
  const isOfCompany = frequent.recAcctInfoType === 'COMP'
  const { legalName, legalIdCardNo, legalIdCardFront, legalIdCardBack, legalAddress } = frequent
  const { businessLicense, socialCreditCode, regAddress, businessTermStart, businessTermEnd } = frequent
  return {
    orderNo,
    recAcctInfoType: frequent.recAcctInfoType,
    sellerRecAcctType: isOfCompany ? '05' : '02',
    ...paidForCar(frequent),
    kvrsFileDtoList: groupsFor(payeeFiles, frequent.kvrsFileRespVos),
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

import type { FeePayeeRecord } from '@/api/feePayee'
import { type FileRecord, filesOf } from '@/api/files'
import { cityText, emptyPlace } from '@/components/forms/template/accountKeys'
import type { PayeeKeys } from '@/components/forms/template/payeeFields'
import { fileTypes } from '@/dict/fileTypes'
import { emptyTexts } from '@/utils/emptyTexts'
import { groupsFor, joinGroups } from '@/utils/files/fileGroups'
import { codeEntry } from '@/utils/options'

/** A payee as the form edits him. */
export interface PayeeForm extends Omit<FeePayeeRecord, 'id' | 'kvrsFileRespVos'> {
  /** of a stored one */
  id?: string
  kvrsFileDtoList: FileRecord[]
  /** province and city of the account's branch */
  selectBankProCity: string
}

type Level = PayeeForm['recAcctInfoType']

export const payeeKeys: PayeeKeys = {
  name: 'recName',
  idCardNo: 'recIdCardNo',
  issued: 'recIdCardStDate',
  expires: 'recIdCardEdDate',
  accountNo: 'recCardNo',
  bank: 'recBnkNm',
  province: 'accountProvince',
  city: 'accountCity',
  branch: 'acctBrBnk',
  branchNo: 'acctBrBnkNo',
  phone: 'recPhone',
}

/** Papers of a person and of a company; a person of whom little is known has collection codes in their place. */
export const paperTypes: string[] = [
  fileTypes.payeeIdFront,
  fileTypes.payeeIdBack,
  fileTypes.payeeBusinessLicence,
  fileTypes.payeeLegalIdFront,
  fileTypes.payeeLegalIdBack,
]

const limits: Record<string, Level[]> = {
  COMPLETE: ['COMPLETE'],
  SIMPLE: ['SIMPLE'],
  SIM_AND_COM: ['SIMPLE', 'COMPLETE', 'COMP'],
}

/** How much may be known of a payee, by the company's setting `PAYEE_TYPE`. A new one is of the first level. */
export const levelsFor = (payeeType?: string): Level[] => codeEntry(limits, payeeType) ?? ['COMPLETE', 'SIMPLE', 'COMP']

export const newPayee = (payeeType?: string): PayeeForm => ({
  recAcctInfoType: levelsFor(payeeType)[0]!,
  ...emptyTexts(['recName', 'recIdCardNo', 'recIdCardStDate', 'recIdCardEdDate', 'recCardNo', 'recBnkNm', 'recPhone']),
  ...emptyPlace(payeeKeys),
  ...emptyTexts(['legalName', 'legalIdCardNo', 'legalAddress', 'legalIdCardFront', 'legalIdCardBack']),
  ...emptyTexts(['businessLicense', 'socialCreditCode', 'regAddress', 'businessTermStart', 'businessTermEnd']),
  // Nobody is asked for these, but they go with each payee.
  ...emptyTexts(['payAmount', 'feeItem', 'carBrand', 'carOrderNo']),
  isOpenElecAccount: 'N',
  kvrsFileDtoList: groupsFor(paperTypes, []),
})

/** Whose payee a new one is; one of nobody's is a frequent payee. */
export function ownerOf({ type, bizNo }: { type?: string; bizNo?: string }) {
  if (type === 'part') return { type: 'PARTNER' }
  return type === 'CTRL_PURC' ? { type, bizNo } : {}
}

const isComplete = ({ recAcctInfoType }: Pick<PayeeForm, 'recAcctInfoType'>) => recAcctInfoType === 'COMPLETE'

/** Of a person it follows whether he has an electronic account. */
const electronic: Partial<Record<Level, 'Y' | 'N'>> = { COMPLETE: 'Y', SIMPLE: 'N' }

export const storedPayee = <Payee extends Omit<FeePayeeRecord, 'id'>>({ kvrsFileRespVos, ...payee }: Payee) => ({
  ...payee,
  selectBankProCity: cityText(payee.accountProvince, payee.accountCity),
  // A person of whom all is known always has such an account: it says nothing about a company in his place.
  isOpenElecAccount: (!isComplete(payee) && payee.isOpenElecAccount) || ('N' as const),
  // Those of another level stay with him.
  kvrsFileDtoList: joinGroups(groupsFor(paperTypes, []), kvrsFileRespVos ?? payee.kvrsFileDtoList),
})

/** @param ofPartner all his papers are named, also those that he has none of */
export const sentPayee = (payee: PayeeForm, ofPartner?: boolean): PayeeForm => ({
  ...payee,
  isOpenElecAccount: electronic[payee.recAcctInfoType] ?? payee.isOpenElecAccount,
  kvrsFileDtoList:
    payee.recAcctInfoType === 'SIMPLE' && !ofPartner
      ? payee.kvrsFileDtoList.filter((group) => !paperTypes.includes(group.fileType) || filesOf(group).length)
      : payee.kvrsFileDtoList,
})

export const hasFiles = ({ kvrsFileDtoList }: PayeeForm) => kvrsFileDtoList.some((group) => filesOf(group).length)

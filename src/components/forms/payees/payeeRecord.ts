import type { FileRecord } from '@/api/files'
import type { detailPayee, PayeeRecord } from '@/api/payee'
import { cityText, emptyPlace } from '@/components/forms/template/accountKeys'
import { payeeKeys } from '@/components/forms/template/payeeFields'
import { fileTypes } from '@/dict/fileTypes'
import { parse } from '@/utils/bankText'
import { emptyTexts } from '@/utils/emptyTexts'
import { groupsFor } from '@/utils/files/fileGroups'
import { companyChoiceOf, firstKind, type PayeeKind } from './payeeKinds'

/** A payee as the form edits it. */
export interface PayeeForm extends Omit<PayeeRecord, 'id'> {
  /** of a stored one */
  id?: string
  /** who sells the car of an order: "01" a person, "02" a company */
  sellerTyp?: string
  /** province and city of the account's branch */
  selectBankProCity: string
  /** what a company that sells a car has chosen, see `companyChoices` */
  sellerRecAcctTypes: string
  kvrsFileDtoList: FileRecord[]
}

const identityCard = [fileTypes.payeeIdFront, fileTypes.payeeIdBack]
export const payeeFiles: string[] = [...identityCard, fileTypes.collectionCode]

/** What only a payment through an electronic account asks of a company. */
const papers = emptyTexts([
  'businessLicense',
  'socialCreditCode',
  'regAddress',
  'businessTermStart',
  'businessTermEnd',
  'legalIdCardFront',
  'legalIdCardBack',
  'legalName',
  'legalIdCardNo',
  'legalAddress',
  'sellerRecIdCardStDate',
  'sellerRecIdCardEdDate',
])

export function newPayee(orderNo: string, sellerTyp: string, payeeType?: string): PayeeForm {
  const kind = firstKind(sellerTyp, payeeType)
  return {
    orderNo,
    ...kind,
    sellerRecAcctTypes: companyChoiceOf(kind),
    ...emptyTexts(['sellerRecName', 'sellerRecIdCardNo', 'sellerRecPhone', 'sellerRecAcct', 'sellerRecBank']),
    ...emptyPlace(payeeKeys),
    ...papers,
    isOpenElecAccount: 'N',
    kvrsFileDtoList: [],
  }
}

export type StoredPayee = Awaited<ReturnType<typeof detailPayee>>

export function storedPayee(read: StoredPayee): PayeeForm {
  const payee = read.recAcctInfoType === 'COMP' ? { ...read, sellerRecAcctType: '05' } : read
  return {
    ...payee,
    // A person with complete information always has such an account: it says nothing about a company in his place.
    isOpenElecAccount: (isCompany(payee) && payee.isOpenElecAccount) || 'N',
    selectBankProCity: cityText(payee.settleAccountProvince, payee.settleAccountCity),
    sellerRecAcctTypes: companyChoiceOf(payee),
    kvrsFileDtoList: read.kvrsFileDtoList ?? [],
  }
}

export const isCompany = ({ sellerRecAcctType }: Partial<PayeeKind>) => sellerRecAcctType === '05'
export const isOfLevel = (payee: Partial<PayeeKind>, level: PayeeKind['recAcctInfoType']) =>
  !isCompany(payee) && payee.recAcctInfoType === level

// What a choice of the user changes

/** Papers of a company say nothing about a person, nor the other way round. */
export const changesOfKind = (kind: PayeeKind, before: Partial<PayeeKind>): Partial<PayeeForm> =>
  isOfLevel(kind, 'SIMPLE') || isCompany(kind) !== isCompany(before)
    ? { ...kind, ...papers, isOpenElecAccount: 'N' }
    : kind

export const changesOfElectronicAccount = (isOpenElecAccount: 'Y' | 'N'): Partial<PayeeForm> =>
  isOpenElecAccount === 'Y' ? { isOpenElecAccount } : { isOpenElecAccount, ...papers, sellerRecPhone: '' }

/** A pasted account takes the place of the whole one before, a text without any leaves that alone. */
export function changesOfPastedText(text: string): Partial<PayeeForm> {
  const { accountName, accountNumber, bankName } = parse(text)
  if (!accountName && !accountNumber && !bankName) return {}
  return { sellerRecName: accountName, sellerRecAcct: accountNumber, sellerRecBank: bankName }
}

// What is sent

/** Collection codes go with a person of whom little is known. */
export function sentPayee(payee: PayeeForm) {
  const { recAcctInfoType, isOpenElecAccount, kvrsFileDtoList: files } = payee
  const ofPerson = isOfLevel(payee, 'COMPLETE') ? 'Y' : 'N'
  return {
    ...payee,
    recAcctInfoType: isCompany(payee) ? ('' as const) : recAcctInfoType,
    isOpenElecAccount: isCompany(payee) ? isOpenElecAccount : ofPerson,
    kvrsFileDtoList:
      recAcctInfoType === 'SIMPLE'
        ? files.filter(({ fileType }) => payeeFiles.includes(fileType))
        : groupsFor(identityCard, files),
  }
}

export type SentPayee = ReturnType<typeof sentPayee>

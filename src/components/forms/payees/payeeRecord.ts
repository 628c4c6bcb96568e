import type { CarPayee, CompanyPapers, Payee } from '@/api/payee'
import { cityText, emptyPlace } from '@/components/forms/template/accountKeys'
import { fileTypes } from '@/dict/fileTypes'
import { bankNamedIn, parse } from '@/utils/bankText'
import { emptyTexts } from '@/utils/emptyTexts'
import { groupsFor } from '@/utils/files/fileGroups'
import { payeeAccount } from './payeeFields'
import { companyChoiceOf, firstKind, type PayeeKind } from './payeeKinds'

export const isCompany = ({ kind, level }: Partial<PayeeKind>) => kind === '05' || level === 'COMP'
export const isOfLevel = (payee: Partial<PayeeKind>, level: Payee['level']) =>
  !isCompany(payee) && payee.level === level

const identityCard = [fileTypes.payeeIdFront, fileTypes.payeeIdBack]
export const payeeFiles: string[] = [...identityCard, fileTypes.collectionCode]

/** What only a payment through an electronic account asks of a company. */
const papers: CompanyPapers & Pick<Payee, 'issued' | 'expires'> = {
  ...emptyTexts(['businessLicense', 'socialCreditCode', 'regAddress', 'businessTermStart', 'businessTermEnd']),
  ...emptyTexts(['legalIdCardFront', 'legalIdCardBack', 'legalName', 'legalIdCardNo', 'legalAddress']),
  ...emptyTexts(['issued', 'expires']),
}

export const emptyPayee = (): Payee => ({
  ...emptyTexts(['name', 'idCardNo', 'phone', 'accountNo', 'bank']),
  ...emptyPlace(payeeAccount),
  ...papers,
  isOpenElecAccount: 'N',
  kvrsFileDtoList: [],
})

/** A person of whom all is known always has an electronic account: it says nothing about a company in his place. */
export const storedPayee = <P extends Payee>(payee: P) => ({
  ...payee,
  isOpenElecAccount: (isCompany(payee) && payee.isOpenElecAccount) || ('N' as const),
  selectBankProCity: cityText(payee.province, payee.city),
  kvrsFileDtoList: payee.kvrsFileDtoList ?? [],
})

export const electronicAccountOf = (payee: Payee) => {
  if (isCompany(payee)) return payee.isOpenElecAccount
  return payee.level === 'COMPLETE' ? 'Y' : 'N'
}

// Who is paid for a car

export function newCarPayee(orderNo: string, sellerTyp: string, payeeType?: string): CarPayee {
  const kind = firstKind(sellerTyp, payeeType)
  return { orderNo, ...kind, companyChoice: companyChoiceOf(kind), ...emptyPayee() }
}

export function storedCarPayee(read: CarPayee, sellerTyp?: string): CarPayee {
  const payee = read.level === 'COMP' ? { ...read, kind: '05' } : read
  return { ...storedPayee(payee), companyChoice: companyChoiceOf(payee, sellerTyp) }
}

/** Collection codes go with a person of whom little is known. */
export const sentCarPayee = (payee: CarPayee): CarPayee => ({
  ...payee,
  level: isCompany(payee) ? '' : payee.level,
  isOpenElecAccount: electronicAccountOf(payee),
  kvrsFileDtoList:
    payee.level === 'SIMPLE'
      ? payee.kvrsFileDtoList?.filter(({ fileType }) => payeeFiles.includes(fileType))
      : groupsFor(identityCard, payee.kvrsFileDtoList),
})

// What a choice of the user changes

/** Papers of a company say nothing about a person, nor the other way round. */
export const changesOfKind = (kind: PayeeKind, before: Partial<PayeeKind>): Partial<CarPayee> =>
  isOfLevel(kind, 'SIMPLE') || isCompany(kind) !== isCompany(before)
    ? { ...kind, ...papers, isOpenElecAccount: 'N' }
    : kind

export const changesOfElectronicAccount = (isOpenElecAccount: Payee['isOpenElecAccount']): Partial<CarPayee> =>
  isOpenElecAccount === 'Y' ? { isOpenElecAccount } : { isOpenElecAccount, ...papers, phone: '' }

/**
 * A pasted account takes the place of the whole one before, a text without any leaves that alone. The account of a
 * company is at one of these banks, which know their cities.
 */
export function changesOfPastedText(text: string, payee: Partial<PayeeKind>, banks: string[] = []): Partial<CarPayee> {
  const { accountName: name, accountNumber: accountNo, bankName } = parse(text)
  if (!name && !accountNo && !bankName) return {}
  return { name, accountNo, bank: bankNamedIn(bankName || text, banks) || (isCompany(payee) ? '' : bankName) }
}

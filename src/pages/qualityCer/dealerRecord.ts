/*
 * Converts a dealer between the flat object that the form edits and the nested parts that the
 * platform stores and receives. `newDealer` sets up each field, `storedDealer` lays a stored
 * record over that, and `sentDealer` first derives what the form didn't ask and then cuts the
 * result into parts again. The groups of empty texts serve both ways: they give the initial values
 * and they name the keys that belong to each part.
 */
import type { QualificationForm, QualificationRecord } from '@/api/qualification'
import { cityText } from '@/components/forms/template/accountKeys'
import { emptyTexts } from '@/utils/emptyTexts'
import { groupsFor } from '@/utils/files/fileGroups'
import { dayInDigits, dayWithDashes } from '@/utils/format'
import { lay } from '@/utils/lay'
import { photoTypes } from './dealerPhotos'

/**
 * A key added here appears in the form's values and is also sent in `mercInfoDto`, because
 * `sentDealer` picks by these keys.
 */
const firm = {
  ...emptyTexts(['carMercNm', 'busLicNo', 'businessTermSt', 'businessTermEd']),
  ...emptyTexts(['carMercProvince', 'carMercCity', 'carMercDistrict', 'carMercAddress']),
}
const legalPerson = emptyTexts(['legalNm', 'legalIdCard', 'legalPhone'])
const account = {
  ...emptyTexts(['settleAccountType', 'settleAccountNm', 'settleAccountIdCard', 'settleAccountNo']),
  ...emptyTexts(['settleAccountPhone', 'settleAccountHeadNm', 'settleAccountProvince', 'settleAccountCity']),
  ...emptyTexts(['settleAccountSubbranchNm', 'settleAccountSubbranchLbnkNo']),
}

/** What the form asks of a dealer; `region` and `selectBankProCity` are texts that it shows. */
export const newDealer = () => ({
  ...emptyTexts(['carMercType', 'region', 'selectBankProCity', 'applyNm', 'idNo', 'mobileNo']),
  ...firm,
  ...legalPerson,
  ...account,
  mercFiles: groupsFor(photoTypes, []),
})

export type Dealer = ReturnType<typeof newDealer>

/**
 * Without a record the result is an empty form, not null, so callers can assign it as it is.
 */
export function storedDealer(stored: QualificationRecord | null): Dealer {
  const dealer = newDealer()
  const { carMercType, mercInfoDto, legalInfoDto, accountInfoDto, authorizerInfoDto } = stored ?? {}
  // `carMercType` lies at the top of the record, so it is wrapped to be laid like the other parts.
  for (const part of [{ carMercType }, mercInfoDto, legalInfoDto, accountInfoDto, authorizerInfoDto]) lay(part, dealer)

  const { carMercProvince: province, carMercCity: city, carMercDistrict: district } = dealer
  return {
    ...dealer,
    businessTermSt: dayWithDashes(dealer.businessTermSt),
    businessTermEd: dayWithDashes(dealer.businessTermEd),
    // Some cities have no districts.
    region: province && city ? [province, city, district].filter(Boolean).join('-') : '',
    selectBankProCity: cityText(dealer.settleAccountProvince, dealer.settleAccountCity),
    mercFiles: groupsFor(photoTypes, stored?.mercFiles),
  }
}

/** With what the form doesn't ask since it follows from the rest. */
function completed(dealer: Dealer): Dealer {
  // The order of the cases matters: a person is settled first, whatever account type he carries,
  // then '10' and '00'. Any other type, such as '11', keeps the holder that was entered.
  const { carMercType, carMercNm, settleAccountType, legalNm, legalIdCard, applyNm, idNo, mobileNo } = dealer
  // The form shows a person neither licence, legal person nor holder, so the applicant stands in
  // for all three. A store name he has entered is kept; an empty one becomes his own name.
  if (carMercType === 'P')
    return {
      ...dealer,
      carMercNm: carMercNm || applyNm,
      busLicNo: idNo,
      legalNm: applyNm,
      legalIdCard: idNo,
      legalPhone: mobileNo,
      settleAccountType: '10',
      settleAccountNm: applyNm,
      settleAccountIdCard: idNo,
    }
  if (settleAccountType === '10') return { ...dealer, settleAccountNm: legalNm, settleAccountIdCard: legalIdCard }
  // An account of the firm has no personal holder, so an identity number left from an earlier
  // choice is emptied.
  if (settleAccountType === '00') return { ...dealer, settleAccountNm: carMercNm, settleAccountIdCard: '' }
  return dealer
}

/**
 * Takes the key names from `part` and the values from `dealer`. Texts made only for display, such
 * as `region`, are in no group and so are never sent.
 */
const partOf = <Part extends Partial<Dealer>>(dealer: Dealer, part: Part) =>
  Object.fromEntries(Object.keys(part).map((name) => [name, dealer[name as keyof Dealer]])) as Part

export function sentDealer(entered: Dealer): QualificationForm {
  // Has to come before the cutting, since `busLicNo` is sent twice and both places need the
  // derived value.
  const dealer = completed(entered)
  return {
    applyJrn: Date.now(),
    carMercType: dealer.carMercType,
    busLicNo: dealer.busLicNo,
    mercInfoDto: {
      ...partOf(dealer, firm),
      businessTermSt: dayInDigits(dealer.businessTermSt),
      businessTermEd: dayInDigits(dealer.businessTermEd),
    },
    legalInfoDto: partOf(dealer, legalPerson),
    accountInfoDto: { ...partOf(dealer, account), settleAccountHeadLbnkNo: '' },
    mercFiles: dealer.mercFiles,
  }
}

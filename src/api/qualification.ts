import type { FileRecord } from './files'
import { endpoint, optionalEndpoint } from './endpoint'

/** How far the dealer has come with the platform. */
export interface DealerQualification {
  /** "0" not qualified, "1" under review, "2" qualified, "3" returned */
  authStatus: string
  /** of the company's electronic account: "02" it waits to be opened, "03" and "04" opening failed */
  incomeStatus: string
  incomeFailedMsg?: string
}

/** The dealer as he stands in the register, with the region of his store. */
export interface QualifiedDealer {
  carMercNm: string
  busLicNo: string
  /** the licence: dates travel as YYYYMMDD; "长期" has no end */
  businessTermSt: string
  businessTermEd: string
  carMercProvince: string
  carMercCity: string
  carMercDistrict: string
  carMercAddress: string
}

export interface LegalPerson {
  legalNm: string
  legalIdCard: string
  legalPhone: string
}

/** Where the money of the dealer goes. */
export interface SettlementAccount {
  /** "00" of the company, "10" of its legal person, "11" of a person named with it */
  settleAccountType: string
  settleAccountNm: string
  settleAccountIdCard: string
  settleAccountNo: string
  settleAccountPhone: string
  settleAccountHeadNm: string
  settleAccountHeadLbnkNo: string
  settleAccountSubbranchNm: string
  settleAccountSubbranchLbnkNo: string
  settleAccountProvince: string
  settleAccountCity: string
}

/** Who applies for the dealer. */
export interface Authoriser {
  applyNm: string
  idNo: string
  mobileNo: string
}

export interface QualificationRecord {
  /** "3" returned, "2" qualified */
  status: string
  rejRsn?: string
  /** "P" a private person, "I" a sole trader, "C" a company */
  carMercType?: string
  authContractPath?: string
  mercInfoDto?: Partial<QualifiedDealer>
  legalInfoDto?: Partial<LegalPerson>
  accountInfoDto?: Partial<SettlementAccount>
  authorizerInfoDto?: Partial<Authoriser>
  mercFiles?: FileRecord[]
}

export interface QualificationForm {
  /** the moment in milliseconds */
  applyJrn: number
  carMercType: string
  busLicNo: string
  mercInfoDto: QualifiedDealer
  legalInfoDto: LegalPerson
  accountInfoDto: SettlementAccount
  mercFiles: FileRecord[]
}

export const UsrInfoQry = endpoint<void, DealerQualification>('POST /kvrs/dealer/userQuery')
export const carInfQuery = endpoint<void, QualificationRecord | null>('POST /kvrs/dealer/carInfQuery')
/** Answers the address at which the dealer signs. */
export const certCarInf = optionalEndpoint<QualificationForm, { signUrl: string }>('POST /kvrs/dealer/certCarInf')
/** Corrects the record after the electronic account could not be opened. There may be nothing to sign. */
export const certCarInfModifi = optionalEndpoint<QualificationForm, { signUrl: string }>(
  'POST /kvrs/dealer/certCarInfModifi',
)
export const AuthAccountQry = endpoint<object>('POST /authAccountQry.do')

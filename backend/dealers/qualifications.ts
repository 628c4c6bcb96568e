import type { DealerQualification, QualificationForm, QualificationRecord } from '@/api/qualification'
import type { SignerLink } from '@/api/orderRecord'
import { refuse } from '../core/answer'
import { readGroups } from '../core/files'
import { type Owned, Records } from '../core/records'
import { isDecided, isSentBack, type Review } from '../core/reviews'
import type { Caller } from '../core/sessions'
import { newSigner, signByLink } from '../core/signing'
import { sampleQualifications } from '../sample/qualifications'

/** What the platform knows of a dealer before it lends him money or opens an account for him. */
export interface Qualification extends Owned, DealerQualification, Review {
  record: Omit<QualificationRecord, 'status' | 'authContractPath'>
  /** signs the latest application */
  signer?: SignerLink
}

const qualifications = new Records<Qualification>('compId', sampleQualifications)

export const qualificationOf = ({ company }: Caller) => qualifications.get(company.id)!

signByLink(() =>
  [...qualifications.values()].flatMap((qualification) =>
    qualification.signer
      ? [{ contractName: '资质认证协议', signers: [qualification.signer], onSigned: () => hasSigned(qualification) }]
      : [],
  ),
)

function hasSigned(qualification: Qualification) {
  if (qualification.authStatus !== '2') Object.assign(qualification, { authStatus: '1', looks: 0 })
}

/** Takes what the dealer says of himself. Answers the link at which he signs it. */
export function applyWith(qualification: Qualification, { mercFiles, ...form }: QualificationForm) {
  const { carMercType, mercInfoDto, legalInfoDto, accountInfoDto } = form
  if (!mercInfoDto.carMercNm || !accountInfoDto.settleAccountNo) refuse('请完善资质信息')
  const record = { carMercType, mercInfoDto, legalInfoDto, accountInfoDto, mercFiles: readGroups(mercFiles) }
  Object.assign(qualification.record, record)
  // A person applies for himself.
  if (carMercType === 'P') {
    const { legalNm: applyNm, legalIdCard: idNo, legalPhone: mobileNo } = legalInfoDto
    qualification.record.authorizerInfoDto = { applyNm, idNo, mobileNo }
  }
  qualification.signer = newSigner({
    signerType: 'MERC_SIGN',
    signerTypeName: '经销商',
    authName: mercInfoDto.carMercNm,
  })
  return qualification.signer.signSealUrl!
}

/** A dealer's qualification as somebody finds it who looks for the decision. */
export function lookAt(qualification: Qualification) {
  if (qualification.authStatus !== '1' || !isDecided(qualification)) return qualification
  const { record } = qualification
  if (isSentBack(record.mercInfoDto?.carMercNm, record.mercInfoDto?.carMercAddress)) {
    qualification.authStatus = '3'
    record.rejRsn = '营业执照照片不清晰，请重新上传'
  } else Object.assign(qualification, { authStatus: '2', incomeStatus: '02' })
  return qualification
}

/** The bank has opened the company's account, or hasn't. */
export const accountOpened = (qualification: Qualification, isOpen: boolean) =>
  void Object.assign(qualification, {
    incomeStatus: isOpen ? '01' : '03',
    incomeFailedMsg: isOpen ? undefined : '电子账户开通失败：结算账户信息有误，请修改后重新提交',
  })

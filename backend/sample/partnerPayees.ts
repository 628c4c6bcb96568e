/*
 * Builds payee records from a name alone, with every other detail fixed, so two payees of the same
 * kind share card, phone and papers. The three kinds differ in recAcctInfoType and in how much
 * they tell. None of them carries an id, which is left to the caller, as payeesOfPartners does
 * when it adds id and compId.
 */
import type { PartnerPayeeRecord } from '@/api/partner'
import { papersAs } from './photos'

type Payee = Omit<PartnerPayeeRecord, 'id'>

/** A person of whom little is known, with the code that collects money for him. */
export const simplePayee = (recName: string): Payee => ({
  type: 'PARTNER',
  recAcctInfoType: 'SIMPLE',
  recName,
  recCardNo: '6225880212340418',
  recBnkNm: '招商银行',
  recPhone: '13916620418',
  isOpenElecAccount: 'N',
  kvrsFileRespVos: papersAs({ 173: '1041' }),
})

/**
 * A person with identity card and electronic account, used for INNER partners. His papers are
 * filed as pos and opp but borrow the pictures of types 143 and 144.
 */
export const knownPayee = (recName: string): Payee => ({
  type: 'PARTNER',
  recAcctInfoType: 'COMPLETE',
  recName,
  recIdCardNo: '310104198203160027',
  recIdCardStDate: '2016-05-12',
  recIdCardEdDate: '长期',
  recCardNo: '6222021001123450011',
  recBnkNm: '中国工商银行',
  recPhone: '13800000011',
  isOpenElecAccount: 'Y',
  kvrsFileRespVos: papersAs({ pos: '143', opp: '144' }),
})

/** A company that is paid through an electronic account. */
export const companyPayee = (recName: string): Payee => ({
  type: 'PARTNER',
  recAcctInfoType: 'COMP',
  recName,
  recCardNo: '31050161360000001827',
  recBnkNm: '中国建设银行',
  acctBrBnk: '中国建设银行上海嘉定区支行',
  acctBrBnkNo: '105290071027',
  accountProvince: '上海市',
  accountCity: '上海市',
  isOpenElecAccount: 'Y',
  socialCreditCode: '91310115MA1K30017X',
  regAddress: '上海市嘉定区曹安公路4671号',
  businessTermStart: '2016-03-01',
  businessTermEnd: '长期',
  legalName: '韩志平',
  legalIdCardNo: '310115197508230019',
  legalAddress: '上海市长宁区仙霞路88弄6号502室',
  recIdCardStDate: '2015-08-11',
  recIdCardEdDate: '2035-08-11',
  recPhone: '13817740926',
  kvrsFileRespVos: papersAs({ businessLic: '152', legalPos: '143', legalOpp: '144' }),
})

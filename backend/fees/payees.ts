/*
 * Keeps the payees that a company can pick when it applies for fees, each tied to its company by
 * compId and seeded with samples. The id in a request goes through feePayeeOf together with the
 * caller, while the sample applications take CY1002 straight from the store, so that entry has to
 * stay among the seeds.
 */
import type { FeePayeeRecord } from '@/api/feePayee'
import { refuse } from '../core/answer'
import { findOwn, type Owned, Records } from '../core/records'
import type { Caller } from '../core/sessions'
import { companyPayee, knownPayee, simplePayee } from '../sample/partnerPayees'
import { paper } from '../sample/photos'

/** Whom a company pays again and again. */
export const payees = new Records<FeePayeeRecord & Owned>('id', () => [
  {
    id: 'CY1001',
    compId: 'C1001',
    recAcctInfoType: 'COMP',
    recName: '上海申捷汽车维修厂',
    recCardNo: '31050161360000001827',
    recBnkNm: '中国建设银行',
    acctBrBnk: '中国建设银行上海嘉定区支行',
    acctBrBnkNo: '105290071027',
    accountProvince: '上海市',
    accountCity: '上海市',
    isOpenElecAccount: 'N',
  },
  {
    id: 'CY1002',
    compId: 'C1001',
    recAcctInfoType: 'SIMPLE',
    recName: '顾晓雯',
    recCardNo: '6222021001123456789',
    recBnkNm: '中国工商银行',
    defaultFlg: 'Y',
  },
  {
    id: 'CY1003',
    compId: 'C1001',
    recAcctInfoType: 'COMPLETE',
    recName: '沈国强',
    recIdCardNo: '310115198011230031',
    recIdCardStDate: '2018-04-02',
    recIdCardEdDate: '长期',
    recCardNo: '6225880212345678',
    recBnkNm: '招商银行',
    recPhone: '13701880264',
    isOpenElecAccount: 'Y',
    kvrsFileRespVos: [
      { ...paper('143'), fileType: 'pos' },
      { ...paper('144'), fileType: 'opp' },
    ],
  },
  // These are offered to the partners of cars.
  { ...simplePayee('周海涛'), id: 'CY1004', compId: 'C1001' },
  { ...knownPayee('周敏'), id: 'CY1005', compId: 'C1001' },
  { ...companyPayee('苏州工业园区恒达商贸有限公司'), id: 'CY1006', compId: 'C1001' },
  { ...simplePayee('秦雨桐'), id: 'CY2001', compId: 'C1002' },
])

/**
 * What comes back is a record and never undefined, because refuse ends the request when findOwn
 * has no match for this id and caller. Thus withPayees in the submission can copy the payee into
 * an application without testing it again.
 */
export const feePayeeOf = (id: string | null | undefined, caller: Caller) =>
  findOwn(payees, id, caller) ?? refuse('收款人不存在')

/** Whom the sample applications pay. */
export const payeeForSamples = () => payees.get('CY1002')!

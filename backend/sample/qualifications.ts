/*
 * Supplies the two starting records that stand for a company's qualification before and after
 * approval. Calling sampleQualifications builds a new array with new nested objects: C1001 carries
 * company, legal person, settlement account and files, while C1002 carries nothing but its
 * applicant. In C1001 the legal person is also the authorizer, so those details appear twice and
 * have to change together.
 */
import type { Qualification } from '../dealers/qualifications'
import { papersAs } from './photos'

/**
 * Shared by the results of all calls, unlike the literals below, so a change made to it in place
 * would show in later results too.
 */
const applicant = { applyNm: '沈佳', idNo: '320508198812050003', mobileNo: '13800000003' }

/** The full company is qualified and has its account; the standard one hasn't applied yet. */
export const sampleQualifications = (): Qualification[] => [
  {
    compId: 'C1001',
    authStatus: '2',
    incomeStatus: '01',
    record: {
      carMercType: 'C',
      mercInfoDto: {
        carMercNm: '安行名车（上海）有限公司',
        busLicNo: '91310115MA1K000016',
        businessTermSt: '20190516',
        businessTermEd: '长期',
        carMercProvince: '上海市',
        carMercCity: '上海市',
        carMercDistrict: '浦东新区',
        carMercAddress: '张杨路1588号',
      },
      legalInfoDto: { legalNm: '陈立', legalIdCard: '310115198604120003', legalPhone: '13800000001' },
      accountInfoDto: {
        settleAccountType: '00',
        settleAccountNm: '安行名车（上海）有限公司',
        settleAccountNo: '1001210009300012345',
        settleAccountHeadNm: '中国工商银行',
        settleAccountProvince: '上海市',
        settleAccountCity: '上海市',
        settleAccountSubbranchNm: '中国工商银行股份有限公司上海浦东新区支行',
        settleAccountSubbranchLbnkNo: '102100200010',
      },
      authorizerInfoDto: { applyNm: '陈立', idNo: '310115198604120003', mobileNo: '13800000001' },
      mercFiles: papersAs({ 201: 'licence', 202: '143', 203: '144', 204: '113', 210: 'store', 211: 'store' }),
    },
  },
  { compId: 'C1002', authStatus: '0', incomeStatus: '', record: { authorizerInfoDto: applicant } },
]

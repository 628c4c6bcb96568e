import type { DealerCertification } from '@/api/certification'
import type { Owned } from '../core/records'
import { papersAs } from './photos'

/** The standard company has to correct what it said of itself. */
export const sampleCertifications = (): (DealerCertification & Owned)[] => [
  {
    compId: 'C1002',
    compFirmTyp: 'C',
    compName: '苏州顺驰二手车经纪有限公司',
    socialCreditCode: '91320506MA1K000034',
    businessTermSt: '20190516',
    businessTermEd: '长期',
    compProvince: '江苏省',
    compCity: '苏州市',
    legalBehalf: '沈佳',
    status: 'F',
    auditRemark: '营业执照照片有反光，请使用原件重新拍照',
    kvrsFileDtoList: papersAs({ 1006: 'licence' }),
  },
]

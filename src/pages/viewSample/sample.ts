/*
 * Holds one constant valuation of a car, typed as the API's own record so that the compiler
 * notices when the two drift apart.
 */
import type { BasicValuation } from '@/api/valuation'

/**
 * Mileage and codes are strings, the four prices numbers.
 */
export const sample: BasicValuation = {
  modelNm: '大众 帕萨特 2021款 330TSI 豪华版',
  createTime: '2024-06-03 10:45:52',
  cityNm: '上海-上海',
  firstLicDt: '2021-05-12',
  mileage: '4.13',
  cnlEnvirStandard: '国VI',
  cnlAppeColorDesc: '白色',
  transNum: '0',
  appeOpt: '1',
  appeOptDesc: '外观良好，覆盖件喷漆不超过3处，无明显划痕',
  elecEuip: '0',
  elecEuipDesc: '电气设备功能正常',
  engineTms: '0',
  engineTmsDesc: '发动机与变速器运转平稳，无渗漏',
  accidentCdt: '1',
  accidentCdtDesc: '无重大事故，有过轻微剐蹭',
  cnlReferPrice: 22.89,
  cnlRetailPrice: 15.12,
  cnlPersonalPrice: 14.36,
  cnlPurchasePrice: 13.68,
}

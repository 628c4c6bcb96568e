import { Records } from '../core/records'
import { wordmark } from './logos'

/** What a query costs by product, in yuan. */
export const usualPrices: Record<string, number> = {
  '01': 19,
  '02': 39,
  '03': 29,
  '04': 39,
  '05': 99,
  '06': 199,
  '07': 299,
}

/** Products that are cheaper for a while. */
export const activityPrices: Record<string, number> = { '07': 199 }

/** Vouchers by their code, with what they take off. */
export const vouchers: Record<string, number> = { DJQ20: 20, DJQ500: 500 }

/** Who answers which product, for how much. Product and channel name the package that pays for it too. */
export const queryChannels = [
  { qryTyp: '03', productCode: 'MNT', cnlCode: 'MINGJIAN', price: 28, logo: wordmark('明鉴车史', '#0271fd') },
  { qryTyp: '03', productCode: 'MNT', cnlCode: 'XINGJI', price: 19.9, logo: wordmark('行迹维保', '#1f9d63') },
  { qryTyp: '03', productCode: 'MNT', cnlCode: 'ANCHA', price: 35, logo: wordmark('安查数据', '#d2691e') },
  { qryTyp: '04', productCode: 'INS', cnlCode: 'MINGJIAN', price: 39, logo: wordmark('明鉴车史', '#0271fd') },
  { qryTyp: '04', productCode: 'INS', cnlCode: 'BAOXUN', price: 45.5, logo: wordmark('保讯出险', '#8a3ffc') },
  { qryTyp: '08', productCode: 'AI', cnlCode: 'VALUATION', price: 9.9, logo: wordmark('智能估值', '#0271fd') },
]

interface Package {
  /** company, product and channel */
  key: string
  remainingTimes: number
}

/** Uses left of what the companies have paid in advance. Where none is named, none is left. */
export const packages = new Records<Package>('key', () => [
  { key: 'C1001 MNT_MINGJIAN', remainingTimes: 12 },
  { key: 'C1001 MNT_XINGJI', remainingTimes: 1 },
  { key: 'C1001 INS_MINGJIAN', remainingTimes: 5 },
  { key: 'C1001 AI_VALUATION', remainingTimes: 8 },
  { key: 'C1002 MNT_MINGJIAN', remainingTimes: 3 },
])

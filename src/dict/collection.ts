import type { Statuses } from './statuses'
import type { Codes } from './types'

/** How far a collection has come (`sts`). */
export const collectionStates: Statuses = {
  OU: ['待收款', 'warning'],
  U: ['收款中', 'warning'],
  P: ['部分收款', 'processing'],
  S: ['收款成功', 'success'],
  OS: ['收款成功', 'success'],
  PR: ['收款取消', 'canceled'],
  N: ['收款取消', 'canceled'],
  RP: ['部分退款', 'error'],
  RS: ['退款成功', 'canceled'],
  CS: ['已关闭', 'canceled'],
}

/** What has become of money that came in, or is said to have. */
export const receiptStates: Statuses = {
  OW: ['待确认', 'warning'],
  OS: ['已到账', 'success'],
  RE: ['收款拒绝', 'error'],
}

/** What money is asked for without an order (`feeTyp`). */
export const incomeTypes: Codes = { CAR_FEE: '车辆费用', DAILY_FEE: '日常费用' }

/** The same of all entries of the books. Only the back end writes any of several cars. */
export const entryTypes: Codes = { ...incomeTypes, MULTI_CAR_FEE: '多车收款' }

import { type CodeOf, codesOf, type Statuses, statusesOf } from './statuses'
import type { Codes } from './types'

const collections = {
  waiting: ['U', '收款中', 'warning'],
  partial: ['P', '部分收款', 'processing'],
  complete: ['S', '收款成功', 'success'],
  cancelled: ['N', '收款取消', 'canceled'],
  closed: ['CS', '已关闭', 'canceled'],
} as const

/** How far a collection has come (`sts`). */
export const collectionAt = codesOf(collections)
export type CollectionState = CodeOf<typeof collectionAt>

/** With those that decide nothing here. */
export const collectionStates: Statuses = {
  ...statusesOf(collections),
  OU: ['待收款', 'warning'],
  OS: ['收款成功', 'success'],
  PR: ['收款取消', 'canceled'],
  RP: ['部分退款', 'error'],
  RS: ['退款成功', 'canceled'],
}

const receipts = {
  toConfirm: ['OW', '待确认', 'warning'],
  received: ['OS', '已到账', 'success'],
  refused: ['RE', '收款拒绝', 'error'],
} as const

/** What has become of money that came in, or is said to have, where a collection lists it (`sts`). */
export const receiptAt = codesOf(receipts)
export type ReceiptState = CodeOf<typeof receiptAt>
export const receiptStates = statusesOf(receipts)

/** What money is asked for without an order (`feeTyp`). */
export const incomeTypes: Codes = { CAR_FEE: '车辆费用', DAILY_FEE: '日常费用' }

/** The same of all entries of the books. Only the back end writes any of several cars. */
export const entryTypes: Codes = { ...incomeTypes, MULTI_CAR_FEE: '多车收款' }

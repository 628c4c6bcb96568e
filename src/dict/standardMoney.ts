import { codesOf, inOneColour, labelsOf, statusesOf } from './statuses'
import type { Codes } from './types'

// Collections and payments of the standard edition.

/** What a collection is for (`modTyp`). */
export const collectionKinds: Codes = { '01': '售车收款', '02': '其他费用收款', '03': '未确认的收款' }

const channels = {
  pos: ['02', 'POS收款'],
  electronicAccount: ['06', '电子账户收款'],
  buyerScans: ['07', '客户扫码收款'],
  buyerIsScanned: ['08', '客户被扫收款'],
  paymentProduct: ['09', '随行付产品收款'],
} as const

/** How the money of a collection comes in (`payType`, `payMode`). */
export const collectedBy = codesOf(channels)
export type CollectionMode = (typeof collectedBy)[keyof typeof collectedBy]
export const collectionChannels = labelsOf(statusesOf(channels))

/** How it has come in, which may also have been by hand. */
export const collectedChannels: Codes = { '01': '线下收款', ...collectionChannels }

/** How far a payment has come (`paySts`). */
export const paymentProgress: Codes = { OC: '付款中', OS: '付款成功', N: '付款取消' }

/** The states of the rows that lists show; those of a car count all of its money. */
export const listedCollections = inOneColour({
  OU: '待收款',
  OS: '收款成功',
  PR: '取消收款',
  N: '收款取消',
  U: '未收款',
  P: '部分收款',
  S: '完成收款',
})
export const listedPayments = inOneColour({ ...paymentProgress, OU: '未付款', U: '未付款', P: '部分付款' })

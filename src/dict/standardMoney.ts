import { type CodeOf, codesOf, inOneColour, labelsOf, statusesOf } from './statuses'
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
export type CollectionMode = CodeOf<typeof collectedBy>
export const collectionChannels = labelsOf(statusesOf(channels))

/** How it has come in, which may also have been by hand. */
export const collectedChannels: Codes = { '01': '线下收款', ...collectionChannels }

/** How far a collection has come (`sts`). */
export const stdCollectionAt = {
  waiting: 'OU',
  toFinish: 'OC',
  received: 'OS',
  withdrawn: 'PR',
  cancelled: 'N',
} as const
export type StdCollectionState = CodeOf<typeof stdCollectionAt>

const payments = {
  toFinish: ['OC', '付款中'],
  paid: ['OS', '付款成功'],
  cancelled: ['N', '付款取消'],
} as const

/** How far a payment has come (`paySts`). */
export const stdPaymentAt = codesOf(payments)
export type StdPaymentState = CodeOf<typeof stdPaymentAt>
export const paymentProgress = labelsOf(statusesOf(payments))

/** How much of an agreement's money has moved (`sts` of what is collected for it, `paySts` of what is paid). */
export const hasMoved = { nothing: 'U', part: 'P', all: 'S' } as const
export type MovedPart = CodeOf<typeof hasMoved>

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

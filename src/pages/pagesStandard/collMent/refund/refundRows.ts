/*
 * Holds the texts for the states of a refund and the rows that set what came in against what has
 * gone back. Each amount is a field of the record; nothing is calculated here.
 */
import type { Refundable } from '@/api/standardRefund'
import type { RecordRow } from '@/components/shapes/car-record-rows/recordRows'
import { collectedChannels } from '@/dict/standardMoney'
import type { Codes } from '@/dict/types'

export const refundStates: Codes = { RS: '退款成功', RP: '退款中', RF: '退款失败', N: '不可退款' }

/** What has come in, and how much of it has gone back. */
export const collectedRows: RecordRow<Refundable>[] = [
  { label: '收款方式', value: 'payType', codes: collectedChannels },
  { label: '收款金额', value: 'receAmount', money: true },
  { label: '实际到账金额', value: 'totalAmount', money: true },
  { label: '已退款金额', value: 'refundAmount', money: true },
  { label: '可退款金额', value: 'refundableAmount', money: true },
]

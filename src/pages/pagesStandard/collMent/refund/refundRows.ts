import type { Refundable } from '@/api/standardRefund'
import type { RecordRow } from '@/components/shapes/car-record-rows/recordRows'
import type { Codes } from '@/dict/types'

export const refundStates: Codes = { RS: '退款成功', RP: '退款中', RF: '退款失败', N: '不可退款' }

const channels: Codes = { '01': '线下收款', '02': 'POS收款', '06': '电子账户收款', '07': '扫码收款' }

/** What has come in, and how much of it has gone back. */
export const collectedRows: RecordRow<Refundable>[] = [
  { label: '收款方式', value: 'payType', codes: channels },
  { label: '收款金额', value: 'receAmount', money: true },
  { label: '实际到账金额', value: 'totalAmount', money: true },
  { label: '已退款金额', value: 'refundAmount', money: true },
  { label: '可退款金额', value: 'refundableAmount', money: true },
]

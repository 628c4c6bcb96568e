import { labelsOf, type Statuses } from './statuses'
import type { Codes } from './types'

/** How far a batch sale has come (`batchSts`). */
export const batchBadges: Statuses = {
  SELL_AUDITING: ['销售审核中', 'warning'],
  SELL_AUDIT_BACK: ['销售审核回退', 'error'],
  SELLING: ['车辆销售中', 'primary'],
  ORD_FIN: ['订单完成', 'success'],
  SELL_CANCEL: ['取消出售', 'canceled'],
}

/** The same where a list is narrowed by them. */
export const batchFilter: Codes = { ...labelsOf(batchBadges), SELL_CANCEL: '订单取消' }

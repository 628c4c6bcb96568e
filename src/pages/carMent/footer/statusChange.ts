import { enteredStatuses, stockStatuses } from '@/dict/stock'
import type { Codes } from '@/dict/types'

const beforeSale = 'ON_ROAD STORAGE'
const afterSale = 'OUTBOUND'

/** What a status of the order leaves open. */
const offered: Record<string, string> = { '07': beforeSale, '09': beforeSale, 10: afterSale, 14: afterSale }

export const statusesAt = (ordSts = ''): Codes =>
  offered[ordSts] ? stockStatuses(offered[ordSts]) : { ...enteredStatuses, NOT_MARK: '未标记（默认）' }

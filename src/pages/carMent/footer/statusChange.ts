import { stockStatuses } from '@/dict/stock'
import type { Codes } from '@/dict/types'

const all = 'ON_ROAD STORAGE OUTBOUND LENDOUT NOT_MARK SELLER_STORAGE RETURN_STORAGE'
const beforeSale = 'ON_ROAD STORAGE'
const afterSale = 'OUTBOUND'

/** What a status of the order leaves open. */
const offered: Record<string, string> = { '07': beforeSale, '09': beforeSale, 10: afterSale, 14: afterSale }

export const statusesAt = (ordSts = ''): Codes => ({
  ...stockStatuses(offered[ordSts] ?? all),
  ...(!offered[ordSts] && { NOT_MARK: '未标记（默认）' }),
})

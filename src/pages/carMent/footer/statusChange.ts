import { enteredStatuses, inventoryStsClass, stockStatuses } from '@/dict/stock'
import type { Codes } from '@/dict/types'

const beforeSale = 'ON_ROAD STORAGE'
const afterSale = 'OUTBOUND'

/** What a status of the order leaves open. */
const offered: Record<string, string> = { '07': beforeSale, '09': beforeSale, 10: afterSale, 14: afterSale }

const unmarked: Codes = { NOT_MARK: '未标记（默认）' }

export const statusesAt = (ordSts = ''): Codes =>
  offered[ordSts] ? stockStatuses(offered[ordSts]) : { ...enteredStatuses, ...unmarked }

/** Any that a car may have, to be read. */
export const shownStatuses: Codes = { ...inventoryStsClass, ...unmarked }

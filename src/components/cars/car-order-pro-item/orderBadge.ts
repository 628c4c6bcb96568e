import type { CarOrderRow } from '@/api/carOrder'
import { ordStsClass, ordStsColor } from '@/dict/orderStatus'
import type { Codes } from '@/dict/types'

/** Order statuses, and the cancellations that come before them while they are under way. */
export const labels: Codes = { ...ordStsClass, purcCancel: '采购取消中', sellCancel: '销售取消中' }
export const classes: Codes = { ...ordStsColor, purcCancel: 'status-error', sellCancel: 'status-error' }

export function badgeCode({ purcCancelStatus, sellCancelStatus, ordSts }: Partial<CarOrderRow>) {
  if (purcCancelStatus === 'P') return 'purcCancel'
  return sellCancelStatus === 'P' ? 'sellCancel' : ordSts
}

import type { CarOrderRow } from '@/api/carOrder'
import { orderStatuses } from '@/dict/orderStatus'
import type { Statuses } from '@/dict/statuses'

/** Order statuses, and the cancellations that come before them while they are under way. */
export const badges: Statuses = {
  ...orderStatuses,
  purcCancel: ['采购取消中', 'error'],
  sellCancel: ['销售取消中', 'error'],
}

export function badgeCode({ purcCancelStatus, sellCancelStatus, ordSts }: Partial<CarOrderRow>) {
  if (purcCancelStatus === 'P') return 'purcCancel'
  return sellCancelStatus === 'P' ? 'sellCancel' : ordSts
}

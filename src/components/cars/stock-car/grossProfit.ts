import type { GrossProfit } from '@/api/inventory'
import { at, isAt, type OrderStatus } from '@/dict/orderStatus'

/** From the sale on a car's gross profit is known; before it is estimated, and "05" can't even be that. */
export function grossProfitOf(profit?: GrossProfit, ordSts?: OrderStatus) {
  if (!profit || profit.estGroProfitTyp === '05') return undefined
  return ordSts && isAt({ ordSts }, at.selling, at.settling, at.done, at.consignmentSettling)
    ? { label: '销售毛利', amount: profit.saleGroProfit }
    : { label: '预估毛利', amount: profit.estGroProfit }
}

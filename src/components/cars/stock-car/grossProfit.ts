import type { GrossProfit } from '@/api/inventory'

/** From the sale on a car's gross profit is known; before it is estimated, and "05" can't even be that. */
export function grossProfitOf(profit?: GrossProfit, ordSts = '') {
  if (!profit || profit.estGroProfitTyp === '05') return undefined
  return ['10', '13', '14', '101'].includes(ordSts)
    ? { label: '销售毛利', amount: profit.saleGroProfit }
    : { label: '预估毛利', amount: profit.estGroProfit }
}

import type { PriceMarks } from '@/api/priceMark'

/** A price in ten thousand yuan. */
export const marked = (price: unknown) => (Number(price) ? `${price}万元` : '未标价')

/** The prices that only the company knows. */
export const innerPrices = ({ exhibitionPrice, wholesalePrice, salesBasePrice }: PriceMarks = {}) => [
  { label: '展厅标价', value: marked(exhibitionPrice) },
  { label: '批发价', value: marked(wholesalePrice) },
  { label: '销售底价', value: marked(salesBasePrice) },
]

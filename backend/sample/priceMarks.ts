import type { CarCosts, PriceMarks } from '@/api/priceMark'
import type { Order } from '../cars/record'
import { amountOfWork, standingWork } from '../cars/workOrders'
import { sumOf } from '../core/amounts'

/** Prices go by the marked price; what customers are told that a car has cost, by its own price and work. */
export function priceMarksOf(order: Order): PriceMarks & CarCosts {
  const { networkPrice, purcPrice } = order
  if (!networkPrice) return {}
  const share = (part: number) => (Number(networkPrice) * part).toFixed(2)
  return {
    carSourceMarkedPrice: share(0.96),
    exhibitionPrice: share(1.02),
    salesBasePrice: share(0.93),
    wholesalePrice: share(0.89),
    priceChangeReason: '首次定价',
    inventPurcPrice: purcPrice / 10_000 || undefined,
    inventMtFee: sumOf(standingWork(order).map(amountOfWork)),
    inventTaxFee: 0,
    inventServFee: 500,
  }
}

const lowered = ['networkPrice', 'carSourceMarkedPrice', 'exhibitionPrice', 'salesBasePrice', 'wholesalePrice'] as const

/** New marks for a car that has stood too long. */
export const loweredMarks = (marks: PriceMarks & CarCosts): PriceMarks & CarCosts => ({
  ...marks,
  ...Object.fromEntries(lowered.map((price) => [price, marks[price] && (Number(marks[price]) * 0.95).toFixed(2)])),
  priceChangeReason: '库存超过60天，降价促销',
})

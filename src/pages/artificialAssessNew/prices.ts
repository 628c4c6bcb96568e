import type { AiValuationOrder } from '@/api/aiValuation'
import { dayWithDashes } from '@/utils/format'

/** The month and day of a date. */
function dayOf(date: string) {
  const [, month, day] = dayWithDashes(date).split('-')
  return day === undefined ? date : `${month}-${day}`
}

export const periodText = (period: unknown) =>
  Array.isArray(period) && period.length === 2 ? period.map(dayOf).join('-') : ''

/** What the model was bought for lately, the earliest period first. */
export const purchasePrices = (order: AiValuationOrder) => ({
  categories: [order.recentThreeMonth, order.recentTwoMonth, order.recentOneMonth].map(periodText),
  series: [
    {
      name: '最低采购价(万元)',
      data: [order.threeMinPurcPriceWan, order.twoMinPurcPriceWan, order.minPurcPriceWan],
    },
    {
      name: '最高采购价(万)',
      data: [order.threeMaxPurcPriceWan, order.twoMaxPurcPriceWan, order.maxPurcPriceWan],
    },
  ],
})

interface Range {
  minValue: number
  maxValue: number
}

/** How far a price lies on the way from the lowest to the highest, from 0 to 1. */
export const shareOf = (value: number, { minValue, maxValue }: Range) =>
  maxValue > minValue ? (value - minValue) / (maxValue - minValue) : 0.5

/** The price after its mark was moved by a part of this way, with one decimal. */
export function movedPrice(from: number, part: number, { minValue, maxValue }: Range) {
  const value = from + part * (maxValue - minValue)
  return Math.round(Math.min(maxValue, Math.max(minValue, value)) * 10) / 10
}

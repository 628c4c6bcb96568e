import type { ChartItem } from '@/api/bookkeeping'

/** What the charts with bars are given. */
export interface BarChart {
  /** room for the bars, in rpx */
  maxWidth?: number
  /** a row for each */
  feeList?: ChartItem[]
  chartType?: 'month' | 'day'
}

export interface Bar {
  /** distance from the left end, and how long it is, both in rpx */
  start: number
  length: number
}

/** Lays bars on one zero line and one scale, so that all values fit into the width. Negative ones end at the line. */
export function barScale(width: number, values: number[]) {
  const lowest = Math.min(0, ...values)
  const range = Math.max(0, ...values) - lowest
  const lengthOf = (value: number) => (range ? (Math.abs(value) * width) / range : 0)
  const zero = lengthOf(lowest)
  const barOf = (value: number): Bar => {
    const length = lengthOf(value)
    return { start: value < 0 ? zero - length : zero, length }
  }
  return { zero, barOf }
}

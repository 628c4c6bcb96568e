/*
 * Builds the rows that tell of a trade: prices, dates, days since the purchase and fees. Date and
 * day rows read the order they are handed when shown, while a fee row keeps its amount from the
 * fee line and ignores the order.
 */
import type { FeeLine, OrderRecord } from '@/api/orderRecord'
import type { RecordRow } from '@/components/shapes/car-record-rows/recordRows'
import { navigateTo } from '@/platform/pages'
import { formatMoment, money } from '@/utils/format'

type Row = RecordRow<OrderRecord>
type Shown = Row['shown']

/** A price that leads to its payments. */
export const priceRow = (
  label: string,
  value: Row['value'],
  page: 'purcPayInfo' | 'sellPayInfo',
  shown: Shown,
): Row => ({
  label,
  value,
  shown,
  bold: true,
  tap: ({ carOrderNo }) => navigateTo(`/pages/viewDetails/${page}`, { carOrderNo }),
})

export const dateRow = (label: string, field: 'buyDt' | 'sellDt', shown: Shown): Row => ({
  label,
  value: (order) => formatMoment(order[field]),
  shown,
})

/**
 * Without buyDays just the unit remains; 0 is shown as 0 天.
 */
export const daysRow: Row = { label: '已购天数', value: ({ buyDays }) => `${buyDays ?? ''} 天` }

/** One row for each fee, as it was sent. */
export const feeRows = (fees: FeeLine[] = []): Row[] =>
  fees.map(({ feeName, feeAmt }) => ({ label: feeName, value: () => `￥ ${money(feeAmt)}`, bold: true }))

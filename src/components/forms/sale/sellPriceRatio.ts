import type { Amount } from '@/api/amount'
import type { ServerForm } from '@/components/forms/car-form/serverForm'

/** Up to an amount in yuan the sale costs this share of its price. */
const ratios: [number, string][] = [
  [50_000, '2.5%'],
  [100_000, '1.5%'],
  [200_000, '1%'],
]
const ratioAbove = '0.5%'

const ratioOf = (sellAmt: Amount) => ({
  sellPriceRatio: ratios.find(([most]) => Number(sellAmt) <= most)?.[1] ?? ratioAbove,
})

/** The value that a form with a field for the ratio gets from the sale's amount. */
export const ratioFor = ({ fields }: ServerForm, sellAmt = '') =>
  sellAmt && fields?.some(({ __vModel__ }) => __vModel__ === 'sellPriceRatio') ? ratioOf(sellAmt) : {}

/** What was entered in such a form, for the price that the sale has by now. */
export const withRatioFor = (sellAmt: Amount, values: unknown) =>
  (values as { sellPriceRatio?: string } | null)?.sellPriceRatio
    ? { ...(values as object), ...ratioOf(sellAmt) }
    : values

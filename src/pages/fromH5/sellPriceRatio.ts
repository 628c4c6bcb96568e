import type { ServerForm } from '@/components/forms/car-form/serverForm'

/** Up to an amount in yuan the sale costs this share of its price. */
const ratios: [number, string][] = [
  [50_000, '2.5%'],
  [100_000, '1.5%'],
  [200_000, '1%'],
]
const ratioAbove = '0.5%'

/** The value that a form with a field for the ratio gets from the sale's amount. */
export function ratioOf(form: ServerForm, sellAmt = '') {
  const asks = form.fields?.some(({ __vModel__ }) => __vModel__ === 'sellPriceRatio')
  if (!asks || !sellAmt) return {}
  return { sellPriceRatio: ratios.find(([most]) => Number(sellAmt) <= most)?.[1] ?? ratioAbove }
}

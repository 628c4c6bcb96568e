import type { Amount } from '@/api/amount'
import { amountOf, sumOf } from '@/utils/format'

/**
 * Whether an amount is more than an agreement has open once other money counts for it, too. One that is too much by
 * itself is refused.
 */
export function exceedsOpen(amount: Amount, other: Amount | undefined, { due, moved }: { due: Amount; moved: Amount }) {
  const open = sumOf([due, -amountOf(moved)])
  return amountOf(amount) <= open && sumOf([amount, other]) > open
}

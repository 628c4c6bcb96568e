import type { Amount } from '@/api/amount'
import { money } from '@/utils/format'

/** What whoever decides reads first. Parts that nobody has told are left out. */
export const summary = (...parts: (string | false | undefined)[]) => parts.filter(Boolean).join('，')

/** The summary of a change from one value to another. */
export const changed = (label: string, before: unknown, after: unknown) => `${label} ${before} → ${after}`

export const paying = (payee: string, amount: Amount) => `向${payee}付款${money(amount)}元`

/** What a car that is given in exchange takes off a price. */
export const tradedIn = (deduction = 0) => deduction > 0 && `置换抵扣${money(deduction)}元`

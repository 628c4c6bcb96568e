import type { LedgerSums } from '@/api/bookkeeping'

/** What came and went: no sum is 0, except while none has come yet. */
export const figuresOf = (sums?: Partial<LedgerSums>) => [
  { label: '收入', amount: sums && (sums.incomeAmt ?? 0), color: 'var(--collect)' },
  { label: '支出', amount: sums && (sums.expendAmt ?? 0), color: 'var(--pay)' },
  { label: '结余', amount: sums && (sums.balAmt ?? 0) },
]

import type { LedgerSums } from '@/api/bookkeeping'

/** What came and went, as far as it is known. */
export const figuresOf = (sums?: LedgerSums) => [
  { label: '收入', amount: sums?.incomeAmt, color: 'var(--collect)' },
  { label: '支出', amount: sums?.expendAmt, color: 'var(--pay)' },
  { label: '结余', amount: sums?.balAmt },
]

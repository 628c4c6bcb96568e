/*
 * Turns one car's account into three sides of money, each with its total formatted and its entries
 * passed on as they came.
 */
import type { IncomeAndExpense, MoneyLine } from '@/api/order'
import { navigateTo } from '@/platform/pages'
import { money } from '@/utils/format'

export interface MoneySide {
  name: string
  total: string
  lines?: MoneyLine[]
  /** its amounts are shown as gone */
  isSpent?: boolean
  open?: (entry: MoneyLine) => unknown
}

/** The money of a car. Its entries open in the books. */
export function sidesOf(
  account: IncomeAndExpense,
  page: 'remeBrushstroke' | 'remeBrushstrokeDetail' = 'remeBrushstrokeDetail',
): MoneySide[] {
  const { expendAmt, payCarDetail, incomeAmt, incomeCarDetail, unpaidAmt, unpaidFeeDetail } = account
  // Shared by money spent and money received; unpaid entries get no open, so a caller must expect
  // it to be missing.
  const open = ({ id }: MoneyLine) => navigateTo(`/pages/accountMent/${page}`, { id, back: 'update' })
  return [
    { name: '支出', total: money(expendAmt), lines: payCarDetail, isSpent: true, open },
    { name: '收入', total: money(incomeAmt), lines: incomeCarDetail, open },
    { name: '未打款', total: money(unpaidAmt), lines: unpaidFeeDetail },
  ]
}

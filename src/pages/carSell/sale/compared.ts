import type { SaleApplication } from '@/api/sale'
import type { Field } from '@/components/forms/template/fieldTypes'
import { isSame } from '@/utils/changes'
import { incomeWithTotal } from './record'

const terms = ['installmentFlg', 'sellAmt', 'downPayment'] as const

/**
 * How a stored sale is compared with its form of these rows, see `useNewest`.
 * @param adjustLoan of a form that reckons what a bank lends
 */
export const comparedSale = <S extends Partial<SaleApplication>>(
  rows: () => Field<S>[],
  adjustLoan?: (sale: S) => void,
) => ({
  name: '销售',
  rows,
  settle(sale: S, stored: S) {
    if (sale.sellOtherFeeList) Object.assign(sale, incomeWithTotal(sale.sellOtherFeeList))
    if (terms.some((name) => !isSame(sale[name], stored[name]))) adjustLoan?.(sale)
  },
})

import type { SaleApplication } from '@/api/sale'
import { valuesIn } from '@/components/forms/car-form-dynamic/formDynamicUtils'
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
  edited: (sale: S) => ({
    ...valuesIn(rows(), sale),
    // The form shows no more than their total.
    incomes: sale.sellOtherFeeList,
    files: sale.kvrsFileDtoList,
  }),
  settle(sale: S, own: S, latest: S) {
    if (sale.sellOtherFeeList) Object.assign(sale, incomeWithTotal(sale.sellOtherFeeList))
    const hasTermsOf = (one: S) => terms.every((name) => isSame(sale[name], one[name]))
    if (!hasTermsOf(own) && !hasTermsOf(latest)) adjustLoan?.(sale)
  },
})

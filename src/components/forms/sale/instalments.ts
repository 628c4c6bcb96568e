/*
 * Reckons the bank's share of a sale in instalments from its price and down payment, and writes it
 * into the sale it is given.
 */
import type { SaleApplication } from '@/api/sale'
import { isEmpty } from '@/components/forms/rules/rules'
import { toast } from '@/platform/toast'
import { amountOf, sumOf } from '@/utils/format'

type Instalments = Pick<SaleApplication, 'installmentFlg' | 'sellAmt' | 'downPayment' | 'bankLoanAmount'>

/** What decides how much a bank lends. */
export const decidesLoan = (name: string) => ['installmentFlg', 'sellAmt', 'downPayment'].includes(name)

export const tooMuchPaidDown = '首付款不能大于售价'

/**
 * Paying down the full price is allowed; the loan is then '0.00'.
 */
export const paysTooMuchDown = ({ installmentFlg, sellAmt, downPayment }: Instalments) =>
  installmentFlg === 'Y' && amountOf(downPayment) > amountOf(sellAmt)

/** What the buyer doesn't pay down, a bank lends. */
export function adjustLoan(sale: Instalments) {
  const { installmentFlg, sellAmt, downPayment } = sale
  if (installmentFlg === 'N') sale.bankLoanAmount = ''
  // Leaves the loan as it stands until both amounts are there. A down payment of 0 counts as
  // entered, so a price of 98000 gives '98000.00'.
  if (installmentFlg !== 'Y' || !sellAmt || isEmpty(downPayment)) return
  const isTooMuch = paysTooMuchDown(sale)
  if (isTooMuch) void toast(tooMuchPaidDown)
  sale.bankLoanAmount = isTooMuch ? '' : sumOf([sellAmt, -amountOf(downPayment)]).toFixed(2)
}

import { sumOf } from './amounts'
import { newNumber, Records } from './records'

/** Money that somebody outside is asked for: by a page, a code on a terminal, or a transfer. */
interface Due {
  /** by which whoever pays finds it */
  payNo: string
  title: string
  amount: number
  /** takes what was paid, which may be a part */
  onPaid: (amount: number) => void
  /** what there is still to pay, when others pay for the same thing */
  left?: () => number
  /** why nothing can be paid now, where something stands in the way */
  closed?: () => string | undefined
  /** no part of it can be paid */
  isWhole?: boolean
  /** takes note that the payer's bank has refused */
  onFailed?: () => void
}

export const dues = new Records<Due>('payNo')

/** Asks for money; answers the number to pay by. */
export function askFor(prefix: string, due: Omit<Due, 'payNo'>) {
  const payNo = newNumber(prefix)
  dues.set(payNo, { ...due, payNo })
  return payNo
}

export const payAddress = (payNo: string) => `/documents/pay/${payNo}`
/** Where the bank finances the dealer. */
export const serviceAddress = '/documents/pay/service'

export const leftOf = ({ amount, left, closed }: Due) => (closed?.() ? 0 : Math.min(amount, left?.() ?? amount))

/** Pays all of it or a part; false when there is not so much to pay. */
export function pay(due: Due, amount: number) {
  if (!(amount > 0) || amount > leftOf(due) || (due.isWhole && amount !== due.amount)) return false
  due.amount = sumOf([due.amount, -amount])
  due.onPaid(amount)
  return true
}

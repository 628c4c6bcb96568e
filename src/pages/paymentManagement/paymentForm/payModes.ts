import type { PaymentOrder } from '@/api/paymentManagement'
import { paidBy } from '@/dict/payment'
import { boughtAs } from '@/dict/purchaseType'
import type { OptionItem } from '@/dict/types'

const electronic = { value: paidBy.electronicAccount, label: '电子账户支付' }
const byHand = { value: paidBy.hand, label: '人工付款' }
const throughBank = { value: paidBy.bank, label: '银企直联付款' }

/** As a company's configuration names them. */
const configured: Record<string, OptionItem> = { ELEC_PAY: electronic, OFFLINE_PAY: byHand, HTB_PAY: throughBank }

const modesOfFees: OptionItem[] = [{ value: paidBy.bank, label: '银企直连付款' }, electronic, byHand]

export interface CompanyModes {
  /** names of the modes that the company has; absent for fees, which may be paid in each */
  compPayConfigs?: string[]
  /** electronic accounts don't serve the order's trade mode */
  isElectronicClosed?: boolean
}

/** Who gets a payment, as far as that decides how it can be made. */
export type Recipient = Pick<PaymentOrder, 'payeeLevel' | 'payeeKind' | 'receBankAcctNo'>

/**
 * How a payee can be paid: "only" by hand without an account, by hand at "first" where little is known of him, and
 * everybody else in any way.
 */
export function paidByHand({ payeeLevel, payeeKind, receBankAcctNo }: Recipient) {
  if (payeeLevel === 'SIMPLE' && !receBankAcctNo) return 'only'
  return payeeLevel === 'SIMPLE' || payeeKind === '00' ? 'first' : undefined
}

/** The ways in which a payment can be made. The one in which it starts is always among them. */
export function payModes(
  payment: Recipient & Pick<PaymentOrder, 'payMode' | 'purcTyp'>,
  { compPayConfigs, isElectronicClosed }: CompanyModes,
) {
  if (paidByHand(payment) === 'only') return [byHand]
  const { payMode, purcTyp } = payment
  const staysElectronic = payMode === paidBy.electronicAccount && purcTyp !== boughtAs.own
  const offered = compPayConfigs
    ?.flatMap((name) => configured[name] ?? [])
    .filter((mode) => mode === electronic || !staysElectronic)
  const open = (offered ?? modesOfFees).filter((mode) => mode !== electronic || !isElectronicClosed)
  return withMode(open, payMode)
}

const withMode = (modes: OptionItem[], wanted?: string) =>
  modes.some(({ value }) => value === wanted)
    ? modes
    : [...modes, ...Object.values(configured).filter(({ value }) => value === wanted)]

/** The same once a payee has been chosen: the bank pays whoever has an account. */
export function modesForPayee(modes: OptionItem[], payee?: Recipient) {
  if (!payee) return modes
  const way = paidByHand(payee)
  if (way === 'only') return [byHand]
  const open = withMode(modes, paidBy.bank)
  return way ? withMode(open, paidBy.hand) : open
}

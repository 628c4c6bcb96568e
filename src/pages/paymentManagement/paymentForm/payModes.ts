import type { OrderPayee } from '@/api/paymentHandling'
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

/** The ways in which a payment can be made. The one in which it starts is always among them. */
export function payModes(
  { payMode, purcTyp }: Pick<PaymentOrder, 'payMode' | 'purcTyp'>,
  { compPayConfigs, isElectronicClosed }: CompanyModes,
) {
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

/** Who has given little information is paid by hand. */
export const isPaidByHand = ({ payeeLevel, payeeKind }: Pick<PaymentOrder, 'payeeLevel' | 'payeeKind'>) =>
  payeeLevel === 'SIMPLE' || payeeKind === '00'

/** The same for a payee: the bank pays whoever has an account. */
export function modesForPayee(modes: OptionItem[], payee?: Pick<OrderPayee, 'level' | 'kind' | 'accountNo'>) {
  if (!payee) return modes
  const { level: payeeLevel, kind: payeeKind, accountNo } = payee
  const hasAccount = payeeLevel !== 'SIMPLE' || Boolean(accountNo)
  const open = hasAccount ? withMode(modes, paidBy.bank) : modes.filter(({ value }) => value !== paidBy.bank)
  return isPaidByHand({ payeeLevel, payeeKind }) ? withMode(open, paidBy.hand) : open
}

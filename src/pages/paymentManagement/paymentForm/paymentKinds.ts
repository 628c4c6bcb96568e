import type { Amount } from '@/api/amount'
import type { PaymentOrder } from '@/api/paymentManagement'
import type { Demand } from '@/composables/useDemands'
import { fileTypes } from '@/dict/fileTypes'
import { isBeingPaid, isPaid, isUnhandled, paidBy, type PayMode, payOrderAt, paysFor } from '@/dict/payment'
import { boughtAs } from '@/dict/purchaseType'
import { isOneOf } from '@/dict/statuses'
import { emptyTexts } from '@/utils/emptyTexts'
import { amountOf, dateTime } from '@/utils/format'
import { type CompanyModes, paidByHand, type Recipient } from './payModes'

/** What is different between the pages on which a payment is made. */
export interface PaymentKind {
  /** whether it still waits to be paid */
  isOpen: (payment: PaymentOrder) => boolean
  /** what tells the user whom he pays, and how much: once any of it has changed, he begins anew */
  stateOf: (payment: PaymentOrder) => unknown[]
  /** the mode in which the form starts */
  startMode: (payment: PaymentOrder) => PayMode | '' | undefined
  /** whether it can be made in any mode, configured or not */
  isOpenToAll: (payment: PaymentOrder) => boolean
  /** modes in which the company's account is named, where that is asked for */
  accountModes: (PayMode | '')[]
  /** the only account there is need not be chosen */
  takesOnlyAccount?: boolean
  /** type of its proofs */
  proofType: string
  /** in the order in which they are told */
  demands: (payment: PaymentOrder, asksAccount: boolean) => Demand[]
  /** the bank is asked whether it serves the payee's electronic account */
  asksForPayee?: boolean
  /** whether the order is checked before an electronic account pays */
  isVerified: (payment: PaymentOrder) => boolean
}

export const isFee = ({ jrnType }: Pick<PaymentOrder, 'jrnType'>) =>
  jrnType === paysFor.fees || jrnType === paysFor.reconditioning
export const isDaily = ({ feeType }: PaymentOrder) => feeType === 'DAILY_EXPENSES'

const mode = ({ payMode }: PaymentOrder): Demand => ['payMode', payMode, '请选择付款方式']
const type = ({ paymentType }: PaymentOrder): Demand => ['paymentType', paymentType, '请选择款项类型']
const account = ({ accId }: PaymentOrder, isAsked: boolean): Demand => ['accId', accId || !isAsked, '请选择账户名称']

/** The mode of a purchase of this type is chosen anew, unless it is paid by hand. */
const storedMode = ({ purcTyp, payMode }: PaymentOrder) =>
  purcTyp === boughtAs.own && payMode !== paidBy.hand ? '' : payMode

const payee = ['recId', 'receNm', 'payeeLevel', 'receBankAcctNo', 'receBankAcctNm', 'receBankBranchNm'] as const
const paidOut = (payment: PaymentOrder) => [payment.payAmount, ...payee.map((name) => payment[name])]

export const isAsSeen = <P extends PaymentOrder>({ stateOf }: PaymentKind, now: P, before: P) =>
  String(stateOf(now)) === String(stateOf(before))

/** One payment of an order. */
export const handling: PaymentKind = {
  isOpen: (payment) => isUnhandled(payment) && payment.batchPayFlg !== 'Y',
  stateOf: paidOut,
  startMode: (payment) => (paidByHand(payment) ? paidBy.hand : storedMode(payment)),
  isOpenToAll: isFee,
  accountModes: [paidBy.hand, paidBy.electronicAccount],
  takesOnlyAccount: true,
  proofType: fileTypes.paymentProof,
  demands: (payment, asksAccount) => [
    mode(payment),
    ...(isFee(payment) ? [] : [type(payment)]),
    account(payment, asksAccount),
    ['payId', payment.payId || payment.payMode !== paidBy.electronicAccount || !isDaily(payment), '请选择付款方'],
  ],
  asksForPayee: true,
  isVerified: (payment) => !isFee(payment),
}

/** A new payment of an order. */
export const launching: PaymentKind = {
  ...handling,
  isOpen: () => true,
  stateOf: ({ paidAmount, payAmount, children = [] }) => [paidAmount, payAmount, ...children.map(({ ordNo }) => ordNo)],
  startMode({ payeeKind, payOpenElecFlag, purcTyp, payMode }) {
    if (payeeKind === '04' || !payOpenElecFlag) return paidBy.hand
    return purcTyp === boughtAs.own ? '' : payMode
  },
  isOpenToAll: () => false,
  demands: (payment, asksAccount) => [
    ['recId', payment.recId, '请选择收款人'],
    ['payAmount', payment.payAmount, '请输入付款金额'],
    mode(payment),
    type(payment),
    account(payment, asksAccount),
  ],
  isVerified: () => true,
}

/** Whether the payee of a batch is paid by hand, whatever else would be open. */
export const isBatchByHand = (payee: Recipient) =>
  paidByHand(payee) === 'only' || payee.payeeKind === '04' || payee.payeeKind === '00'

/** Whether a batch is paid, cancelled or being paid. Its state may be that of an order or of a payment. */
const isClosed = (batch: PaymentOrder) =>
  isOneOf(batch.paySts, payOrderAt.paid, payOrderAt.cancelled, payOrderAt.onItsWay) ||
  isPaid(batch) ||
  isBeingPaid(batch)

/** Several payments together. */
export const batching: PaymentKind = {
  isOpen: (batch) => !isClosed(batch),
  stateOf: paidOut,
  startMode: (payment) => (isBatchByHand(payment) ? paidBy.hand : storedMode(payment)),
  isOpenToAll: ({ jrnType }) => jrnType === '06',
  accountModes: [paidBy.hand],
  proofType: fileTypes.batchPaymentProof,
  demands: (payment, asksAccount) => [mode(payment), account(payment, asksAccount)],
  isVerified: (payment) => !isDaily(payment),
}

/** Who pays, and from where. In another mode it is somebody else. */
export const payerKeys = ['accId', 'bankDeposit', 'htbPayId', 'payId'] satisfies (keyof PaymentOrder)[]

/** The payment as its form begins. */
export function started<P extends PaymentOrder>(
  payment: P,
  { startMode }: PaymentKind,
  { isElectronicClosed }: CompanyModes,
): P {
  const first = startMode(payment)
  const payMode = first === paidBy.electronicAccount && isElectronicClosed ? '' : first
  return {
    ...payment,
    ...(payment.payMode && payment.payMode !== payMode && emptyTexts(payerKeys)),
    payMode,
    // An earlier attempt may have left its own.
    paymentTime: dateTime(),
  }
}

/** The bank may know of a balance of 0, or tell none. */
export const isTold = (balance?: Amount | null) => (balance ?? '') !== ''

interface Known {
  /** the company wants to know the account that pays */
  asksAccount: boolean
  /** what the bank says is on the chosen account; it may not tell */
  balance?: Amount
}

/** All that must be so before a payment is sent. */
export function demandsOn(payment: PaymentOrder, kind: PaymentKind, { asksAccount, balance }: Known): Demand[] {
  const { payMode = '', payAmount, bankDeposit, htbPayId } = payment
  const general = kind.demands(payment, asksAccount && kind.accountModes.includes(payMode))
  if (payMode !== paidBy.bank) return general
  return [
    ...general,
    // Another account may have more.
    ['htbPayId', !isTold(balance) || amountOf(balance) >= amountOf(payAmount), '当前账户可用余额不足'],
    ['bankDeposit', bankDeposit, '请选择开户银行'],
    ['htbPayId', htbPayId, '请选择付款账户'],
  ]
}

import type { PaymentHandling, PaymentOrder } from '@/api/paymentManagement'
import { isUnhandled, paidBy, paymentAt, type PaymentState } from '@/dict/payment'
import { refuse } from '../core/answer'
import { isGranted } from '../core/credentials'
import { storedGroups } from '../core/files'
import { dues } from '../core/paying'
import { findOwn } from '../core/records'
import type { Caller } from '../core/sessions'
import { now } from '../core/time'
import { bankAccounts, receivingAccounts } from '../sample/accounts'

/** What the finance department knows of one payment, or of a batch of them. */
export interface Payment
  extends
    Omit<PaymentHandling, 'proof'>,
    Pick<PaymentOrder, 'handlerNm' | 'handleDate' | 'updateDate' | 'htbBankCode' | 'payNm' | 'kvrsFileDtoList'> {
  ordNo: string
  payAmount: number
  /** none while it is still under approval */
  paySts?: PaymentState
  /** the payee */
  recId: string
  receNm: string
  /** why it was sent back */
  remarks?: string
  createBy?: string
  createDate?: string
  payApplyRemarks?: string
  /** the batch that pays it */
  batchPayNo?: string
  /** how often it has been read since the bank had it */
  readings?: number
}

/** What follows once the money has gone. */
type Done = () => void

interface Way {
  done: Done
  /** why it can't be paid now, where something stands in the way */
  closed?: () => string | undefined
  /** what becomes of it when the payer's bank refuses */
  onFailed?: PaymentState
}

const handled = (caller: Caller) => ({ handlerNm: caller.user.name, handleDate: now(), updateDate: now() })

/** An account from which the bank pays for the company. */
export const bankAccountOf = (id: string | undefined, caller: Caller) => findOwn(bankAccounts, id, caller)

/** Takes how a payment is to be made. */
function take(payment: Payment, form: PaymentHandling, caller: Caller) {
  const { payMode, handleRemark, offlinePayforType, paymentType, accId, payId, paymentTime, proof, htbPayId } = form
  const account = bankAccountOf(htbPayId, caller)
  if (payMode === paidBy.bank && !account) refuse('请选择付款账户')
  const files = proof ? storedGroups({ 1003: proof }) : undefined
  Object.assign(payment, {
    payMode,
    handleRemark,
    offlinePayforType,
    paymentType,
    accId,
    payId,
    paymentTime,
    htbPayId,
    htbBankCode: account?.htbBankCode,
    payNm: account?.accNm ?? receivingAccounts.get(accId ?? '')?.accName ?? caller.company.name,
    kvrsFileDtoList: files ?? payment.kvrsFileDtoList,
    ...handled(caller),
  })
}

/** Makes a payment, or has it checked first. */
export function handle(
  payment: Payment,
  form: PaymentHandling,
  caller: Caller,
  { isChecked, ...way }: Way & { isChecked?: boolean },
) {
  if (!isUnhandled(payment)) refuse('该付款单已处理，请刷新后查看')
  checkOpen(way)
  take(payment, form, caller)
  if (isChecked) payment.paySts = 'D'
  else goOnPaying(payment, way)
}

function checkOpen({ closed }: Way) {
  const reason = closed?.()
  if (reason) refuse(reason)
}

/** By hand the money has gone already; otherwise somebody pays at the channel. */
export function goOnPaying(payment: Payment, way: Way) {
  checkOpen(way)
  const { done, closed, onFailed = 'F' } = way
  if (payment.payMode === paidBy.hand) return pay(payment, done)
  const { ordNo, payAmount: amount, receNm } = payment
  payment.paySts = 'OC'
  dues.set(ordNo, {
    payNo: ordNo,
    title: `付款给${receNm}`,
    amount,
    isWhole: true,
    closed,
    onPaid: () => Object.assign(payment, { paySts: 'OP', readings: 0, paymentTime: now() }),
    onFailed: () => Object.assign(payment, { paySts: onFailed, updateDate: now() }),
  })
}

export function pay(payment: Payment, done: Done) {
  const paymentTime = payment.paymentTime || now()
  // Who has applied for it reads the time under the other name.
  Object.assign(payment, { paySts: 'OS', paymentTime, updateDate: paymentTime })
  done()
}

/** The bank needs a while: the money has arrived by the second time that somebody looks. */
export function look(payment: Payment, done: Done) {
  if (payment.paySts === paymentAt.onItsWay && (payment.readings = (payment.readings ?? 0) + 1) > 1) pay(payment, done)
}

/** Sends back what was to be paid. */
export function sendBack(payment: Payment, paySts: 'PR' | 'R', remarks: string, caller: Caller) {
  const before = paySts === paymentAt.sentBack ? paymentAt.toHandle : paymentAt.toCheck
  if (payment.paySts !== before) refuse('该付款单已处理，请刷新后查看')
  Object.assign(payment, { paySts, remarks, ...handled(caller) })
}

/** The finance department's rights are checked here too. */
export function allow({ user }: Caller, right: string) {
  if (!isGranted(user.mngPermissions, right)) refuse('您没有该操作权限')
}

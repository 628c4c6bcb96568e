/*
 * Gathers open fee payments of one payee into a batch that is paid as one sum. The two sides point
 * at each other: the batch keeps the numbers of its payments, and each payment carries the batch's
 * number while it belongs to it. From newBatch on, a batch ends either in finishBatch, which
 * passes its payment details on, or in dropBatch, which sets the payments free.
 */
import { isUnhandled, paymentAt, type PaymentState, type PayOrderState } from '@/dict/payment'
import { isOneOf } from '@/dict/statuses'
import { sumOf } from '../core/amounts'
import { refuse } from '../core/answer'
import { findOwn, newNumber, type Owned, Records } from '../core/records'
import type { Caller } from '../core/sessions'
import { now } from '../core/time'
import { type Payable, payableOf, paymentOf } from './payables'
import { pay, type Payment } from './payment'

/** Fees of one payee that are paid together. */
export interface Batch extends Payment, Owned {
  settleType?: string
  feeType?: string
  carOrderNo?: string
  /** its payments */
  children: string[]
}

export const batches = new Records<Batch>('ordNo')

/** The payment that a batch can take over from an order of fees. */
function openPayment({ jrnType, children }: Payable) {
  // A payment that is in a batch already is left out, so no two batches can pay it. Orders that
  // aren't for fees give an empty list.
  const open = children.filter((payment) => isUnhandled(payment) && !payment.batchPayNo)
  return ['04', '05'].includes(jrnType) ? open : []
}

export function newBatch(ordList: string[], caller: Caller) {
  const payables = ordList.map((ordNo) => payableOf(ordNo, caller))
  const payments = payables.flatMap(openPayment)
  const [first] = payments
  if (!first) return refuse('请选择待处理的费用付款单')
  // Every chosen order has to contribute; otherwise a handled one would be dropped from the batch
  // unnoticed.
  if (payables.some((payable) => !openPayment(payable).length)) refuse('所选付款单中有已处理的付款单')
  if (payments.some(({ recId }) => recId !== first.recId)) refuse('收款人不一致，不能批量付款')
  if (payables.some(({ settleType }) => settleType !== payables[0]!.settleType)) refuse('结算类型不一致，不能批量付款')
  const ordNo = newNumber('PL')
  // Comes after the last check, so a refused batch leaves no payment marked.
  for (const payment of payments) payment.batchPayNo = ordNo
  // The settlement type is the same for all by now, but feeType and carOrderNo are those of the
  // first order only.
  const { settleType, feeType, carOrderNo } = payables[0]!
  return batches.add({
    ordNo,
    compId: caller.company.id,
    settleType,
    feeType,
    carOrderNo,
    paySts: 'OU',
    payAmount: sumOf(payments.map(({ payAmount }) => payAmount)),
    recId: first.recId,
    receNm: first.receNm,
    createDate: now(),
    children: payments.map((payment) => payment.ordNo),
  })
}

export const batchOf = (ordNo: string, caller: Caller) => findOwn(batches, ordNo, caller)

/**
 * Looks the payments up anew, each with its payable and done. Numbers that are no longer found are
 * skipped.
 */
export const paymentsOfBatch = ({ children }: Batch, caller: Caller) =>
  children.flatMap((ordNo) => paymentOf(ordNo, caller) ?? [])

/** Its payments have been made with it. */
export function finishBatch(batch: Batch, caller: Caller) {
  const { payMode, payNm, accId, handlerNm, handleDate, paymentTime, htbBankCode, paymentType } = batch
  for (const { payment, done } of paymentsOfBatch(batch, caller)) {
    // The details are copied first, so pay works on a payment that already has them.
    Object.assign(payment, { payMode, payNm, accId, handlerNm, handleDate, paymentTime, htbBankCode, paymentType })
    pay(payment, done)
  }
}

/** Lets its payments go, which wait again. */
export function dropBatch(batch: Batch, caller: Caller) {
  if (!isUnhandled(batch)) refuse('该批量付款单已处理，请刷新后查看')
  batch.paySts = 'N'
  // Without the number, openPayment offers these payments to a new batch again. The cancelled
  // batch keeps its list of them.
  for (const { payment } of paymentsOfBatch(batch, caller)) delete payment.batchPayNo
}

/** Whether it is paid or was cancelled. */
export const isEnded = ({ paySts }: Batch) => isOneOf(paySts, paymentAt.paid, paymentAt.cancelled)

/** A batch has these states of an order in place of a payment's own. */
const states: Partial<Record<PaymentState, PayOrderState>> = { OU: 'U', OS: 'S' }
/**
 * States outside the table, such as 'OP', are passed on unchanged.
 */
export const stateOfBatch = ({ paySts }: Batch) => states[paySts!] ?? paySts!

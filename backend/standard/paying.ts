/*
 * Starts payments from an electronic account for purchase agreements and makes them payable. A
 * request is checked, stored as a payment and registered in the shared dues under its own number.
 * The due holds on to the stored payment, so whether it may still be paid is judged by the
 * payment's and the agreement's state at that later moment.
 */
import type { PaymentApplication } from '@/api/standardPayment'
import { paidBy } from '@/dict/payment'
import { stdPaymentAt } from '@/dict/standardMoney'
import { orderOf, orders } from '../cars/store'
import { refuse } from '../core/answer'
import { dues } from '../core/paying'
import { newNumber } from '../core/records'
import type { Caller } from '../core/sessions'
import { now } from '../core/time'
import { isPerfect, payeesFor } from '../payments/payees'
import { tradeParties } from '../tradeParties/store'
import { agreementOf, findAgreement, isBeingSigned, isChoosable, openAmountOf } from './agreements'
import { type Payment, payments } from './payments'

/** Why the dealer can't pay now. */
function closedFor({ paySts, agreementNo, amount }: Payment) {
  // Covers a payment that is already paid as well as one that was ended together with its
  // agreement.
  if (paySts !== stdPaymentAt.toFinish) return '该付款已结束。'
  if (isBeingSigned(agreementNo)) return '请先完成协议签署。'
  // Waiting payments don't lower the open amount, so it is compared again here. With 100,000 open
  // and two payments of 60,000 waiting, paying the first leaves 40,000 and closes the second. The
  // agreement must exist, as startPayment takes its number from one that it found.
  return amount > openAmountOf(findAgreement(agreementNo)!) ? '付款金额大于协议未付金额。' : undefined
}

/** The number of a payment is that by which it is paid. */
export const askDealer = (payment: Payment) =>
  void dues.set(payment.ordNo, {
    payNo: payment.ordNo,
    title: `${orders.get(payment.carOrderNo)!.carBrand} 付款给${payment.receNm}`,
    amount: payment.amount,
    isWhole: true,
    closed: () => closedFor(payment),
    // No balance needs adjusting: what has moved for an agreement is summed from its payments by
    // their state.
    onPaid: () => Object.assign(payment, { paySts: 'OS', paymentTime: now() }),
  })

function payeeFor({ recId, carOrderNo, bizNo }: PaymentApplication, caller: Caller) {
  // The payee is searched only among those offered for this car and agreement, so an id from
  // elsewhere is refused.
  const payee = payeesFor(carOrderNo, bizNo, caller).find(({ id }) => id === recId) ?? refuse('请选择收款人')
  if (payee.sellerRecAcctType === '05') refuse('电子账户付款暂不支持公司收款')
  if (!isPerfect(payee)) refuse('收款人信息不完善')
  return payee
}

/** Starts a payment from the electronic account. Who pays again for an agreement on paper stays with it. */
export function startPayment(form: PaymentApplication, caller: Caller) {
  const { carOrderNo, bizNo, payAmt, remarks: payApplyRemarks, jrnType } = form
  orderOf(carOrderNo, caller)
  const agreement = agreementOf({ carOrderNo, bizNo }, caller, '03')
  const amount = Number(payAmt)
  // Written as a negation so that text which isn't a number is refused too: NaN >= 0.01 is false.
  if (!(amount >= 0.01)) refuse('请输入付款金额')
  // Turns down a cancelled agreement and one with nothing left to pay.
  if (!isChoosable(agreement)) refuse('该协议不能用于本次付款，请重新选择')
  const { id: recId, sellerRecName: receNm } = payeeFor(form, caller)
  const payer = tradeParties.get(agreement.signInitiatorId)!
  if (payer.account !== '01') refuse(`${payer.name}暂未开通电子账户，请先开通后再付款`, 'STD_PAY001')
  if (amount > openAmountOf(agreement)) refuse('本次付款金额大于协议未付金额', 'PAYDT1045')
  // Stored after the last check, so a refused request leaves no payment behind.
  const payment: Payment = payments.add({
    ordNo: newNumber('FK'),
    compId: caller.company.id,
    carOrderNo,
    agreementNo: bizNo,
    jrnType,
    payMode: paidBy.electronicAccount,
    paySts: 'OC',
    amount,
    payNm: payer.name,
    recId,
    receNm,
    payApplyRemarks,
    createDate: now(),
  })
  askDealer(payment)
  return payment
}

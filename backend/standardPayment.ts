import {
  contractPayInfo,
  download,
  payApply,
  payCancel,
  payOrdDetail,
  payOrdList,
  type StdPaymentFilter,
  type StdPaymentOrder,
  verifyElec,
} from '@/api/standardPayment'
import { paidBy, paymentAt } from '@/dict/payment'
import { stdPaymentAt } from '@/dict/standardMoney'
import { orderOf, orders } from './cars/store'
import { answer, refuse } from './core/answer'
import { wholeLink } from './core/links'
import { holds, isChosen, isInDays, isInRange, newestFirst, pageOf } from './core/lists'
import { payAddress } from './core/paying'
import { allOwn, without } from './core/records'
import { receipt } from './documents/proof'
import { paymentOf as companyPaymentOf } from './payments/payables'
import {
  agreedAmountOf,
  agreementOf,
  cancelAgreement,
  findAgreement,
  isBeingSigned,
  moneyStateOf,
  movedFor,
  nameOfAgreement,
  openAmountOf,
} from './standard/agreements'
import { startPayment } from './standard/paying'
import { type Payment, paymentOf, payments } from './standard/payments'
import { tradeParties } from './tradeParties/store'

function shown(payment: Payment): StdPaymentOrder {
  const { ordNo, amount, agreementNo, carOrderNo, paySts } = payment
  const { carBrand, vinNo, carPic: leftFrontPic } = orders.get(carOrderNo)!
  const agreement = findAgreement(agreementNo)!
  const isWaiting = isBeingSigned(agreementNo)
  return {
    ...without(payment, 'compId', 'amount', 'agreementNo', 'recId'),
    carBrand,
    vinNo,
    leftFrontPic,
    relatedContractId: agreement.id,
    relatedContractNo: agreementNo,
    relatedContractName: nameOfAgreement(agreement),
    payType: '03',
    contractFlg: isWaiting ? 'N' : 'Y',
    payAmount: amount,
    payUrl: paySts === stdPaymentAt.toFinish && !isWaiting ? wholeLink(payAddress(ordNo)) : undefined,
  }
}

answer(verifyElec, ({ carOrderNo }, caller) => void orderOf(carOrderNo, caller))

answer(payApply, (form, caller) => {
  const { ordNo, payUrl: url, contractFlg } = shown(startPayment(form, caller))
  return { ordNo, url, contractFlg }
})

answer(payCancel, ({ ordNo, cancelContractFlg }, caller) => {
  const payment = paymentOf(ordNo, caller)
  if (payment.paySts !== stdPaymentAt.toFinish) refuse('付款当前状态不支持取消')
  if (cancelContractFlg === 'N') return void (payment.paySts = 'N')
  if (!isBeingSigned(payment.agreementNo)) refuse('协议当前状态不支持取消')
  cancelAgreement(findAgreement(payment.agreementNo)!)
})

answer(payOrdDetail, (ordNo, caller) => shown(paymentOf(ordNo, caller)))

function matches(payment: Payment, filter: StdPaymentFilter & { carInfo: string }) {
  const { carBrand, vinNo } = orders.get(payment.carOrderNo)!
  return (
    isChosen(filter.stsList, payment.paySts) &&
    isInRange(payment.amount, filter.startTotalAmount, filter.endTotalAmount) &&
    holds(filter.carInfo, carBrand, vinNo) &&
    holds(filter.carBrand, carBrand) &&
    vinNo.endsWith(filter.vinNo.toUpperCase()) &&
    isInDays(payment.createDate, filter.beginCreateDate, filter.endCreateDate) &&
    isInDays(payment.paymentTime, filter.startPaymentTime, filter.endPaymentTime)
  )
}

answer(payOrdList, (query, caller) => {
  const all = newestFirst(allOwn(payments, caller), 'createDate')
  if (!('relatedContractNo' in query)) return pageOf(all.filter((one) => matches(one, query)).map(shown), query)
  const { bizNo } = agreementOf({ ...query, bizNo: query.relatedContractNo }, caller, '03')
  return pageOf(all.filter(({ agreementNo }) => agreementNo === bizNo).map(shown), { pageSize: 100 })
})

answer(contractPayInfo, (wanted, caller) => {
  const agreement = agreementOf(wanted, caller, '03')
  return {
    paySts: moneyStateOf(agreement),
    payAmount: agreedAmountOf(agreement),
    paidAmount: movedFor(agreement),
    unpaidAmt: openAmountOf(agreement),
    payeeName: tradeParties.get(agreement.signInitiatorId)!.name,
    jrnType: '001',
  }
})

/** Payments of the full edition have one too, unless they were made by hand: those bring their own proofs. */
answer(download, ({ ordNo, payType }, caller) => {
  const made = companyPaymentOf(ordNo, caller)?.payment
  const { paySts, payMode } = made ?? paymentOf(ordNo, caller)
  if (made?.payMode === paidBy.hand || payType !== (payMode === paidBy.electronicAccount ? '03' : '07'))
    refuse('付款凭证不存在')
  return paySts === paymentAt.paid ? receipt() : {}
})

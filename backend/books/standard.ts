import { at } from '@/dict/orderStatus'
import { payMethods } from '@/dict/payment'
import { stdCollectionAt, stdPaymentAt } from '@/dict/standardMoney'
import { priceOf } from '../cars/prices'
import type { Order } from '../cars/record'
import { isConsigned, reached } from '../cars/status'
import { orders } from '../cars/store'
import { sumOf } from '../core/amounts'
import { allOwn } from '../core/records'
import type { OfCompany } from '../core/sessions'
import { inForce, type Signing } from '../signings/store'
import { agreementsOf, findAgreement, openAmountOf } from '../standard/agreements'
import { collections } from '../standard/collections'
import { payments } from '../standard/payments'
import { refunds } from '../standard/refunds'
import { saleOf } from './cars'
import { waysToCollect } from './channels'
import { type Entry, ofCancelledSale } from './entries'
import { settled } from './settled'

/** What has come in, once it is known what for, and what has gone back of it. */
const collected = (company: OfCompany) =>
  allOwn(collections, company).flatMap((collection): Entry[] => {
    const { id, bizNo, compId, sts, supplyStatus, feeTyp, feeName, carOrderNo, payType, payeeId } = collection
    if (sts !== stdCollectionAt.received || supplyStatus === '01') return []
    const entry = {
      compId,
      catalogId: (feeTyp || 'CAR_FEE') as Entry['catalogId'],
      carOrderNo,
      payMod: waysToCollect[payType],
      feeAttribute: payeeId,
      isPrice: !feeName,
    } as const
    const backs = refunds.filter(
      ({ collectionId, refundStatus }) => collectionId === id && ['RS', 'RP'].includes(refundStatus),
    )
    const entries: Entry[] = [
      {
        ...entry,
        id: bizNo,
        feeTyp: 'INCOME',
        feeNm: feeName ?? '售车收款',
        feeAmt: collection.amount,
        dealTime: collection.finTime!,
        remarks: collection.payRemarks,
      },
      ...backs.map(({ refundNo, amount, createTime, refundSuccTime, refundRemark }): Entry => ({
        ...entry,
        id: refundNo,
        feeTyp: 'PAY',
        feeNm: '收款退款',
        payMod: payType === '01' ? payMethods['05'] : '原路退回',
        feeAmt: amount,
        // On its way it has left the account already.
        dealTime: refundSuccTime ?? createTime,
        remarks: refundRemark,
        isBack: true,
      })),
    ]
    return findAgreement(collection.agreementNo)?.sts === 'C' ? entries.map(ofCancelledSale) : entries
  })

/** What was paid for cars. "005" is settled with an own broker; all else is a part of the price. */
const paid = (company: OfCompany) =>
  allOwn(payments, company).flatMap((payment): Entry[] => {
    const { ordNo, compId, carOrderNo, jrnType, paySts, amount, payMode, paymentTime: dealTime } = payment
    if (paySts !== stdPaymentAt.paid || !dealTime) return []
    const order = orders.get(carOrderNo)!
    if (jrnType === '005') return settled(order, { id: ordNo, dealTime, feeAmt: amount })
    return [
      {
        id: ordNo,
        compId,
        feeTyp: 'PAY',
        catalogId: 'CAR_FEE',
        feeNm: '购车付款',
        feeAmt: amount,
        dealTime,
        carOrderNo,
        payMod: payMethods[payMode],
        feeAttribute: order.traderId,
        remarks: payment.payApplyRemarks,
        isPrice: true,
      },
    ]
  })

const purchasesOf = ({ carOrderNo }: Order) => agreementsOf(carOrderNo, '03').map(inForce)
const isValid = ({ sts }: Signing) => sts !== 'C'

/** The purchase agreements of a car that are signed and paid for in the app. */
const paidInApp = (order: Order) => purchasesOf(order).filter((one) => one.modTyp === 'C01' && isValid(one))

/** Nobody has paid for a car whose purchase was cancelled. */
const isCancelled = (order: Order) => purchasesOf(order).length > 0 && !purchasesOf(order).some(isValid)

/** What is still to be paid for a car. Of one that was paid for outside the app nothing is known to be. */
export const leftInApp = (order: Order) =>
  sumOf(paidInApp(order).map((agreement) => (agreement.sts === 'S' ? openAmountOf(agreement) : 0)))

/** A price that was entered has been paid outside the app, but for what was paid in it. */
function entered(order: Order, moved: Entry[]): Entry[] {
  const { compId, carOrderNo, traderId, enterTime, purcPersonId } = order
  const restOf = (feeTyp: Entry['feeTyp'], price: unknown) => {
    // What goes back later has come through the app all the same.
    const known = moved.filter(
      (entry) => entry.carOrderNo === carOrderNo && entry.isPrice && entry.feeTyp === feeTyp && !entry.isBack,
    )
    return Math.max(0, sumOf([Number(price), ...known.map(({ feeAmt }) => -feeAmt)]))
  }
  const both = {
    compId,
    catalogId: 'CAR_FEE',
    carOrderNo,
    feeAttribute: traderId,
    remarks: '线下',
    isPrice: true,
  } as const
  const sale = saleOf(order)
  const isBought = reached(order, at.toSell) && (!isConsigned(order) || sale)
  const isPaidOutside = isBought && enterTime && !paidInApp(order).length && !isCancelled(order)
  const spent = isPaidOutside ? restOf('PAY', priceOf(order, 'purcPrice')) : 0
  const earned = sale ? restOf('INCOME', sale.price) : 0
  const entries: Entry[] = [
    {
      ...both,
      id: `CG${carOrderNo.slice(2)}`,
      feeTyp: 'PAY',
      feeNm: '购车付款',
      feeAmt: spent,
      dealTime: enterTime!,
      applyId: purcPersonId,
    },
    {
      ...both,
      id: `XS${carOrderNo.slice(2)}`,
      feeTyp: 'INCOME',
      feeNm: '售车收款',
      feeAmt: earned,
      dealTime: sale?.time ?? '',
    },
  ]
  return entries.filter(({ feeAmt }) => feeAmt)
}

/** All money of a company that uses the standard edition. */
export function standardMoney(company: OfCompany): Entry[] {
  const moved = [...collected(company), ...paid(company)]
  return [...moved, ...allOwn(orders, company).flatMap((order) => entered(order, moved))]
}

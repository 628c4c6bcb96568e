/*
 * Takes applications to pay for a group purchase and offers what the purchase owes as payables. An
 * application is checked against what its cars still lack, split into one share per car and sent
 * for approval. Those shares are what moneyOfCar later reads as paid or in payment, so they tie
 * one payment to many orders. Each payable carries a callback that books a payment's shares on the
 * orders and lets the purchase move on.
 */
import type { GroupPurchasePayApplication, PayScene } from '@/api/groupPurchase'
import { listedAs } from '@/dict/payment'
import { goOn } from '../cars/moves'
import { cardOfSeveral } from '../cars/shown'
import { sumOf } from '../core/amounts'
import { refuse } from '../core/answer'
import { newestFirst } from '../core/lists'
import { only } from '../core/records'
import type { Caller } from '../core/sessions'
import { payees } from '../fees/payees'
import type { Payable } from '../payments/payables'
import type { Payment } from '../payments/payment'
import {
  payments,
  paymentsFor,
  type PurchasePayment,
  refusedPayment,
  sendForApproval,
  sumOfPayments,
} from '../payments/purchasePayments'
import { goOnPaying } from './life'
import { leftOf, moneyOfCar, payableNumber, scenes, spread, totalOwed } from './money'
import { allOrdersOf, type GroupPurchase, groupPurchaseOf, groupPurchases, ordersOf } from './store'

/**
 * Rebuilds both payment order numbers and compares them, so a number that belongs to another
 * purchase is refused too.
 */
const sceneOf = (purchase: GroupPurchase, payMainOrdNo?: string) =>
  scenes.find((scene) => payableNumber(purchase, scene) === payMainOrdNo) ?? refuse('付款单不存在')

/** The cars that an application is for. */
const chosenCars = (
  purchase: GroupPurchase,
  { carPayMode, payOrdList = [] }: Pick<GroupPurchasePayApplication, 'carPayMode' | 'payOrdList'>,
) => ordersOf(purchase).filter(({ carOrderNo }) => carPayMode === 'ALL_CAR' || payOrdList.includes(carOrderNo))

/**
 * submit moves payees from the form's key to the purchase number; until then this finds none of
 * them.
 */
const payeesOf = ({ carCtrlOrdNo }: GroupPurchase) =>
  payees.filter(({ type, bizNo }) => type === 'CTRL_PURC' && bizNo === carCtrlOrdNo)

/** Applies for a payment, which is shared out over its cars. */
export function applyForPayment(form: GroupPurchasePayApplication, caller: Caller) {
  const purchase = groupPurchaseOf(form.carCtrlOrdNo, caller)
  // The price of a car may have risen since all was paid.
  if (!['PURC_PAY', 'PURC_COMPLETE'].includes(purchase.carCtrlSts)) refuse('集采单当前状态不支持该操作')
  // Only looked up here. It is deleted after the last check, so an application that is turned down
  // leaves the refused one in place to be tried again.
  const before = form.ordTaskId && refusedPayment(form.ordTaskId, purchase.carCtrlOrdNo)
  const scene = sceneOf(purchase, form.payMainOrdNo)
  const cars = chosenCars(purchase, form)
  if (!cars.length) refuse('请选择车辆')
  const { id: recId, recName } = payeesOf(purchase).find(({ id }) => id === form.recId) ?? refuse('请选择收款人')
  const payAmount = Number(form.payAmt)
  // Written as a negation so that NaN, from an amount that is missing or no number, is refused as
  // well.
  if (!(payAmount > 0)) refuse('请输入付款金额')
  // What is left already excludes amounts applied for or being paid, so two open applications
  // can't claim the same money. It also keeps the total that spread divides by above zero.
  if (payAmount > leftOf(purchase, cars, scene)) refuse('申请金额超过未付款金额')
  if (before) payments.delete(before.ordNo)

  const lefts = cars.map((order) => [order.carOrderNo, moneyOfCar(purchase, order, scene).left])
  // Rounding runs on the cumulative sum, so no cent is lost: 100 over three cars that lack 100
  // each gives 33.33, 33.34 and 33.33.
  const shares = spread(payAmount, Object.fromEntries(lefts))
  // A car that has nothing left gets a share of 0. It stays in the shares but counts neither for
  // the picture nor the number of cars on the card.
  const paidFor = cars.filter(({ carOrderNo }) => shares[carOrderNo])
  const payment = {
    ...only(form, 'payMainOrdNo', 'carPayMode', 'payOrdList', 'paymentType', 'payApplyRemarks'),
    carOrderNo: purchase.carCtrlOrdNo,
    shares,
    recId,
    receNm: recName,
    payAmount,
  }
  const card = { carOrderNo: purchase.carCtrlOrdNo, ...cardOfSeveral(paidFor[0]!, paidFor.length) }
  return sendForApproval(payment, form.kvrsFileDtoList, card, caller)
}

/** A refused application with all that its form needs to send it again. */
export function reopened(
  { payMainOrdNo, carPayMode = 'ALL_CAR', payOrdList }: PurchasePayment,
  purchase: GroupPurchase,
) {
  // The sum is worked out afresh: a refused amount counts neither as paid nor as in payment, so it
  // is available again.
  const cars = chosenCars(purchase, { carPayMode, payOrdList })
  return {
    carCtrlOrdNo: purchase.carCtrlOrdNo,
    payMainOrdNo,
    carPayMode,
    payOrdList,
    payCarNum: `共${cars.length}台`,
    toPaySumPrice: leftOf(purchase, cars, sceneOf(purchase, payMainOrdNo)),
  }
}

/** What has been paid counts for its cars, and for the purchase as a whole. */
function count(purchase: GroupPurchase, scene: PayScene, { shares = {} }: PurchasePayment) {
  // Only the car price goes into paidAmt. What was paid of the service fee is read from the shares
  // whenever it is needed.
  if (scene === '02')
    for (const order of allOrdersOf(purchase)) {
      order.paidAmt = sumOf([order.paidAmt, shares[order.carOrderNo] ?? 0])
      goOn(order)
    }
  // Needed for both scenes, since the service fee may be the last thing that kept the purchase
  // from being complete.
  goOnPaying(purchase)
}

/** Whether a purchase is to be paid for. A cancellation that isn't approved yet changes nothing about it. */
const isPayable = ({ carCtrlSts, cancellation }: GroupPurchase) =>
  ['PURC_PAY', 'PURC_COMPLETE'].includes(carCtrlSts === 'PURC_C_AUDIT' ? cancellation!.stateBefore : carCtrlSts)

/** What is to be paid for purchases whose contract has been signed, and what has been paid for any other. */
export const payablesOfPurchases = (): Omit<Payable, 'paySts' | 'unpaidAmount' | 'spentAmount'>[] =>
  [...groupPurchases.values()].flatMap((purchase) =>
    scenes.flatMap((scene) => {
      const ordNo = payableNumber(purchase, scene)
      const totalPayAmount = totalOwed(purchase, scene)
      const paidAmount = sumOfPayments(ordNo, listedAs.paid)
      // A cancelled order owes just what was paid for it. A purchase given up after 50000 was paid
      // therefore stays listed with 50000, and one without payments disappears.
      if (!totalPayAmount || !(isPayable(purchase) || paidAmount)) return []
      const listed = paymentsFor(ordNo).filter(({ paySts }) => paySts)
      return {
        ordNo,
        compId: purchase.compId,
        jrnType: '00',
        bizScene: '02',
        feeType: 'DAILY_EXPENSES',
        purpose: { '02': '集采车款', BPSP: '集采服务费' }[scene],
        payChannelNo: purchase.carCtrlOrdNo,
        feeAttribute: purchase.form.traderId,
        feeAttributeName: purchase.form.traderName,
        orderTime: purchase.createTime,
        totalPayAmount,
        paidAmount,
        children: newestFirst(listed, 'createDate'),
        // count adds to paidAmt without checking for an earlier run, so this must be called once
        // per payment.
        done: (payment: Payment) => count(purchase, scene, payment as PurchasePayment),
      }
    }),
  )

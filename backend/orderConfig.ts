/*
 * Tells the app which actions to offer on an order, as a set of flags worked out afresh for each
 * question. Most depend on two things: whether the caller may buy or sell for this order, and how
 * far the order has come. The flags are computed from the order and stored nowhere, so they follow
 * its state without upkeep.
 */
import { compConfigDetailQuery, getMercConfig } from '@/api/orderConfig'
import { at } from '@/dict/orderStatus'
import { canBeResigned, resigningOf } from './agreements/resignings'
import { takenFor } from './cars/exchanges'
import { takesPartners } from './cars/joining'
import { paidToSeller } from './cars/owed'
import { mayBuyFor } from './cars/purchasing'
import { maySellFor } from './cars/sales'
import { shown } from './cars/shown'
import type { Order } from './cars/record'
import { isConsigned, isOver, reached } from './cars/status'
import { orderOf } from './cars/store'
import { answer } from './core/answer'
import { returnedOf } from './payments/payBacks'
import { payableNumberOf } from './payments/purchasePayments'

/** Its seller gets money, or has had some before the purchase was cancelled. */
const isPaidFor = (order: Order) =>
  reached(order, isConsigned(order) ? at.consignmentSettling : at.paying) ||
  paidToSeller(order) > 0 ||
  returnedOf(payableNumberOf(order)) > 0

/** The car given in exchange hasn't been bought and paid for yet. */
function isExchangeOpen(order: Order) {
  const taken = takenFor(order)
  // Without a car in exchange the answer is false, so an order that never had one asks for no
  // reminder.
  return taken !== undefined && !reached(taken, at.toSell)
}

answer(getMercConfig, ({ carOrderNo }, caller) => {
  const order = orderOf(carOrderNo, caller)
  const { user } = caller
  // Buying and selling are judged separately, so one caller may hold both rights, one or neither.
  const buys = mayBuyFor(order, caller)
  const sells = maySellFor(order, caller)
  // Some flags join several conditions. A manager may sell without a marked price; for others
  // networkPrice must be set, and 0 counts as not set. The one-click completion tests the selling
  // status before it reads the sale, since an order may have no sale earlier. Rechecking is open
  // to the buyer's side and also to the person assigned to it, whereas assigning that person is
  // left to the buyer's side; both end when the order is over.
  return {
    purcPersonFlg: buys,
    sellPersonFlg: sells,
    compPayFlg: !order.carCtrlOrdNo && isPaidFor(order),
    signSellDepositFlg: true,
    sellFeeFlg: true,
    allowSellTransModeEditFlag: true,
    allowNoMarkPriceSellFlag: user.manager || Boolean(order.networkPrice),
    fastSellFlg: true,
    updTraderFlag: buys,
    tempCopartnerFlag: buys && takesPartners(order),
    delegateContractReplSignFlg: buys && (canBeResigned(order) || Boolean(resigningOf(order))),
    replaceSettleRemindFlag: sells && order.ordSts === at.done && isExchangeOpen(order),
    allowOneClickPaymentCompletionFlag:
      sells && order.ordSts === at.selling && !order.sale!.carBatchSellNo && shown(order).collectedAmt > 0,
    mercTransToSellCarFlag: 'Y',
    triggerRecheckFlag: !isOver(order) && (buys || order.recheckPersonId === user.id),
    assignRecheckerFlag: !isOver(order) && buys,
    transferAllowOperNodeFlag: reached(order, at.selling),
    offlineDetectionFlag: true,
  }
})

answer(compConfigDetailQuery, () => ({ allowApplyPreOrderDirect: 'Y' }))

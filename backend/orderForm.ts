/*
 * Answers what the forms for buying and selling a car ask: changing a purchase, previewing its
 * contract, checking for a car sold before or a blacklisted payee, and linking two cars in an
 * exchange. The two sides of an exchange come from different places, the order's own exchange
 * record and what tradeInOf finds, and qryReplaceCarInfo merges them. The list of cars to link
 * leaves out those already tied to another order.
 */
import {
  AdvPreviewPurch,
  applyUpdate,
  carReplaceList,
  isBlackAccQur,
  qryReplaceCarInfo,
  qryRepurchaseCar,
  type ReplacementCar,
  type ReplacementQuery,
} from '@/api/orderForm'
import { at } from '@/dict/orderStatus'
import { canBeSoldFor, takenFor } from './cars/exchanges'
import { resubmitPurchase } from './cars/purchasing'
import type { Order } from './cars/record'
import { tradeInOf } from './cars/sales'
import { carsOf, type ShownOrder } from './cars/shown'
import { reached } from './cars/status'
import { orderOf, orders } from './cars/store'
import { answer, refuse } from './core/answer'
import { wholeLink } from './core/links'
import { holds, newestFirst, pageOf } from './core/lists'
import { allOwn, newNumber } from './core/records'
import type { Caller } from './core/sessions'
import { contractAddress } from './documents/contracts'
import { isBlacklisted, payeesOf } from './payments/payees'

/** Partners are agreed on with the purchase and stay as they are when it changes. */
answer(applyUpdate, (form, caller) => {
  if (orderOf(form.carOrderNo, caller).isInPurchase) refuse('该车辆属于集采单，请在集采单中修改')
  // The flag stands after the spread form, so N wins over whatever the form sent.
  resubmitPurchase({ ...form, carPartnerInfoUptFlg: 'N' }, caller, 'changePurchase')
})

answer(AdvPreviewPurch, ({ templateCode }) => {
  if (!templateCode) refuse('请选择电子合同')
  return { eqbFileDownloadUrl: wholeLink(contractAddress(newNumber('YL'))) }
})

answer(qryRepurchaseCar, ({ vinNo }, caller) => {
  // A car counts as bought back only if an order among the caller's own with the same vinNo is
  // done. One that is still in stock does not count.
  const isSold = allOwn(orders, caller).some((order) => order.vinNo === vinNo && order.ordSts === at.done)
  return { buyBackCarFlg: isSold ? 'Y' : 'N' }
})

answer(isBlackAccQur, ({ recInfo }, caller) => {
  // One key can lead to several payees, so they are flattened into one list, and the first
  // blacklisted one gives its name to the answer.
  const payees = recInfo.flatMap((key) => payeesOf(key, caller))
  const recName = payees.find(isBlacklisted)?.sellerRecName
  return { blackFlag: recName ? 'Y' : 'N', recName }
})

/** The car for which this one was taken, as its purchase form shows it. */
function exchangedFor(order: Order, caller: Caller): ReplacementCar {
  const { exchange } = order
  // An exchange that was named from elsewhere than the purchase is answered as if there were none.
  if (exchange?.namedBy !== 'purchase') return { carPurcReplaceFlg: 'N' }
  const { soldOrderNo: replaceCarOrderNo, agreed: replaceCarPurcDdtAmt } = exchange
  const { vinNo, carNo, carBrand, sale } = orderOf(replaceCarOrderNo, caller)
  return {
    carPurcReplaceFlg: 'Y',
    purcReplaceVinNo: vinNo,
    purcReplaceCarNo: carNo,
    purcReplaceCarBrand: carBrand,
    purcReplaceCarOrderNo: replaceCarOrderNo,
    replaceCarPurcDdtAmt,
    replaceCarSellAmt: sale?.buyerPrice,
  }
}

/** The car that was taken for this one, as its sale form shows it. */
function tradedIn(order: Order): ReplacementCar {
  // The empty object lets a missing trade-in pass through as a missing car, which the next line
  // answers with N.
  const { car, isFixed, deduction } = tradeInOf(order) ?? {}
  if (!car) return { carSellReplaceFlg: 'N', sellReplaceAllowUptFlg: 'Y' }
  return {
    carSellReplaceFlg: 'Y',
    sellReplaceAllowUptFlg: isFixed ? 'N' : 'Y',
    sellReplaceVinNo: car.vinNo,
    sellReplaceCarBrand: car.carBrand,
    sellReplaceCarOrderNo: car.carOrderNo,
    sellReplacePurcPrice: car.purcPrice,
    replaceCarSellDdtAmt: Number(deduction || 0),
  }
}

answer(qryReplaceCarInfo, ({ carOrderNo }, caller) => {
  const order = orderOf(carOrderNo, caller)
  // The two parts share no field names, so neither overwrites the other.
  return { ...exchangedFor(order, caller), ...tradedIn(order) }
})

/** A purchase is linked with a sale and the other way round. A car that was only entered may become either. */
const linkable: Record<ReplacementQuery['replaceCarListCategory'], (car: ShownOrder) => boolean> = {
  PURC_REPLACR: canBeSoldFor,
  // The car must have been entered but not yet have reached the approval of its sale, and cars of
  // a group purchase are left out.
  SELL_REPLACE: (car) => reached(car, at.entered) && !reached(car, at.saleInApproval) && !car.isInPurchase,
}

/** Whether a car is part of an exchange already, but for one with this order. */
function isExchanged({ carOrderNo }: ShownOrder, other?: string) {
  const car = orders.get(carOrderNo)!
  // If A is already exchanged with B, the list made for A still offers B, since B's only partner
  // is A itself. For a third order B counts as exchanged, and without a given order any partner is
  // enough.
  return [car.exchange?.soldOrderNo, takenFor(car)?.carOrderNo].some((partner) => partner && partner !== other)
}

answer(carReplaceList, ({ carBrand, carOrderNo, replaceCarListCategory, ...page }, { company }) => {
  // The price shown as sellAmt depends on the category: what the car was bought for under
  // SELL_REPLACE, otherwise what its buyer pays.
  const found = carsOf(company.id)
    .filter((car) => car.carOrderNo !== carOrderNo && linkable[replaceCarListCategory](car))
    .filter((car) => car.sellTyp !== 'BATCH' && !isExchanged(car, carOrderNo))
    .filter((car) => holds(carBrand, car.carBrand, car.vinNo))
    .map((car) => ({ ...car, sellAmt: replaceCarListCategory === 'SELL_REPLACE' ? car.purcPrice : car.buyerPrice }))
  return pageOf(newestFirst(found, 'ordCrtTm'), page)
})

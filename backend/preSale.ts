/*
 * Answers the calls for pre-sales and for the money collected on them. Handlers first look the
 * record up for the caller, then check its state and only then change it, so a refusal leaves the
 * pre-sale as it was. Longer steps such as making, cancelling or selling are handed to functions
 * of their own. Collections live inside their pre-sale and are found by their own ordNo.
 */
import {
  addPreSell,
  carBookMarkFinish,
  carBookRecInfoAdd,
  carBookRecInfoUpt,
  deteleBookRecDetail,
  editStatus,
  markBookRecReceived,
  preCancelBookOrder,
  preSellApply,
  preSellChange,
  preSellDetail,
  preSellList,
  preSellUpdate,
  qryBookRecInfoDetail,
  qryCarBookSeller,
  sellContAdvPreview,
} from '@/api/preSale'
import { checkTradeIn, previewOf } from './cars/sales'
import { confirmLookedAt } from './collections/taking'
import { answer, refuse } from './core/answer'
import { holds, isChosen, isInDays, newestFirst, pageOf } from './core/lists'
import { allOwn } from './core/records'
import { now } from './core/time'
import { makePreSale, updatePreSale } from './preSales/changes'
import { applyForCancellation } from './preSales/cancelling'
import { release } from './preSales/cars'
import { changeCar } from './preSales/changingCar'
import { changeCollection, checkConfirmed, collectionAt, collectionOf, newCollection } from './preSales/collections'
import { sellConsigned, soldOrderOf } from './preSales/selling'
import { collectionDetail, shownPreSale } from './preSales/shown'
import { checkBooked, statusOf } from './preSales/state'
import { preSaleOf, preSales } from './preSales/store'

answer(preSellList, (filter, caller) => {
  const { phoneAndVin, carBookOrdStsList, presaleUsrId, sellerUsrId, createTimeStart, createTimeEnd } = filter
  const found = allOwn(preSales, caller).filter(
    (preSale) =>
      holds(phoneAndVin, preSale.phone, preSale.carBrandModel, preSale.vinNo, preSale.name) &&
      isChosen(carBookOrdStsList, statusOf(preSale)) &&
      isChosen(presaleUsrId, preSale.bookSellerUserId) &&
      isChosen(sellerUsrId, preSale.sellerUserId) &&
      isInDays(preSale.createTime, createTimeStart, createTimeEnd),
  )
  const { content, totalElements } = pageOf(newestFirst(found, 'createTime'), filter)
  // Records are prepared for showing after paging, so this work is done for one page and not for
  // everything found.
  return { content: content.map((preSale) => shownPreSale(preSale, caller)), totalElements }
})

answer(preSellDetail, ({ carBookOrdNo }, caller) => shownPreSale(preSaleOf(carBookOrdNo, caller), caller))
answer(addPreSell, makePreSale)
answer(preSellUpdate, updatePreSale)
answer(preSellChange, changeCar)
answer(preCancelBookOrder, applyForCancellation)

answer(carBookMarkFinish, ({ carBookOrdNo }, caller) => {
  const preSale = preSaleOf(carBookOrdNo, caller)
  checkBooked(preSale)
  // A car that has an order of its own must be sold through that order. Finishing by hand is left
  // for cars without one.
  if (shownPreSale(preSale, caller).hasOrdFlag === 'Y') refuse('该车辆已有订单，请从订单售车')
  // The car is freed as well, or it would go on carrying a finished pre-sale.
  release(preSale)
  preSale.status = 'COMPLETED'
})

answer(qryCarBookSeller, ({ carBookOrdNo }, caller) => {
  const { bookSellerNm, bookSellerUserId } = preSaleOf(carBookOrdNo, caller)
  return { bookSellerNm, bookSellerUserId, preSellCreateBySelf: bookSellerUserId === caller.user.id }
})

answer(carBookRecInfoAdd, ({ carBookOrdNo, ...form }, caller) => {
  const preSale = preSaleOf(carBookOrdNo, caller)
  checkBooked(preSale)
  // The form is checked while the collection is built, so a bad amount or payee adds nothing to
  // the list.
  const money = newCollection(form, caller)
  preSale.recInfoRspVoList.push(money)
  return { ordNo: money.ordNo }
})
answer(carBookRecInfoUpt, changeCollection)

answer(qryBookRecInfoDetail, ({ ordNo }, caller) => {
  const { preSale, money } = collectionOf(ordNo, caller)
  // This comes before the detail is built, so that whatever it changes in the collection shows in
  // the same answer.
  confirmLookedAt(money.cnlOrdNo, caller)
  return collectionDetail(preSale, money)
})

answer(markBookRecReceived, ({ ordNo }, caller) => {
  const { money } = collectionAt('PART_REC_SUCC', ordNo, caller)
  checkConfirmed(money)
  // The amount asked for is lowered to what came in: with 3000 of 5000 received, recAmount becomes
  // 3000 and nothing is left open.
  Object.assign(money, { recAmount: money.netRecAmount, status: 'REC_DONE' })
})

answer(deteleBookRecDetail, ({ ordNo }, caller) => {
  const { preSale, money } = collectionAt('TO_REC', ordNo, caller)
  checkConfirmed(money)
  // The entry is left out by identity, after both checks have passed.
  preSale.recInfoRspVoList = preSale.recInfoRspVoList.filter((other) => other !== money)
})

/** What was collected is given up first, and then given back. */
answer(editStatus, ({ ordNo, status }, caller) => {
  // REFUNDED is accepted only from CANCEL, and other statuses only from REC_DONE, so a refund
  // can't skip the first step.
  const { preSale, money } = collectionAt(status === 'REFUNDED' ? 'CANCEL' : 'REC_DONE', ordNo, caller)
  money.status = status
  if (status !== 'REFUNDED') return
  // The new values are worked out before they are assigned, so refundAmt gets the old net amount:
  // 5000 becomes a refund of 5000 and a net of 0.
  Object.assign(money, { refundAmt: money.netRecAmount, refundTime: now(), netRecAmount: 0 })
  const isEmpty = preSale.recInfoRspVoList.every(({ netRecAmount }) => !netRecAmount)
  // The pre-sale itself counts as refunded only if it was cancelled and no collection holds money
  // any more. A single refund on a running pre-sale leaves its status alone.
  if (preSale.status === 'CANCELED' && isEmpty) preSale.status = 'REFUNDED'
})

answer(preSellApply, sellConsigned)

answer(sellContAdvPreview, (form, caller) => {
  // The order is needed just for the trade-in check. The preview is drawn from the form.
  checkTradeIn(soldOrderOf(form, caller), form, caller)
  return previewOf(form)
})

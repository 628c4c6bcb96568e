/*
 * Takes a purchase from its form to approval, signing and cancellation. loanApply and applyAgain
 * send a form in, orderApproval ties the outcome of the approval to the order's moves, and
 * carDetailQuery gives the form back for editing. The handlers find the order for the caller and
 * check what is special to purchases; the status changes happen in the cars modules.
 */
import { applyAgain, buyContractPaper, carDetailQuery, loanApply, purchaseCancel } from '@/api/purchase'
import { approvals } from '@/dict/approval'
import { contractFor } from '@/dict/contractTypes'
import { at } from '@/dict/orderStatus'
import { unsettledPurchase } from './agreements/consignment'
import { formOf } from './cars/applications'
import { orderApproval } from './cars/approval'
import { cancel } from './cars/cancel'
import { signOnPaper } from './cars/contracts'
import { isSigned } from './cars/moves'
import { resubmitPurchase, submission, submitPurchase } from './cars/purchasing'
import { isBought } from './cars/shown'
import { carInStock, entered, newOrder, orderOf } from './cars/store'
import { answer, refuse } from './core/answer'
import { without } from './core/records'
import { prePurchases } from './sample/prePurchases'

// Names the moves for a passed and a returned approval; a returned purchase can then come back
// through applyAgain.
orderApproval({
  code: approvals.purchase,
  passed: 'approvePurchase',
  returned: 'returnPurchase',
  statuses: [at.purchaseInApproval, at.purchaseReturned, at.purchaseSigning],
  submission,
})

answer(purchaseCancel, ({ carOrderNo, cancelReason }, caller) => {
  const order = orderOf(carOrderNo, caller)
  // Checked before cancel is called, so a car of a collective purchase stays untouched.
  if (order.isInPurchase) refuse('该车辆属于集采单，请在集采单中取消')
  return cancel(order, 'purcCancelStatus', caller, cancelReason)
})

answer(buyContractPaper, ({ carOrderNo, kvrsFileDtoList }, caller) =>
  signOnPaper(orderOf(carOrderNo, caller), contractFor.purchase, kvrsFileDtoList),
)

/** A car that was entered before becomes a purchase; any other gets an order. */
answer(loanApply, (form, caller) => {
  // An entered order is reused with its number. Only without one does isBought decide: a VIN that
  // is already bought is refused, an unknown one gets a new order.
  const order = entered(form.vinNo, caller)
  if (!order && isBought(form.vinNo, caller)) refuse('该车辆已有采购订单')
  return submitPurchase(order ?? newOrder(caller), form, caller, 'applyPurchase')
})

answer(applyAgain, (form, caller) => resubmitPurchase(form, caller, 'reapplyPurchase'))

/**
 * Taken out of the answer; the two file lists go back as carFiles and purcOfflineContractFileRspVo
 * instead.
 */
const onlySent = ['kvrsFileDtoList', 'purcOfflineContractFileDtoList', 'recInfo', 'resignPurcContractFlg', 'draftId']

answer(carDetailQuery, ({ carId }, caller) => {
  const order = carInStock({ carId }, caller)
  const form = formOf(order)
  /** who has been named already, before there is a purchase */
  const named = form.signSaleVo ? undefined : prePurchases.find(({ carOrderNo }) => carOrderNo === order.carOrderNo)
  // Later fields win: a seller in the form replaces the one named before, and unsettledPurchase
  // has the last word. An entered car with price 0 gets an empty price, while a real purchase
  // keeps its 0.
  return {
    signSaleVo: named?.signSaleVo,
    ...without(form, ...onlySent),
    // Nobody has named a price for a car that is merely entered.
    purcPrice: order.ordSts === at.entered ? form.purcPrice || '' : form.purcPrice,
    carFiles: [...order.ordCarFiles, ...(named?.saleFileRespVoList ?? [])],
    purcOfflineContractFileRspVo: order.contractOfflineFiles?.filter(({ fileType }) => fileType === '113') ?? [],
    purcContractSignFlg: order.purcSignMethod !== 'OFFLINE' && isSigned(order, contractFor.purchase) ? 'Y' : 'N',
    ...unsettledPurchase(order),
  }
})

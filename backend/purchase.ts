import { applyAgain, buyContractPaper, carDetailQuery, loanApply, purchaseCancel } from '@/api/purchase'
import { formOf, resubmitPurchase, submitPurchase } from './cars/applications'
import { orderApproval } from './cars/approval'
import { cancel } from './cars/cancel'
import { signOnPaper } from './cars/contracts'
import { isSigned } from './cars/moves'
import { shown } from './cars/shown'
import { carInStock, entered, newOrder, orderOf, orders } from './cars/store'
import { answer, refuse } from './core/answer'
import { allOwn, without } from './core/records'
import type { Caller } from './core/sessions'
import { prePurchases } from './sample/prePurchases'

orderApproval({
  code: '70',
  passed: 'approvePurchase',
  returned: 'returnPurchase',
  statuses: ['041', '042', '061'],
})

answer(purchaseCancel, ({ carOrderNo, cancelReason }, caller) =>
  cancel(orderOf(carOrderNo, caller), 'purcCancelStatus', caller, cancelReason),
)

answer(buyContractPaper, ({ carOrderNo, kvrsFileDtoList }, caller) =>
  signOnPaper(orderOf(carOrderNo, caller), '03', kvrsFileDtoList),
)

/** A car that is still the company's own, or about to be, can't be bought once more. */
const isBought = (vinNo: string, caller: Caller) =>
  allOwn(orders, caller).some((order) => order.vinNo === vinNo && !['SOLD', 'ABANDON'].includes(shown(order).carStatus))

/** A car that was entered before becomes a purchase; any other gets an order. */
answer(loanApply, (form, caller) => {
  const order = entered(form.vinNo, caller)
  if (!order && isBought(form.vinNo, caller)) refuse('该车辆已有采购订单')
  return submitPurchase(order ?? newOrder(caller), form, caller, 'applyPurchase')
})

answer(applyAgain, (form, caller) => resubmitPurchase(form, caller, 'reapplyPurchase'))

const onlySent = ['kvrsFileDtoList', 'purcOfflineContractFileDtoList', 'recInfo', 'resignPurcContractFlg', 'draftId']

answer(carDetailQuery, ({ carId }, caller) => {
  const order = carInStock({ carId }, caller)
  const form = formOf(order)
  /** who has been named already, before there is a purchase */
  const named = form.signSaleVo ? undefined : prePurchases.find(({ carOrderNo }) => carOrderNo === order.carOrderNo)
  return {
    signSaleVo: named?.signSaleVo,
    ...without(form, ...onlySent),
    carFiles: [...order.ordCarFiles, ...(named?.saleFileRespVoList ?? [])],
    purcOfflineContractFileRspVo: order.contractOfflineFiles?.filter(({ fileType }) => fileType === '113') ?? [],
    purcContractSignFlg: order.purcSignMethod !== 'OFFLINE' && isSigned(order, '03') ? 'Y' : 'N',
  }
})

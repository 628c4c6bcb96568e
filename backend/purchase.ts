import type { OrderKey } from '@/api/order'
import { applyAgain, buyContractPaper, carDetailQuery, loanApply, purchaseCancel } from '@/api/purchase'
import { type Application, formOf, submitPurchase } from './cars/applications'
import { orderApproval } from './cars/approval'
import { cancel } from './cars/cancel'
import { signOnPaper } from './cars/contracts'
import { isSigned, type Move } from './cars/moves'
import type { Order } from './cars/record'
import { shown } from './cars/shown'
import { carInStock, orderOf, orders } from './cars/store'
import { answer, refuse } from './core/answer'
import { without } from './core/records'
import type { Context } from './core/sessions'
import { mayBuyFor } from './orderConfig'
import { movePayees } from './payee'
import { entered, newOrder } from './quickEnter'
import { prePurchases } from './sample/prePurchases'

orderApproval({
  code: '70',
  passed: 'approvePurchase',
  returned: 'returnPurchase',
  statuses: ['041', '042', '061'],
})

answer(purchaseCancel, ({ carOrderNo, cancelReason }, context) =>
  cancel(orderOf(carOrderNo, context), 'purcCancelStatus', context, cancelReason),
)

answer(buyContractPaper, ({ carOrderNo, kvrsFileDtoList }, context) =>
  signOnPaper(orderOf(carOrderNo, context), '03', kvrsFileDtoList),
)

/** A car that is still the company's own, or about to be, can't be bought once more. */
const isBought = (vinNo: string, { company }: Context) =>
  orders.find(
    (order) =>
      order.compId === company.id && order.vinNo === vinNo && !['SOLD', 'ABANDON'].includes(shown(order).carStatus),
  )

/** Sends a purchase with those who are paid for it. */
function submit(order: Order, form: Application, context: Context, as: Move) {
  const key = submitPurchase(order, form, context, as)
  movePayees(form.recInfo, key.carOrderNo, context)
  return key
}

/** Sends the purchase of an order once more, which only who buys the car may. */
export function resubmit(form: Application & OrderKey, context: Context, as: Move) {
  const order = orderOf(form.carOrderNo, context)
  if (!mayBuyFor(order, context)) refuse('只有采购员可以修改采购信息')
  return submit(order, form, context, as)
}

/** A car that was entered before becomes a purchase; any other gets an order. */
answer(loanApply, (form, context) => {
  const order = entered(form.vinNo, context)
  if (!order && isBought(form.vinNo, context)) refuse('该车辆已有采购订单')
  return submit(order ?? newOrder(context), form, context, 'applyPurchase')
})

answer(applyAgain, (form, context) => resubmit(form, context, 'reapplyPurchase'))

const onlySent = ['kvrsFileDtoList', 'purcOfflineContractFileDtoList', 'recInfo', 'resignPurcContractFlg', 'draftId']

answer(carDetailQuery, ({ carId }, context) => {
  const order = carInStock({ carId }, context)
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

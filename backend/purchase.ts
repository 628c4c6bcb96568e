import { applyAgain, buyContractPaper, carDetailQuery, loanApply, purchaseCancel } from '@/api/purchase'
import { formOf, submitPurchase } from './cars/applications'
import { orderApproval } from './cars/approval'
import { cancel } from './cars/cancel'
import { signOnPaper } from './cars/contracts'
import { isSigned } from './cars/moves'
import { shown } from './cars/shown'
import { orderOf, orders } from './cars/store'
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

/** A car that was entered before becomes a purchase; any other gets an order. */
answer(loanApply, (form, context) => {
  const order = entered(form.vinNo, context)
  if (!order && isBought(form.vinNo, context)) refuse('该车辆已有采购订单')
  const { carOrderNo } = submitPurchase(order ?? newOrder(context), form, context, 'applyPurchase')
  movePayees(form.recInfo, carOrderNo, context)
  return { carOrderNo }
})

answer(applyAgain, (form, context) => {
  const order = orderOf(form.carOrderNo, context)
  if (!mayBuyFor(order, context)) refuse('只有采购员可以修改采购信息')
  const { carOrderNo } = submitPurchase(order, form, context, 'reapplyPurchase')
  movePayees(form.recInfo, carOrderNo, context)
  return { carOrderNo }
})

const onlySent = ['kvrsFileDtoList', 'purcOfflineContractFileDtoList', 'recInfo', 'resignPurcContractFlg', 'draftId']

answer(carDetailQuery, ({ carId }, { company }) => {
  const order = orders.find((car) => car.carId === carId && car.compId === company.id) ?? refuse('车辆不存在')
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

import { getMercConfig } from '@/api/orderConfig'
import type { Order } from './cars/record'
import { shown } from './cars/shown'
import { isConsigned, reached } from './cars/status'
import { orderOf } from './cars/store'
import { answer } from './core/answer'
import type { Caller } from './core/sessions'

/** The manager may do for everybody what only who bought or sold the car may do. */
export const mayBuyFor = ({ purcPersonId }: Order, { user }: Caller) => user.manager || purcPersonId === user.id

answer(getMercConfig, ({ carOrderNo }, context) => {
  const order = orderOf(carOrderNo, context)
  const { user } = context
  const buys = mayBuyFor(order, context)
  const sells = user.manager || order.sale?.sellPersonId === user.id
  const isOnPaper = order.purcSignMethod === 'OFFLINE'
  return {
    purcPersonFlg: buys,
    sellPersonFlg: sells,
    compPayFlg: reached(order, isConsigned(order) ? '101' : '07'),
    signSellDepositFlg: true,
    sellFeeFlg: true,
    allowSellTransModeEditFlag: true,
    allowNoMarkPriceSellFlag: user.manager || Boolean(order.networkPrice),
    fastSellFlg: true,
    updTraderFlag: buys,
    tempCopartnerFlag: buys && reached(order, '07') && !reached(order, '13'),
    delegateContractReplSignFlg: buys && isOnPaper && reached(order, '07'),
    replaceSettleRemindFlag: sells && order.ordSts === '14',
    allowOneClickPaymentCompletionFlag: sells && order.ordSts === '10' && shown(order).collectedAmt > 0,
    mercTransToSellCarFlag: 'Y',
    triggerRecheckFlag: buys || order.recheckPersonId === user.id,
    assignRecheckerFlag: buys,
    transferAllowOperNodeFlag: reached(order, '10'),
  }
})

import { getMercConfig } from '@/api/orderConfig'
import { mayBuyFor } from './cars/applications'
import { shown } from './cars/shown'
import { isConsigned, reached } from './cars/status'
import { orderOf } from './cars/store'
import { answer } from './core/answer'

answer(getMercConfig, ({ carOrderNo }, caller) => {
  const order = orderOf(carOrderNo, caller)
  const { user } = caller
  const buys = mayBuyFor(order, caller)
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

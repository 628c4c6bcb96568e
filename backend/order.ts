import {
  orderDetailInfo,
  ordFeeList,
  ordRemarkParamUpdDetail,
  qryOrdPurcInfo,
  querySimpleCarInfo,
  qurIncExpDetails,
  type RemarkChange,
  sellOrdDetailQuery,
} from '@/api/order'
import { moneyOf } from './cars/money'
import { incomeAndExpenseOf, ofKind, totalOf } from './cars/moneySides'
import { purchaseInfoOf } from './cars/purchaseInfo'
import { shown } from './cars/shown'
import { orderOf } from './cars/store'
import { answer } from './core/answer'
import { pageOf } from './core/lists'
import { flowOf } from './core/workflow'

answer(
  ordRemarkParamUpdDetail,
  ({ instanceId }, caller) => flowOf(instanceId, caller).record as unknown as RemarkChange,
)

answer(sellOrdDetailQuery, ({ carOrderNo }, caller) => ({
  fastSellFlag: orderOf(carOrderNo, caller).sale?.fastSellFlag,
}))

answer(qurIncExpDetails, ({ carOrderNo }, caller) => incomeAndExpenseOf(orderOf(carOrderNo, caller)))

answer(qryOrdPurcInfo, ({ carOrderNo }, caller) => purchaseInfoOf(orderOf(carOrderNo, caller)))

answer(ordFeeList, ({ carOrderNo, ...page }, caller) => {
  const fees = moneyOf(orderOf(carOrderNo, caller)).filter(({ isPrice }) => !isPrice)
  const paid = ofKind(fees, 'paid')
  const received = ofKind(fees, 'received')
  return {
    incomeFeeAmt: totalOf(received),
    payFeeAmt: totalOf(paid),
    incomeFeeListRspVoPage: pageOf(received, page),
    payFeeListRspVoPage: pageOf(paid, page),
  }
})

answer(querySimpleCarInfo, ({ carOrderNo }, caller) => ({
  ...shown(orderOf(carOrderNo, caller)),
  compName: caller.company.name,
}))

answer(orderDetailInfo, (carOrderNo, caller) => ({ ...shown(orderOf(carOrderNo, caller)) }))

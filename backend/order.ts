import { ordRemarkParamUpdDetail, type RemarkChange, sellOrdDetailQuery } from '@/api/order'
import { orderOf } from './cars/store'
import { answer } from './core/answer'
import { flowOf } from './core/workflow'

answer(
  ordRemarkParamUpdDetail,
  ({ instanceId }, context) => flowOf(instanceId, context).record as unknown as RemarkChange,
)

answer(sellOrdDetailQuery, ({ carOrderNo }, context) => ({
  fastSellFlag: orderOf(carOrderNo, context).sale?.fastSellFlag,
}))

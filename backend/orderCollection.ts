import { oneClickReceComplete } from '@/api/orderCollection'
import { goOn } from './cars/moves'
import { orderOf } from './cars/store'
import { answer, refuse } from './core/answer'

answer(oneClickReceComplete, ({ carOrderNo }, context) => {
  const order = orderOf(carOrderNo, context)
  if (order.ordSts !== '10') refuse('订单当前状态不支持该操作')
  order.sale!.totalCarAmt = order.sale!.sellRecTotalAmt
  goOn(order)
})

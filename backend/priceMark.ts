import { priceMarkUptDetail, type PriceMarkChange } from '@/api/priceMark'
import { cardOf } from './cars/shown'
import { stockOf } from './cars/stock'
import { orderOfFlow } from './cars/store'
import { answer } from './core/answer'
import { flowType, submitted } from './core/workflow'
import { priceMarksOf } from './sample/priceMarks'

flowType({
  code: '140',
  sampleRecord: (car) => ({ ...cardOf(car), ...priceMarksOf(car.networkPrice) }),
  effect(flow, result) {
    if (result !== 'S') return
    const order = orderOfFlow(flow)
    const { networkPrice, ...marks } = flow.record as PriceMarkChange
    const { carSourceMarkedPrice, exhibitionPrice, salesBasePrice, wholesalePrice } = marks
    order.networkPrice = String(networkPrice)
    Object.assign(stockOf(order).prices, { carSourceMarkedPrice, exhibitionPrice, salesBasePrice, wholesalePrice })
  },
})

answer(priceMarkUptDetail, ({ flowTaskId }, caller) => submitted<PriceMarkChange>(flowTaskId, caller))

import { priceMarkUptDetail, type PriceMarkChange } from '@/api/priceMark'
import { cardOf } from './cars/shown'
import { orderOfFlow } from './cars/store'
import { answer } from './core/answer'
import { flowType } from './core/workflow'
import { priceMarksOf } from './sample/priceMarks'
import { submitted } from './workflowRecords'

flowType({
  code: '140',
  sampleRecord: (car) => ({ ...cardOf(car), ...priceMarksOf(car.networkPrice) }),
  effect(flow, result) {
    if (result === 'S') orderOfFlow(flow).networkPrice = String((flow.record as PriceMarkChange).networkPrice)
  },
})

answer(priceMarkUptDetail, ({ flowTaskId }, context) => submitted<PriceMarkChange>(flowTaskId, context))

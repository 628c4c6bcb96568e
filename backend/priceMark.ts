import { priceMarkUptDetail, type PriceMarkChange } from '@/api/priceMark'
import { cardOf } from './cars/shown'
import { answer } from './core/answer'
import { flowType } from './core/workflow'
import { priceMarks } from './sample/priceMarks'
import { submitted } from './workflowRecords'

flowType({ code: '140', sampleRecord: (car) => ({ ...cardOf(car), ...priceMarks }) })

answer(priceMarkUptDetail, ({ flowTaskId }, context) => submitted<PriceMarkChange>(flowTaskId, context))

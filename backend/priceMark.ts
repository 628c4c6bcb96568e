import {
  type CarCosts,
  type PriceMarkChange,
  type PriceMarks,
  priceMarkDetail,
  priceMarkUpt,
  priceMarkUptAudit,
  priceMarkUptDetail,
} from '@/api/priceMark'
import type { Order } from './cars/record'
import { cardOf } from './cars/shown'
import { stockOf, track } from './cars/stock'
import { carInStock, orderOfFlow, orders } from './cars/store'
import { answer, refuse } from './core/answer'
import { only } from './core/records'
import { type Caller, callerOf } from './core/sessions'
import { changed } from './core/summary'
import { flowType, runningFlow, startFlow, submitted } from './core/workflow'
import { loweredMarks } from './sample/priceMarks'

const marks = [
  'carSourceMarkedPrice',
  'exhibitionPrice',
  'salesBasePrice',
  'wholesalePrice',
  'priceChangeReason',
  'inventPurcPrice',
  'inventMtFee',
  'inventTaxFee',
  'inventServFee',
] as const

const marksOf = (order: Order) => ({ networkPrice: order.networkPrice, ...only(stockOf(order).prices, ...marks) })

const inWords = (price: unknown) => (price ? `${price}万元` : '未标价')

/** New marks as their approval shows them, with those that hold. */
function changeOf(order: Order, prices: PriceMarks & CarCosts) {
  const before = Object.entries(marksOf(order)).map(([name, price]) => [
    `old${name[0]!.toUpperCase()}${name.slice(1)}`,
    price,
  ])
  return {
    ...cardOf(order),
    taskSummarize: changed('销售标价', inWords(order.networkPrice), inWords(prices.networkPrice)),
    ...Object.fromEntries(before),
    ...only(prices, 'networkPrice', ...marks),
  }
}

function mark(order: Order, prices: Partial<PriceMarkChange>, caller: Caller) {
  const content = changed('销售标价', inWords(order.networkPrice), inWords(prices.networkPrice))
  order.networkPrice = String(prices.networkPrice ?? '')
  Object.assign(stockOf(order).prices, only(prices, ...marks))
  track(order, caller, { funcNm: '价格标记', content })
}

flowType({
  code: '140',
  samples: {
    record({ carOrderNo }) {
      const order = orders.get(carOrderNo)!
      return changeOf(order, loweredMarks(marksOf(order)))
    },
  },
  effect(flow, result) {
    if (result === 'S') mark(orderOfFlow(flow), flow.record as PriceMarkChange, callerOf(flow.starterId, flow.compId))
  },
})

answer(priceMarkDetail, ({ carId }, caller) => marksOf(carInStock({ carId }, caller)))
answer(priceMarkUpt, (prices, caller) => mark(carInStock(prices, caller), prices, caller))

answer(priceMarkUptAudit, (prices, caller) => {
  const order = carInStock(prices, caller)
  if (runningFlow('140', { carOrderNo: order.carOrderNo })) refuse('价格标记审核中，请勿重复提交')
  startFlow('140', caller, changeOf(order, prices))
})

answer(priceMarkUptDetail, ({ flowTaskId }, caller) => submitted<PriceMarkChange>(flowTaskId, caller))

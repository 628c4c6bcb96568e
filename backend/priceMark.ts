/*
 * Reads and changes the marked prices of a car in stock, either at once or through an approval.
 * networkPrice lives on the order and the other marks on its stock record; marksOf joins them and
 * mark splits them again. For an approval, changeOf puts old and new marks side by side in the
 * flow's record, and the effect applies the new ones only when the flow ends with S. Both ways end
 * in mark, which also tracks the change.
 */
import type { Amount } from '@/api/amount'
import {
  type CarCosts,
  type PriceMarkChange,
  type PriceMarks,
  priceMarkDetail,
  priceMarkUpt,
  priceMarkUptAudit,
  priceMarkUptDetail,
} from '@/api/priceMark'
import { approvals } from '@/dict/approval'
import { money } from '@/utils/format'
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

/** Every price that is marked, with its name and unit. */
const prices = [
  ['networkPrice', '销售标价', '万元'],
  ['carSourceMarkedPrice', '车源广场标价', '万元'],
  ['exhibitionPrice', '展厅标价', '万元'],
  ['salesBasePrice', '销售底价', '万元'],
  ['wholesalePrice', '批发价', '万元'],
  ['inventPurcPrice', '标记采购价', '万元'],
  ['inventMtFee', '标记整备费', '元'],
  ['inventTaxFee', '标记税费', '元'],
  ['inventServFee', '标记服务费', '元'],
] as const

type Marks = PriceMarks & CarCosts

/** The first price is the order's own. */
const inStock = [...prices.slice(1).map(([price]) => price), 'priceChangeReason'] as const

const marksOf = (order: Order): Marks => ({
  networkPrice: order.networkPrice,
  ...only(stockOf(order).prices, ...inStock),
})

/** What is told of a price. */
const priceText = (price: Amount | undefined, unit: string) =>
  Number(price) ? `${unit === '元' ? money(price) : Number(price)}${unit}` : '未标价'

/** Names the prices that become others. */
function changesTo(marks: Marks, order: Order) {
  // Compares with what the order holds at this moment, so it has to run before new marks are
  // written.
  const before = marksOf(order)
  const changes = prices.map(([price, name, unit]) => {
    // Texts are compared, not raw values: "15.80" and 15.8 both read 15.8万元 and count as equal,
    // and so do an empty, a missing and a zero price, all 未标价.
    const [from, to] = [before, marks].map((told) => priceText(told[price], unit))
    return from !== to && changed(name, from, to)
  })
  // priceChangeReason is not among the prices, so a new reason alone still gives this text.
  return changes.filter(Boolean).join('\n') || '价格未变动'
}

/** New marks as their approval shows them, with those that hold. */
function changeOf(order: Order, marks: Marks) {
  // Renames each mark that holds, so that networkPrice becomes oldNetworkPrice and doesn't clash
  // with the new one.
  const before = Object.entries(marksOf(order)).map(([name, price]) => [
    `old${name[0]!.toUpperCase()}${name.slice(1)}`,
    price,
  ])
  return {
    ...cardOf(order),
    taskSummarize: changesTo(marks, order),
    ...Object.fromEntries(before),
    ...only(marks, 'networkPrice', ...inStock),
  }
}

function mark(order: Order, marks: Marks, caller: Caller) {
  // Taken before the two writes below; after them old and new would be equal and the track would
  // report no change.
  const content = changesTo(marks, order)
  // A missing price is stored as an empty string, which reads as not marked.
  order.networkPrice = String(marks.networkPrice ?? '')
  Object.assign(stockOf(order).prices, only(marks, ...inStock))
  track(order, caller, { funcNm: '价格标记', content })
}

flowType({
  code: approvals.priceMarks,
  samples: {
    record({ carOrderNo }) {
      const order = orders.get(carOrderNo)!
      return changeOf(order, loweredMarks(marksOf(order)))
    },
  },
  effect(flow, result) {
    // The summary is worked out again against the marks that hold on approval, which may differ
    // from those at the time of applying. The change is tracked under whoever started the flow,
    // not whoever approved it.
    if (result === 'S') mark(orderOfFlow(flow), flow.record as Marks, callerOf(flow.starterId, flow.compId))
  },
})

function carToMark(key: { carId: string }, caller: Caller) {
  // Both ways of marking pass through here, so an abolished car is refused for either; reading its
  // marks stays possible.
  const order = carInStock(key, caller)
  if (order.inventorySts === 'ABOLISH') refuse('车辆已废弃，不能标记价格')
  return order
}

answer(priceMarkDetail, ({ carId }, caller) => marksOf(carInStock({ carId }, caller)))
answer(priceMarkUpt, (marks, caller) => mark(carToMark(marks, caller), marks, caller))

answer(priceMarkUptAudit, (marks, caller) => {
  const order = carToMark(marks, caller)
  // One running approval per order, so that two pending sets of marks can't overwrite each other.
  if (runningFlow(approvals.priceMarks, { carOrderNo: order.carOrderNo })) refuse('价格标记审核中，请勿重复提交')
  startFlow(approvals.priceMarks, caller, changeOf(order, marks))
})

answer(priceMarkUptDetail, ({ flowTaskId }, caller) => submitted<PriceMarkChange>(flowTaskId, caller))

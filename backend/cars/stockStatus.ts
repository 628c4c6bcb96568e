import type { StatusChange } from '@/api/inventory'
import { approvals } from '@/dict/approval'
import { at } from '@/dict/orderStatus'
import { refuse } from '../core/answer'
import { readGroups } from '../core/files'
import { without } from '../core/records'
import { type Caller, callerOf } from '../core/sessions'
import { changed } from '../core/summary'
import { now } from '../core/time'
import { flowType, runningFlow, startFlow } from '../core/workflow'
import { stockStatuses } from '../sample/dictionaries'
import { signingsOf } from '../signings/store'
import { cancelAgreement } from '../standard/agreements'
import { enterPrice, forgetEntered } from './prices'
import type { Order } from './record'
import { cardOf } from './shown'
import { park, stockOf, track } from './stock'
import { stocked } from './stockList'
import { orderOfFlow, orders } from './store'

/** There a car is sold by leaving the stock, without an approval, and for sale again when it comes back. */
const isStandard = ({ company }: Caller) => company.productCode === 'STD'

const labelOf = (code?: string) => stockStatuses[code ?? 'NOT_MARK']

/** What whoever approves a new status is told. */
const submission = (order: Order, change: StatusChange) => ({
  ...cardOf(order),
  taskSummarize: changed('库存状态', labelOf(stocked(order).inventorySts), labelOf(change.inventorySts)),
  change,
})

/** With a car that is given up goes what is still to be signed for it, and the money that is asked for on its strength. */
function endOfStock(order: Order) {
  for (const signing of signingsOf(order.carOrderNo)) if (signing.sts === 'P') cancelAgreement(signing)
}

/** What a new status changes once it holds. */
function applyStatus(order: Order, change: Omit<StatusChange, 'carId'>, caller: Caller) {
  const { inventorySts, carPositionId, inventoryLocation, kvrsFileDtoList, sellPrice, sellCompleteTime, ...more } =
    change
  if (carPositionId) park(order, carPositionId, caller)
  const status = { ...more, inventorySts, inventoryLocation, inventoryStsFiles: readGroups(kvrsFileDtoList) }
  track(order, caller, {
    funcNm: '车辆库存状态',
    content: `${labelOf(stocked(order).inventorySts)} → ${labelOf(inventorySts)}`,
    status,
  })
  const record = stockOf(order)
  order.inventorySts = inventorySts
  record.status = status
  if (inventorySts === 'STORAGE') record.firstMarkEnterTime ??= now()
  if (inventorySts === 'OUTBOUND') {
    record.firstMarkOutTime ??= now()
    if (sellCompleteTime) record.sellCompleteTime = sellCompleteTime
    if (sellPrice) enterPrice(order, 'sellPrice', sellPrice, caller)
  }
  if (inventorySts === 'ABOLISH') endOfStock(order)
  if (!isStandard(caller)) return
  const isSold = inventorySts === 'OUTBOUND' && record.sellCompleteTime
  if (!isSold) forgetEntered(order, 'sellPrice')
  order.ordSts = isSold ? at.done : order.sale ? at.selling : at.toSell
}

flowType({
  code: approvals.stockStatus,
  effect(flow, result) {
    const { change } = flow.record as { change?: StatusChange }
    if (result === 'S' && change) applyStatus(orderOfFlow(flow), change, callerOf(flow.starterId, flow.compId))
  },
  samples: {
    record: ({ carOrderNo, carId }) => submission(orders.get(carOrderNo)!, { carId, inventorySts: 'OUTBOUND' }),
  },
})

export function changeStatus(order: Order, sent: StatusChange, caller: Caller) {
  // Where it stands already it isn't to be put again: once this is approved, it may have been moved.
  const isMoved = sent.carPositionId !== stockOf(order).carPositionId
  const change = isMoved ? sent : without(sent, 'carPositionId')
  if (!change.inventorySts) refuse('请选择库存状态')
  if (order.inventorySts === 'ABOLISH') refuse('车辆已废弃，不能变更库存状态')
  const leaves = change.inventorySts === 'OUTBOUND'
  if (!isStandard(caller) && stocked(order).carStatus === 'SOLD' && !leaves) refuse('车辆已售出，只能标记出库')
  if (runningFlow(approvals.stockStatus, { carOrderNo: order.carOrderNo })) refuse('库存状态变更审核中，请勿重复提交')
  if (leaves && !isStandard(caller)) startFlow(approvals.stockStatus, caller, submission(order, change))
  else applyStatus(order, change, caller)
}

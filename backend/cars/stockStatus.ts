import type { StatusChange } from '@/api/inventory'
import { refuse } from '../core/answer'
import { readGroups } from '../core/files'
import { type Caller, callerOf } from '../core/sessions'
import { now } from '../core/time'
import { flowType, runningFlow, startFlow } from '../core/workflow'
import { stockStatuses } from '../sample/dictionaries'
import { enterPrice } from './prices'
import type { Order } from './record'
import { cardOf } from './shown'
import { park, stockOf, track } from './stock'
import { stocked } from './stockList'
import { orderOfFlow } from './store'

/** What a new status changes once it holds. */
function applyStatus(order: Order, change: Omit<StatusChange, 'carId'>, caller: Caller) {
  const { inventorySts, carPositionId, inventoryLocation, kvrsFileDtoList, sellPrice, sellCompleteTime, ...more } =
    change
  if (carPositionId) park(order, carPositionId, caller)
  const status = { ...more, inventorySts, inventoryLocation, inventoryStsFiles: readGroups(kvrsFileDtoList) }
  const labelOf = (code?: string) => stockStatuses[code ?? 'NOT_MARK']
  track(order, caller, {
    funcNm: '车辆库存状态',
    content: `${labelOf(stocked(order).inventorySts)} → ${labelOf(inventorySts)}`,
    status,
  })
  const record = stockOf(order)
  order.inventorySts = inventorySts
  record.status = status
  if (inventorySts === 'STORAGE') record.firstMarkEnterTime ??= now()
  if (inventorySts !== 'OUTBOUND') return
  record.firstMarkOutTime ??= now()
  if (sellCompleteTime) record.sellCompleteTime = sellCompleteTime
  if (sellPrice) enterPrice(order, 'sellPrice', sellPrice, caller)
}

flowType({
  code: '130',
  effect(flow, result) {
    const { change } = flow.record as { change?: StatusChange }
    if (result === 'S' && change) applyStatus(orderOfFlow(flow), change, callerOf(flow.starterId, flow.compId))
  },
})

/** Only in the full edition a car that leaves the stock needs an approval. */
export function changeStatus(order: Order, change: StatusChange, caller: Caller) {
  if (!change.inventorySts) refuse('请选择库存状态')
  if (stocked(order).carStatus === 'SOLD' && change.inventorySts !== 'OUTBOUND') refuse('车辆已售出，只能标记出库')
  if (runningFlow('130', { carOrderNo: order.carOrderNo })) refuse('库存状态变更审核中，请勿重复提交')
  const needsApproval = change.inventorySts === 'OUTBOUND' && caller.company.productCode !== 'STD'
  if (needsApproval) startFlow('130', caller, { ...cardOf(order), change })
  else applyStatus(order, change, caller)
}

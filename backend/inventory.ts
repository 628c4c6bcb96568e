import {
  checkConfigQuery,
  checkConfigSet,
  enterTimeUpt,
  inventoryDetailQuery,
  inventoryListQuery,
  inventoryStrictQuery,
  inventoryStsUpt,
  type StatusChange,
  trackDetail,
} from '@/api/inventory'
import { formOf } from './cars/applications'
import { profitOf } from './cars/money'
import type { Order } from './cars/record'
import { cardOf } from './cars/shown'
import { memosOf, park, stockOf, track } from './cars/stock'
import { stocked } from './cars/stockList'
import { listStock, rowOf } from './cars/stockRows'
import { carInStock, orderOfFlow, orders } from './cars/store'
import { answer, refuse } from './core/answer'
import { readGroups } from './core/files'
import { allOwn, without } from './core/records'
import { type Caller, callerOf } from './core/sessions'
import { now } from './core/time'
import { flowType, runningFlow, startFlow } from './core/workflow'
import { carTags } from './sample/carTags'
import { departments, stockStatuses, tradeParties } from './sample/dictionaries'
import { interestedIn } from './sample/stock'
import { stockSettings } from './sample/stockSettings'

answer(inventoryListQuery, listStock([]))
answer(inventoryStrictQuery, listStock(['SOLD', 'ABANDON']))

answer(inventoryDetailQuery, (key, caller) => {
  const order = carInStock(key, caller)
  const car = stocked(order)
  const { prices, status } = car.stock
  const bought = formOf(order)
  return {
    carInfoVo: {
      vehicleLicenseOwner: bought.owner,
      brokerName: tradeParties.get(bought.brokerId ?? '')?.name,
      sellDeptName: departments.get(order.sellBelongDeptId ?? '')?.deptName,
      ...without(bought, 'signSaleVo', 'recInfoList', 'kvrsFileDtoList'),
      ...without(rowOf(car), 'tagList'),
      ...without(car.stock, 'prices', 'status', 'checks', 'memos', 'track'),
      appeColor: order.carColor,
      tagList: carTags
        .filter(({ id }) => order.tagIdList?.includes(id))
        .map(({ id, tagName }) => ({ tagId: id, tagName })),
      ordCarFiles: order.ordCarFiles,
      inventoryStsRemark: status?.inventoryStsRemark,
      inventoryStsFileDtoList: status?.inventoryStsFiles,
    },
    innerPriceVo: prices,
    estGroProfitInfo: profitOf(order),
    inventoryRemarkFormParms: status?.inventoryRemarkFormParms,
    intensionCustomerVos: order.ordSts === '09' ? interestedIn(order) : [],
    carMemoVos: memosOf(order, caller),
    firstPageCarPicVos: order.ordCarFiles.filter(({ fileType }) => fileType === 'OUT'),
  }
})

/** What a new status changes once it holds. */
function applyStatus(order: Order, change: StatusChange, caller: Caller) {
  const { inventorySts, carPositionId, inventoryLocation, kvrsFileDtoList, ...more } = change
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
  if (inventorySts === 'OUTBOUND') record.firstMarkOutTime ??= now()
}

flowType({
  code: '130',
  effect(flow, result) {
    const { change } = flow.record as { change?: StatusChange }
    if (result === 'S' && change) applyStatus(orderOfFlow(flow), change, callerOf(flow.starterId, flow.compId))
  },
})

/** Only a car that leaves the stock needs an approval. */
answer(inventoryStsUpt, (change, caller) => {
  const order = carInStock(change, caller)
  if (!change.inventorySts) refuse('请选择库存状态')
  if (stocked(order).carStatus === 'SOLD' && change.inventorySts !== 'OUTBOUND') refuse('车辆已售出，只能标记出库')
  if (runningFlow('130', { carOrderNo: order.carOrderNo })) refuse('库存状态变更审核中，请勿重复提交')
  if (change.inventorySts === 'OUTBOUND') startFlow('130', caller, { ...cardOf(order), change })
  else applyStatus(order, change, caller)
})

answer(trackDetail, ({ paramTrackId }, caller) => {
  const changes = allOwn(orders, caller).flatMap((order) => stockOf(order).track)
  return changes.find(({ id }) => id === paramTrackId)?.status ?? refuse('变更记录不存在')
})

answer(enterTimeUpt, ({ enterTime, ...key }, caller) => {
  const order = carInStock(key, caller)
  if (!enterTime) refuse('库存开始日期不能为空')
  track(order, caller, { funcNm: '库存开始日期', content: enterTime })
  order.enterTime = enterTime
})

answer(checkConfigQuery, ({ checkStsKey }, { company }) => ({
  checkStsList: stockSettings.get(company.id)!.scopes[checkStsKey] ?? [],
}))

answer(checkConfigSet, ({ checkStsKey, checkStsList }, { company }) => {
  stockSettings.get(company.id)!.scopes[checkStsKey] = checkStsList
})

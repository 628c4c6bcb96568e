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
import { park, stockOf, track } from './cars/stock'
import { stocked } from './cars/stockList'
import { listStock, rowOf } from './cars/stockRows'
import { carInStock, orderOfFlow, orders } from './cars/store'
import { memosOf } from './carMemo'
import { answer, refuse } from './core/answer'
import { readGroups } from './core/files'
import { without } from './core/records'
import type { Caller } from './core/sessions'
import { now } from './core/time'
import { flowType, runningFlow, startFlow } from './core/workflow'
import { carTags } from './sample/carTags'
import { departments, stockStatuses, tradeParties } from './sample/dictionaries'
import { interestedIn } from './sample/stock'
import { stockSettings } from './sample/stockSettings'

answer(inventoryListQuery, listStock([]))
answer(inventoryStrictQuery, listStock(['SOLD', 'ABANDON']))

answer(inventoryDetailQuery, (key, context) => {
  const order = carInStock(key, context)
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
    carMemoVos: memosOf(order, context),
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
    const { change, caller } = flow.record as { change?: StatusChange; caller?: Caller }
    if (result === 'S' && change && caller) applyStatus(orderOfFlow(flow), change, caller)
  },
})

/** Only a car that leaves the stock needs an approval. */
answer(inventoryStsUpt, (change, context) => {
  const order = carInStock(change, context)
  if (!change.inventorySts) refuse('请选择库存状态')
  if (stocked(order).carStatus === 'SOLD' && change.inventorySts !== 'OUTBOUND') refuse('车辆已售出，只能标记出库')
  if (runningFlow('130', { carOrderNo: order.carOrderNo })) refuse('库存状态变更审核中，请勿重复提交')
  const { user, company } = context
  if (change.inventorySts === 'OUTBOUND')
    startFlow('130', context, { ...cardOf(order), change, caller: { user, company } })
  else applyStatus(order, change, context)
})

answer(trackDetail, ({ paramTrackId }, { company }) => {
  const changes = orders.filter(({ compId }) => compId === company.id).flatMap((order) => stockOf(order).track)
  return changes.find(({ id }) => id === paramTrackId)?.status ?? refuse('变更记录不存在')
})

answer(enterTimeUpt, ({ enterTime, ...key }, context) => {
  const order = carInStock(key, context)
  if (!enterTime) refuse('库存开始日期不能为空')
  track(order, context, { funcNm: '库存开始日期', content: enterTime })
  order.enterTime = enterTime
})

answer(checkConfigQuery, ({ checkStsKey }, { company }) => ({
  checkStsList: stockSettings.get(company.id)!.scopes[checkStsKey] ?? [],
}))

answer(checkConfigSet, ({ checkStsKey, checkStsList }, { company }) => {
  stockSettings.get(company.id)!.scopes[checkStsKey] = checkStsList
})

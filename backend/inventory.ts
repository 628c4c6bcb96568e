import {
  checkConfigQuery,
  checkConfigSet,
  enterTimeUpt,
  type GrossProfit,
  inventoryDetailQuery,
  inventoryListQuery,
  inventoryStrictQuery,
  inventoryStsUpt,
  type InventoryFilter,
  type StatusChange,
  type StockCar,
  trackDetail,
} from '@/api/inventory'
import type { PageRequest } from '@/api/paging'
import { inventoryStsClass } from '@/dict/stock'
import { moneyOf } from './cars/money'
import type { Order } from './cars/record'
import { cardOf } from './cars/shown'
import { stockOf, track } from './cars/stock'
import { fitsStock, isOverdue, type StockedCar, stocked } from './cars/stockList'
import { orderOfFlow, orders } from './cars/store'
import { memosOf } from './carMemo'
import { sumOf } from './core/amounts'
import { answer, refuse } from './core/answer'
import { readGroups } from './core/files'
import { pageOf, without } from './core/records'
import type { Caller, Context } from './core/sessions'
import { now } from './core/time'
import { flowType, runningFlow, startFlow } from './core/workflow'
import { carTags } from './sample/carTags'
import { sources } from './sample/dictionaries'
import { interested } from './sample/stock'
import { stockSettings } from './sample/stockSettings'

/** A car in stock by its own number, or by that of its order. */
export function carInStock({ carId, carOrderNo }: { carId?: string; carOrderNo?: string }, { company }: Caller) {
  const isIt = (car: Order) => (carId ? car.carId === carId : car.carOrderNo === carOrderNo)
  return orders.find((car) => car.compId === company.id && isIt(car)) ?? refuse('车辆不存在')
}

const sortFields: Record<string, (car: StockedCar) => string | number> = {
  ENTER_TIME: ({ stock }) => stock.enterTime ?? '',
  OUT_TIME: ({ stock }) => stock.firstMarkOutTime ?? '',
  CAR_PRICE: ({ networkPrice = 0 }) => Number(networkPrice),
  FIRST_LIC_DT: ({ firstLicDt = '' }) => firstLicDt,
  CAR_MILEAGE: ({ mileage = 0 }) => Number(mileage),
  INPUT_TIME: ({ ordCrtTm }) => ordCrtTm,
  INVENTORY_TIME: ({ stock }) => stock.checks[0]?.inventoryCheckTime ?? '',
}

function rowOf({ stock, ...car }: StockedCar): StockCar {
  const [check] = stock.checks
  return {
    ...car,
    ...stock.prices,
    inventoryOverdueFlag: isOverdue({ stock, ...car }),
    purcCarSourceName: sources.get(car.purcCarSourceId ?? '')?.sourceName,
    sellCustomerSourceName: sources.get(car.sellCustomerSourceId ?? '')?.sourceName,
    inventoryUsrNm: check?.inventoryCheckUsrNm,
    inventoryTime: check?.inventoryCheckTime,
    tagList: carTags.filter(({ id }) => car.tagIdList?.includes(id)),
  }
}

export const rowOfStock = (order: Order) => rowOf(stocked(order))

const list =
  (gone: string[]) =>
  (input: PageRequest & InventoryFilter, { company, user }: Context) => {
    const isOwn = ({ purcPersonId, sale }: Order) => [purcPersonId, sale?.sellPersonId].includes(user.id)
    const valueOf = sortFields[input.sortBy ?? ''] ?? sortFields.INPUT_TIME!
    const direction = input.sortOrder === 'ASC' ? 1 : -1
    const found = orders
      .filter((order) => order.compId === company.id && (input.onlyLookMyCarFlag !== 'Y' || isOwn(order)))
      .map(stocked)
      .filter((car) => !gone.includes(car.carStatus) && fitsStock(car, input))
      .toSorted((a, b) => direction * (valueOf(a) < valueOf(b) ? -1 : Number(valueOf(a) > valueOf(b))))
    const { content, totalElements } = pageOf(found, input)
    return { content: content.map(rowOf), totalElements }
  }

answer(inventoryListQuery, list([]))
answer(inventoryStrictQuery, list(['SOLD', 'ABANDON']))

/** What the car brings at its marked price, and what it has brought once it is sold. */
export function profitOf(order: Order): GrossProfit {
  const { networkPrice, sale } = order
  if (!networkPrice) return { estGroProfitTyp: '05' }
  const spent = sumOf(moneyOf(order).flatMap(({ kind, feeAmt }) => (kind === 'received' ? [] : feeAmt)))
  const markPrice = sumOf([Number(networkPrice) * 10_000])
  return {
    estGroProfitTyp: '01',
    estGroProfitTypName: '销售标价',
    markPrice,
    estGroProfit: sumOf([markPrice, -spent]),
    saleGroProfit: sale && sumOf([sale.buyerPrice, -spent]),
  }
}

answer(inventoryDetailQuery, (key, context) => {
  const order = carInStock(key, context)
  const car = stocked(order)
  const { prices, status } = car.stock
  return {
    carInfoVo: {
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
    intensionCustomerVos: order.ordSts === '09' ? interested : [],
    carMemoVos: memosOf(order, context),
    firstPageCarPicVos: order.ordCarFiles.filter(({ fileType }) => fileType === 'OUT'),
  }
})

/** What a new status changes once it holds. */
function applyStatus(order: Order, change: StatusChange, caller: Caller) {
  const { inventorySts, carPositionId, inventoryLocation, kvrsFileDtoList, ...more } = change
  const status = { ...more, inventorySts, inventoryLocation, inventoryStsFiles: readGroups(kvrsFileDtoList) }
  const labelOf = (code?: string) => inventoryStsClass[code ?? 'NOT_MARK']
  track(order, caller, {
    funcNm: '车辆库存状态',
    content: `${labelOf(stocked(order).inventorySts)} → ${labelOf(inventorySts)}`,
    status,
  })
  const record = stockOf(order)
  Object.assign(order, { inventorySts, ...(inventoryLocation && { inventoryLocation }) })
  Object.assign(record, { status, ...(carPositionId && { carPositionId, carPositionOperator: caller.user.name }) })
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
  stockOf(order).enterTime = enterTime
})

answer(checkConfigQuery, ({ checkStsKey }, { company }) => ({
  checkStsList: stockSettings.get(company.id)!.scopes[checkStsKey] ?? [],
}))

answer(checkConfigSet, ({ checkStsKey, checkStsList }, { company }) => {
  stockSettings.get(company.id)!.scopes[checkStsKey] = checkStsList
})

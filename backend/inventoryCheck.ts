/*
 * Records stock checks of cars and keeps the company's settings for them. A check is written in
 * front of the earlier ones, and it also updates the car itself: its position through park and its
 * stock status at the end. The settings share one record per company with the scopes of the stock
 * pages.
 */
import {
  inventoryCheckCommit,
  inventoryCheckConfig,
  inventoryCheckConfigSet,
  inventoryCheckRecordList,
  inventoryDetailQry,
} from '@/api/inventoryCheck'
import { carByVin } from './cars/shown'
import { park, stockOf } from './cars/stock'
import { stocked } from './cars/stockList'
import { rowOf } from './cars/stockRows'
import { carInStock, orderOf } from './cars/store'
import { answer, refuse } from './core/answer'
import { readGroups } from './core/files'
import { pageOf } from './core/lists'
import { newNumber } from './core/records'
import { now } from './core/time'
import { stockSettings } from './sample/stockSettings'

answer(inventoryCheckConfig, (_, { company }) => {
  const { inventoryStsList, inventoryCycle } = stockSettings.get(company.id)!
  return { inventoryStsList, inventoryCycle }
})

answer(inventoryCheckConfigSet, ({ inventoryStsList, inventoryCycle }, { company }) => {
  // Number turns an empty cycle or 0 into 0 and text into NaN, so all of these are refused along
  // with an empty list of states.
  if (!inventoryStsList.length || !Number(inventoryCycle)) refuse('请完善盘库周期')
  Object.assign(stockSettings.get(company.id)!, { inventoryStsList, inventoryCycle })
})

answer(inventoryDetailQry, ({ vinNo, carOrderNo }, caller) => {
  // The order number goes first if both are sent. It refuses by itself when unknown, whereas a
  // search by VIN may find nothing and is checked below.
  const order = carOrderNo ? orderOf(carOrderNo, caller) : carByVin(vinNo ?? '', caller)
  if (!order) refuse('库存中没有该车辆')
  return { ...rowOf(stocked(order)), carPositionId: stockOf(order).carPositionId }
})

answer(inventoryCheckCommit, (check, caller) => {
  const order = carInStock({ carOrderNo: check.carOrderNo }, caller)
  const { inventorySts, carPositionId, remarks } = check
  const kvrsFileRespVos = readGroups(check.kvrsFileDtoList)
  if (!inventorySts || !carPositionId) refuse('请完善盘库信息')
  // Has to come before the entry is written, because the entry takes the name of the position from
  // the order's inventoryLocation.
  park(order, carPositionId, caller)
  stockOf(order).checks.unshift({
    id: newNumber('PK'),
    inventorySts,
    carPositionNm: order.inventoryLocation,
    inventoryCheckUsrNm: caller.user.name,
    inventoryCheckTime: now(),
    kvrsFileRespVos,
    remarks,
  })
  order.inventorySts = inventorySts
})

answer(inventoryCheckRecordList, ({ carOrderNo, ...page }, caller) =>
  pageOf(stockOf(orderOf(carOrderNo, caller)).checks, page),
)

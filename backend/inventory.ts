/*
 * Answers the stock pages: the lists, the detail of one car, changes of its status and entry date,
 * and the settings for stock checks. Cars are found through carInStock, which takes the caller
 * into account, and what belongs to their time in stock is read through stockOf. The lists share
 * one builder that is told which states to leave out.
 */
import {
  checkConfigQuery,
  checkConfigSet,
  enterTimeUpt,
  inventoryDetailQuery,
  type InventoryFilter,
  inventoryListQuery,
  inventoryStrictQuery,
  inventoryStsUpt,
  trackDetail,
} from '@/api/inventory'
import { profitOf } from './books/carAccounts'
import { dataOf } from './cars/data'
import { memosOf, stockOf, track } from './cars/stock'
import { listStock } from './cars/stockRows'
import { changeStatus } from './cars/stockStatus'
import { carInStock, orders } from './cars/store'
import { answer, refuse } from './core/answer'
import { allOwn } from './core/records'
import { stockSettings } from './sample/stockSettings'
import { interestedIn } from './shares/leads'

const finished = ['SOLD', 'ABANDON']

/** Only the home page, which shows unfinished orders, hides discarded cars without naming a state. */
const isHome = (query: InventoryFilter) => query.isExistAbolishCarFlg === 'N' && query.carStatus === undefined
// The filter is chosen per call: the home page leaves out sold and discarded cars, while other
// queries start from an empty list of exclusions. The strict list leaves them out at all times.
answer(inventoryListQuery, (query, caller) => listStock(isHome(query) ? finished : [])(query, caller))
answer(inventoryStrictQuery, listStock(finished))

// Gathers the page from several sources at each call, so nothing here has to be kept in step with
// the order.
answer(inventoryDetailQuery, (key, caller) => {
  const order = carInStock(key, caller)
  const { prices, status, sellPrice, sellCompleteTime } = stockOf(order)
  return {
    carInfoVo: dataOf(order),
    innerPriceVo: { ...prices, sellPrice },
    sellCompleteTime,
    estGroProfitInfo: profitOf(order),
    inventoryRemarkFormParms: status?.inventoryRemarkFormParms,
    intensionCustomerVos: interestedIn(order),
    carMemoVos: memosOf(order, caller),
    firstPageCarPicVos: order.ordCarFiles.filter(({ fileType }) => fileType === 'OUT'),
  }
})

answer(inventoryStsUpt, (change, caller) => changeStatus(carInStock(change, caller), change, caller))

// The id comes without its car, so the changes of all orders open to the caller are searched. An
// entry without a status, such as a changed entry date, is refused like an unknown id.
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

// A key that was not set yet gives an empty list.
answer(checkConfigQuery, ({ checkStsKey }, { company }) => ({
  checkStsList: stockSettings.get(company.id)!.scopes[checkStsKey] ?? [],
}))

answer(checkConfigSet, ({ checkStsKey, checkStsList }, { company }) => {
  stockSettings.get(company.id)!.scopes[checkStsKey] = checkStsList
})

/*
 * Answers the app's calls about a single car and about the stock as a whole: adding and editing,
 * prices, tags, the micro store, history, money and the overview's counts. Handlers find the order
 * by its number or car id together with the caller, then change it through the helpers for data,
 * prices and status. What concerns the stock, such as the history and the store status, hangs on
 * the order and is reached with `stockOf`. Adding and editing run their checks on the form before
 * the first write.
 */
import {
  addCarInfo,
  carAbolish,
  carInfoUpdate,
  editStdOrdPurcPrice,
  editStdOrdSellPrice,
  homepageQuery,
  modifyTag,
  paramTrack,
  qryTagList,
  qryPayDetail,
  queryDetail,
  receAndPayment,
  type StdCarRecord,
  wechatStoreSts,
} from '@/api/carInfo'
import type { InventoryFilter } from '@/api/inventory'
import { at } from '@/dict/orderStatus'
import { readJson } from '@/utils/json'
import { dataOf, keepData } from './cars/data'
import { canBeOffered } from './cars/onSale'
import { checkPurchasePrice, enterPrice } from './cars/prices'
import type { Order } from './cars/record'
import { isKept } from './cars/shown'
import { stockOf, track } from './cars/stock'
import { fitsStock, stocked } from './cars/stockList'
import { changeStatus } from './cars/stockStatus'
import { carInStock, newOrder, orderOf, orders } from './cars/store'
import { answer, refuse } from './core/answer'
import { pageOf } from './core/lists'
import { allOwn, without } from './core/records'
import type { Caller } from './core/sessions'
import { now } from './core/time'
import { carTags } from './sample/carTags'
import { stockStatuses } from './sample/dictionaries'
import { agreedAmountOf, agreementOf, moneyOfCar } from './standard/agreements'

answer(qryTagList, () => carTags)

const carStatuses = {
  PURCHASING: '采购中',
  TO_SALE: '待销售',
  IN_SALE: '销售中',
  SOLD: '已销售',
  ENTER: '已录入',
  ABANDON: '已放弃',
  RESERVED: '已预售',
  MT_PROCESSING: '整备中',
}

/**
 * Each row gives the field of the answer, the codes with their labels, and the filter that a code
 * stands for: NOT_CHECK in the last row becomes `{ inventoryCheckSts: 'NOT_CHECK' }`. A code added
 * to the names gets its count without further code. Discarded cars are left out of the stock
 * states, so they have no count there.
 */
const counted: [block: string, names: Record<string, string>, filterOf: (code: string) => InventoryFilter][] = [
  ['carInventoryList', without(stockStatuses, 'ABOLISH'), (code) => ({ inventoryStsList: [code] })],
  ['carInventoryCarStatusList', carStatuses, (code) => ({ carBizStatusList: [code] })],
  ['carPriceStatusList', { PRICED: '已标价', NOT_PRICED: '未标价' }, (code) => ({ carBizStatusList: [code] })],
  ['carStoreStatusList', { PUTAWAY: '已上架', SOLDOUT: '未上架' }, (code) => ({ carBizStatusList: [code] })],
  ['inventoryCheckList', { NOT_CHECK: '未盘库', CHECKED: '已盘库' }, (code) => ({ inventoryCheckSts: code })],
]

/**
 * These texts go out as `inventoryDayTypeValue`, and a caller splits them at the hyphen to ask for
 * the matching list. Keep the form "start-end", or the start alone for the open range at the end.
 */
const ages = ['0-15', '15-30', '30-45', '45-60', '60-75', '75-90', '90']

/** Every number is that of the list which a tap on it opens. */
answer(homepageQuery, ({ sellBelongDeptId }, caller) => {
  // Worked out once for all counts, since `countOf` goes through the whole list for each of them.
  const cars = allOwn(orders, caller).map(stocked)
  const countOf = (filter: InventoryFilter) => cars.filter((car) => fitsStock(car, filter)).length
  // Pairs of field name and counts, which `Object.fromEntries` turns into fields of the answer at
  // the end.
  const blocks = counted.map(([block, names, filterOf]) => [
    block,
    Object.entries(names).map(([countNameKey, countName]) => ({
      countNameKey,
      countName,
      countValue: countOf({ ...filterOf(countNameKey), sellBelongDeptId: sellBelongDeptId ?? undefined }),
    })),
  ])
  // The user's own tabs are JSON text, and the filter in each is JSON text again, hence the second
  // parse below. The filter is also handed back as the text it was. If nothing can be read, the
  // field is undefined, not an empty list.
  const own = readJson<Record<string, string>[]>(caller.user.configs?.APP_INVENTORY_CUSTOM_TAB ?? '')
  const customInventoryCarInfo = own?.map(({ name, filterCondition, isDefault }) => ({
    countName: name!,
    countValue: countOf(JSON.parse(filterCondition!)),
    filterCondition: filterCondition!,
    isDefault,
  }))
  const inventoryDetailVoList = ages.map((inventoryDayTypeValue) => {
    // "0-15" is labelled 0-15天, while "90" has no end and becomes 90天以上.
    const [inventoryDaysStart, inventoryDaysEnd] = inventoryDayTypeValue.split('-')
    return {
      inventoryDayTypeValue,
      inventoryDayType: inventoryDaysEnd ? `${inventoryDayTypeValue}天` : `${inventoryDaysStart}天以上`,
      carNum: countOf({ inventoryDaysStart, inventoryDaysEnd }),
    }
  })
  return { customInventoryCarInfo, inventoryDetailVoList, ...Object.fromEntries(blocks) }
})

// `bizNo` is the order number here; what remains of the request tells which page is wanted.
answer(paramTrack, ({ bizNo, ...page }, caller) => pageOf(stockOf(orderOf(bizNo, caller)).track, page))

answer(wechatStoreSts, ({ carId, microStoreSts }, caller) => {
  const order = carInStock({ carId }, caller)
  // Both conditions apply to putting a car up. Taking one down skips them, so a car that is no
  // longer on sale or has lost its price can still leave the store.
  if (microStoreSts === 'PUTAWAY' && !canBeOffered(stocked(order))) refuse('该车辆不在售，不能上架')
  if (microStoreSts === 'PUTAWAY' && !order.networkPrice) refuse('请先标价后再上架')
  track(order, caller, { funcNm: '微店', content: microStoreSts === 'PUTAWAY' ? '上架' : '下架' })
  stockOf(order).microStoreSts = microStoreSts
})

/** A car is known by its data, its prices and its photos. */
answer(queryDetail, ({ carOrderNo }, caller) => {
  const order = orderOf(carOrderNo, caller)
  // The photos are kept as `ordCarFiles` but travel as `kvrsFileDtoList`, the name under which the
  // form sends them back.
  const { ordCarFiles: kvrsFileDtoList, ...data } = dataOf(order)
  const { carModelId, purcPrice } = order
  const { microStoreSts = 'SOLDOUT' } = data
  // Model and purchase price come from the order and stand after `...data`, so they win over
  // values of the same name in it. A price that is missing or 0 is shown as an empty field.
  return { ...data, microStoreSts, carModelId, purcPrice: purcPrice || '', kvrsFileDtoList }
})

/**
 * The rules that adding and editing share. A VIN has 17 characters; nothing but the length is
 * checked.
 */
function check({ vinNo, carBrand, carOrderNo }: StdCarRecord, caller: Caller) {
  if (vinNo.length !== 17) refuse('请输入正确的VIN码')
  if (!carBrand) refuse('请选择品牌车型')
  // An edited car mustn't collide with itself, so its own order number is excluded. A new car
  // comes without a number, and then every order with this VIN counts as another one. Cars that
  // aren't kept any more, such as discarded ones, don't block the VIN.
  const isOther = (order: Order) => order.vinNo === vinNo && order.carOrderNo !== carOrderNo
  if (allOwn(orders, caller).some((order) => isOther(order) && isKept(order))) refuse('该车辆已在库中')
}

/** A car that is added here is in stock at once, with an order of its own. */
answer(addCarInfo, (sent, caller) => {
  // Has to come before `orders.add`, or a refused car would stay in the store.
  check(sent, caller)
  const { inventorySts, microStoreSts } = sent
  const order = orders.add({ ...newOrder(caller), ordSts: at.toSell, enterTime: now(), inventorySts })
  // Logs the purchase price, so it comes before the line about the adding in the history; the
  // order of these two calls is visible to the user.
  keepData(order, sent, caller)
  stockOf(order).microStoreSts = microStoreSts === 'PUTAWAY' ? 'PUTAWAY' : 'SOLDOUT'
  track(order, caller, { funcNm: '车辆信息', content: '新增车辆' })
})

answer(carInfoUpdate, (sent, caller) => {
  const order = orderOf(sent.carOrderNo!, caller)
  check(sent, caller)
  // Stands before the writes below, so a refused price leaves status and data as they were.
  checkPurchasePrice(order, sent.purcPrice, caller)
  const { carId, carOrderNo } = order
  // The status that the stock shows is compared, not the raw field of the order. An edit that
  // leaves it alone then skips `changeStatus` and adds no status line to the history.
  const { inventorySts } = stocked(order)
  if (sent.inventorySts !== inventorySts)
    changeStatus(order, { carId, carOrderNo, inventorySts: sent.inventorySts }, caller)
  keepData(order, sent, caller)
  track(order, caller, { funcNm: '车辆信息', content: sent.carBizScene === 'CAR_SUP' ? '补充资料' : '修改资料' })
})

answer(carAbolish, (change, caller) => changeStatus(carInStock(change, caller), change, caller))

answer(editStdOrdPurcPrice, ({ carOrderNo, purcPrice }, caller) => {
  const order = orderOf(carOrderNo, caller)
  // Whether the purchase price may still change depends on the order, so it is asked first. The
  // selling price below is entered without such a question.
  checkPurchasePrice(order, purcPrice, caller)
  enterPrice(order, 'purcPrice', purcPrice, caller)
})
answer(editStdOrdSellPrice, ({ carOrderNo, sellPrice }, caller) =>
  enterPrice(orderOf(carOrderNo, caller), 'sellPrice', sellPrice, caller),
)

answer(receAndPayment, ({ carOrderNo }, caller) => {
  // Called for its check alone: `moneyOfCar` gets just the number and knows nothing of the caller.
  orderOf(carOrderNo, caller)
  return { purcPayAmtRspVo: moneyOfCar(carOrderNo, '03'), saleRecrAmtRspVo: moneyOfCar(carOrderNo, '04') }
})

/** All of an agreement is planned as one payment. */
answer(qryPayDetail, ({ carOrderNo, bizNo }, caller) => {
  const { carBrand, vinNo, carPic: leftFrontPic } = orderOf(carOrderNo, caller)
  // The amount is the one agreed on, whatever has been paid of it so far.
  const payAmount = agreedAmountOf(agreementOf({ carOrderNo, bizNo }, caller))
  return { carBrand, vinNo, leftFrontPic, wholeInfo: { payAmount } }
})

answer(modifyTag, ({ carOrderNo, tagIdList }, caller) => {
  // The list sent replaces the former tags as a whole, so five is the limit for the car, and an
  // empty list removes them all.
  if (tagIdList.length > 5) refuse('最多选择5个标签')
  orderOf(carOrderNo, caller).tagIdList = tagIdList
})

import { homepageQuery, modifyTag, paramTrack, qryTagList, wechatStoreSts } from '@/api/carInfo'
import type { InventoryFilter } from '@/api/inventory'
import { stockOf, track } from './cars/stock'
import { fitsStock, stocked } from './cars/stockList'
import { carInStock, orderOf, orders } from './cars/store'
import { answer, refuse } from './core/answer'
import { pageOf } from './core/lists'
import { allOwn, without } from './core/records'
import { carTags } from './sample/carTags'
import { stockStatuses } from './sample/dictionaries'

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

const counted: [block: string, names: Record<string, string>, filterOf: (code: string) => InventoryFilter][] = [
  ['carInventoryList', without(stockStatuses, 'CAR_HOSTLING', 'ABOLISH'), (code) => ({ inventoryStsList: [code] })],
  ['carInventoryCarStatusList', carStatuses, (code) => ({ carBizStatusList: [code] })],
  ['carPriceStatusList', { PRICED: '已标价', NOT_PRICED: '未标价' }, (code) => ({ carBizStatusList: [code] })],
  ['carStoreStatusList', { PUTAWAY: '已上架', SOLDOUT: '未上架' }, (code) => ({ carBizStatusList: [code] })],
  ['inventoryCheckList', { NOT_CHECK: '未盘库', CHECKED: '已盘库' }, (code) => ({ inventoryCheckSts: code })],
]

/** Every number is that of the list which a tap on it opens. */
answer(homepageQuery, ({ sellBelongDeptId }, caller) => {
  const cars = allOwn(orders, caller).map(stocked)
  const countOf = (filter: InventoryFilter) => cars.filter((car) => fitsStock(car, filter)).length
  const blocks = counted.map(([block, names, filterOf]) => [
    block,
    Object.entries(names).map(([countNameKey, countName]) => ({
      countNameKey,
      countName,
      countValue: countOf({ ...filterOf(countNameKey), sellBelongDeptId: sellBelongDeptId ?? undefined }),
    })),
  ])
  const own = JSON.parse(caller.user.configs?.APP_INVENTORY_CUSTOM_TAB || '[]') as Record<string, string>[]
  const customInventoryCarInfo = own.map(({ name, filterCondition, isDefault }) => ({
    countName: name!,
    countValue: countOf(JSON.parse(filterCondition!)),
    filterCondition: filterCondition!,
    isDefault,
  }))
  return { customInventoryCarInfo, ...Object.fromEntries(blocks) }
})

answer(paramTrack, ({ bizNo, ...page }, caller) => pageOf(stockOf(orderOf(bizNo, caller)).track, page))

answer(wechatStoreSts, ({ carId, microStoreSts }, caller) => {
  const order = carInStock({ carId }, caller)
  if (microStoreSts === 'PUTAWAY' && !order.networkPrice) refuse('请先标价后再上架')
  track(order, caller, { funcNm: '微店', content: microStoreSts === 'PUTAWAY' ? '上架' : '下架' })
  stockOf(order).microStoreSts = microStoreSts
})

answer(modifyTag, ({ carOrderNo, tagIdList }, caller) => {
  if (tagIdList.length > 5) refuse('最多选择5个标签')
  orderOf(carOrderNo, caller).tagIdList = tagIdList
})

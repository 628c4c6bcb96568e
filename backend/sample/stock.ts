/*
 * Derives the stock record of a sample car from its order alone. The last three digits of the
 * order number act as an index whose remainders decide whether the car has a check, a memo and a
 * place in the micro store, so the sample is varied yet the same for the same order. Location,
 * buyer and entry time are taken over from the order.
 */
import { at } from '@/dict/orderStatus'
import type { Order } from '../cars/record'
import { reached } from '../cars/status'
import type { StockRecord } from '../cars/stock'
import { dayOf, inDays } from '../core/time'
import { positions } from './positions'
import { priceMarksOf } from './priceMarks'
import { properties } from './properties'

/**
 * Order matters: a car shows the first three to five of these, and the rest are listed as not
 * chosen.
 */
export const highlights = [
  '全景天窗',
  '真皮座椅',
  '倒车影像',
  '自动泊车',
  '座椅加热',
  'LED大灯',
  '定速巡航',
  '无钥匙进入',
]

/** What has happened to a sample car: it was marked, checked, put in its place and remarked upon. */
export function sampleStock(order: Order): StockRecord {
  const { carOrderNo, enterTime, inventoryLocation, purcerNickNm, networkPrice } = order
  // The number must end in three digits. An index of 5, for example, gives a memo (5 % 4 is 1),
  // five chosen highlights (3 + 5 % 3) and no check.
  const index = Number(carOrderNo.slice(-3))
  const isChecked = reached(order, at.toSell) && index % 3 === 0
  // Cars without an entry time fall back on the day of their order; a memo may use that time,
  // whereas the track stays empty for them.
  const change = { createBy: purcerNickNm, createTime: enterTime ?? `${dayOf(order.ordCrtTm)} 16:05:12` }
  const status = { inventorySts: 'STORAGE', inventoryLocation, inventoryStsRemark: '钥匙2把，随车资料齐全' }
  return {
    carOrderNo,
    prices: priceMarksOf(order),
    microStoreSts: networkPrice && index % 2 ? 'PUTAWAY' : 'SOLDOUT',
    carPositionId: positions.find(({ positionNm }) => positionNm === inventoryLocation)?.id,
    carPositionOperator: inventoryLocation && purcerNickNm,
    firstMarkEnterTime: enterTime,
    checks: isChecked
      ? [
          {
            id: `PK${carOrderNo.slice(2)}`,
            inventorySts: 'STORAGE',
            carPositionNm: inventoryLocation,
            inventoryCheckUsrNm: purcerNickNm,
            // Every other check has lapsed by now.
            inventoryCheckTime: inDays(index % 2 ? -3 : -45),
            remarks: '外观完好',
          },
        ]
      : [],
    memos:
      index % 4 === 1
        ? [
            {
              id: `BZ${carOrderNo.slice(2)}`,
              propertyId: properties.find(({ compId }) => compId === order.compId)!.id,
              carMemoContent: '右前门有轻微划痕，交车前补漆',
              updaterNickNm: purcerNickNm,
              writtenBy: order.purcPersonId,
              createTime: change.createTime,
            },
          ]
        : [],
    track: enterTime
      ? [{ ...change, id: `GJ${carOrderNo.slice(2)}`, funcNm: '车辆库存状态', content: '未标记 → 车辆入库', status }]
      : [],
    chooseCarDispList: highlights.slice(0, 3 + (index % 3)),
    noChooseCarDispList: highlights.slice(3 + (index % 3)),
  }
}

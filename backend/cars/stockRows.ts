/*
 * Answers a company's stock list one page at a time. The caller's orders are first narrowed to his
 * own cars if he asks for that, then joined with their stock records, filtered and sorted. Only
 * the cars of the page asked for are turned into rows.
 */
import type { InventoryFilter, StockCar } from '@/api/inventory'
import type { PageRequest } from '@/api/paging'
import { pageOf } from '../core/lists'
import { allOwn } from '../core/records'
import type { Caller } from '../core/sessions'
import { momentOf } from '../core/time'
import { carTags } from '../sample/carTags'
import { sources } from '../sample/dictionaries'
import { traderNames } from '../tradeParties/shown'
import type { Order } from './record'
import { fitsStock, isOverdue, type StockedCar, stocked } from './stockList'
import { orders } from './store'

/**
 * A missing value becomes an empty string or 0, so such cars come first in ascending order and
 * last in descending.
 */
const sortFields: Record<string, (car: StockedCar) => string | number> = {
  // A car that isn't in stock yet stands by its entry.
  ENTER_TIME: ({ enterTime, ordCrtTm }) => enterTime ?? momentOf(ordCrtTm),
  OUT_TIME: ({ firstMarkOutTime = '' }) => firstMarkOutTime,
  // Compared as text, "90000" would stand above "100000".
  CAR_PRICE: ({ networkPrice = 0 }) => Number(networkPrice),
  FIRST_LIC_DT: ({ firstLicDt = '' }) => firstLicDt,
  CAR_MILEAGE: ({ mileage = 0 }) => Number(mileage),
  INPUT_TIME: ({ ordCrtTm }) => ordCrtTm,
  INVENTORY_TIME: ({ stock }) => stock.checks[0]?.inventoryCheckTime ?? '',
}

/** A car as lists carry it. */
export function rowOf({ stock, ...car }: StockedCar): StockCar {
  const [check] = stock.checks
  return {
    ...car,
    ...stock.prices,
    ...traderNames(car),
    createTime: momentOf(car.ordCrtTm),
    inventoryOverdueFlag: isOverdue({ stock, ...car }),
    purcCarSourceName: sources.get(car.purcCarSourceId ?? '')?.sourceName,
    sellCustomerSourceName: sources.get(car.sellCustomerSourceId ?? '')?.sourceName,
    inventoryUsrNm: check?.inventoryCheckUsrNm,
    inventoryTime: check?.inventoryCheckTime,
    tagList: carTags.filter(({ id }) => car.tagIdList?.includes(id)),
  }
}

/** Answers a list of cars, without those whose state is among the gone ones. */
export const listStock = (gone: string[]) => (input: PageRequest & InventoryFilter, caller: Caller) => {
  // Without a sale the second entry is undefined, which matches no user.
  const isHis = ({ purcPersonId, sale }: Order) => [purcPersonId, sale?.sellPersonId].includes(caller.user.id)
  const valueOf = sortFields[input.sortBy ?? ''] ?? sortFields.INPUT_TIME!
  // Anything but ASC sorts downwards: for prices 5 and 8 the comparison gives -1, turned into 1,
  // so 8 comes first.
  const direction = input.sortOrder === 'ASC' ? 1 : -1
  // Ownership is tested before `stocked`, whose result no longer has `sale` as an object.
  const found = allOwn(orders, caller)
    .filter((order) => input.onlyLookMyCarFlag !== 'Y' || isHis(order))
    .map(stocked)
    .filter((car) => !gone.includes(car.carStatus) && fitsStock(car, input))
    .toSorted((a, b) => direction * (valueOf(a) < valueOf(b) ? -1 : Number(valueOf(a) > valueOf(b))))
  const { content, totalElements } = pageOf(found, input)
  return { content: content.map(rowOf), totalElements }
}

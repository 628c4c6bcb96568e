/*
 * Answers the stock query from the sample orders. Orders of the caller's company that pass the
 * filter are sorted, latest ordCrtTm first, then shaped as stock cars and cut to the page asked
 * for.
 */
import { inventoryStrictQuery, type InventoryFilter, type StockCar } from '@/api/inventory'
import { answer } from './core/answer'
import { pageOf } from './core/records'
import { namesOf } from './sample/carModels'
import { orders, type Order } from './sample/orders'

const gone = ['SOLD', 'ABANDON']

/**
 * A filter left empty lets the order pass. carBrand is sought, ignoring case, in the brand
 * followed by the last six characters of the VIN, and naming statuses replaces the default of
 * hiding gone cars.
 */
function fits(order: Order, { carBrand = '', hasOrdFlag, carBookSts, carBizStatusList = [] }: InventoryFilter) {
  const { carStatus = '', vinNo } = order
  return (
    `${order.carBrand} ${vinNo.slice(-6)}`.toLowerCase().includes(carBrand.toLowerCase()) &&
    (!hasOrdFlag || order.hasOrdFlag === hasOrdFlag) &&
    (!carBookSts || order.carBookSts === carBookSts) &&
    (carBizStatusList.length ? carBizStatusList.includes(carStatus) : !gone.includes(carStatus))
  )
}

/**
 * The default mark comes first so that an order's own inventorySts wins.
 */
const stockCar = (order: Order): StockCar => ({ inventorySts: 'NOT_MARK', ...order, ...namesOf(order.carModelId) })

answer(inventoryStrictQuery, (input, { company }) => {
  const found = orders.filter((order) => order.compId === company.id && fits(order, input))
  const newestFirst = found.toSorted((a, b) => b.ordCrtTm.localeCompare(a.ordCrtTm))
  return pageOf(newestFirst.map(stockCar), input)
})

import type { InventoryFilter } from '@/api/inventory'
import { holds, isInDays, isInRange } from '../core/lists'
import { modelOf } from '../sample/carModels'
import { stockSettings } from '../sample/stockSettings'
import { type Application, formOf } from './applications'
import { canBeOffered } from './onSale'
import type { Order } from './record'
import { shown, type ShownOrder } from './shown'
import { stockOf, type StockRecord } from './stock'
import { orders } from './store'

/** A car with what the company keeps of it in stock. */
export interface StockedCar extends ShownOrder {
  stock: StockRecord
  /** when it first left the stock: with its sale, unless it was marked before */
  firstMarkOutTime?: string
}

export function stocked(order: Order): StockedCar {
  const car = shown(order)
  const stock = stockOf(order)
  const soldAt = car.carStatus === 'SOLD' ? car.completedAt : undefined
  return { ...car, stock, firstMarkOutTime: stock.firstMarkOutTime ?? soldAt }
}

const day = 86_400_000
const settingsOf = ({ compId }: StockedCar) => stockSettings.get(compId)!
const isCounted = (car: StockedCar, scope: string) => settingsOf(car).scopes[scope]!.includes(car.inventorySts)

/** Whether somebody has looked for the car lately; nothing for one that nobody has to look for. */
function checkStateOf(car: StockedCar) {
  const { inventoryStsList, inventoryCycle } = settingsOf(car)
  if (!inventoryStsList.includes(car.inventorySts)) return undefined
  const [last] = car.stock.checks
  const isRecent = last && Date.now() - Date.parse(last.inventoryCheckTime) <= Number(inventoryCycle) * day
  return isRecent ? 'CHECKED' : 'NOT_CHECK'
}

/** States of business that aren't told by `carStatus`. */
const states: Record<string, (car: StockedCar) => boolean> = {
  ALL: () => true,
  RESERVED: ({ carBookSts }) => carBookSts === 'RESERVED',
  MT_PROCESSING: ({ maintainSts }) => maintainSts === 'MT_PROCESSING',
  PRICED: (car) => isCounted(car, 'CHECK_PRICE_STS') && Boolean(car.networkPrice),
  NOT_PRICED: (car) => isCounted(car, 'CHECK_PRICE_STS') && !car.networkPrice,
  PUTAWAY: (car) => isCounted(car, 'CHECK_STORE_STS') && isListed(car),
  SOLDOUT: (car) => isCounted(car, 'CHECK_STORE_STS') && !isListed(car),
}

/** Whether the micro store shows a car: one that can't be offered any more has left it. */
export const isListed = (car: StockedCar) => car.stock.microStoreSts === 'PUTAWAY' && canBeOffered(car)

const isInState = (car: StockedCar, state: string) => states[state]?.(car) ?? car.carStatus === state

/** Prices and listings narrow a list for themselves; of the other states one is enough. */
const marks = ['PRICED', 'NOT_PRICED', 'PUTAWAY', 'SOLDOUT']
function isInStates(car: StockedCar, codes: string[]) {
  const others = codes.filter((code) => !marks.includes(code))
  return (
    codes.every((code) => others.includes(code) || isInState(car, code)) &&
    (!others.length || others.some((code) => isInState(car, code)))
  )
}

const boughtWith = ({ carOrderNo }: StockedCar): Application & { fuelTyp?: string } => formOf(orders.get(carOrderNo)!)

type Range = 'mileage' | 'networkPrice' | 'inventoryDays' | 'firstLicDt' | 'inventoryTime'

/** Answered by `fitsStock` and `listStock` themselves. */
type Elsewhere = `${Range}${'Start' | 'End'}` | 'abandonCarIsExistedFlg' | 'onlyLookMyCarFlag' | 'sortBy' | 'sortOrder'

/** Sent along, but set by no page. */
type Unset =
  | 'carStatus'
  | 'productCode'
  | 'inventoryMaintainStsList'
  | 'tranSacModList'
  | 'carStatusList'
  | 'tradeBodyId'
  | 'tradePersonId'

type Tests = {
  [Field in Exclude<keyof InventoryFilter, Elsewhere | Unset>]: (
    car: StockedCar,
    wanted: NonNullable<InventoryFilter[Field]>,
  ) => boolean
}

/** What each condition asks of a car. One without a value asks nothing. */
const tests: Tests = {
  carBrand: (car, words) => holds(words, car.carBrand, car.vinNo, car.purcerNickNm, car.carCustomCode),
  carBrandId: (car, id) => modelOf(car.carModelId)?.carBrandId === id,
  carSeriesId: (car, id) => modelOf(car.carModelId)?.carSeriesId === id,
  fuelTypeList: (car, codes) => codes.includes(boughtWith(car).fuelTyp!),
  brokerId: (car, id) => boughtWith(car).brokerId === id,
  vehicleLicOwner: (car, name) => boughtWith(car).owner?.includes(name) ?? false,
  carBrandInputBox: (car, words) => holds(words, car.carBrand),
  vinNo: (car, end) => car.vinNo.toLowerCase().endsWith(end.toLowerCase()),
  hasOrdFlag: (car, flag) => car.hasOrdFlag === flag,
  carBookSts: (car, state) => car.carBookSts === state,
  carBizStatusList: isInStates,
  inventoryStsList: (car, codes) => codes.includes('ALL') || codes.includes(car.inventorySts),
  ordStsList: (car, codes) => codes.includes(car.ordSts),
  ownerAccPropertyList: (car, codes) => codes.includes(car.ownerAccProperty),
  appeColorList: (car, codes) => codes.includes(car.carColor),
  carBodyTypeList: (car, codes) => codes.includes(car.carBodyType),
  tagIdList: (car, ids) => ids.some((id) => car.tagIdList?.includes(id)),
  sellBelongDeptId: (car, id) => car.sellBelongDeptId === id,
  traderId: (car, id) => car.traderId === id,
  purcCarSourceId: (car, id) => car.purcCarSourceId === id,
  sellCustomerSourceId: (car, id) => car.sellCustomerSourceId === id,
  purcName: (car, name) => car.purcerNickNm.includes(name),
  inventoryCheckSts: (car, state) => checkStateOf(car) === state,
  inventoryOverdueFlag: (car, flag) => isOverdue(car) === flag,
  isExistAbolishCarFlg: (car, flag) => flag !== 'N' || car.inventorySts !== 'ABOLISH',
  carDetectionSts: (car, flag) => car.detectionFlg === flag,
  salesSts: (car, way) => (car.sellTyp === 'BATCH' ? 'BATCH' : 'RETAIL') === way,
}

export const isOverdue = ({ inventoryDays = 0 }: StockedCar) => (inventoryDays > 60 ? 'Y' : 'N')

const isSet = (wanted: unknown) => (Array.isArray(wanted) ? wanted.length > 0 : Boolean(wanted))

/** Whether a car fits a filter of the stock. Abandoned cars are hidden unless their state is asked for. */
export function fitsStock(car: StockedCar, filter: InventoryFilter) {
  const asked = Object.entries(filter).filter(([, wanted]) => isSet(wanted))
  const isGone = car.carStatus === 'ABANDON' && filter.abandonCarIsExistedFlg !== 'Y'
  const wantsGone = filter.carBizStatusList?.includes('ABANDON')
  return (
    (!isGone || wantsGone || filter.ordStsList?.includes(car.ordSts)) &&
    asked.every(([field, wanted]) => tests[field as keyof Tests]?.(car, wanted as never) ?? true) &&
    isInRange(car.mileage, filter.mileageStart, filter.mileageEnd) &&
    isInRange(car.networkPrice, filter.networkPriceStart, filter.networkPriceEnd) &&
    isInRange(car.inventoryDays, filter.inventoryDaysStart, filter.inventoryDaysEnd) &&
    isInDays(car.firstLicDt, filter.firstLicDtStart, filter.firstLicDtEnd) &&
    isInDays(car.stock.checks[0]?.inventoryCheckTime, filter.inventoryTimeStart, filter.inventoryTimeEnd)
  )
}

/*
 * Carries a car's data between its order and the data form, in both directions. dataOf gathers the
 * stock entry, the stored application, the sale form and the department names into one flat
 * record. keepData takes a sent form apart again: it changes the order in place, then its
 * description, its stock prices and, through their own functions, its position and purchase price.
 */
import type { CarDescription, StdCarRecord } from '@/api/carInfo'
import type { StockCarInfo } from '@/api/inventory'
import { coverOf, readGroups } from '../core/files'
import { only, without } from '../core/records'
import type { Caller } from '../core/sessions'
import { modelOf } from '../sample/carModels'
import { carTags } from '../sample/carTags'
import { nameOfParty } from '../tradeParties/store'
import { describe, formOf } from './applications'
import { departmentsOf } from './departments'
import { enterPrice } from './prices'
import type { Order } from './record'
import { saleFormOf } from './sales'
import { park, stockOf } from './stock'
import { isListed, stocked } from './stockList'
import { rowOf } from './stockRows'

const ofStock = ['carPositionId', 'carPositionOperator', 'firstMarkEnterTime'] as const

/** All that is known of a car itself. */
export function dataOf(order: Order): StockCarInfo {
  const car = stocked(order)
  const { status } = car.stock
  const bought = formOf(order)
  // Later entries win: a field of the stock row replaces the same field of the application, and
  // what is named below the spreads replaces both.
  return {
    vehicleLicenseOwner: bought.owner,
    brokerName: nameOfParty(bought.brokerId),
    ...departmentsOf(order),
    sellCustomerSourceRemark: saleFormOf(order).sellCustomerSourceRemark,
    ...without(bought, 'signSaleVo', 'recInfoList', 'kvrsFileDtoList'),
    ...without(rowOf(car), 'tagList'),
    ...only(car.stock, ...ofStock),
    microStoreSts: isListed(car) ? 'PUTAWAY' : 'SOLDOUT',
    appeColor: order.carColor,
    tagList: carTags
      .filter(({ id }) => order.tagIdList?.includes(id))
      .map(({ id, tagName }) => ({ tagId: id, tagName })),
    ordCarFiles: order.ordCarFiles,
    inventoryStsRemark: status?.inventoryStsRemark,
    inventoryStsFileDtoList: status?.inventoryStsFiles,
  }
}

/**
 * The cast hides a misspelt name from the compiler. Each piece but the last must end in a space,
 * or two names would run together.
 */
const described = (
  'carGuidePrice trimColor fuelTyp engineNo carBrandModel carVehicleType carProp registrationNo carDescription ' +
  'carDescriptionOut carOpention carTransNum carKeyNum carCompulsoryInsureFlg carCompulsoryInsureDueDt ' +
  'carBusinessInsureFlg carBusinessInsureDueDt carBusinessInsureAmt carAnnualInspectDueDt'
).split(' ') as (keyof CarDescription)[]

/** Keeps what the data form of a car has sent, except for where it stands. */
export function keepData(order: Order, sent: StdCarRecord, caller: Caller) {
  const { carModelId, appeColor = '', carPositionId } = sent
  const files = readGroups(sent.kvrsFileDtoList)
  // A model that isn't found leaves the body type as it was, while a form without a cover empties
  // carPic. A price of 98000 is kept as '98000'; 0 or a missing one passes unconverted.
  Object.assign(
    order,
    only(sent, 'vinNo', 'carBrand', 'carModelId', 'carNo', 'mileage', 'firstLicDt', 'carCustomCode'),
    {
      carColor: appeColor,
      carBodyType: modelOf(carModelId)?.carBodyType ?? order.carBodyType,
      networkPrice: sent.networkPrice && String(sent.networkPrice),
      ordCarFiles: files,
      carPic: coverOf(files) ?? '',
    },
  )
  describe(order, { ...only(sent, ...described), owner: sent.vehicleLicenseOwner })
  const stock = stockOf(order)
  Object.assign(stock.prices, only(sent, 'exhibitionPrice', 'salesBasePrice', 'wholesalePrice'))
  // An empty position, or the one the car already has, moves nothing.
  if (carPositionId && carPositionId !== stock.carPositionId) park(order, carPositionId, caller)
  enterPrice(order, 'purcPrice', sent.purcPrice, caller)
}

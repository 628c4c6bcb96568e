import type { OrderKey } from '@/api/order'
import { at } from '@/dict/orderStatus'
import { boughtAs } from '@/dict/purchaseType'
import { refuse } from '../core/answer'
import { allOwn, findOwn, newNumber, only, Records } from '../core/records'
import type { Caller } from '../core/sessions'
import { now } from '../core/time'
import type { Flow } from '../core/workflow'
import { sampleOrders } from '../sample/cars'
import type { Order } from './record'

/** Every car that is bought and sold, as one record. All lists, the stock and the order page follow from it. */
export const orders = new Records<Order>('carOrderNo', sampleOrders)

/** The cars of a company that wait for a buyer. */
export const carsOnSale = (compId: string) =>
  orders.filter((order) => order.compId === compId && order.ordSts === at.toSell)

/** An order of the caller's company. */
export const orderOf = (carOrderNo: string, caller: Caller) =>
  findOwn(orders, carOrderNo, caller) ?? refuse('订单不存在')

/** A car of the caller's company by its own number, or by that of its order. */
export const carInStock = ({ carId, carOrderNo }: { carId?: string; carOrderNo?: string }, caller: Caller) =>
  allOwn(orders, caller).find((car) => (carId ? car.carId === carId : car.carOrderNo === carOrderNo)) ??
  refuse('车辆不存在')

export const orderOfFlow = ({ record }: Flow) => orders.get(record.carOrderNo ?? '') ?? refuse('订单不存在')

/** The order of a car that is entered but not bought yet. The purchase keeps it. */
export const entered = (vinNo: string, caller: Caller) =>
  allOwn(orders, caller).find(
    (order) => order.vinNo === vinNo && order.ordSts === at.entered && order.inventorySts !== 'ABOLISH',
  )

/** Cars on a list of another record, by the VIN and model that their orders have by now. */
export const asNamedNow = <T extends OrderKey>(cars: T[]) =>
  cars.map((car) => ({ ...car, ...only(orders.get(car.carOrderNo)!, 'vinNo', 'carBrand') }))

/** An order of the caller before anything is known of its car. */
export const newOrder = ({ user, company }: Caller): Order => ({
  carId: newNumber('CAR'),
  carOrderNo: newNumber('OD'),
  ordCrtTm: now().replace(/\D/g, ''),
  compId: company.id,
  ordSts: at.entered,
  vinNo: '',
  carBrand: '',
  carModelId: '',
  carBodyType: '',
  carColor: '',
  ordCarFiles: [],
  ownerAccProperty: '',
  purcTyp: boughtAs.own,
  purcPrice: 0,
  paidAmt: 0,
  purcPersonId: user.id,
  purcerNickNm: user.name,
  contractInfoList: [],
})

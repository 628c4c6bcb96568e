import { at } from '@/dict/orderStatus'
import type { Order } from '../cars/record'
import { life, reached } from '../cars/status'
import { newOrder, orders } from '../cars/store'
import { refuse } from '../core/answer'
import { allOwn } from '../core/records'
import type { Caller } from '../core/sessions'
import { preSales, type PreSale } from './store'

const isLive = ({ ordSts }: Order) => life.includes(ordSts) && ordSts !== at.done

/** The company's car with this VIN, or with this end of one. A car that nobody knows yet is entered. */
export function carWith(vinNo: string, known: Partial<PreSale>, caller: Caller) {
  if (![6, 17].includes(vinNo.length)) refuse('请输入正确的VIN')
  const { carBrandModel: carBrand = '', carNo, firstLicDt } = known
  const found = allOwn(orders, caller).find((order) => isLive(order) && order.vinNo.endsWith(vinNo))
  return found ?? { ...newOrder(caller), vinNo, carBrand, carNo, firstLicDt }
}

/** The car of a pre-sale, or what its buyer has told of one that isn't there yet. */
export const carOf = ({ carOrderNo = '', vinNo, carBrandModel: carBrand = '' }: PreSale) =>
  orders.get(carOrderNo) ?? { carOrderNo, vinNo, carBrand }

/** Refuses a car that is kept for another buyer. */
export function checkFree({ carBookOrdNo: other = '' }: Order, carBookOrdNo?: string) {
  if (other !== carBookOrdNo && preSales.get(other)?.status === 'BOOKED') refuse('该车辆已被预售')
}

/** Whether a car is kept for a buyer with whom the caller has nothing to do. */
export function isKeptByOthers({ carBookOrdNo = '' }: Order, { user }: Caller) {
  const preSale = preSales.get(carBookOrdNo)
  return preSale?.status === 'BOOKED' && ![preSale.bookSellerUserId, preSale.sellerUserId].includes(user.id)
}

export function checkUnsold(order: Order) {
  if (!isLive(order) || reached(order, at.saleInApproval)) refuse('该车辆已出售或已取消，不能预售')
}

/** Gives the car of a pre-sale free. */
export function release({ carBookOrdNo }: PreSale) {
  for (const order of orders.filter((car) => car.carBookOrdNo === carBookOrdNo))
    Object.assign(order, { carBookOrdNo: undefined, bookSellerUserId: undefined, bookSellerNm: undefined })
}

/** Keeps a car for the buyer, and no other. */
export function keep(preSale: PreSale, order: Order) {
  const { carBookOrdNo, bookSellerUserId, bookSellerNm } = preSale
  release(preSale)
  orders.add(Object.assign(order, { carBookOrdNo, bookSellerUserId, bookSellerNm }))
  const { carOrderNo, vinNo, carBrand } = order
  Object.assign(preSale, { carOrderNo, vinNo, carBrandModel: carBrand || preSale.carBrandModel })
}

import type { SaleApplication } from '@/api/sale'
import { at } from '@/dict/orderStatus'
import type { Order } from '../cars/record'
import { carPartOf, submitSale } from '../cars/sales'
import { entered, newOrder, orderOf, orders } from '../cars/store'
import { refuse } from '../core/answer'
import { coverOf, readGroups } from '../core/files'
import type { Caller } from '../core/sessions'
import { carPicture } from '../sample/carPicture'
import { checkFree, keep } from './cars'
import { statusOf } from './state'
import { preSaleOf } from './store'

/** The order of a consigned car that is sold. One that nobody has entered gets a new one. */
export function soldOrderOf({ carOrderNo, carBookOrdNo, vinNo = '' }: SaleApplication, caller: Caller) {
  const known = carOrderNo || (carBookOrdNo && preSaleOf(carBookOrdNo, caller).carOrderNo)
  return known ? orderOf(known, caller) : (entered(vinNo, caller) ?? newOrder(caller))
}

const ofCar = ['OUT', 'INT', '108', '142']

/** What the form tells of the car, which is still to be bought. */
function consignedCar(order: Order, form: SaleApplication & { appeColor?: string }): Partial<Order> {
  const { carBookOrdNo, kvrsFileDtoList, appeColor: carColor = order.carColor } = form
  const ordCarFiles = readGroups(kvrsFileDtoList).filter(({ fileType }) => ofCar.includes(fileType))
  return {
    ...carPartOf(form),
    carColor,
    ordCarFiles,
    carPic: coverOf(ordCarFiles) ?? order.carPic ?? carPicture(carColor, false),
    ordPurcInfoFlg: order.ordSts === at.entered ? false : order.ordPurcInfoFlg,
    ...(carBookOrdNo && { carBookOrdNo }),
  }
}

/** Sells a consigned car, which fulfils the pre-sale that the form names. */
export function sellConsigned(form: SaleApplication, caller: Caller) {
  const order = soldOrderOf(form, caller)
  const preSale = form.carBookOrdNo ? preSaleOf(form.carBookOrdNo, caller) : undefined
  if (preSale && order.carBookOrdNo !== preSale.carBookOrdNo) {
    if (statusOf(preSale) !== 'BOOKED') refuse('预售单当前状态不支持售车')
    checkFree(order)
  }
  submitSale(order, form, caller, 'applyConsignedSale', consignedCar(order, form))
  orders.add(order)
  if (preSale) keep(preSale, order)
  return { carOrderNo: order.carOrderNo }
}

import { preSellApply, preSellDetail, preSellUpdate, qryCarBookSeller, sellContAdvPreview } from '@/api/preSale'
import type { SaleApplication } from '@/api/sale'
import type { Order } from './cars/record'
import { carPartOf, checkTradeIn, previewOf, submitSale } from './cars/sales'
import { entered, newOrder, orderOf, orders } from './cars/store'
import { answer } from './core/answer'
import { coverOf, readGroups } from './core/files'
import { allOwn } from './core/records'
import type { Caller } from './core/sessions'
import { carPicture } from './sample/carPicture'
import { preSaleOf } from './sample/preSale'

answer(preSellDetail, ({ carBookOrdNo }, caller) => preSaleOf(carBookOrdNo, caller))

/** Another car is kept for the buyer in place of the one before. */
answer(preSellUpdate, ({ carBookOrdNo, phone, vinNo }, caller) => {
  const preSale = preSaleOf(carBookOrdNo, caller)
  const before = orders.find((order) => order.carBookOrdNo === carBookOrdNo)
  if (before) delete before.carBookOrdNo
  const car = allOwn(orders, caller).find((order) => order.vinNo === vinNo)
  if (car) car.carBookOrdNo = carBookOrdNo
  Object.assign(preSale, { phone, vinNo, carOrderNo: car?.carOrderNo })
})

answer(qryCarBookSeller, ({ carBookOrdNo }, caller) => {
  const { user } = caller
  const order = allOwn(orders, caller).find((car) => car.carBookOrdNo === carBookOrdNo)
  if (!order) return null
  const { bookSellerNm, bookSellerUserId = user.id } = order
  return { bookSellerNm, bookSellerUserId, preSellCreateBySelf: bookSellerUserId === user.id }
})

/** The order of a consigned car that is sold. One that nobody has entered gets a new one. */
function soldOrderOf({ carOrderNo, carBookOrdNo, vinNo = '' }: SaleApplication, caller: Caller) {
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
    ordPurcInfoFlg: order.ordSts === '00' ? false : order.ordPurcInfoFlg,
    ...(carBookOrdNo && { carBookOrdNo }),
  }
}

answer(preSellApply, (form, caller) => {
  const order = soldOrderOf(form, caller)
  const preSale = form.carBookOrdNo && preSaleOf(form.carBookOrdNo, caller)
  submitSale(order, form, caller, 'applyConsignedSale', consignedCar(order, form))
  orders.add(order)
  if (preSale) preSale.carOrderNo = order.carOrderNo
  return { carOrderNo: order.carOrderNo }
})

answer(sellContAdvPreview, (form, caller) => {
  checkTradeIn(soldOrderOf(form, caller), form, caller)
  return previewOf(form)
})

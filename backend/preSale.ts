import { preSellApply, preSellDetail, preSellUpdate, qryCarBookSeller, sellContAdvPreview } from '@/api/preSale'
import type { SaleApplication } from '@/api/sale'
import type { Order } from './cars/record'
import { carPartOf, checkTradeIn, submitSale } from './cars/sales'
import { orderOf, orders } from './cars/store'
import { answer, refuse } from './core/answer'
import { coverOf, readGroups } from './core/files'
import type { Context } from './core/sessions'
import { entered, newOrder } from './quickEnter'
import { previewOf } from './sale'
import { carPicture } from './sample/carPicture'
import { preSales } from './sample/preSale'

export function preSaleOf(carBookOrdNo: string, { company }: Context) {
  const preSale = preSales.get(carBookOrdNo)
  return preSale?.compId === company.id ? preSale : refuse('预售单不存在')
}

answer(preSellDetail, ({ carBookOrdNo }, context) => preSaleOf(carBookOrdNo, context))

/** Another car is kept for the buyer in place of the one before. */
answer(preSellUpdate, ({ carBookOrdNo, phone, vinNo }, context) => {
  const preSale = preSaleOf(carBookOrdNo, context)
  const before = orders.find((order) => order.carBookOrdNo === carBookOrdNo)
  if (before) delete before.carBookOrdNo
  const car = orders.find((order) => order.compId === context.company.id && order.vinNo === vinNo)
  if (car) car.carBookOrdNo = carBookOrdNo
  Object.assign(preSale, { phone, vinNo, carOrderNo: car?.carOrderNo })
})

answer(qryCarBookSeller, ({ carBookOrdNo }, { company, user }) => {
  const order = orders.find((car) => car.compId === company.id && car.carBookOrdNo === carBookOrdNo)
  if (!order) return null
  const { bookSellerNm, bookSellerUserId = user.id } = order
  return { bookSellerNm, bookSellerUserId, preSellCreateBySelf: bookSellerUserId === user.id }
})

/** The order of a consigned car that is sold. One that nobody has entered gets a new one. */
function soldOrderOf({ carOrderNo, carBookOrdNo, vinNo = '' }: SaleApplication, context: Context) {
  const known = carOrderNo || (carBookOrdNo && preSaleOf(carBookOrdNo, context).carOrderNo)
  return known ? orderOf(known, context) : (entered(vinNo, context) ?? newOrder(context))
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

answer(preSellApply, (form, context) => {
  const order = soldOrderOf(form, context)
  const preSale = form.carBookOrdNo && preSaleOf(form.carBookOrdNo, context)
  submitSale(order, form, context, 'applyConsignedSale', consignedCar(order, form))
  orders.add(order)
  if (preSale) preSale.carOrderNo = order.carOrderNo
  return { carOrderNo: order.carOrderNo }
})

answer(sellContAdvPreview, (form, context) => {
  checkTradeIn(soldOrderOf(form, context), form, context)
  return previewOf(form)
})

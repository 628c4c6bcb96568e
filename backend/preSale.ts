import { preSellDetail, preSellUpdate, qryCarBookSeller } from '@/api/preSale'
import { orders } from './cars/store'
import { answer, refuse } from './core/answer'
import type { Context } from './core/sessions'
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

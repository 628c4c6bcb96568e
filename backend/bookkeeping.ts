import { carDetail } from '@/api/bookkeeping'
import { moneyOf, profitOf } from './cars/money'
import { orderOf } from './cars/store'
import { sumOf } from './core/amounts'
import { answer } from './core/answer'

answer(carDetail, ({ carOrderNo }, context) => {
  const order = orderOf(carOrderNo, context)
  const payCarDetail = moneyOf(order).filter(({ kind }) => kind !== 'received')
  return {
    estGroProfitInfo: profitOf(order),
    expendAmt: sumOf(payCarDetail.map(({ feeAmt }) => feeAmt)),
    payCarDetail,
  }
})

import { accountSetInsert, accountSetUpdate, carDetail, feeDownList } from '@/api/bookkeeping'
import { moneyOf, profitOf } from './cars/money'
import { orderOf } from './cars/store'
import { sumOf } from './core/amounts'
import { answer } from './core/answer'
import { addItem, changeItem } from './fees/items'
import { catalogued } from './sample/dictionariesFee'

answer(carDetail, ({ carOrderNo }, caller) => {
  const order = orderOf(carOrderNo, caller)
  const payCarDetail = moneyOf(order).filter(({ kind }) => kind !== 'received')
  return {
    estGroProfitInfo: profitOf(order),
    expendAmt: sumOf(payCarDetail.map(({ feeAmt }) => feeAmt)),
    payCarDetail,
  }
})

answer(feeDownList, catalogued)
answer(accountSetInsert, addItem)
answer(accountSetUpdate, changeItem)

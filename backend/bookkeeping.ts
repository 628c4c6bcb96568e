import { accountSetInsert, accountSetUpdate, carDetail, feeDownList } from '@/api/bookkeeping'
import { moneyOf, profitOf } from './cars/money'
import { ofKind, totalOf } from './cars/moneySides'
import { orderOf } from './cars/store'
import { sumOf } from './core/amounts'
import { answer } from './core/answer'
import { only } from './core/records'
import { addItem, changeItem } from './fees/items'
import { catalogued } from './sample/dictionariesFee'

answer(carDetail, ({ carOrderNo }, caller) => {
  const order = orderOf(carOrderNo, caller)
  const entries = moneyOf(order)
  const payCarDetail = entries.filter(({ kind }) => kind !== 'received')
  const incomeCarDetail = ofKind(entries, 'received')
  const expendAmt = totalOf(payCarDetail)
  const incomeAmt = totalOf(incomeCarDetail)
  return {
    ...only(order, 'carBrand', 'vinNo', 'networkPrice', 'ownerAccProperty'),
    estGroProfitInfo: profitOf(order),
    balAmt: sumOf([incomeAmt, -expendAmt]),
    expendAmt,
    payCarDetail,
    incomeAmt,
    incomeCarDetail,
    kvrsFileDtoList: order.ordCarFiles,
  }
})

answer(feeDownList, catalogued)
answer(accountSetInsert, addItem)
answer(accountSetUpdate, changeItem)

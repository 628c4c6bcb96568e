import { preSellDetail, preSellUpdate } from '@/api/preSale'
import { answer, refuse } from './core/answer'
import type { Context } from './core/sessions'
import { preSales } from './sample/preSale'

function preSaleOf(carBookOrdNo: string, { company }: Context) {
  const preSale = preSales.get(carBookOrdNo)
  return preSale?.compId === company.id ? preSale : refuse('预售单不存在')
}

answer(preSellDetail, ({ carBookOrdNo }, context) => preSaleOf(carBookOrdNo, context))
answer(preSellUpdate, (changes, context) => void Object.assign(preSaleOf(changes.carBookOrdNo, context), changes))

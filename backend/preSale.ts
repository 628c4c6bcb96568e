import { preSellDetail } from '@/api/preSale'
import { answer, refuse } from './core/answer'
import { preSales } from './sample/preSale'

answer(preSellDetail, ({ carBookOrdNo }, { company }) => {
  const preSale = preSales.get(carBookOrdNo)
  return preSale?.compId === company.id ? preSale : refuse('预售单不存在')
})
